import type {Handlers} from './calls';

export const seriesHandlers: Handlers = {};
