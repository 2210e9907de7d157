import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {NavigationService} from '../core/navigationService';
import {BackHandler} from '../native/backButton';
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

test('after a success, back leads home and not to the scanner', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  NavigationService.navigate('ScanTavrQR');
  scan('event/check-in');
  expect(await screen.findByText("You're all set!")).toBeVisible();
  const [, pressBack] = listen.mock.lastCall!;
  expect(pressBack({} as never)).toBe(true);
  await waitFor(() => expect(screen.queryByText("You're all set!")).toBeNull());
  expect(screen.queryByTestId('closeButton')).toBeNull();
});

test('a payment whose answer got lost is charged once', async () => {
  await renderApp({
    as: 'amara',
    at: 'SendGovWalletScanData',
    params: {qrCodeData: 'pay://thunder-stall', balance: 42.6},
  });
  fireEvent.changeText(await screen.findByTestId('payment-amount'), '$ 12.30');
  fireEvent.press(screen.getByText('Next'));
  fireEvent.press(await screen.findByText('Confirm Payment'));
  await screen.findByText('Something went wrong. Please try again.');
  fireEvent.press(screen.getByText('Confirm Payment'));
  expect(await screen.findByText('Your payment was successful')).toBeVisible();
  fireEvent.press(screen.getByText('Go to MVL Credit$ Wallet'));
  expect(await screen.findByText('$ 30.30')).toBeVisible();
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
