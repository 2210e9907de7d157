import {fireEvent, screen} from '@testing-library/react-native';
import {trackersOf} from '../../../sandbox/areas/tracker/registry';
import {renderApp} from '../../testing/renderApp';
import {BottomModalBox, ModalContentType} from '../../ui/overlays/BottomModalBox';
import {storeActiveTracker} from '../activeTracker';

test('a tracker that can’t be synced any more is named, and leads to the choice of another', async () => {
  const owner = await renderApp({as: 'amara'});
  // Home's answer, which stores the tracker too, has come.
  await screen.findByText(/^Updated/);
  await owner.untilAnswered();
  await storeActiveTracker({...trackersOf(owner).active!, displayInformation: {name: 'Old Pedometer'}});

  BottomModalBox.showModal(ModalContentType.IncompatibleTrackerModal);
  await screen.findByText(/'Old Pedometer' cannot be used/);
  fireEvent.press(screen.getByRole('button', {name: 'Go to Settings'}));
  await screen.findByText('My Fitness Tracker');
});
