/*
 * Checks both the text that lands in the key-value store and the value that comes back from it.
 * Failures replace a single store call, so later calls behave as usual.
 */
import {keyValueStore} from '../native/keyValueStore';
import {AsyncStorageUtils, remember} from './storage';

// The second row loses its type: '42' is stored without quotes, so JSON.parse makes a number of
// it. 'abc' fails to parse and is returned as it stands.
test.each([
  ['abc', 'abc', 'abc'],
  ['42', '42', 42],
  [5, '5', 5],
  [true, 'true', true],
  [{a: [1]}, '{"a":[1]}', {a: [1]}],
])('%j is stored as "%s" and read as %j', async (value, stored, read) => {
  await AsyncStorageUtils.setObject('key', value);
  expect(await keyValueStore.getItem('key')).toBe(stored);
  expect(await AsyncStorageUtils.getObject('key')).toEqual(read);
});

test('a removed key and an empty text read as null', async () => {
  await AsyncStorageUtils.setObject('key', 1);
  await AsyncStorageUtils.removeObject('key');
  expect(await AsyncStorageUtils.getObject('key')).toBeNull();
  // setObject isn't used here: the store itself answers with an empty text.
  jest.spyOn(keyValueStore, 'getItem').mockResolvedValueOnce('');
  expect(await AsyncStorageUtils.getObject('key')).toBeNull();
});

test('a full store rejects and tells the callback; what is only remembered is done without', async () => {
  const full = new Error('disk full');
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValueOnce(full);
  const callback = jest.fn();
  await expect(AsyncStorageUtils.setObject('key', 1, callback)).rejects.toBe(full);
  expect(callback).toHaveBeenCalledWith(full);
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValueOnce(full);
  // There is nothing to expect: a rejection would fail the test by itself.
  await remember('key', 1);
});
