/*
 * Joins a race on a simulated phone, reads the table a day later and reads it again after one very
 * long walk. The steps build on each other, so their order matters. Time moves through world.ahead
 * and steps go straight into the diary, without an upload.
 */
import {phoneOf} from '../phoneOf';
import {DAY_MS, dayOf} from '../state/calendar';
import {writeDay} from '../state/diary';

test('neighbours race together: who walks more lifts all of them, and the race pays no coins', () => {
  const {world, person, call} = phoneOf('noel', {startsAt: '2026-12-24T20:00:00+08:00'});
  call('POST /register-challenge', {challengeId: 'bishan-walks'});
  const progress = () =>
    call('GET /challenge-progress', undefined, {challengeId: 'bishan-walks'}).visualization;
  const raceOf = () => {
    const {tabs} = progress();
    const {series} = tabs[0].activities[0];
    return {
      rank: series[0].config.rank,
      week: series[1].config.subtitle,
      table: series[1].config.tables[0],
      text: JSON.stringify(tabs),
    };
  };
  // Nobody has a rank on the day of joining.
  expect(progress().type).toBe('LeaderboardPlaceholder');
  // The table opens only on a day after the day of joining, so the clock moves on to the 25th.
  world.ahead = DAY_MS;
  const before = raceOf();
  // The race began on the 21st.
  expect(before.week).toBe('21 Dec - 25 Dec');
  // Starting below the top is what gives the later check for rank 1 its meaning.
  expect(before.rank).toBeGreaterThan(1);
  // Neighbourhoods without members are left out, so four rows mean that somebody lives in each.
  expect(before.table.dataSource).toHaveLength(4);
  expect(before.text).not.toMatch(/coin/i);
  writeDay({world, person}, dayOf(world.now()), {steps: 100_000});
  const after = raceOf();
  expect(after.rank).toBe(1);
  // The same highlighted name before and after shows that the person's own neighbourhood moved up.
  const nameOf = ({table}: typeof before) => table.dataSource[table.highlightIndexes[0]].name;
  expect(nameOf(after)).toBe(nameOf(before));
});
