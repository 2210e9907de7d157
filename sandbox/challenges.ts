import type {Handlers} from './calls';

export const challengesHandlers: Handlers = {};
