// Named starting points. Each changes a fresh world into what its name says.
import type {World} from './world';

const mark = (world: World, id: string, changes: object) => Object.assign(world.people.get(id)!, changes);

export const scenarios = {
  /** Everybody as `people.ts` describes them. */
  demo: () => undefined,
  /** Everything that is switched off by default stays off. */
  builtInSwitches: (world: World) => void (world.toggles = {}),
  maintenance: (world: World) => void world.faults.push({kind: 'maintenance'}),
  everybodyOwesTerms(world: World) {
    for (const id of world.people.keys())
      mark(world, id, {terms: {consentRequired: true, showSummary: true}});
  },
} satisfies Record<string, (world: World) => void>;

export type ScenarioName = keyof typeof scenarios;
