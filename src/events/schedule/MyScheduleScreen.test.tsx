import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {upcomingOf} from '../../../sandbox/areas/events/bookings';
import {createWorld} from '../../../sandbox/state/world';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {pullDown} from '../../testing/pullDown';
import {renderApp} from '../../testing/renderApp';
import {watchAppState} from '../../testing/watchAppState';
import {BannerNotification} from '../../ui/overlays/banners';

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

test('a session without a name costs no schedule, and one that is over goes when the phone is taken up again', async () => {
  const returnToApp = watchAppState();
  const world = createWorld();
  const person = world.people.get('amara')!;
  const [first, ...later] = upcomingOf({world, person});
  first!.event = {...first!.event, name: null as never};
  await open(world);
  expect(await screen.findByText(`${later.length + 1} Upcoming`)).toBeVisible();

  world.ahead = first!.end - world.now() + 60_000;
  const left = upcomingOf({world, person}).length;
  expect(left).toBeLessThan(later.length + 1);
  await returnToApp();
  await waitFor(() => expect(screen.getByText(`${left} Upcoming`)).toBeVisible());
});

test('whoever takes up the phone hears of no refresh that has failed, and a covered schedule isn’t asked for', async () => {
  const returnToApp = watchAppState();
  const {world, timesAsked, untilAnswered} = await open();
  await screen.findByText('Qigong in the Park');
  const asked = timesAsked('my-schedule');
  const tellFailure = jest.spyOn(BannerNotification, 'refreshError');
  world.faults.push({kind: 'server error', path: 'my-schedule', times: 1});
  await returnToApp();
  await waitFor(() => expect(timesAsked('my-schedule')).toBe(asked + 1));
  await untilAnswered();
  expect(tellFailure).not.toHaveBeenCalled();
  world.faults.push({kind: 'server error', path: 'my-schedule', times: 1});
  await pullDown();
  await waitFor(() => expect(tellFailure).toHaveBeenCalled());

  act(() => NavigationService.navigate('Messages'));
  await screen.findByText('Join Sleep Better Week');
  const before = timesAsked('my-schedule');
  await returnToApp();
  await untilAnswered();
  expect(timesAsked('my-schedule')).toBe(before);
});
