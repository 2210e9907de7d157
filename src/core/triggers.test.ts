import {act, renderHook} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {whileAsking} from '../native/permissionDialog';
import {useAppStateEffect} from './useAppStateEffect';
import {useNewDayEffect} from './useNewDayEffect';
import {useRefocusEffect} from './useRefocusEffect';

/**
 * One listener for each event: a second one for the same event would replace the first. The "mock"
 * prefix lets the hoisted jest.mock factory refer to these variables.
 */
const mockListeners: Record<string, () => void> = {};
let mockIsFocused = true;
const mockNavigation = {
  isFocused: () => mockIsFocused,
  addListener: (event: string, listener: () => void) => {
    mockListeners[event] = listener;
    return () => delete mockListeners[event];
  },
};
jest.mock('./screenProps', () => ({useScreenNavigation: () => mockNavigation}));

afterEach(() => void jest.useRealTimers());

test('coming back to a screen counts, opening it does not', () => {
  const comeBack = jest.fn();
  renderHook(() => useRefocusEffect(comeBack));
  // The first focus has no blur before it, and the last finds the screen already uncovered. Only
  // the middle one counts.
  for (const event of ['focus', 'blur', 'focus', 'focus']) mockListeners[event]!();
  expect(comeBack).toHaveBeenCalledTimes(1);
});

test('leaving the app counts once, however many steps it takes, and a permission’s dialog never', async () => {
  const seen: string[] = [];
  AppState.currentState = 'active';
  // Spying again on a spied method gives the same spy with its old calls. Clearing them makes the
  // first call this hook's own.
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear();
  renderHook(() =>
    useAppStateEffect({
      onForeground: () => seen.push('foreground'),
      onBackground: () => seen.push('background'),
    }),
  );
  const change = listen.mock.calls[0]![1] as (state: AppStateStatus) => void;
  // Only the step away from "active" tells of leaving. The second "active" equals the held state
  // and is ignored.
  act(() => (['inactive', 'background', 'inactive', 'active', 'active'] as const).forEach(change));
  expect(seen).toEqual(['background', 'foreground']);

  // The change is dropped while the question is open, so the held state stays "active" and the
  // next "active" is no change either.
  await whileAsking(async () => act(() => change('background')));
  act(() => change('active'));
  expect(seen).toEqual(['background', 'foreground']);
});

/**
 * Half an hour before midnight in Singapore, so waiting one hour crosses into the next day.
 */
const LATE_EVENING = Date.parse('2026-12-24T23:30+08:00');
const HOUR_MS = 3_600_000;
const leavePage = () => {
  mockIsFocused = false;
  mockListeners.blur!();
};
/**
 * The flag must be set before the listener runs, because the hook asks isFocused while handling
 * the event.
 */
const comeToPage = () => {
  mockIsFocused = true;
  mockListeners.focus!();
};

test.each<{
  name: string;
  does: (wait: (hours: number) => void, app: (state: AppStateStatus) => void) => void;
}>([
  {name: 'the page is open at midnight', does: wait => wait(1)},
  {
    name: 'the phone has lain aside since yesterday',
    does(wait, app) {
      app('background');
      // This moves the clock to 08:30 without running the timers, so it is the return to the app
      // that finds the new day. The hour after it must not ask again.
      jest.setSystemTime(LATE_EVENING + 9 * HOUR_MS);
      app('active');
      wait(1);
    },
  },
  {
    name: 'another page was open at midnight',
    does(wait) {
      leavePage();
      // The timer does find the new day here, but the page isn't in front. The hook leaves its
      // remembered day alone, so the return still sees a difference.
      wait(1);
      comeToPage();
      wait(1);
    },
  },
])('what speaks of today is asked for once more when $name', ({does}) => {
  jest.useFakeTimers({now: LATE_EVENING});
  AppState.currentState = 'active';
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear();
  const onNewDay = jest.fn();
  renderHook(() => useNewDayEffect(onNewDay));
  const app = (state: AppStateStatus) =>
    act(() => void listen.mock.calls.forEach(([, change]) => change(state)));
  // Leaving and returning on the same evening, by page and by app, must not count as a new day.
  leavePage();
  comeToPage();
  app('background');
  app('active');
  expect(onNewDay).not.toHaveBeenCalled();

  does(hours => act(() => void jest.advanceTimersByTime(hours * HOUR_MS)), app);
  expect(onNewDay).toHaveBeenCalledTimes(1);
});

test('a page can ask anew on every return as well, once also on a new day', () => {
  jest.useFakeTimers({now: LATE_EVENING});
  const operation = jest.fn();
  renderHook(() => useNewDayEffect(operation, {alsoOnReturn: true}));
  // Zero hours is a plain return on the same day. Nine hours is a return and a new day at once,
  // which must give one call, not two.
  for (const hours of [0, 9]) {
    leavePage();
    jest.setSystemTime(LATE_EVENING + hours * HOUR_MS);
    comeToPage();
  }
  expect(operation).toHaveBeenCalledTimes(2);
});
