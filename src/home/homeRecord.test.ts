/*
 * Checks two steps that a dashboard record goes through for home. `homeRecordOf` gives its
 * sections other names and sets the day's counts to zero when the day differs, and `readDashboard`
 * tidies the announcements as they were sent.
 */
import {DashboardDataStatus, type DashboardData} from './dashboardData';
import {homeRecordOf, type NotedDashboard} from './homeRecord';
import {readDashboard} from './readDashboard';

const {OK} = DashboardDataStatus;

test('another day begins without yesterday’s steps, sleep and meals', () => {
  const record: NotedDashboard = {
    day: '2026-12-24 2026-12-24',
    zestCoins: {status: OK, data: 1250},
    activityInfo: {status: OK, data: {step: {steps: 6240}, mvpa: {mins: 18}, sleep: {hours: 7.2}}},
    mealLog: {status: OK, data: {showMealLog: true, totalEnergy: 1112, mealsLogged: 2}},
  };
  const today = homeRecordOf(record, '2026-12-24 2026-12-24');
  expect(today).toMatchObject({dashboardActivityData: record.activityInfo, mealLog: record.mealLog});
  // Only the activity and the two meal counts change: 6240 steps and 1112 of energy become 0,
  // while the 1250 coins and `showMealLog` stay as they were.
  expect(homeRecordOf(record, '2026-12-25 2026-12-25')).toEqual({
    ...today,
    dashboardActivityData: {status: OK, data: {step: {steps: 0}, mvpa: {mins: 0}, sleep: {hours: 0}}},
    mealLog: {status: OK, data: {showMealLog: true, totalEnergy: 0, mealsLogged: 0}},
  });
});

test('an announcement says enough with its heading', () => {
  const plain = {announcementId: 'a', header: 'Closed', body: 'On New Year’s Day', imageUrl: '', bgColor: ''};
  const bare = {...plain, announcementId: 12, body: null};
  const sent = {announcements: {data: [bare, plain, {...plain, header: null}]}} as unknown as DashboardData;
  // The number 12 becomes '12' and the null body an empty string, but a null heading drops the
  // announcement.
  expect(readDashboard(sent).announcements?.data).toEqual([{...bare, announcementId: '12', body: ''}, plain]);
});
