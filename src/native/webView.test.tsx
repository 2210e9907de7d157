import {render, screen, waitFor} from '@testing-library/react-native';
import React, {type ComponentType} from 'react';
import {Linking, Text} from 'react-native';
import {DeviceEvents} from './deviceEvents';
import {WebView, type WebViewProps} from './webView';

jest.mock('./cookies', () => ({clearCookies: () => undefined}));

// The library's view is a plain host element in tests.
const PhoneView = 'WebView' as unknown as ComponentType<WebViewProps>;

test.each([
  ['https://a.example/next', 'page'],
  ['about:srcdoc', 'page'],
  ['https://a.example/refused', 'nowhere'],
  ['tel:1800123456', 'phone'],
  ['mailto:help@a.example', 'phone'],
  ['tavr://7-oauth?ktlUserId=1', 'app'],
])('a link to %s opens in the %s', (url, expected) => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app'));
  openUrl.mockClear();
  const hear = jest.fn();
  const subscription = DeviceEvents.addListener('deep_link', hear);
  render(<WebView onShouldStartLoadWithRequest={request => !request.url.endsWith('refused')} />);
  const {originWhitelist, onShouldStartLoadWithRequest} = screen.UNSAFE_getByType(PhoneView).props;
  const staysInPage = onShouldStartLoadWithRequest!({url} as never);
  subscription.remove();

  // With any other list, the library keeps links from the filter.
  expect(originWhitelist).toEqual(['*']);
  expect({
    page: staysInPage,
    phone: openUrl.mock.calls.flat().includes(url),
    app: hear.mock.calls.length > 0,
  }).toEqual({page: expected === 'page', phone: expected === 'phone', app: expected === 'app'});
});

test.each([
  ['is shown under the address that answered', () => ({ok: true, status: 200}), undefined],
  ['tells of an error status', () => ({ok: false, status: 403}), 403],
  [
    'that nobody answers is an error',
    () => {
      throw new TypeError('Failed');
    },
    'error',
  ],
])('on Android, a page asked for by POST %s', async (_, answer, expected) => {
  const ask = jest.fn(async () => ({
    ...answer(),
    url: 'https://b.example/in',
    text: async () => '<h1>Hi</h1>',
  }));
  globalThis.fetch = ask as unknown as typeof fetch;
  const onHttpError = jest.fn();
  const source = {
    uri: 'https://a.example/login',
    method: 'POST',
    body: '{"client_secret":"x"}',
    headers: {'Content-Type': 'application/json'},
  };
  render(
    <WebView {...{source, onHttpError}} userAgent="Tavr" incognito renderError={() => <Text>error</Text>} />,
  );
  if (expected === 'error') return void (await screen.findByText('error'));

  await waitFor(() => expect(screen.UNSAFE_queryByType(PhoneView)).not.toBeNull());
  expect(screen.UNSAFE_getByType(PhoneView).props).toMatchObject({
    source: {html: '<h1>Hi</h1>', baseUrl: 'https://b.example/in'},
    // It would forget the answer's cookies.
    incognito: false,
  });
  expect(onHttpError.mock.calls[0]?.[0].nativeEvent.statusCode).toBe(expected);

  const [uri, request] = ask.mock.calls[0] as unknown as [string, {body: string; headers: Headers}];
  expect([uri, request.body]).toEqual([source.uri, source.body]);
  expect(Object.fromEntries(request.headers)).toEqual({
    'content-type': 'application/json',
    'user-agent': 'Tavr',
  });
});
