/*
 * Checks what follows when a call can't be placed: openUrl rejects once, after being given the
 * number without spaces, and the alert must show the same number with non-breaking spaces.
 */
import {Alert} from '../native/alert';
import {openUrl} from '../native/links';
import {handleCallCustomerCareCentre} from './customerService';

jest.mock('../native/links', () => ({openUrl: jest.fn()}));

test('a device that cannot call shows the number instead', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  jest.mocked(openUrl).mockRejectedValueOnce(new Error('no dialler'));
  await handleCallCustomerCareCentre();

  expect(openUrl).toHaveBeenCalledWith('tel:18000000000');
  expect(alert).toHaveBeenCalledWith(expect.any(String), expect.stringContaining('1800\u00a0000\u00a00000'));
});
