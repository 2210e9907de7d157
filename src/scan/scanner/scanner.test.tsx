import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {container} from '../../app/navigation/AppContainer';
import type {CameraCodeEvent, CodeCameraProps} from '../../native/codeCamera';
import * as codeReader from '../../native/codeReader';
import {devicePermissions} from '../../native/devicePermissions';
import {renderApp} from '../../testing/renderApp';
import {codeToHandOn} from './scannerEvents';

let mockRead: CodeCameraProps['onRead'] | undefined;
jest.mock('../../native/codeCamera', () => ({
  CodeCamera({onRead}: CodeCameraProps) {
    mockRead = onRead;
    return null;
  },
}));

test.each<[CameraCodeEvent, string | undefined]>([
  [{barcodes: [{data: 'EVENT-7'}, {data: 'EVENT-8'}]}, 'EVENT-7'],
  [{barcodes: [{data: '9556001'}, {data: 'EVENT-8'}]}, undefined],
  [{barcodes: [{data: '{}'}]}, undefined],
  [{barcodes: []}, undefined],
  [{data: '9556001', type: 'qr'}, '9556001'],
  [{data: '', type: 'qr'}, undefined],
])('of %j the scanner hands on %s', (event, text) => expect(codeToHandOn(event)).toBe(text));

const comeBack = () => {
  const tell = (state: AppStateStatus) => {
    for (const [event, listener] of jest.mocked(AppState.addEventListener).mock.calls)
      if (event === 'change') listener(state);
  };
  tell('background');
  tell('active');
};
const shown = () => container.getCurrentRoute();

test('the scanner opens once the camera is allowed, and hands on one code for each visit', async () => {
  const check = jest.spyOn(devicePermissions.camera, 'check').mockResolvedValue('blocked');
  jest.spyOn(devicePermissions.camera, 'request').mockResolvedValue('blocked');
  const pick = jest.spyOn(codeReader, 'pickPictureOfCode');
  await renderApp({as: 'amara', at: 'ScanGovWalletQRScreen', params: {balance: 0}});
  await screen.findByText('Go to Settings');
  check.mockResolvedValue('granted');
  comeBack();
  await screen.findByText('Scan QR code to proceed with payment');

  // A second press opens no second picker, and a code in sight meanwhile is left alone.
  let answer: ((picked: codeReader.PickedCodes) => void) | undefined;
  pick.mockReturnValue(new Promise(resolve => (answer = resolve)));
  fireEvent.press(screen.getByTestId('uploadImageButton'));
  await waitFor(() => expect(answer).toBeDefined());
  fireEvent.press(screen.getByTestId('uploadImageButton'));
  mockRead?.({barcodes: [{data: 'MERCHANT-0'}]});
  answer?.({didCancel: true, barcodes: []});
  await waitFor(() => expect(screen.queryByLabelText('Loading')).not.toBeOnTheScreen());
  expect(pick).toHaveBeenCalledTimes(1);
  expect(shown()?.name).toBe('ScanGovWalletQRScreen');

  mockRead?.({barcodes: [{data: 'MERCHANT-1'}]});
  mockRead?.({barcodes: [{data: 'MERCHANT-2'}]});
  await waitFor(() => expect(shown()?.name).toBe('SendGovWalletScanData'));
  expect(shown()?.params).toEqual({qrCodeData: 'MERCHANT-1'});
});

test('whoever allows the camera in the settings comes back to the scanner, not to the refusal', async () => {
  const check = jest.spyOn(devicePermissions.camera, 'check').mockResolvedValue('blocked');
  jest.spyOn(devicePermissions.camera, 'request').mockResolvedValue('blocked');
  await renderApp({as: 'amara', at: 'ConnectNewTracker'});
  fireEvent.press(await screen.findByText('Scan via QR Code'));
  await screen.findByText('Go to Settings');
  check.mockResolvedValue('granted');
  comeBack();
  await waitFor(() => expect(shown()?.name).toBe('ScanTrackerQR'));
  act(() => container.goBack());
  expect(shown()?.name).toBe('ConnectNewTracker');
});
