// Named starting points. Each changes a fresh world into what its name says.
import {builtInToggles} from './switches';
import type {World} from './types';

const mark = (world: World, id: string, changes: object) => Object.assign(world.people.get(id)!, changes);

export const scenarios = {
  /** Everybody as `people.ts` describes them. */
  demo: () => undefined,
  /** The switches as the app has them by itself. */
  builtInSwitches(world: World) {
    world.toggles = builtInToggles();
    world.buildConfig.FW_UPDATE = 'false';
  },
  maintenance: (world: World) => void world.faults.push({kind: 'maintenance'}),
  everybodyOwesTerms(world: World) {
    for (const id of world.people.keys())
      mark(world, id, {terms: {consentRequired: true, showSummary: true}});
  },
} satisfies Record<string, (world: World) => void>;

export type ScenarioName = keyof typeof scenarios;
