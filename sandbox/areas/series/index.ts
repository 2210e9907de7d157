// Series with their daily quizzes and workouts, and the game of chance.
import {existsSync, readFileSync} from 'node:fs';
import path from 'node:path';
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import {RegistrationStatus} from '../../../src/challenges/programmes/vocabulary';
import {DashboardDataStatus} from '../../../src/home/dashboardData';
import {evaluate} from '../../../src/series/quiz/quizMarking';
import type {
  FeedbackOption,
  FeedbackResult,
  SeriesLinkDetails,
  TaskResponseRequest,
} from '../../../src/series/seriesApi';
import {
  SeriesRegistrationStatus,
  SeriesStatus,
  TaskFeedbackOptions,
  TaskType,
} from '../../../src/series/vocabulary';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField, type Answer} from '../../calls/http';
import {declarationOf} from '../../state/declarations';
import {perPerson} from '../../state/perPerson';
import type {Slots} from '../../state/types';
import {dateOf, detailsOf, seriesById, stateOf, type Series} from './catalogue';
import {quizOf, workoutOf} from './content';
import {seriesPanel} from './panel';
import {
  dashboardOf,
  discard,
  finishTask,
  join,
  participationOf,
  play,
  seriesProgrammes,
} from './participants';

const gone = {message: 'This series is no longer there'};
const withdrawn = {
  code: BFFErrorCodes.USER_WITHDRAWN_FROM_SERIES,
  message: 'You no longer take part in this series',
};

const withSeries = (answer: (call: SignedInCall, series: Series) => Answer) =>
  signedIn(call => {
    const series = seriesById(call.parts[0] ?? call.request.query.seriesId);
    return series ? answer(call, series) : refuse(gone);
  });

const isFit = (call: SignedInCall) => ['fit', 'conditional_fit'].includes(declarationOf(call).status);

const linkDetailsOf = (call: SignedInCall, series: Series): SeriesLinkDetails => {
  const participation = participationOf(call, series.id);
  return {
    seriesId: series.id,
    seriesName: series.name,
    seriesStatus: SeriesStatus.LIVE,
    programmeState: stateOf(call.world, series),
    hasRegistered: participation?.status === RegistrationStatus.ACTIVE,
    registrationStatus: participation?.status,
    registeredAt: participation && new Date(participation.registeredAt).toISOString(),
    isEligible: true,
    startDate: dateOf(call.world, series.startDay),
  };
};

function saveTask(call: SignedInCall): Answer {
  const [taskId = ''] = call.parts;
  const {sourceTaskId, taskType, sourceTaskUserResponse} = call.request
    .body as TaskResponseRequest['response'];
  if (participationOf(call, taskId.split(':')[0] ?? '')?.status === RegistrationStatus.WITHDRAWN)
    return refuse(withdrawn);
  const quiz = taskType === TaskType.QUIZ ? quizOf(call.world, sourceTaskId) : undefined;
  const isRight = !quiz || evaluate(quiz, sourceTaskUserResponse ?? {}).every(({correct}) => correct);
  const result = finishTask(call, taskId, isRight);
  return result ? ok(result) : refuse({message: 'This task is no longer open'});
}

const feedbackOptions: FeedbackOption[] = [
  {id: '1', value: TaskFeedbackOptions.TOO_EASY, label: 'Too easy'},
  {id: '2', value: TaskFeedbackOptions.JUST_RIGHT, label: 'Just right'},
  {id: '3', value: TaskFeedbackOptions.TOO_HARD, label: 'Too hard'},
];

/** By task, the latest last. A task has one answer, however often it is sent. */
const feedbackOf = perPerson(() => new Map<string, TaskFeedbackOptions | undefined>());
const {TOO_EASY, TOO_HARD} = TaskFeedbackOptions;
const HARDEST = 3;

function takeFeedback(call: SignedInCall): Answer {
  const [taskId = ''] = call.parts;
  const chosen = feedbackOptions.find(({id}) => id === textField(call.request.body, 'feedbackOptionId'));
  const feedback = feedbackOf(call);
  feedback.delete(taskId);
  // Between the easiest workout and the hardest.
  let level = 1;
  for (const earlier of feedback.values()) {
    if (earlier === TOO_HARD) level = Math.max(1, level - 1);
    if (earlier === TOO_EASY) level = Math.min(HARDEST, level + 1);
  }
  feedback.set(taskId, chosen?.value);
  const result: FeedbackResult = {
    consecutiveFeedbackHard:
      feedback.size > 1 && [...feedback.values()].slice(-2).every(value => value === TOO_HARD),
  };
  if (level === 1) result.userBlockPosition = 'FIRST_BLOCK';
  if (level === HARDEST) result.userBlockPosition = 'LAST_BLOCK';
  return ok(result);
}

const clipFile = (name: string) => path.join(process.cwd(), 'sandbox/areas/series/clips', `${name}.webm`);

export const slots: Slots = {
  dashboard: owner => ({
    seriesRegistrations: {
      status: DashboardDataStatus.OK,
      data: seriesProgrammes(owner).filter(({hasRegistered}) => hasRegistered),
    },
  }),
  panel: seriesPanel,
};

export const seriesHandlers: Handlers = {
  'GET /series/registration-status': withSeries((call, series) =>
    ok({
      status:
        participationOf(call, series.id)?.status === RegistrationStatus.WITHDRAWN
          ? SeriesRegistrationStatus.WITHDRAWN
          : SeriesRegistrationStatus.JOINED,
    }),
  ),
  'GET /series/feedback-options': signedIn(() => ok(feedbackOptions)),
  'GET /series/:': withSeries((call, series) => ok(detailsOf(call.world, series, isFit(call)))),
  'GET /series/:/scan': withSeries((call, series) => ok(linkDetailsOf(call, series))),
  'POST /series/:/register': withSeries((call, series) => {
    if (series.needsDeclaration && !isFit(call)) return refuse({message: 'Your health comes first'});
    join(call, series);
    return ok();
  }),
  'GET /series/:/dashboard': withSeries((call, series) => {
    const participation = participationOf(call, series.id);
    return participation ? ok(dashboardOf(call, series, participation)) : refuse(gone);
  }),
  'PUT /series/user-tasks/:': signedIn(saveTask),
  'PATCH /series/user-tasks/:/feedback': signedIn(takeFeedback),
  'GET /quizzes/:/live': signedIn(({world, parts: [id]}) => {
    const definition = quizOf(world, id);
    return definition ? ok({definition}) : refuse({message: 'This quiz is no longer there'});
  }),
  'GET /workouts/intensity-level/:/live': signedIn(({world}) => ok(workoutOf(world))),
  'PUT /game-of-chance/:/play': signedIn(call => {
    const value = play(call, call.parts[0] ?? '');
    return value === undefined ? refuse({message: 'This play is no longer there'}) : ok({reward: {value}});
  }),
  'PUT /game-of-chance/:/discard': signedIn(call => {
    discard(call, call.parts[0] ?? '');
    return ok();
  }),
  'GET /videos/:': ({parts: [name = '']}) =>
    // Nothing but a plain name leads to a file.
    /^[\w-]+$/.test(name) && existsSync(clipFile(name))
      ? {status: 200, body: readFileSync(clipFile(name)), contentType: 'video/webm'}
      : {status: 404, body: {message: `There is no clip "${name}"`}},
};
