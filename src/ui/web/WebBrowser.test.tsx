import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import React, {type ComponentType} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {platformUtils} from '../../native/platform';
import * as share from '../../native/share';
import {WebBrowser} from './WebBrowser';

jest.mock('../../native/share', () => ({sharePicture: jest.fn(async () => undefined)}));

// The phone's web view is a plain host element in tests.
const webView = () => screen.UNSAFE_getByType('WebView' as unknown as ComponentType<{source: object}>);
const send = (message: string) => fireEvent(webView(), 'message', {nativeEvent: {data: message}});

test.each([
  ['a PDF on Android', 'https://a.example/b.pdf', true, /gview.*&url=https:\/\/a\.example\/b\.pdf$/],
  ['a PDF on iOS', 'https://a.example/b.pdf', false, /^https:\/\/a\.example\/b\.pdf$/],
  ['any other page', 'https://a.example/b.pdf?x=1', true, /^https:\/\/a\.example\/b\.pdf\?x=1$/],
])('%s', (_case, startUrl, isAndroid, address) => {
  jest.spyOn(platformUtils, 'isAndroid').mockReturnValue(isAndroid);
  render(<WebBrowser startUrl={startUrl} />);
  expect(webView().props.source).toEqual({uri: expect.stringMatching(address)});
});

test('a page that answers with an error can be tried again', async () => {
  render(<WebBrowser startUrl="https://a.example" />);
  fireEvent(webView(), 'httpError', {nativeEvent: {statusCode: 404, description: 'Not found'}});
  expect(await screen.findByText('Something went wrong')).toBeVisible();
  expect(screen.UNSAFE_queryByType('WebView' as unknown as ComponentType)).toBeNull();
  fireEvent.press(screen.getByLabelText('Refresh'));
  expect(webView()).toBeTruthy();
});

test('messages reach the caller; only a PNG picture reaches the share sheet', async () => {
  jest.spyOn(platformUtils, 'isAndroid').mockReturnValue(true);
  const logged = jest.spyOn(KTLRNLogger, 'error').mockImplementation();
  const onMessageReceived = jest.fn();
  render(<WebBrowser startUrl="https://a.example" onMessageReceived={onMessageReceived} />);

  send('not JSON');
  expect(onMessageReceived).not.toHaveBeenCalled();
  send('{"answer":1}');
  expect(onMessageReceived).toHaveBeenCalledWith({answer: 1});
  send('{"url":"data:image/jpeg;base64,AA=="}');
  send('{"url":"data:image/png;base64,AA=="}');
  await waitFor(() => expect(share.sharePicture).toHaveBeenCalledTimes(1));
  expect(share.sharePicture).toHaveBeenCalledWith('data:image/png;base64,AA==');
  expect(logged).toHaveBeenCalledWith('share failed', 'File type not allowed');
});
