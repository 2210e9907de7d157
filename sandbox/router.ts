// Finds the handler of a call. A call that nobody handles fails loudly by name.
import {accountHandlers} from './account';
import {activityHandlers} from './activity';
import type {Handlers} from './calls';
import {answerOf, takeFault, type Silence} from './faults';
import {challengesHandlers} from './challenges';
import {eventsHandlers} from './events';
import {meallogHandlers} from './meallog';
import {pairingHandlers} from './pairing';
import {rewardsHandlers} from './rewards';
import {scanHandlers} from './scan';
import {seriesHandlers} from './series';
import {trackerHandlers} from './tracker';
import {homeHandlers} from './home';
import type {Answer, SandboxRequest} from './http';
import {messageHandlers} from './messages';
import {pageHandlers} from './pages';
import {profileHandlers} from './profile';
import {singpassHandlers} from './singpass';
import {systemHandlers} from './system';
import type {World} from './world';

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
