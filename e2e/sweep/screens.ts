// The screens that the lists of e2e/screens name. Browsers and phones open them all.
import assert from 'node:assert/strict';
import {readdirSync} from 'node:fs';
import path from 'node:path';
import {consentsOf} from '../../sandbox/state/consents';
import type {World} from '../../sandbox/state/types';
import type {RouteName} from '../../src/core/routeNames';
import type {ScreenLine, ScreenLines, ScreenState} from './screenLine';

export interface Line extends ScreenLine {
  area: string;
  route: RouteName;
}
export interface StateLine extends Line, ScreenState {
  state?: string;
}

export const areas = readdirSync(path.join(import.meta.dirname, '../screens')).map(
  file => path.parse(file).name,
);

async function readArea(area: string): Promise<Line[]> {
  const {screens} = (await import(`../screens/${area}.ts`)) as {screens: ScreenLines};
  return Object.entries(screens).map(([route, line]) => ({...line, area, route: route as RouteName}));
}

export const readLines = async (): Promise<Line[]> => (await Promise.all(areas.map(readArea))).flat();

export const statesOf = ({states = {}, ...line}: Line): StateLine[] =>
  Object.entries(states).map(([state, difference]) => ({...line, ...difference, state}));

export const nameOf = ({route, state}: StateLine) => [route.trim(), state].filter(Boolean).join(', ');

/** Areas and routes, if not all are to be looked at. */
export const wanted: string[] | undefined = process.env.SCREENS?.split(',');

export function onlyWanted(lines: Line[]): Line[] {
  if (!wanted) return lines;
  const isNamed = (name: string, {area, route}: Line) => name === area || name === route;
  const unknown = wanted.filter(name => !lines.some(line => isNamed(name, line)));
  assert.deepEqual(unknown, [], 'SCREENS names areas and routes, as routeNames.ts writes them');
  return lines.filter(line => wanted.some(name => isNamed(name, line)));
}

export const NOBODY = 'nobody';
const LINES_OF_ONE_PHONE = 12;

/**
 * What one phone opens, one after the other. What a screen leaves behind may be seen on the next, so an area has its
 * own phones: its screens look the same whatever else is opened, and whatever other areas add.
 */
export function portionsOf<Given extends Line>(lines: Given[]): {person: string; lines: Given[]}[] {
  const portions = new Map<string, {person: string; lines: Given[]}[]>();
  for (const line of lines) {
    const {area, as: person = 'amara'} = line;
    const theirs = portions.get(`${area} ${person}`) ?? [];
    portions.set(`${area} ${person}`, theirs);
    if (theirs.length === 0 || theirs.at(-1)!.lines.length === LINES_OF_ONE_PHONE)
      theirs.push({person, lines: []});
    theirs.at(-1)!.lines.push(line);
  }
  return [...portions.values()].flat();
}

/** Home would ask Theo for a consent, in a sheet over whatever is open by then. */
export const keepHomeQuiet = (world: World) =>
  consentsOf({world, person: world.people.get('tan')!}).add('friends-step-race');
