/*
 * Checks which one of loader, error, empty view and content appears for a given fetch state. Each
 * case changes a few fields of an idle request and renders it through Page, which falls back to
 * the content when FetchHandlerScreen returns null. The last test follows a press on the error's
 * button back to the request's retry.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Text} from 'react-native';
import {FetchHandlerScreen} from './FetchHandlerScreen';

const retry = jest.fn();
const idle = {isLoading: false, isError: false, isRefreshing: false, isNetworkAvailable: true, retry};
const empty = {show: true, title: 'Nothing here'};
const CONTENT = 'The content';

/** As screens use it: called as a plain function, with the content drawn when it gives nothing. */
const Page = (props: Parameters<typeof FetchHandlerScreen>[0]) =>
  FetchHandlerScreen(props) ?? <Text>{CONTENT}</Text>;

// In the last case showLoaderForRefreshing makes the handler look at isRefreshing instead of
// isLoading. That is false, so the first load goes by without a loader.
test.each([
  ['no request', {}, CONTENT],
  ['done', {fetch: idle}, CONTENT],
  ['done and empty', {fetch: idle, emptyViewDetails: empty}, 'Nothing here'],
  ['done, not empty', {fetch: idle, emptyViewDetails: {...empty, show: false}}, CONTENT],
  ['failed and empty', {fetch: {...idle, isError: true}, emptyViewDetails: empty}, 'Something went wrong'],
  ['offline', {fetch: {...idle, isError: true, isNetworkAvailable: false}}, 'Check your connection'],
  ['refreshing', {fetch: {...idle, isRefreshing: true}}, CONTENT],
  ['loading without a loader', {fetch: {...idle, isLoading: true}, showLoaderForRefreshing: true}, CONTENT],
])('%s', async (_case, props, text) => {
  render(<Page {...props} />);
  // Waits for the text, because Announced may hold back the words of an error or empty view for 50
  // ms.
  expect(await screen.findByText(text)).toBeVisible();
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

test.each([
  ['loading wins over the error', {fetch: {...idle, isLoading: true, isError: true}}],
  ['refreshing with its loader', {fetch: {...idle, isRefreshing: true}, showLoaderForRefreshing: true}],
])('%s', (_case, props) => {
  render(<Page {...props} emptyViewDetails={empty} />);
  expect(screen.getByLabelText('Loading')).toBeVisible();
  // The pattern matches any text of at least one character, so neither error, empty view nor
  // content may stand beside the loader.
  expect(screen.queryByText(/./)).toBeNull();
});

test('the error can be tried again', async () => {
  jest.useFakeTimers();
  render(<Page fetch={{...idle, isError: true}} />);
  fireEvent.press(await screen.findByText('Please try again'));
  // Runs whatever the press has left waiting on a timer before the call is checked.
  jest.runAllTimers();
  expect(retry).toHaveBeenCalled();
  jest.useRealTimers();
});
