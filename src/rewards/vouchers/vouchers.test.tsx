/*
 * Runs the voucher flows against a sandbox world whose holdings, clock and faults each test can
 * change. Some tests render the app and press their way through it; others log in and call
 * claimOnce or redeemWithPinOnce directly. A fault strikes a path a given number of times, and
 * editing the holdings array plays the part of another phone. The helpers open a voucher's wizard,
 * press its buttons and type a PIN.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {dayFromNow, holdingsOf} from '../../../sandbox/areas/rewards/holdings';
import {MERCHANT_PIN} from '../../../sandbox/areas/rewards/vouchers';
import {dayOf, daysAfter, midnight} from '../../../sandbox/state/calendar';
import {createWorld, type World} from '../../../sandbox/state/world';
import {welcomePerson} from '../../api/personalData';
import {BFFErrorCodes} from '../../api/errorCodes';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {isInternetReachable} from '../../native/reachability';
import {logIn} from '../../testing/logIn';
import {renderApp} from '../../testing/renderApp';
import {walletApi} from '../walletApi';
import {claimOnce} from './claimOnce';
import {redeemWithPinOnce} from './redeemWithPinOnce';

// The mock wraps the real function, so the tests get its normal behaviour until one of them
// overrides a single call. It exports nothing else from that module.
jest.mock('../../native/reachability', () => {
  // A plain require would return the mock itself here.
  const phone = jest.requireActual('../../native/reachability');
  return {isInternetReachable: jest.fn(phone.isInternetReachable)};
});

/**
 * Opens the voucher with this id as amara and starts its wizard, so a test begins at the reminder
 * stage.
 */
async function use(id: string) {
  const world = createWorld();
  const owner = {world, person: world.people.get('amara')!};
  const reward = holdingsOf(owner).vouchers.find(voucher => voucher.id === id)!;
  const app = await renderApp({as: 'amara', world, at: 'RewardDetail', params: {reward}});
  await press('Use now');
  // A function rather than a list, so that it reads the holdings when asked, after the voucher has
  // been used.
  return {...app, left: () => holdingsOf(owner).vouchers.map(voucher => voucher.id)};
}
/**
 * For the wizard's main button only, since it waits for that button to be enabled: a press on a
 * disabled one would do nothing. The text is looked up again after the wait because the view may
 * have been drawn anew.
 */
const press = async (text: string) => {
  await screen.findByText(text);
  await waitFor(() => expect(screen.getByTestId('cta-button')).toBeEnabled());
  fireEvent.press(await screen.findByText(text));
};
/**
 * Puts in all digits at once. No press follows, as the PIN stage hides the wizard's button.
 */
const enterPin = async (pin: string) =>
  fireEvent.changeText(await screen.findByTestId('otp-input-test-id'), pin);

test('a voucher counts as used once the till has read its code, not when the check fails', async () => {
  const {world, left} = await use('501');
  await press('Next');
  fireEvent.press(await screen.findByText('In-store'));
  await press('Next');
  expect(await screen.findByText('TAV50188')).toBeVisible();
  // On a busy machine the till would have read the code by now.
  world.ahead -= 60_000;
  await press('Completed');
  expect(await screen.findByText('Your voucher is still active. Please try again.')).toBeVisible();

  // Together with the minute taken away above, this leaves the world 5 seconds ahead of where it
  // would have been, enough for the till to have read the code.
  world.ahead += 65_000;
  // The check resets its result before it asks, so a failed answer leaves it at "not used" and the
  // wizard stays on the code.
  world.faults.push({kind: 'server error', path: '/status', times: 1});
  await press('Completed');
  await screen.findByText('Something went wrong. Please try again.');
  expect(await screen.findByText('TAV50188')).toBeVisible();
  await press('Completed');
  expect(await screen.findByText('You have used $3 Oriole Bakery voucher.')).toBeVisible();
  expect(left()).toEqual(['502', '503']);
});

test('an activation without a code leads to no code', async () => {
  const {world} = await use('503');
  // The request succeeds but brings no code. The activation then counts as failed and the wizard
  // stays on the reminder, from where the next press tries again.
  world.faults.push({kind: 'empty body', path: '/activate-reward', times: 1});
  await press('Next');
  await screen.findByText('Something went wrong. Please try again.');
  expect(await screen.findByText('Tap ‘next’ to make payment')).toBeVisible();
  await press('Next');
  expect(await screen.findByText('TAV50388')).toBeVisible();
});

