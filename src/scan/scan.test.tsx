import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {sessionOf} from '../../sandbox/areas/events/timetable';
import {container} from '../app/navigation/AppContainer';
import {NavigationService} from '../core/navigationService';
import {locationService} from '../events/locationService';
import {BackHandler} from '../native/backButton';
import {creditApi} from '../rewards/credit/creditApi';
import {renderApp} from '../testing/renderApp';
import {getErrorNavigatorParams, ScanErrorType} from './scanErrors';

const handOver = (qrCodeData: string, fromGallery?: boolean) =>
  act(() => NavigationService.navigate('SendScanData', {qrCodeData, fromGallery}));
const scan = (text: string, fromGallery?: boolean) => handOver(`tavr://${text}`, fromGallery);

test('each code that is handed over is sent once, also the same one again', async () => {
  const {timesAsked} = await renderApp({
    as: 'amara',
    at: 'SendScanData',
    params: {qrCodeData: 'tavr://gift/zestcoins'},
  });
  expect(await screen.findByText('Thank you for visiting the health fair.')).toBeVisible();
  scan('gift/zestcoins');
  expect(await screen.findByText('This QR code has been scanned before')).toBeVisible();
  expect(screen.queryByText('Thank you for visiting the health fair.')).toBeNull();
  expect(timesAsked('scan')).toBe(2);

  scan('scanwin/park', true);
  expect(await screen.findByText('QR code could not be validated')).toBeVisible();
  handOver('https://example.com');
  expect(await screen.findByText('QR code is not valid')).toBeVisible();
  expect(timesAsked('scan')).toBe(2);
});

test.each([
  ['gift/zestcoins', '/scan', 50],
  ['scanwin/lakeside', '/scanwin-qr', 10],
])('%s, whose answer got lost, has counted', async (code, path, zestcoins) => {
  const {world, person} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  const before = person.zestCoins;
  const place = {latitude: 1.35, longitude: 103.85, timestamp: Date.now()};
  jest.spyOn(locationService, 'fetchUserLocation').mockResolvedValue(place);
  world.faults.push({kind: 'answer lost', path, times: 1});
  scan(code);
  expect(await screen.findByText('Your scan has counted')).toBeVisible();
  expect(person.zestCoins).toBe(before + zestcoins);
});

test('a check-in whose answer got lost counts for one session, and children still find their way in', async () => {
  const {world, person} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  const before = person.zestCoins;
  // Both doors are open.
  for (const id of ['qigong-1', 'family-swim-4'])
    Object.assign(sessionOf(world, id)!, {start: world.now(), end: world.now() + 3_600_000});
  world.faults.push({kind: 'answer lost', path: '/scan', times: 1});
  scan('event/check-in');
  expect(await screen.findByText("You're all set!")).toBeVisible();
  const askFacilitator =
    'If you have children with you who are not checked in yet, please approach any facilitator.';
  expect(screen.getByText(askFacilitator)).toBeVisible();
  expect(person.zestCoins).toBe(before + 20);
  scan('event/check-in');
  expect(await screen.findByText('Already checked in')).toBeVisible();
  expect(screen.getByText(askFacilitator)).toBeVisible();
});

test('at the next session’s door, “already checked in” is no answer to a check-in that got lost before', async () => {
  const {world} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  Object.assign(sessionOf(world, 'qigong-1')!, {start: world.now(), end: world.now() + 3_600_000});
  world.faults.push({kind: 'answer lost', path: '/scan', times: 2});
  scan('event/check-in');
  expect(await screen.findByText('Something went wrong')).toBeVisible();
  world.ahead += 40 * 60_000;
  scan('event/check-in');
  expect(await screen.findByText('Already checked in')).toBeVisible();
});

