// What the back end says of the day between uploads: the summary that home polls, and its prompts.
import type {ActivitySummary} from '../../src/activity/activitySummary';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok} from '../calls/http';
import {pictureUrl} from '../calls/pages';
import {shownTime} from '../state/calendar';
import {activeMinutes, diaryDay, sleepHours} from '../state/diary';
import {goalsOf} from '../state/goals';
import {perPerson} from '../state/perPerson';
import {trackersOf} from './tracker/registry';

/** An upload is still being worked on when it is first asked for. */
const processedUpTo = perPerson<{lastSyncedAt?: string}>((world, person) => ({
  lastSyncedAt: trackersOf({world, person}).active?.lastSyncedAt,
}));

/**
 * Asking changes the answer: the first call after a new upload says PROCESSING, and the next one,
 * with no upload in between, says SUCCESS. It should therefore run just once for each request.
 */
function summaryOf(call: SignedInCall): ActivitySummary {
  const {active: activeTracker} = trackersOf(call);
  const processed = processedUpTo(call);
  // When no tracker has ever been active, both sides are undefined and the status is SUCCESS.
  const isNew = activeTracker?.lastSyncedAt !== processed.lastSyncedAt;
  // Has to follow the comparison, or no upload would ever look new.
  processed.lastSyncedAt = activeTracker?.lastSyncedAt;
  const today = diaryDay(call);
  return {
    status: isNew ? 'PROCESSING' : 'SUCCESS',
    enableSyncButton: true,
    lastSyncedAt: activeTracker?.lastSyncedAt,
    activeTracker,
    steps: today.steps,
    mvpa: {mins: activeMinutes(today)},
    sleepDuration: sleepHours(today),
    message: '',
    isInHappyFlowTime: false,
    nudgeMessage: 'Your {metric} are still being counted. Come back in a few minutes.',
  };
}

export const progressHandlers: Handlers = {
  'GET /activity-summary': signedIn(call => ok(summaryOf(call))),
  'GET /prompt': signedIn(call => {
    const {steps} = diaryDay(call);
    // Zero or less means that the goal has been reached.
    const left = goalsOf(call).step - steps;
    // Relies on a time with a two-digit hour at its start, so "07:30" gives 7.
    const hour = Number(shownTime(call.world.now()).slice(0, 2));
    // Prompts come from 7:00 until 20:59 and only while steps are missing; otherwise the answer is
    // an empty object. With a goal of 10,000 and 7,500 steps walked, the message speaks of 2,500
    // more.
    if (left <= 0 || hour < 7 || hour >= 21) return ok({});
    const isArc = call.request.query.template === 'arc';
    return ok({
      title: 'Small steps count',
      message: isArc ? 'A short walk?' : `${left.toLocaleString('en')} more steps bring you to your goal.`,
      assetUrl: isArc ? '' : pictureUrl(call.world, 'icons-stay-active'),
    });
  }),
};
