import type {Handlers} from './calls';

export const trackerHandlers: Handlers = {};
