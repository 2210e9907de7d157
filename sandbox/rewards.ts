import type {Handlers} from './calls';

export const rewardsHandlers: Handlers = {};
