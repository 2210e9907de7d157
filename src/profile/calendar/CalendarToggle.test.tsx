/*
 * Walks the calendar switch through one long visit to the settings, with the phone's calendar, the
 * sync and the system settings mocked. Each stage changes one mock and builds on the state the
 * previous one left, so the order of the stages matters. Both the visible switch and the stored
 * preference are checked.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {calendarSync} from '../../events/calendarSync';
import {deviceCalendar} from '../../native/deviceCalendar';
import {TavrLibSettings} from '../../native/systemSettings';
import {watchAlerts} from '../../testing/answerAlert';
import {renderApp} from '../../testing/renderApp';

const stored = () => AsyncStorageUtils.getObject(StorageKeys.PREFERENCE_CALENDAR);
const findSwitch = (checked: boolean) => screen.findByRole('switch', {name: 'Sync calendar', checked});
/**
 * Waits for the switch to be in the given state before pressing, so it also asserts where the last
 * stage ended.
 */
const flip = async (from: boolean) => fireEvent.press(await findSwitch(from));

beforeEach(async () => {
  await AsyncStorageUtils.removeObject(StorageKeys.PREFERENCE_CALENDAR);
});

test('the switch is on only while bookings can be mirrored', async () => {
  const answer = watchAlerts();
  // The code takes 'restricted' as a refusal only where isiOS() is false, and the first stage
  // relies on that.
  const access = jest.spyOn(deviceCalendar, 'readAccess').mockResolvedValue('restricted');
  const request = jest.spyOn(deviceCalendar, 'requestAccess').mockResolvedValue('denied');
  // Only the first run fails; the later mock lets the second succeed.
  const sync = jest.spyOn(calendarSync, 'syncEvents').mockRejectedValueOnce(new Error('unreadable'));
  const openSettings = jest.spyOn(TavrLibSettings, 'openSettings').mockResolvedValue();
  await renderApp({as: 'amara', at: Navigation.Settings});

  await flip(false);
  await answer('Go to Settings');
  await waitFor(() => expect(openSettings).toHaveBeenCalledTimes(1));
  await findSwitch(false);
  expect(request).not.toHaveBeenCalled();

  access.mockResolvedValue('undetermined');
  await flip(false);
  await waitFor(() => expect(request).toHaveBeenCalled());
  await findSwitch(false);

  // Access is granted but the sync fails, so the choice, already stored as true, must be taken
  // back to false.
  request.mockResolvedValue('authorized');
  await flip(false);
  await waitFor(() => expect(sync).toHaveBeenCalledTimes(1));
  await findSwitch(false);
  expect(await stored()).toBe(false);

  sync.mockResolvedValue();
  await flip(false);
  await waitFor(() => expect(sync).toHaveBeenCalledTimes(2));
  await findSwitch(true);
  expect(await stored()).toBe(true);

  await flip(true);
  await answer('No');
  // Finding the switch on again proves that 'No' restored it. This press opens the question a
  // second time, and the preference stays true until it is answered.
  await flip(true);
  expect(await stored()).toBe(true);
  await answer('Yes, turn off');
  await waitFor(async () => expect(await stored()).toBe(false));
});
