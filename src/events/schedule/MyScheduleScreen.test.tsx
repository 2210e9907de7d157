import {fireEvent, screen} from '@testing-library/react-native';
import {upcomingOf} from '../../../sandbox/areas/events/bookings';
import {createWorld} from '../../../sandbox/state/world';
import {Navigation} from '../../core/routeNames';
import {renderApp} from '../../testing/renderApp';

const open = (world = createWorld()) => renderApp({as: 'amara', at: Navigation.MySchedule, world});
const penalty = /cancel your booking to avoid a penalty/;

test('an empty answer is a failure, not a schedule without bookings', async () => {
  const world = createWorld();
  world.faults.push({kind: 'empty body', path: 'my-schedule', times: 1});
  await open(world);
  fireEvent.press(await screen.findByText('Please try again'));
  expect(await screen.findByText('Qigong in the Park')).toBeVisible();
  expect(screen.getByText(penalty)).toBeVisible();
});

test('nobody is warned of a penalty for sessions that were cancelled', async () => {
  const world = createWorld();
  const person = world.people.get('amara')!;
  for (const session of upcomingOf({world, person})) session.change = 'canceled';
  await open(world);
  expect((await screen.findAllByText('CANCELLED')).length).toBeGreaterThan(1);
  expect(screen.queryByText(penalty)).toBeNull();
});
