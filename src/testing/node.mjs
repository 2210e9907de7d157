// What Node.js loads before a journey, in place of `tsx` alone: `node --import ./src/testing/node.mjs --test e2e/home.test.ts`.
import 'tsx';
import {ahead, moveClock} from './firstMoment.js';

moveClock(globalThis, ahead);
