/*
 * Exports an empty table of handlers, which adds no calls.
 */
import type {Handlers} from '../calls/calls';

export const pairingHandlers: Handlers = {};