test('a voucher that was used on another phone leads to those that are left', async () => {
  const {world} = await use('503');
  const {vouchers} = holdingsOf({world, person: world.people.get('amara')!});
  // Removes the last voucher, 503, which is the one open on the screen. The activation is then
  // refused, and the refusal leads to the list of rewards.
  vouchers.pop();
  await press('Next');
  expect(await screen.findByText('$5 Heron Market voucher')).toBeVisible();
  expect(screen.queryByText('Swallow Cinema ticket')).toBeNull();
});

test('a PIN whose answer got lost has worked when the voucher is gone', async () => {
  const {world, left} = await use('502');
  await press('Next');
  await enterPin('111111');
  expect(await screen.findByText('Invalid PIN. Please check and try again.')).toBeVisible();
  // Waits until the wrong digits have left the field before the next PIN goes in.
  await waitFor(() => expect(screen.queryByText('1')).toBeNull());

  // Neither arrives.
  world.faults.push({kind: 'server error', path: '/redeem-voucher', times: 2});
  await enterPin(MERCHANT_PIN);
  await screen.findByText('Something went wrong. Please try again.');
  // The cancel button is hidden while a PIN is on its way, so its return shows that the attempt
  // has ended.
  expect(await screen.findByTestId('cancelModalButton')).toBeVisible();
  // Here the redemption works but no answer arrives. Success has to come from looking into the
  // wallet, where 502 is no longer found.
  world.faults.push({kind: 'answer lost', path: '/redeem-voucher', times: 2});
  await enterPin(MERCHANT_PIN);
  expect(await screen.findByText('You have used $5 Heron Market voucher.')).toBeVisible();
  expect(left()).toEqual(['501', '503']);
});

test('a voucher whose PIN is still on its way when the user leaves goes from the list', async () => {
  // Kept before the spy takes its place, so that the delayed call can go on to the real one.
  const redeem = walletApi.redeemVoucherWithPin;
  // The promise runs its callback at once, so arrive is set before it is used. The compiler can't
  // see that, hence the exclamation mark.
  let arrive!: () => void;
  const way = new Promise<void>(resolve => (arrive = resolve));
  jest
    .spyOn(walletApi, 'redeemVoucherWithPin')
    .mockImplementationOnce((...redemption) => way.then(() => redeem(...redemption)));
  await use('502');
  await press('Next');
  await enterPin(MERCHANT_PIN);
  // Leaving unmounts the wizard, so the later success has no stage to submit and is told by a
  // banner.
  act(() => NavigationService.navigate(Navigation.MyWallet, {defaultSelectedTab: 'rewards'}));
  await screen.findByText('Swallow Cinema ticket');
  // The redemption is still held back, so the voucher has to be in the list at this point.
  expect(screen.getByText('$5 Heron Market voucher')).toBeVisible();

  arrive();
  expect(await screen.findByText('You have used $5 Heron Market voucher.')).toBeVisible();
  await waitFor(() => expect(screen.queryByText('$5 Heron Market voucher')).toBeNull());
  expect(await screen.findByText('Swallow Cinema ticket')).toBeVisible();
});

test('a refused code says so until it is changed, and is sent again when typed again', async () => {
  const {world, timesAsked} = await renderApp({as: 'amara', at: 'VoucherClaim'});
  const type = async (code: string) => fireEvent.changeText(await screen.findByTestId('voucher-code'), code);
  const invalid = 'Sorry, your code seems to be invalid. Please try again.';
  await type('1234567890123');
  fireEvent.press(screen.getByText('Submit'));
  // Once in the banner and once below the field.
  await waitFor(() => expect(screen.getAllByText(invalid)).toHaveLength(2));
  // The button is off after the refusal, so this press must send nothing. That is why the count
  // below is 2 and not 3.
  fireEvent.press(screen.getByText('Submit'));
  await type('123456789012');
  // The same code as before. The edits in between have cleared the refusal, so it may be sent
  // again.
  await type('1234567890123');
  fireEvent.press(screen.getByText('Submit'));
  await screen.findByTestId('error-0');
  expect(timesAsked('catalogue/claim')).toBe(2);

  // Its answer gets lost, and a second try would be refused.
  world.faults.push({kind: 'answer lost', path: '/catalogue/claim', times: 1});
  await type('7700000000012');
  await waitFor(() => expect(screen.getByText('Submit')).toBeEnabled());
  fireEvent.press(screen.getByText('Submit'));
  expect(await screen.findByText('Received eVoucher!')).toBeVisible();
});

