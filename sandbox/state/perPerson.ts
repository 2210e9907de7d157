import type {Person} from './people';
import type {Owner, World} from './types';

/**
 * What an area keeps about each person. It is made when first asked for, by the clock of the sandbox's start, so that
 * nobody's past depends on when it is looked at; and gone with its world.
 */
export function perPerson<State>(make: (world: World, person: Person) => State) {
  const states = new WeakMap<Person, State>();
  return ({world, person}: Owner): State => {
    const known = states.get(person);
    if (known) return known;
    const state = atStart(world, () => make(world, person));
    states.set(person, state);
    return state;
  };
}

function atStart<Result>(world: World, make: () => Result): Result {
  const {now} = world;
  world.now = () => world.startedAt;
  try {
    return make();
  } finally {
    world.now = now;
  }
}
