import type {Handlers} from './calls';

export const eventsHandlers: Handlers = {};
