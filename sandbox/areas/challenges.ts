import type {Handlers} from '../calls/calls';

export const challengesHandlers: Handlers = {};
