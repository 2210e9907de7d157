import {perPerson} from './perPerson';

/** The challenges, by id, whose terms somebody has agreed to since this sandbox began. */
export const consentsOf = perPerson(() => new Set<string>());