test('children whose check-in got no answer are in, without a word about an earlier one', async () => {
  const {world, timesAsked} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  Object.assign(sessionOf(world, 'family-swim-4')!, {start: world.now(), end: world.now() + 3_600_000});
  scan('event/check-in');
  fireEvent.press(await screen.findByText('Kit Sunbird'));
  await screen.findByText('SELECTED');
  world.faults.push({kind: 'answer lost', path: '/dependents', times: 1});
  fireEvent.press(screen.getByText('Next'));
  expect(await screen.findByText("You're all set!")).toBeVisible();
  expect(timesAsked('session-attendances/dependents')).toBe(2);
  expect(screen.queryByText('They have checked in already')).toBeNull();
});

test.each([
  ['after a success', false],
  ['while the code may still count', true],
])('%s, back leads home and not to the scanner', async (_case, isSlow) => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const {world, timesAsked} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  act(() => NavigationService.navigate('ScanTavrQR'));
  if (isSlow) world.faults.push({kind: 'slow', path: '/scan', times: 1});
  Object.assign(sessionOf(world, 'qigong-1')!, {start: world.now(), end: world.now() + 3_600_000});
  scan('event/check-in');
  await waitFor(() => expect(timesAsked('scan')).toBe(1));
  if (!isSlow) expect(await screen.findByText("You're all set!")).toBeVisible();
  const [, pressBack] = listen.mock.lastCall!;
  expect(pressBack({} as never)).toBe(true);
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('HomeScreen'));
});

test.each([
  ['and leads to the challenge when it has counted', false, 'My Food Passport', 'Check your connection'],
  ['and a failure has its own page', true, 'Check your connection', 'My Food Passport'],
])('after the consent a receipt is sent again, %s', async (_case, isOffline, shown, hidden) => {
  const params = {qrCodeData: 'tavr://receipt/without-consent'};
  const {world, timesAsked} = await renderApp({as: 'amara', at: 'SendScanData', params});
  expect(await screen.findByText('Eat, Drink, Shop Healthy Challenge has started')).toBeVisible();
  if (isOffline) world.faults.push({kind: 'offline', path: '/scan', times: 1});
  fireEvent.press(screen.getByTestId('check-box-touchable'));
  fireEvent.press(await screen.findByText('Go to Challenge Progress'));
  await waitFor(() => expect(timesAsked('scan')).toBe(2));
  expect(await screen.findByText(shown)).toBeVisible();
  expect(screen.queryByText(hidden)).toBeNull();
});

async function reviewPayment(qrCodeData: string, amount = '') {
  act(() => NavigationService.navigate('SendGovWalletScanData', {qrCodeData, balance: 42.6}));
  const field = await screen.findByTestId('payment-amount');
  if (amount) {
    fireEvent.changeText(field, amount);
    // The keyboard's own way on.
    fireEvent(field, 'submitEditing');
  } else fireEvent.press(screen.getByText('Next'));
  return screen.findByText('Confirm Payment');
}
const payments = '/payment';

test('a payment whose answer got lost brings its receipt at once', async () => {
  const {timesAsked} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  const confirm = await reviewPayment('pay://thunder-stall', '$ 12.30');
  fireEvent.press(confirm);
  expect(await screen.findByText('Your payment was successful')).toBeVisible();
  // Nobody at a till waits for the history.
  expect(timesAsked('wallet/mvl-credit-wallet/transactions')).toBe(0);
  fireEvent.press(screen.getByText('Go to MVL Credit$ Wallet'));
  expect(await screen.findByText('$ 30.30')).toBeVisible();
});

