import {act, renderHook, waitFor} from '@testing-library/react-native';
import {userService} from '../api/userService';
import {useExpiringCode} from './MyQRCodeScreen';

afterEach(() => jest.useRealTimers());

test('the next code comes in time, whatever draws the screen anew, and also after a failure', async () => {
  jest.useFakeTimers();
  const ask = jest
    .spyOn(userService, 'getProfileQR')
    .mockImplementation(async () => ({data: {qr: `code ${ask.mock.calls.length}`, refreshTimeInSec: 30}}));
  const {result, rerender} = renderHook(() => useExpiringCode());
  const shown = () => result.current[0]?.qr;
  const passHalfAPeriod = async () => {
    await act(() => jest.advanceTimersByTimeAsync(15_100));
    rerender({});
  };
  await waitFor(() => expect(shown()).toBe('code 1'));
  await passHalfAPeriod();
  expect(shown()).toBe('code 1');
  await passHalfAPeriod();
  expect(shown()).toBe('code 2');

  ask.mockRejectedValueOnce(new Error('lost'));
  await passHalfAPeriod();
  await passHalfAPeriod();
  expect([shown(), ask.mock.calls.length]).toEqual(['code 2', 3]);
  await passHalfAPeriod();
  await passHalfAPeriod();
  expect(shown()).toBe('code 4');
});
