/*
 * Exports an empty handler table, so it adds no routes.
 */
import type {Handlers} from '../calls/calls';

export const trackerHandlers: Handlers = {};
