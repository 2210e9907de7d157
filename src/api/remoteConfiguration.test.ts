/*
 * Follows two settings hooks from their first draw to the state after the back end has answered or
 * failed. The toggle rows fill the phone's storage and the sandbox world, draw the hook, wait for
 * its request, then compare the set in use with the set kept. The last test plays a return to the
 * app to bring on a second fetch.
 */
import {act, renderHook, waitFor} from '@testing-library/react-native';
import {AppState} from 'react-native';
import type {FaultKind} from '../../sandbox/calls/faults';
import {useSandbox as answerFromSandbox} from '../../sandbox/serve/inProcess';
import {createWorld} from '../../sandbox/state/world';
import {ExternalConfigs} from '../core/externalConfigs';
import {initToggles} from '../core/featureToggles';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {logIn} from '../testing/logIn';
import {useFetchExternalConfigsEffect} from './externalConfigApi';
import {featureToggleApi, useFetchFeatureToggleEffect} from './featureToggleApi';

/**
 * The two sets share no key, so a merge of old and new would fail the comparison.
 */
const served = {TAVR_APP_MULTILINGUAL_TOGGLE: true};
const cached = {TAVR_APP_COLLECTION_TOGGLE: true};

test.each<[string, object | null, object | FaultKind, object, object | null]>([
  // the phone's set, the back end's answer, the set in use, what the phone then keeps
  ['the served set replaces the built-in one whole', null, served, served, served],
  ['the served set replaces the one of the last start', cached, served, served, served],
  ['without an answer the last set stays', cached, 'offline', cached, cached],
  ['a web page in place of the answer counts as none', cached, 'not JSON', cached, cached],
  ['without any set the built-in one stays', null, 'server error', initToggles, null],
  ['an empty set brings the built-in one back', cached, {}, initToggles, {}],
])('toggles: %s', async (_, kept, answer, inUse, keptAfter) => {
  const world = createWorld();
  answerFromSandbox(world);
  if (typeof answer === 'string') world.faults.push({kind: answer});
  else world.toggles = answer as Record<string, boolean>;
  // A row without a stored set must not find what an earlier row has left.
  await AsyncStorageUtils.removeObject(StorageKeys.APP_TOGGLES);
  if (kept) await AsyncStorageUtils.setObject(StorageKeys.APP_TOGGLES, kept);

  const ask = jest.spyOn(featureToggleApi, 'fetchFeatureToggle');
  const {result} = renderHook(() => useFetchFeatureToggleEffect());
  // Even with a cached set, the first draw shows the built-in one.
  expect(result.current[0]).toBe(initToggles);
  await waitFor(() => expect(ask).toHaveBeenCalled());
  // Without this wait, rows that expect initToggles would pass before the answer had come.
  await act(async () => void (await ask.mock.results[0]!.value));
  await waitFor(() => expect(result.current[0]).toEqual(inUse));
  expect(await AsyncStorageUtils.getObject(StorageKeys.APP_TOGGLES)).toEqual(keptAfter);
});

test('without an answer the remote texts are the built-in ones, until the next return to the app', async () => {
  const {world} = await logIn('amara');
  world.faults.push({kind: 'server error'});
  // Forgets listeners added during the login, so that the first call below is the hook's own.
  const listen = jest.mocked(AppState.addEventListener).mockClear();
  const {result} = renderHook(() => useFetchExternalConfigsEffect());
  expect(result.current).toEqual({});
  await waitFor(() => expect(result.current).toEqual(ExternalConfigs));

  world.faults = [];
  const change = listen.mock.calls[0]![1];
  act(() => (['background', 'active'] as const).forEach(change));
  await waitFor(() => expect(result.current.TAVR_APP_NEED_HELP_CONTACT_US_EMAIL).toContain('@'));
});
