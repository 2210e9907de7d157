// Makes answers fail on request, so that every outcome can be tried from a test or the device panel.
import type {Fault, FaultKind} from '../state/types';
import {loginEnded, maintenance, refuse, type Answer, type SandboxRequest} from './http';

export type {Fault, FaultKind};

/** Not an answer: the server drops the connection, or never answers. */
export type Silence = 'drop' | 'hang';

export const SLOW_MS = 3000;

const answers: Record<Exclude<FaultKind, 'slow' | 'answer lost'>, Answer | Silence> = {
  'no answer': 'hang',
  offline: 'drop',
  'server error': {status: 500, body: {message: 'Internal error'}},
  'not JSON': {status: 200, body: '<html>Gateway</html>', contentType: 'text/html'},
  'empty body': {status: 200},
  refusal: refuse({code: 'Tavr-BFF-000', message: 'Refused on request'}),
  maintenance,
  'login ended': loginEnded,
};

/** Takes the first fault that fits the call; one that is used up goes. */
export function takeFault(faults: Fault[], {method, path}: SandboxRequest): Fault | undefined {
  const index = faults.findIndex(
    fault => (!fault.path || path.includes(fault.path)) && (!fault.method || fault.method === method),
  );
  const fault = faults[index];
  if (fault?.times !== undefined && --fault.times <= 0) faults.splice(index, 1);
  return fault;
}

/** The gateway gives up waiting. A dropped connection won't do: browsers send the call again by themselves. */
export const answerLost: Answer = {status: 504, body: {message: 'Gateway time-out'}};

export const answerOf = ({kind, body}: Fault): Answer | Silence | undefined => {
  if (kind === 'slow' || kind === 'answer lost') return undefined;
  return kind === 'refusal' && body ? refuse(body) : answers[kind];
};
