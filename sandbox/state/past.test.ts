import {dayOf, daysAfter} from './calendar';
import {declare} from './declarations';
import {diaryDays} from './diary';
import {goalsOn, setGoals} from './goals';
import {createWorld} from './world';

test('what is declared or aimed at today changes no earlier day', () => {
  const world = createWorld();
  const owner = {world, person: world.people.get('amara')!};
  const today = dayOf(world.now());
  const yesterday = daysAfter(today, -1);
  const past = () => [diaryDays(owner, daysAfter(today, -40), today), goalsOn(owner, yesterday).step];
  const before = past();
  declare(owner, 'unfit');
  setGoals(owner, {step: 5000});
  setGoals(owner, {step: 6000});
  expect(past()).toEqual(before);
  expect(goalsOn(owner, today).step).toBe(6000);
});
