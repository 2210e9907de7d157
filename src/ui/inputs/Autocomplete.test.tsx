/*
 * Walks one mounted Autocomplete through focus, choice, new data, cleared text and empty data,
 * checking after each step whether the suggestion is on screen. The steps build on each other, so
 * their order matters.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import React from 'react';
import {Text} from 'react-native';
import {Autocomplete} from './Autocomplete';

const onSelectDropdownItem = jest.fn();
const onShowResults = jest.fn();
const search = (data: string[]) => (
  <Autocomplete
    data={data}
    testID="place"
    renderItem={place => <Text>{place}</Text>}
    keyExtractor={place => place}
    onSelectDropdownItem={onSelectDropdownItem}
    onShowResults={onShowResults}
    appAnalyticsId="Place"
  />
);
/**
 * `queryByText` gives null when nothing matches, where `getByText` would throw.
 */
const bedok = () => screen.queryByText('Bedok');

test('shows suggestions while the field has the focus, until one is chosen', () => {
  const places = ['Bedok'];
  const {rerender} = render(search(places));
  expect(bedok()).toBeNull();
  // Reports that there are results, even while the list is hidden.
  expect(onShowResults).toHaveBeenLastCalledWith(true);

  fireEvent(screen.getByTestId('place'), 'focus');
  fireEvent.press(screen.getByText('Bedok'));
  expect(onSelectDropdownItem).toHaveBeenCalledWith('Bedok');
  // The same array again: a new one would count as changed data and reopen the list.
  rerender(search(places));
  expect(bedok()).toBeNull();

  // No new focus is needed, as the choice left the field focused.
  rerender(search(['Bedok', 'Bishan']));
  expect(bedok()).not.toBeNull();
  fireEvent.changeText(screen.getByTestId('place'), '');
  expect(bedok()).toBeNull();

  rerender(search([]));
  expect(onShowResults).toHaveBeenLastCalledWith(false);
});
