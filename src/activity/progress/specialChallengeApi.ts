import {needItems} from '../../api/answers';
import {AuthorizedHttpClient} from '../../api/httpClient';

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

export const specialChallengeApi = {
  getSpecialChallenges: () =>
    new AuthorizedHttpClient().get<SpecialChallenge[]>('/special-challenges').then(needItems('title')),
};
