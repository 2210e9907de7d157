import type {Handlers} from '../calls/calls';

export const eventsHandlers: Handlers = {};
