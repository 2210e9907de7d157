import {availableParallelism, loadavg} from 'node:os';

/**
 * How many times longer things may take because others keep the machine busy. Every limit that is there to end
 * what hangs is multiplied by it: a hang is one on any machine, and a slow step is none.
 */
export const slowdown = () => Math.max(1, loadavg()[0] / availableParallelism());
