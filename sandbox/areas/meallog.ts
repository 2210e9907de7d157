/*
 * Exports an empty table of handlers, which answers no calls.
 */
import type {Handlers} from '../calls/calls';

export const meallogHandlers: Handlers = {};
