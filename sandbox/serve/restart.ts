// What a sandbox that starts anew after an edit takes over from the one before: whoever is logged in
// still is, and the app's open page goes on. Everything else begins afresh, from the edited files.
import {envelopeKeys} from '../calls/envelope';
import {beginToPlay} from '../calls/tokens';
import type {Person} from '../state/people';
import type {World} from '../state/types';

const lasting = ['ahead', 'signingKey', 'sessions', 'codes', 'grants', 'textMessages', 'secrets'] as const;

export interface Kept {
  world: Pick<World, (typeof lasting)[number]>;
  withAccount: Person[];
  keys: ReturnType<typeof envelopeKeys.keep>;
}

export const keep = (world: World): Kept => ({
  world: Object.fromEntries(lasting.map(name => [name, world[name]])) as unknown as Kept['world'],
  withAccount: [...world.people.values()].filter(({hasAccount}) => hasAccount),
  keys: envelopeKeys.keep(),
});

export function restore(world: World, kept: Kept): void {
  Object.assign(world, kept.world);
  envelopeKeys.restore(kept.keys);
  // Who signed up meanwhile stands in no file.
  for (const person of kept.withAccount)
    if (!world.people.get(person.id)?.hasAccount) world.people.set(person.id, person);
  for (const {personId} of world.sessions.values()) beginToPlay(world, world.people.get(personId)!);
}
