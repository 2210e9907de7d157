import {act, renderHook} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {whileAsking} from '../native/permissionDialog';
import {useIsScreenFocused} from './screenProps';
import {useAppStateEffect} from './useAppStateEffect';
import {useRefocusEffect} from './useRefocusEffect';

jest.mock('./screenProps', () => ({useIsScreenFocused: jest.fn()}));

test('coming back to a screen counts, opening it does not', () => {
  const comeBack = jest.fn();
  jest.mocked(useIsScreenFocused).mockReturnValue(true);
  const {rerender} = renderHook(() => useRefocusEffect(comeBack));
  for (const isFocused of [false, false, true, true]) {
    jest.mocked(useIsScreenFocused).mockReturnValue(isFocused);
    rerender({});
  }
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