test.each([
  ['a PIN that was never sent', () => void jest.mocked(isInternetReachable).mockResolvedValueOnce(false)],
  [
    'any digits that got lost',
    ({faults}: World) => void faults.push({kind: 'server error', path: '/pin', times: 2}),
  ],
])('a voucher that another phone has used is not taken for the doing of %s', async (_case, loseIt) => {
  await welcomePerson('S8604171E');
  const {world, person} = await logIn('amara');
  const {vouchers} = holdingsOf({world, person});
  const market = vouchers[1]!;
  loseIt(world);
  // Leaves an attempt with the wrong digits in doubt.
  await expect(redeemWithPinOnce(market, '111111')).rejects.toThrow(Error);
  vouchers.splice(1, 1);
  // The merchant's PIN makes a different wish from the digits tried before, so the missing voucher
  // isn't credited to that earlier attempt and the refusal stands.
  await expect(redeemWithPinOnce(market, MERCHANT_PIN)).rejects.toMatchObject({
    error: {code: BFFErrorCodes.REDEEM_VOUCHER_ALREADY_REDEEMED},
  });
});

test('a voucher that expires while its PIN is in doubt was not used', async () => {
  await welcomePerson('S8604171E');
  const {world, person} = await logIn('amara');
  const market = holdingsOf({world, person}).vouchers[1]!;
  world.faults.push({kind: 'offline', path: '/pin', times: 1});
  await expect(redeemWithPinOnce(market, MERCHANT_PIN)).rejects.toThrow(Error);
  market.expiryDate = dayFromNow(world, 0);
  // Moves the world to the next midnight: at 15:00 it adds 9 hours, or 32,400,000 milliseconds.
  // The voucher is then gone because it expired, and neither the day nor the error code speaks for
  // its use.
  world.ahead += midnight(daysAfter(dayOf(world.now()), 1)) - world.now();
  await expect(redeemWithPinOnce(market, MERCHANT_PIN)).rejects.toMatchObject({
    error: {code: BFFErrorCodes.REDEEM_VOUCHER_FAILED},
  });
});

test('a mistyped printed code brings nothing, also when its answer got lost and a voucher was bought since', async () => {
  await welcomePerson('S8604171E');
  const {world, person} = await logIn('amara');
  const {vouchers} = holdingsOf({world, person});
  // The first refusal gets lost. The wallet shows no new voucher afterwards, so the code must
  // still be reported as invalid.
  world.faults.push({kind: 'answer lost', path: '/catalogue/claim', times: 1});
  const claim = () => claimOnce('1234567890123');
  await expect(claim()).rejects.toMatchObject({error: {message: 'This code is not valid'}});
  // The second claim lists the wallet before it sends, so the bought voucher is already known and
  // can't pass for the result of the code.
  vouchers.push({...vouchers[0]!, id: 'bought'});
  await expect(claim()).rejects.toMatchObject({error: {message: 'This code is not valid'}});
});

test('a printed code that worked is not told as invalid because the wallet is slow', async () => {
  await welcomePerson('S8604171E');
  const {world} = await logIn('amara');
  world.faults.push({kind: 'answer lost', path: '/catalogue/claim', times: 1});
  const ask = walletApi.getActiveRewards;
  // Delays only the first look into the wallet. claimOnce has to wait for it before sending, or it
  // would have no earlier list to compare with.
  jest.spyOn(walletApi, 'getActiveRewards').mockImplementationOnce(async () => {
    await new Promise(resolve => setTimeout(resolve, 2500));
    return ask();
  });
  // The value that findOut returns when it sees a voucher that wasn't there before.
  await expect(claimOnce('7700000000012')).resolves.toEqual({data: undefined});
});

test('a used reward without a serial number stays in the history', async () => {
  const world = createWorld();
  const [, partner] = holdingsOf({world, person: world.people.get('amara')!}).used;
  // Without the serial number the list key and the analytics hash need their fallbacks, and the
  // details must still open.
  delete partner!.serialNumber;
  await renderApp({as: 'amara', world, at: 'RewardsHistory'});
  fireEvent.press(await screen.findByText('SimplyGo'));
  expect(await screen.findByText('TX-7133')).toBeVisible();
  // The coins spent, shown for a third-party reward whether or not it has a serial number.
  expect(screen.getByText('750')).toBeVisible();
});
