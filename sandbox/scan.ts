import type {Handlers} from './calls';

export const scanHandlers: Handlers = {};
