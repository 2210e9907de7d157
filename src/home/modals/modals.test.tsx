import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {DeviceEventEmitter} from 'react-native';
import {createWorld} from '../../../sandbox/state/world';
import {Alert} from '../../native/alert';
import {renderApp} from '../../testing/renderApp';

const openTab = async (name: string) => {
  fireEvent.press(screen.getByRole('tab', {name}));
  await screen.findByRole('tab', {name, selected: true});
};

test('home’s sheets come one after the other, and begin anew on a return', async () => {
  const world = createWorld();
  // Her declaration holds for a few more days, and she has reached an earning cap.
  world.people.get('mei')!.isFit = false;
  const {timesAsked} = await renderApp({as: 'mei', world});
  expect(await screen.findByText('Update your health declaration')).toBeVisible();
  expect(screen.queryByText('Maximum Rewards earned!')).toBeNull();

  const ask = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _text, buttons) => buttons?.[0]?.onPress?.());
  DeviceEventEmitter.emit('hardwareBackPress');
  await screen.findByText('Maximum Rewards earned!');
  expect(ask).toHaveBeenCalledTimes(1);

  await openTab('Explore');
  expect(screen.queryByText('Maximum Rewards earned!')).toBeNull();
  await openTab('Home');
  fireEvent.press(await screen.findByText('Okay'));
  const asked = timesAsked('dashboard');
  await waitFor(() => expect(timesAsked('dashboard')).toBeGreaterThan(asked));
  expect(screen.queryByText('Maximum Rewards earned!')).toBeNull();
});
