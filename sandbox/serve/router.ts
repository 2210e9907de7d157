// Finds the handler of a call. A call that nobody handles fails loudly by name.
import {handlers} from '../areas';
import {answerLost, answerOf, takeFault, type Silence} from '../calls/faults';
import type {Answer, SandboxRequest} from '../calls/http';
import {inEnglish, inLanguageOf} from '../calls/languages';
import type {World} from '../state/types';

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
    const answer = inLanguageOf(request, handler({world, request: inEnglish(request), parts}));
    return {answer: fault?.kind === 'answer lost' ? answerLost : answer, isSlow: fault?.kind === 'slow'};
  }
  throw new UnhandledCall(`The sandbox has no handler for "${name}"`);
}
