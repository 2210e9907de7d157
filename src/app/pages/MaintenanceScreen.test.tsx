import {act, screen} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {createWorld} from '../../../sandbox/state/world';
import {renderApp} from '../../testing/renderApp';

const changeAppState = (state: AppStateStatus) =>
  act(() => {
    for (const [event, tell] of jest.mocked(AppState.addEventListener).mock.calls)
      if (event === 'change') tell(state);
  });

test('after a maintenance the user goes on where verification stopped', async () => {
  const world = createWorld();
  world.faults.push({kind: 'maintenance'});
  await renderApp({as: 'olga', world});
  await screen.findByText('Tavrin is down for a system maintenance');

  world.faults = [];
  changeAppState('background');
  changeAppState('active');
  expect(await screen.findByText('Verify your profile with Myinfo')).toBeVisible();
});
