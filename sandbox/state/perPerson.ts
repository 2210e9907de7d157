import type {Person} from './people';
import type {World} from './types';

/** What an area keeps about each person: made when first asked for, and gone with its world. */
export function perPerson<State>(make: (world: World, person: Person) => State) {
  const states = new WeakMap<Person, State>();
  return ({world, person}: {world: World; person: Person}): State => {
    const state = states.get(person) ?? make(world, person);
    states.set(person, state);
    return state;
  };
}
