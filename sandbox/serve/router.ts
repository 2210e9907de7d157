// Finds the handler of a call. A call that nobody handles fails loudly by name.
import {accountHandlers} from '../areas/account';
import {activityHandlers} from '../areas/activity';
import type {Handlers} from '../calls/calls';
import {answerOf, takeFault, type Silence} from '../calls/faults';
import {challengesHandlers} from '../areas/challenges';
import {eventsHandlers} from '../areas/events';
import {meallogHandlers} from '../areas/meallog';
import {pairingHandlers} from '../areas/pairing';
import {rewardsHandlers} from '../areas/rewards';
import {scanHandlers} from '../areas/scan';
import {seriesHandlers} from '../areas/series';
import {trackerHandlers} from '../areas/tracker';
import {homeHandlers} from '../areas/home';
import type {Answer, SandboxRequest} from '../calls/http';
import {messageHandlers} from '../areas/messages';
import {pageHandlers} from '../areas/pages';
import {profileHandlers} from '../areas/profile';
import {singpassHandlers} from '../areas/singpass';
import {systemHandlers} from '../areas/system';
import type {World} from '../state/world';

const handlers: Handlers = {
  ...systemHandlers,
  ...pageHandlers,
  ...accountHandlers,
  ...singpassHandlers,
  ...profileHandlers,
  ...messageHandlers,
  ...homeHandlers,
  ...activityHandlers,
  ...challengesHandlers,
  ...eventsHandlers,
  ...meallogHandlers,
  ...pairingHandlers,
  ...rewardsHandlers,
  ...scanHandlers,
  ...seriesHandlers,
  ...trackerHandlers,
};

const patterns = Object.entries(handlers).map(([name, handler]) => {
  const pattern = name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/:/g, '([^/]+)');
  return {pattern: new RegExp(`^${pattern}$`), handler};
});

export class UnhandledCall extends Error {}

/** Gives an answer, or the silence that a fault asks for. */
export function handle(world: World, request: SandboxRequest): {answer: Answer | Silence; isSlow: boolean} {
  const fault = takeFault(world.faults, request);
  const failure = fault && answerOf(fault);
  if (failure) return {answer: failure, isSlow: false};

  const name = `${request.method} ${request.path.replace(/\/+$/, '') || '/'}`;
  for (const {pattern, handler} of patterns) {
    const match = pattern.exec(name);
    if (!match) continue;
    const parts = match.slice(1).map(decodeURIComponent);
    return {answer: handler({world, request, parts}), isSlow: fault?.kind === 'slow'};
  }
  throw new UnhandledCall(`The sandbox has no handler for "${name}"`);
}
