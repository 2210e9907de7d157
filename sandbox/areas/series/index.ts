// Series with their daily quizzes and workouts, and the game of chance.
import {existsSync, readFileSync} from 'node:fs';
import path from 'node:path';
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import {GAQRequirement} from '../../../src/challenges/challenge';
import {RegistrationStatus} from '../../../src/challenges/programmes/vocabulary';
import {DashboardDataStatus} from '../../../src/home/dashboardData';
import {evaluate} from '../../../src/series/quiz/quizMarking';
import type {
  FeedbackOption,
  FeedbackResult,
  SeriesDetailsData,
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
import {pictureUrl} from '../../calls/pages';
import {shownDay} from '../../state/calendar';
import {declarationOf} from '../../state/declarations';
import type {Slots} from '../../state/types';
import {seriesById, type Series} from './catalogue';
import {HARDEST, quizOf, workoutOf} from './content';
import {seriesPanel} from './panel';
import {
  dashboardOf,
  discard,
  finishTask,
  join,
  levelOf,
  ownDays,
  participationOf,
  periodOf,
  play,
  registrationOf,
  seriesProgrammes,
} from './participants';

const gone = {message: 'This series is no longer there'};
const withdrawn = {
  code: BFFErrorCodes.USER_WITHDRAWN_FROM_SERIES,
  message: 'You no longer take part in this series',
};

/**
 * Finds the series before the handler runs, so that handlers built with it can rely on having one.
 * An unknown id is refused here.
 */
const withSeries = (answer: (call: SignedInCall, series: Series) => Answer) =>
  signedIn(call => {
    // The path comes first; `GET /series/registration-status` has no id in its path and sends it
    // in the query.
    const series = seriesById(call.parts[0] ?? call.request.query.seriesId);
    return series ? answer(call, series) : refuse(gone);
  });

const isFit = (call: SignedInCall) => ['fit', 'conditional_fit'].includes(declarationOf(call).status);

const isoDate = (at: number) => new Date(at).toISOString();

/**
 * Works with two spans. `periodOf` gives the dates of the series: a participant's own days, or for
 * others the time in which they can begin. `ownDays` gives the days in the text, which for others
 * are those they would have if they joined now.
 */
function detailsOf(call: SignedInCall, series: Series): SeriesDetailsData {
  const {world} = call;
  const {name, description, eligibility, tasks, needsDeclaration, picture} = series;
  const {start, end, state} = periodOf(call, series);
  const own = ownDays(call, series);
  const registration = registrationOf(world, series);
  return {
    name,
    description,
    eligibilityDescription: eligibility,
    keyDetails: `<ul><li>A task each day, for <strong>${tasks.length} days</strong></li>
<li>Your days: ${shownDay(own.start)} - ${shownDay(own.end)}</li>
<li>Zestcoins for every task that you finish</li><li>Now and then a bonus play</li></ul>
<p>Not sure? <a href="IN_APP_NAVIGATION|HealthDeclaration">Review your health declaration</a> first.</p>`,
    mainBannerImgUrl: pictureUrl(world, picture),
    // The message lies over its lower half.
    messageBannerImgUrl: pictureUrl(world, 'sunrise'),
    phone: '6000 0027',
    email: 'series@people.example.com',
    website: 'https://series.example.com',
    seriesState: state,
    registrationStartDate: isoDate(registration.start),
    registrationEndDate: isoDate(registration.end),
    seriesStartDate: isoDate(start),
    seriesEndDate: isoDate(end),
    durationDays: tasks.length,
    gaqRequirement: needsDeclaration ? GAQRequirement.Required : GAQRequirement.NotRequired,
    isUserGaqValid: isFit(call),
  };
}

const linkDetailsOf = (call: SignedInCall, series: Series): SeriesLinkDetails => {
  // Stays after a withdrawal, so such a person has a status and a date of registration here while
  // `hasRegistered` is false.
  const participation = participationOf(call, series.id);
  return {
    seriesId: series.id,
    seriesName: series.name,
    seriesStatus: SeriesStatus.LIVE,
    programmeState: periodOf(call, series).state,
    hasRegistered: participation?.status === RegistrationStatus.ACTIVE,
    registrationStatus: participation?.status,
    registeredAt: participation && isoDate(participation.registeredAt),
    isEligible: true,
    startDate: isoDate(periodOf(call, series).start),
  };
};

/**
 * Marks the answer, then leaves it to `finishTask` to decide whether the task is open and to pay
 * for it.
 */
function saveTask(call: SignedInCall): Answer {
  const [taskId = ''] = call.parts;
  const {sourceTaskId, taskType, sourceTaskUserResponse} = call.request
    .body as TaskResponseRequest['response'];
  // Asked first, because `finishTask` gives undefined for withdrawn people as well, and they would
  // then be told merely that the task is closed.
  if (participationOf(call, taskId.split(':')[0] ?? '')?.status === RegistrationStatus.WITHDRAWN)
    return refuse(withdrawn);
  const quiz = taskType === TaskType.QUIZ ? quizOf(call.world, sourceTaskId) : undefined;
  // One wrong answer fails the whole quiz, and a missing response is marked as no answers. A
  // workout has nothing to mark and counts as right.
  const isRight = !quiz || evaluate(quiz, sourceTaskUserResponse ?? {}).every(({correct}) => correct);
  // A task that was finished before gives its earlier result again, without a second payment. A
  // failed quiz also gives a result, with 0 coins, and stays open for another try.
  const result = finishTask(call, taskId, isRight);
  return result ? ok(result) : refuse({message: 'This task is no longer open'});
}

/**
 * The app sends back the id; the value is what `levelOf` counts.
 */
const feedbackOptions: FeedbackOption[] = [
  {id: '1', value: TaskFeedbackOptions.TOO_EASY, label: 'Too easy'},
  {id: '2', value: TaskFeedbackOptions.JUST_RIGHT, label: 'Just right'},
  {id: '3', value: TaskFeedbackOptions.TOO_HARD, label: 'Too hard'},
];

/**
 * Two tasks in a row felt too hard: at the first the level is still the middle one, 1, and no
 * block is reported. At the second it is 0, so the answer has both FIRST_BLOCK and
 * `consecutiveFeedbackHard`.
 */
function takeFeedback(call: SignedInCall): Answer {
  const [taskId = ''] = call.parts;
  const participation = participationOf(call, taskId.split(':')[0] ?? '');
  if (!participation) return refuse(gone);
  const chosen = feedbackOptions.find(({id}) => id === textField(call.request.body, 'feedbackOptionId'));
  const {feedback} = participation;
  // A map keeps the place of a key that is set again. Removing it first moves a changed answer to
  // the end, where `lastTwo` looks, and keeps the old answer out of the level below.
  feedback.delete(taskId);
  // Must be read before the new answer is stored: it is the level without this answer, not the one
  // that the answer leads to.
  const level = levelOf(participation);
  // An unknown option is kept as undefined. It leaves the level as it is, but interrupts a run of
  // answers that say too hard.
  feedback.set(taskId, chosen?.value);
  const lastTwo = [...feedback.values()].slice(-2);
  const result: FeedbackResult = {
    consecutiveFeedbackHard:
      lastTwo.length > 1 && lastTwo.every(value => value === TaskFeedbackOptions.TOO_HARD),
  };
  // The levels between the easiest and the hardest leave the position out.
  if (level === 0) result.userBlockPosition = 'FIRST_BLOCK';
  if (level === HARDEST) result.userBlockPosition = 'LAST_BLOCK';
  return ok(result);
}

/**
 * Starts from the working directory, so the sandbox has to be run from the root of the project.
 */
const clipFile = (name: string) => path.join(process.cwd(), 'sandbox/areas/series/clips', `${name}.webm`);

export const slots: Slots = {
  // The programmes include series that the person could still join, so those are filtered out.
  // Joined ones drop out `KEPT_DAYS` after their end.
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
  'GET /series/:': withSeries((call, series) => ok(detailsOf(call, series))),
  'GET /series/:/scan': withSeries((call, series) => ok(linkDetailsOf(call, series))),
  'POST /series/:/register': withSeries((call, series) => {
    // Checked ahead of `join`, which knows nothing of declarations.
    if (series.needsDeclaration && !isFit(call)) return refuse({message: 'Your health comes first'});
    // Registering twice is fine and keeps the progress made; after a withdrawal it starts from
    // nothing.
    return join(call, series) ? ok() : refuse({message: 'This series has ended'});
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
  'GET /workouts/intensity-level/:/live': signedIn(({world, parts: [id = '']}) => {
    const workout = workoutOf(world, id);
    return workout ? ok(workout) : refuse({message: 'This workout is no longer there'});
  }),
  'PUT /game-of-chance/:/play': signedIn(call => {
    // Compared with undefined because 0 is a real answer: it is what a discarded play is worth.
    const value = play(call, call.parts[0] ?? '');
    return value === undefined ? refuse({message: 'This play is no longer there'}) : ok({reward: {value}});
  }),
  'PUT /game-of-chance/:/discard': signedIn(call => {
    // Says ok for unknown and used plays, too; for those nothing changes.
    discard(call, call.parts[0] ?? '');
    return ok();
  }),
  'GET /videos/:': ({parts: [name = '']}) =>
    // Nothing but a plain name leads to a file.
    /^[\w-]+$/.test(name) && existsSync(clipFile(name))
      ? {status: 200, body: readFileSync(clipFile(name)), contentType: 'video/webm'}
      : {status: 404, body: {message: `There is no clip "${name}"`}},
};
