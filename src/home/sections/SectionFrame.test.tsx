import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import React from 'react';
import {Text} from 'react-native';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {renderApp} from '../../testing/renderApp';
import type {HomeSection} from './homeSection';
import {homeSections} from './index';

const sections = homeSections as HomeSection[];
const draw = jest.fn((_coins?: number | null) => 'drawn');
const Probe = ({coins}: {coins?: number | null}) => <Text>{draw(coins)}</Text>;
const probe: HomeSection = {id: 'probe', draw: ({home}) => <Probe coins={home.zestCoins} />};

beforeEach(async () => {
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
  draw.mockClear();
  sections.unshift(probe);
});
afterEach(() => {
  sections.shift();
});

const returnHome = async () => {
  for (const name of ['Explore', 'Home']) {
    fireEvent.press(screen.getByRole('tab', {name}));
    await screen.findByRole('tab', {name, selected: true});
  }
};

test('a section is drawn once for each change of what it shows', async () => {
  const {timesAsked} = await renderApp({as: 'amara'});
  await screen.findByText('1,250');
  const asked = timesAsked('dashboard');
  await returnHome();
  await waitFor(() => expect(timesAsked('dashboard')).toBeGreaterThan(asked));
  await act(() => new Promise(resolve => setTimeout(resolve, 50)));
  expect(draw.mock.calls).toEqual([[undefined], [1250]]);
});

test('a section that can’t be drawn costs itself, until its data can be', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  draw.mockImplementation(coins => {
    if (coins === 1250) throw new Error('an odd answer');
    return `${coins} to draw`;
  });
  const {person} = await renderApp({as: 'amara'});
  // A start brings the record twice, and each time the section is tried, and what was stored goes.
  await waitFor(async () => {
    expect(screen.getByText('Something went wrong')).toBeVisible();
    expect(screen.getByText('ANNOUNCEMENTS')).toBeVisible();
    expect(await AsyncStorageUtils.getObject(StorageKeys.DASHBOARD_DATA)).toBeNull();
  });

  person.zestCoins = 1300;
  fireEvent.press(screen.getByText('Please try again'));
  expect(await screen.findByText('1300 to draw')).toBeVisible();
});
