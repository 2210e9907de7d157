import type {Handlers} from './calls';

export const pairingHandlers: Handlers = {};
