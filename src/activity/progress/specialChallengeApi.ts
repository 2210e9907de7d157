import {itemsWith, needItems, textsOf} from '../../api/answers';
import {client, type ApiResult} from '../../api/httpClient';

/** A challenge of several weeks: a goal for each day, to be met on a number of days of the week. */
export interface SpecialChallenge {
  imageUrl: string;
  title: string;
  currentParticipationWeek: number;
  /** Weeks. */
  challengeDuration: number;
  goalMetrics: string[];
  /** The days of the present week. */
  progress?: {date: string; completed: boolean}[];
  timesGoalMustBeAchieved: number;
  zestcoins: number;
}

const readDays = (result: ApiResult<SpecialChallenge[]>): ApiResult<SpecialChallenge[]> => ({
  ...result,
  data: result.data.map(challenge => ({
    ...challenge,
    zestcoins: challenge.zestcoins ?? 0,
    goalMetrics: textsOf(challenge.goalMetrics),
    progress: challenge.progress ? itemsWith(challenge.progress, 'date') : undefined,
  })),
});

export const specialChallengeApi = {
  getSpecialChallenges: () =>
    client()
      .get<SpecialChallenge[]>('/special-challenges')
      .then(needItems('title', 'currentParticipationWeek', 'challengeDuration', 'timesGoalMustBeAchieved'))
      .then(readDays),
};
