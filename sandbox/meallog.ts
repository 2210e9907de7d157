import type {Handlers} from './calls';

export const meallogHandlers: Handlers = {};
