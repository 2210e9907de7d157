/*
 * Checks that opening the diary for the first time a day after the sandbox started leaves the
 * meals of the starting day as they were, and that the new day begins with nothing eaten.
 */
import {DAY_MS} from '../../state/calendar';
import {createWorld} from '../../state/world';
import {mealsBetween, mealsOn, todaysMeals} from './eaten';

test('whenever the diary is first opened, what was eaten before stays as it was', () => {
  const world = createWorld('demo', {now: () => Date.parse('2026-12-23T12:00:00+08:00')});
  const owner = {world, person: world.people.get('amara')!};
  const before = mealsOn(owner, '2026-12-23');
  expect(before.totalEnergy).toBeGreaterThan(0);
  world.ahead = DAY_MS;
  const [first, second] = mealsBetween(owner, '2026-12-23', '2026-12-24');
  expect(first).toEqual(before);
  expect([second!.totalEnergy, todaysMeals(owner).totalEnergy]).toEqual([0, 0]);
});
