/*
 * Exports an empty table of handlers, so it answers no calls.
 */
import type {Handlers} from '../calls/calls';

export const seriesHandlers: Handlers = {};
