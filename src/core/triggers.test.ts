import {act, renderHook} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {whileAsking} from '../native/permissionDialog';
import {useAppStateEffect} from './useAppStateEffect';
import {useRefocusEffect} from './useRefocusEffect';

const mockListeners: Record<string, () => void> = {};
const mockNavigation = {
  isFocused: () => true,
  addListener: (event: string, listener: () => void) => {
    mockListeners[event] = listener;
    return () => delete mockListeners[event];
  },
};
jest.mock('./screenProps', () => ({useScreenNavigation: () => mockNavigation}));

test('coming back to a screen counts, opening it does not', () => {
  const comeBack = jest.fn();
  renderHook(() => useRefocusEffect(comeBack));
  for (const event of ['focus', 'blur', 'focus', 'focus']) mockListeners[event]!();
  expect(comeBack).toHaveBeenCalledTimes(1);
});

test('leaving the app counts once, however many steps it takes, and a permission’s dialog never', async () => {
  const seen: string[] = [];
  AppState.currentState = 'active';
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(() =>
    useAppStateEffect({
      onForeground: () => seen.push('foreground'),
      onBackground: () => seen.push('background'),
    }),
  );
  const change = listen.mock.calls[0]![1] as (state: AppStateStatus) => void;
  act(() => (['inactive', 'background', 'inactive', 'active', 'active'] as const).forEach(change));
  expect(seen).toEqual(['background', 'foreground']);

  await whileAsking(async () => act(() => change('background')));
  act(() => change('active'));
  expect(seen).toEqual(['background', 'foreground']);
});
