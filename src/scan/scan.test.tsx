import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {container} from '../app/navigation/AppContainer';
import {NavigationService} from '../core/navigationService';
import {BackHandler} from '../native/backButton';
import {creditApi} from '../rewards/credit/creditApi';
import {renderApp} from '../testing/renderApp';
import {getErrorNavigatorParams, ScanErrorType} from './scanErrors';

const scan = (text: string, fromGallery?: boolean) =>
  NavigationService.navigate('SendScanData', {qrCodeData: `tavr://${text}`, fromGallery});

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
  NavigationService.navigate('SendScanData', {qrCodeData: 'https://example.com'});
  expect(await screen.findByText('QR code is not valid')).toBeVisible();
  expect(timesAsked('scan')).toBe(2);
});

test.each([
  ['after a success', false],
  ['while the code may still count', true],
])('%s, back leads home and not to the scanner', async (_case, isSlow) => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const {world, timesAsked} = await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  NavigationService.navigate('ScanTavrQR');
  if (isSlow) world.faults.push({kind: 'slow', path: '/scan', times: 1});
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

test.each([
  ['is charged once, also when begun again', 0, '$ 30.30'],
  ['doesn’t pay for the same purchase of the next day', 24 * 60 * 60_000, '$ 18.00'],
])('a payment whose answer got lost %s', async (_case, later, balance) => {
  const {timesAsked} = await renderApp({
    as: 'amara',
    at: 'SendGovWalletScanData',
    params: {qrCodeData: 'pay://thunder-stall', balance: 42.6},
  });
  fireEvent.changeText(await screen.findByTestId('payment-amount'), '$ 12.30');
  fireEvent.press(screen.getByText('Next'));
  fireEvent.press(await screen.findByText('Confirm Payment'));
  await screen.findByText('Something went wrong. Please try again.');
  const start = Date.now() + later - performance.now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => start + performance.now());
  NavigationService.pop();
  await waitFor(() => expect(screen.queryByText('Confirm Payment')).not.toBeOnTheScreen());
  fireEvent.press(screen.getByText('Next'));
  fireEvent.press(await screen.findByText('Confirm Payment'));
  if (later) {
    // The second answer gets lost too; the page keeps its key.
    await waitFor(() => expect(timesAsked('wallet/mvl-credit-wallet/payment')).toBe(2));
    await waitFor(() => expect(screen.queryByTestId('loading-dots')).not.toBeOnTheScreen());
    fireEvent.press(screen.getByText('Confirm Payment'));
  }
  expect(await screen.findByText('Your payment was successful')).toBeVisible();
  fireEvent.press(screen.getByText('Go to MVL Credit$ Wallet'));
  expect(await screen.findByText(balance)).toBeVisible();
  clock.mockRestore();
});

test('a payment whose answer got lost is charged once, also when another one lies in between', async () => {
  await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  const pay = async (qrCodeData: string, amount: string, answer: string) => {
    NavigationService.navigate('SendGovWalletScanData', {qrCodeData, balance: 42.6});
    const field = await screen.findByTestId('payment-amount');
    if (amount) fireEvent.changeText(field, amount);
    fireEvent.press(screen.getByText('Next'));
    fireEvent.press(await screen.findByText('Confirm Payment'));
    expect(await screen.findByText(answer)).toBeVisible();
  };
  await pay('pay://thunder-stall', '$ 10', 'Something went wrong. Please try again.');
  await pay('pay://kingfisher-kopi/12.50', '', 'Your payment was successful');
  await pay('pay://thunder-stall', '$ 10', 'Your payment was successful');
  fireEvent.press(screen.getByText('Go to MVL Credit$ Wallet'));
  expect(await screen.findByText('$ 20.10')).toBeVisible();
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
  NavigationService.navigate('Messages');
  await screen.findByText('Sleep Better Week begins');

  arrive();
  expect(await screen.findByText('Your payment was successful')).toBeVisible();
  expect(screen.getByText('Sleep Better Week begins')).toBeVisible();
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
