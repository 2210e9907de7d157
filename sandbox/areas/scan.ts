import type {Handlers} from '../calls/calls';

export const scanHandlers: Handlers = {};
