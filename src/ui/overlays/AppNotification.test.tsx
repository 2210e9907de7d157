/*
 * Drives the mounted banner slots through their public calls on a fake clock and looks at what is
 * drawn. The waiting times follow from `BannerSlot`: 200 ms to slide in, 4000 ms to stand, 200 ms
 * to slide out. A banner on a free slot is thus gone after about 4400 ms, and one that replaces
 * another stands only about 400 ms after its call.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {AppNotification, PushNotificationBanner} from './AppNotification';
import {BannerNotification, InfoNotification} from './banners';

beforeEach(() => {
  // Must come before the render, so that the slides and the closing timer run on the fake clock.
  jest.useFakeTimers();
  render(<AppNotification />);
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a banner stays four seconds and goes', () => {
  act(() => BannerNotification.success('Saved'));
  pass(4000);
  expect(screen.getByText('Saved')).toBeVisible();
  pass(1000);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a new banner replaces the open one and stays its full time; the last of a burst wins', () => {
  act(() => BannerNotification.success('First'));
  pass(3000);
  act(() => BannerNotification.success('Second'));
  act(() => BannerNotification.success('Third'));
  // Second never shows: Third takes its place as the waiting request while First slides out.
  pass(600);
  expect(screen.queryByText(/First|Second/)).toBeNull();
  // 4200 ms after its call, Third is still up, as its own time ends at about 4400. First's timer,
  // had it not been cleared, would have closed it by now.
  pass(3600);
  expect(screen.getByText('Third')).toBeVisible();
});

test('a new try takes back what was said of the last one, and nothing else', () => {
  act(() => BannerNotification.genericError('Not saved'));
  pass(300);
  act(() => BannerNotification.endError());
  pass(300);
  expect(screen.queryByText('Not saved')).toBeNull();

  act(() => BannerNotification.genericError('Not saved'));
  act(() => BannerNotification.success('Saved'));
  pass(600);
  act(() => BannerNotification.endError());
  // Long enough for a slide out, had `endError` closed the wrong banner.
  pass(600);
  expect(screen.getByText('Saved')).toBeVisible();
});

test('a notice goes with the page that it speaks of', () => {
  let takeBack = () => {};
  act(() => {
    takeBack = InfoNotification.show('Halfway there');
  });
  pass(300);
  expect(screen.getByText('Halfway there')).toBeVisible();
  act(() => takeBack());
  pass(300);
  expect(screen.queryByText('Halfway there')).toBeNull();
});

test.each([
  ['success', true],
  ['info', true],
  ['genericError', false],
] as const)(
  'a failed refresh waits until the outcome of type %s has been read; told then: %s',
  (kind, isTold) => {
    act(() => BannerNotification[kind]('Cancelled'));
    // Several pages may have refreshed: one word is enough.
    act(() => [1, 2].forEach(() => BannerNotification.refreshError()));
    // The refresh message waits in `whenFree`, so it neither replaces the outcome nor shortens its
    // time.
    pass(4000);
    expect(screen.getByText('Cancelled')).toBeVisible();
    pass(1000);
    expect(!!screen.queryByText('Error refreshing the page')).toBe(isTold);
    // 9000 ms in all. The refresh message came at about 4400 and left by 8800; a second one would
    // be in sight now.
    pass(4000);
    expect(screen.queryByText('Error refreshing the page')).toBeNull();
    // A free slot tells at once and passes no last banner, so an earlier error no longer holds the
    // message back.
    act(() => BannerNotification.refreshError());
    expect(screen.getByText('Error refreshing the page')).toBeVisible();
  },
);

test('a tap closes the banner and runs its action once', () => {
  const open = jest.fn();
  act(() => PushNotificationBanner.show('Your session starts soon', open));
  pass(300);
  const banner = screen.getByText('Your session starts soon');
  fireEvent.press(banner);
  // The first tap has cleared the request's `onPress`, so this one finds nothing to run.
  fireEvent.press(banner);
  expect(open).toHaveBeenCalledTimes(1);
  pass(400);
  expect(screen.queryByText('Your session starts soon')).toBeNull();
});

test('errors take a text key, a finished text or nothing, beside a notice', () => {
  act(() => void InfoNotification.show('Halfway there'));
  const shown = (show: () => void) => {
    act(show);
    // Covers the old banner's way out and the new one's way in, 400 ms together.
    pass(600);
    return screen.getAllByText(/./).map(text => text.props.children);
  };
  expect(shown(() => BannerNotification.genericError())).toContain('Something went wrong. Please try again.');
  expect(shown(() => BannerNotification.networkError())).toContain('Please check your internet connection');
  // The whole list is compared: the earlier errors are gone, and the notice, in its own slot, is
  // still up after 1800 ms.
  expect(shown(() => BannerNotification.genericError('Error refreshing the page'))).toEqual([
    'Error refreshing the page',
    'Halfway there',
  ]);
});
