// Setting goals, and reviewing them.
import {featureToggleNames} from '../../src/core/featureToggles';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse} from '../calls/http';
import {answerBaseline, baselineOf, eligibleGoalsOf, goalsOf, setGoals} from '../state/goals';
import type {Slots} from '../state/types';

export const slots: Slots = {finished: [featureToggleNames.personalisedUserGoalsToggle]};

/**
 * From the metric names in requests to the keys of the stored goals; a name that is missing here
 * makes takeGoals refuse.
 */
const fields: Record<string, 'step' | 'mvpa' | 'sleep'> = {Steps: 'step', MVPA: 'mvpa', Sleep: 'sleep'};

function takeGoals(call: SignedInCall) {
  const {goals, baselineId} = call.request.body as {goals?: unknown; baselineId?: unknown};
  if (!Array.isArray(goals) || !goals.length) return refuse({message: 'There are no goals to keep'});
  const wanted = goals as {metric: string; value: number; reason: string}[];
  // Checks the whole list before anything is stored, so one bad goal keeps all of them out. Zero,
  // a negative value or an empty reason is refused.
  if (!wanted.every(({metric, value, reason}) => fields[metric] && value > 0 && reason))
    return refuse({message: 'One of the goals is unknown'});
  // Steps with 8000 becomes {step: 8000}. If a metric comes twice, the last one wins. The reason
  // is required but not passed on.
  setGoals(call, Object.fromEntries(wanted.map(({metric, value}) => [fields[metric]!, value])));
  // A POST always answers the baseline, a PUT only if it names one.
  if (call.request.method === 'POST' || baselineId) answerBaseline(call);
  return ok({});
}

export const goalsHandlers: Handlers = {
  'GET /activity-dashboard/baseline-with-eligible-goals': signedIn(call =>
    ok({baseline: baselineOf(call), eligibleGoals: eligibleGoalsOf(call)}),
  ),
  'GET /activity-dashboard/goals': signedIn(call => {
    // Picks the three, so anything else that goalsOf may hold stays out of the answer.
    const {step, mvpa, sleep} = goalsOf(call);
    return ok({step, mvpa, sleep});
  }),
  'POST /activity-dashboard/goals': signedIn(takeGoals),
  'PUT /activity-dashboard/goals': signedIn(takeGoals),
  'PUT /activity-dashboard/baselines/:': signedIn(call => {
    answerBaseline(call);
    return ok({});
  }),
};