test('while a payment is open, its own page finds out, and no other one pays', async () => {
  const {world, timesAsked} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  const stillChecked = 'Your last payment is still being checked. Please try again.';
  const timesPaid = () => timesAsked('wallet/mvl-credit-wallet/payment');

  // Both copies are answered with an error, and nothing has come of them.
  world.faults.push({kind: 'server error', path: payments, times: 2});
  fireEvent.press(await reviewPayment('pay://heron-market', '$ 3.50'));
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  fireEvent.press(screen.getByText('Confirm Payment'));
  expect(await screen.findByText('Your payment was successful')).toBeVisible();
  expect(timesPaid()).toBe(3);

  // Both arrive, and nobody can be asked yet.
  world.faults.push({kind: 'answer lost', path: payments, times: 2});
  const ask = creditApi.getMvlCreditAccountDetails;
  const wallet = jest.spyOn(creditApi, 'getMvlCreditAccountDetails');
  wallet.mockImplementationOnce(ask).mockRejectedValueOnce(new Error());
  jest.spyOn(creditApi, 'getMvlCreditTxnHistory').mockRejectedValueOnce(new Error());
  fireEvent.press(await reviewPayment('pay://heron-market', '$ 3.50'));
  expect(await screen.findByText(stillChecked)).toBeVisible();
  // The amount is corrected.
  act(() => NavigationService.pop());
  await waitFor(() => expect(screen.queryByText('Confirm Payment')).not.toBeOnTheScreen());
  fireEvent.press(await reviewPayment('pay://heron-market', '$ 3.00'));
  const earlier = 'Your earlier payment of $ 3.50 to Heron Market went through. Nothing more was charged.';
  expect(await screen.findByText(earlier)).toBeVisible();
  expect(await screen.findByText('$ 35.60')).toBeVisible();
  expect(timesPaid()).toBe(5);
});

test('what another phone pays while the bill is being read is not taken for this payment', async () => {
  const {world} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  const confirm = await reviewPayment('pay://heron-market', '$ 3.50');
  const same = {
    qrString: 'pay://heron-market',
    merchantMid: 'M-204',
    merchantName: 'Heron Market',
    amount: 350,
  };
  await act(() => creditApi.makePayment(same, {key: 'another phone', sentAt: 0}));
  world.faults.push({kind: 'server error', path: payments, times: 2});
  fireEvent.press(confirm);
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
});

test('whoever has followed a link while the money was on its way hears that it has gone', async () => {
  const pay = creditApi.makePayment;
  let arrive!: () => void;
  const way = new Promise<void>(resolve => (arrive = resolve));
  const slowPay = jest.spyOn(creditApi, 'makePayment');
  slowPay.mockImplementationOnce((...payment) => way.then(() => pay(...payment)));
  await renderApp({
    as: 'amara',
    at: 'SendGovWalletScanData',
    params: {qrCodeData: 'pay://kingfisher-kopi/12.50', balance: 42.6},
  });
  fireEvent.press(await screen.findByText('Next'));
  fireEvent.press(await screen.findByText('Confirm Payment'));
  await waitFor(() => expect(slowPay).toHaveBeenCalled());
  act(() => NavigationService.navigate('Messages'));
  await screen.findByText('Join Sleep Better Week');

  arrive();
  expect(await screen.findByText('Your payment was successful')).toBeVisible();
  expect(screen.getByText('Join Sleep Better Week')).toBeVisible();
});

test.each([
  ['Tavr-BFF-003', ScanErrorType.Purchase, 'Global-Error-ScanTavrQRCode-Desc'],
  ['Tavr-BFF-SCAN-008', ScanErrorType.Purchase, 'NTVO-Error-QRTicketNotActivated-Desc'],
  ['Tavr-BFF-SCAN-005', ScanErrorType.NTVO, undefined],
  ['Tavr-BFF-23', ScanErrorType.Event, undefined],
  ['Tavr-BFF-SCAN-022', ScanErrorType.ScanWin, undefined],
  ['Tavr-BFF-SCAN-016', ScanErrorType.QrEvent, undefined],
  ['Tavr-BFF-999', ScanErrorType.Generic, 'Global-Error-ScanTavrQRCode-Desc'],
])('a refusal with %s is of the kind %s', (code, type, detail) => {
  const error = getErrorNavigatorParams({code, message: 'No'});
  expect([error.type, error.message, error.detail]).toEqual([type, 'No', detail]);
});
