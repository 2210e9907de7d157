/*
 * Checks that a person's recorded past stays fixed while today's state changes, and that a day
 * five minutes old is still empty. Each test builds its own world, so what one changes never
 * reaches the other.
 */
import {HOUR_MS, dayOf, daysAfter} from './calendar';
import {todaysMeals} from '../areas/meallog/eaten';
import {declare} from './declarations';
import {diaryDay, diaryDays, sleepHours} from './diary';
import {goalsOn, setGoals} from './goals';
import {createWorld} from './world';

test('what is declared or aimed at today changes no earlier day', () => {
  const world = createWorld();
  const owner = {world, person: world.people.get('amara')!};
  const today = dayOf(world.now());
  const yesterday = daysAfter(today, -1);
  // A function, so that the same past is read afresh after the changes.
  const past = () => [diaryDays(owner, daysAfter(today, -40), today), goalsOn(owner, yesterday).step];
  const before = past();
  declare(owner, 'unfit');
  setGoals(owner, {step: 5000});
  setGoals(owner, {step: 6000});
  expect(past()).toEqual(before);
  expect(goalsOn(owner, today).step).toBe(6000);
});

test('who starts just after midnight finds a day that has just begun', () => {
  const world = createWorld('demo', {now: () => Date.parse('2026-12-31T00:05:00+08:00')});
  const owner = {world, person: world.people.get('amara')!};
  const {steps, sleep} = diaryDay(owner);
  expect([steps, sleep, todaysMeals(owner).totalEnergy]).toEqual([0, [], 0]);
  // The given clock stands still, so only this moves time: 00:05 becomes 09:05.
  world.ahead = 9 * HOUR_MS;
  expect(diaryDay(owner).steps).toBeGreaterThan(0);
  expect(sleepHours(diaryDay(owner))).toBeGreaterThan(6);
});
