import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import React from 'react';
import {Text, View} from 'react-native';
import {AppNotification} from '../ui/overlays/AppNotification';
import {BannerNotification} from '../ui/overlays/banners';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const words = 'Please try again';

test.each([
  ['findBy…', () => screen.findByText(words)],
  ['waitFor', () => waitFor(() => screen.getByText(words))],
])('%s finds the banner that follows a press, not the one before with the same words', async (_, find) => {
  render(<AppNotification />);
  act(() => BannerNotification.info(words, () => BannerNotification.info(words)));
  const before = await find();
  fireEvent.press(before);
  expect((await find()) === before).toBe(false);
});

test('what is drawn anew right after it was found can still be looked at', async () => {
  const draw = (key: string) => (
    <View>
      <Text key={key}>{words}</Text>
    </View>
  );
  const {rerender} = render(draw('first'));
  const found = screen.findByText(words);
  rerender(draw('second'));
  expect(await found).toBeVisible();
});
