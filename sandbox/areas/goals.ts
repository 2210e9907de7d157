// Setting goals, and reviewing them.
import {featureToggleNames} from '../../src/core/featureToggles';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse} from '../calls/http';
import {answerBaseline, baselineOf, goalsOf} from '../state/goals';
import type {Slots} from '../state/types';

export const slots: Slots = {finished: [featureToggleNames.personalisedUserGoalsToggle]};

const steps = (from: number, to: number, step: number) =>
  Array.from({length: Math.round((to - from) / step) + 1}, (_, index) => from + index * step);

const eligibleGoals = [
  {metric: 'STEPS', recommended: 7500, defaultGoal: 5000, options: steps(5000, 20_000, 500)},
  {metric: 'MVPA', recommended: 25, defaultGoal: 20, options: steps(10, 60, 5)},
  {metric: 'SLEEP', recommended: 7.5, defaultGoal: 7, options: steps(6, 9, 0.5)},
];
const fields: Record<string, 'step' | 'mvpa' | 'sleep'> = {Steps: 'step', MVPA: 'mvpa', Sleep: 'sleep'};

function takeGoals(call: SignedInCall) {
  const {goals, baselineId} = call.request.body as {goals?: unknown; baselineId?: unknown};
  if (!Array.isArray(goals) || !goals.length) return refuse({message: 'There are no goals to keep'});
  const wanted = goals as {metric: string; value: number; reason: string}[];
  if (!wanted.every(({metric, value, reason}) => fields[metric] && value > 0 && reason))
    return refuse({message: 'One of the goals is unknown'});
  for (const {metric, value} of wanted) goalsOf(call)[fields[metric]!] = value;
  if (call.request.method === 'POST' || baselineId) answerBaseline(call);
  return ok({});
}

export const goalsHandlers: Handlers = {
  'GET /activity-dashboard/baseline-with-eligible-goals': signedIn(call =>
    ok({baseline: baselineOf(call), eligibleGoals}),
  ),
  'GET /activity-dashboard/goals': signedIn(call => {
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
