import {act, renderHook} from '@testing-library/react-native';
import {useAppStateContext, useAppStateValues} from './appState';

test('setters keep their identity, build on the current value, and change nothing for an equal value', () => {
  const {result} = renderHook(() => useAppStateValues());
  const start = result.current;
  expect(start.unreadMessagesCount).toBeUndefined();

  act(() => {
    start.setUnreadMessagesCount(3);
    start.setUnreadMessagesCount((count = 0) => count + 1);
  });
  expect(result.current.unreadMessagesCount).toBe(4);
  expect(result.current.setUnreadMessagesCount).toBe(start.setUnreadMessagesCount);

  const before = result.current;
  act(() => before.setUnreadMessagesCount(4));
  expect(result.current).toBe(before);
});

test('a reader outside the root gets resting values and setters that do nothing', () => {
  const {result} = renderHook(useAppStateContext);
  act(() => result.current.setUnreadMessagesCount(3));
  expect(result.current.unreadMessagesCount).toBe(0);
});
