/*
 * Checks, with the platform mocked as an iPhone, which words Announced passes on to the screen
 * reader: none for what is drawn together with the page, the new words once a message changes, and
 * news that mounts along with its own region.
 */
import {render, screen, waitFor} from '@testing-library/react-native';
import React from 'react';
import {AccessibilityInfo, Text, View} from 'react-native';
import {platformUtils} from '../../native/platform';
import {Announced} from './Announced';

test('an iPhone shows news at once and tells them, and of the rest what changes', async () => {
  jest.spyOn(platformUtils, 'isiOS').mockReturnValue(true);
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  // Empties the record as it reads it, so each expectation sees just what has been announced since
  // the one before.
  const told = () => tell.mock.calls.splice(0).map(([message]) => message);
  const page = (servings: string, error?: string) => (
    <View>
      <Announced message={servings}>
        <Text>{servings}</Text>
      </Announced>
      {error ? (
        <Announced isNews message={error}>
          <Text>{error}</Text>
        </Announced>
      ) : null}
    </View>
  );
  render(page('1'));
  expect(told()).toEqual([]);
  screen.rerender(page('2'));
  expect(told()).toEqual(['2']);
  screen.rerender(page('2', 'No more than 2'));
  expect(screen.getByText('No more than 2')).toBeVisible();
  // The words are visible at once, but they are told only after the 50 ms timer has made the
  // region known.
  await waitFor(() => expect(told()).toEqual(['No more than 2']));
});
