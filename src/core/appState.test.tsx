/*
 * Checks the shared store through the hooks that screens use: who is drawn again after a change,
 * what a new login keeps, and what a reader gets without a provider. The first two tests make a
 * store of their own, so nothing carries over between them; the last reads the context's default.
 */
import {act, renderHook} from '@testing-library/react-native';
import React, {type ReactNode} from 'react';
import {
  AppStateContext,
  createAppState,
  useAppState,
  useAppStateContext,
  useAppStateSetters,
} from './appState';

const within = (store = createAppState()) => ({
  store,
  wrapper: ({children}: {children: ReactNode}) => (
    <AppStateContext.Provider value={store}>{children}</AppStateContext.Provider>
  ),
});

test('a reader is drawn for its own field alone, and setters keep their identity', () => {
  const {store, wrapper} = within();
  const {setUnreadMessagesCount, setCurrentScreenName} = store.setters;
  const draw = jest.fn();
  const {result} = renderHook(
    () => {
      draw();
      return {unread: useAppState('unreadMessagesCount'), setters: useAppStateSetters()};
    },
    {wrapper},
  );
  expect(result.current.unread).toBeUndefined();

  act(() => setCurrentScreenName('Home'));
  expect(draw).toHaveBeenCalledTimes(1);
  // The second call receives the 3 just stored and makes it 4. Both fall into one act, so the
  // reader is drawn once more and not twice.
  act(() => {
    setUnreadMessagesCount(3);
    setUnreadMessagesCount((count = 0) => count + 1);
  });
  expect(result.current).toEqual({unread: 4, setters: store.setters});
  // Storing an equal value notifies nobody, so the count of draws stays at two.
  act(() => setUnreadMessagesCount(4));
  expect(draw).toHaveBeenCalledTimes(2);
});

test('the next login finds nothing of the last one, and the app’s own values still there', () => {
  const store = createAppState();
  const atFirst = store.read();
  // A text differs from every starting value, so after the fresh start only the kept fields still
  // differ.
  for (const set of Object.values(store.setters)) set('of the last one' as never);
  store.beginAfresh();
  const kept = Object.entries(store.read()).filter(([name, value]) => value !== atFirst[name as never]);
  expect(kept.map(([name]) => name).sort()).toEqual([
    'currentScreenName',
    'externalConfigs',
    'featureToggles',
    'hasAutoSynced',
    'publicExternalConfigs',
  ]);
});

test('a reader outside the root gets resting values and setters that do nothing', () => {
  const {result} = renderHook(useAppStateContext);
  act(() => result.current.setUnreadMessagesCount(3));
  expect(result.current.unreadMessagesCount).toBe(0);
});
