import type {Handlers} from '../calls/calls';

export const rewardsHandlers: Handlers = {};
