/*
 * Follows home's sheets through the whole app, and in one test through `BottomModalHandler` alone
 * with a bare app state. The tests cover the order of the sheets, the new start on a return to
 * home, and what has to wait until they are done. Where the questionnaire must be left,
 * `Alert.alert` is replaced by a function that presses the first button at once.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import React from 'react';
import {DeviceEventEmitter} from 'react-native';
import {trackersOf} from '../../../sandbox/areas/tracker/registry';
import {createWorld} from '../../../sandbox/state/world';
import {AppStateContext, createAppState} from '../../core/appState';
import {NavigationService} from '../../core/navigationService';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {Alert} from '../../native/alert';
import {openTab} from '../../testing/openTab';
import {pullDown} from '../../testing/pullDown';
import {renderApp} from '../../testing/renderApp';
import {greetAgain} from '../useRefreshRules';
import {BottomModalHandler} from './BottomModalHandler';

test('home’s sheets come one after the other, and begin anew on a return', async () => {
  const world = createWorld();
  // Her declaration holds for a few more days, and she has reached an earning cap.
  world.people.get('mei')!.isFit = false;
  const {timesAsked} = await renderApp({as: 'mei', world});
  expect(await screen.findByText('Update your health declaration')).toBeVisible();
  expect(screen.queryByText('Maximum Rewards earned!')).toBeNull();

  // The first button is the one that leaves. For a declaration that is about to expire it skips
  // the questionnaire, which hands over to the next sheet.
  const ask = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _text, buttons) => buttons?.[0]?.onPress?.());
  DeviceEventEmitter.emit('hardwareBackPress');
  await screen.findByText('Maximum Rewards earned!');
  expect(ask).toHaveBeenCalledTimes(1);

  await openTab('Explore');
  expect(screen.queryByText('Maximum Rewards earned!')).toBeNull();
  // The sheets start from the questionnaire again, but its skip is stored for today, so the cap
  // sheet is what appears.
  await openTab('Home');
  fireEvent.press(await screen.findByText('Okay'));
  // The press on Okay doesn't end the sequence yet. The consents entry still has its turn, and the
  // handler loads the dashboard again only when no entry is left.
  const asked = timesAsked('dashboard');
  await waitFor(() => expect(timesAsked('dashboard')).toBeGreaterThan(asked));
  expect(screen.queryByText('Maximum Rewards earned!')).toBeNull();
});

test('a record that comes before the sheets have begun anew is not forgotten', () => {
  // The old category is there so that the reset by `greetAgain` can be seen.
  const {read, setters, ...store} = createAppState({rewardsCategoriesSummary: [{id: 1, name: 'Old'}]});
  render(
    <AppStateContext.Provider value={{read, setters, ...store}}>
      <BottomModalHandler />
    </AppStateContext.Provider>,
  );
  // Both steps share one `act`, so the new summary is already set when the handler's effect
  // answers the flag. That effect may lower the flag and go back to the first entry, but if it
  // cleared the summary too, the empty list would turn into null again.
  act(() => {
    greetAgain(setters);
    expect(read().rewardsCategoriesSummary).toBeNull();
    setters.setRewardsCategoriesSummary([]);
  });
  expect(read()).toMatchObject({refreshDashboardModals: false, rewardsCategoriesSummary: []});
});

test('a new tracker’s page waits until nobody reads a sheet any more', async () => {
  const world = createWorld();
  const mei = world.people.get('mei')!;
  mei.isFit = false;
  const {timesAsked} = await renderApp({as: 'mei', world});
  await screen.findByText('Update your health declaration');
  // She gets the waiting trackers only after the start, so it takes the pull below to fetch them.
  trackersOf({world, person: mei}).waiting = trackersOf({world, person: world.people.get('tan')!}).waiting;
  const asked = timesAsked('dashboard');
  pullDown();
  await waitFor(() => expect(timesAsked('dashboard')).toBeGreaterThan(asked));
  // A request sent isn't a record stored. Without this second wait, the sheet might still be
  // visible just because the tracker hadn't arrived.
  await waitFor(async () =>
    expect(await AsyncStorageUtils.getText(StorageKeys.DASHBOARD_DATA)).toContain('RUDIV4_9001'),
  );
  expect(screen.getByText('Update your health declaration')).toBeVisible();

  jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, buttons) => buttons?.[0]?.onPress?.());
  DeviceEventEmitter.emit('hardwareBackPress');
  fireEvent.press(await screen.findByText('Okay'));
  await waitFor(() => expect(NavigationService.currentRoute()?.name).toBe('ConnectSoftPairedTrackerScreen'));
});
