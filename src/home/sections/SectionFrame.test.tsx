import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import React, {useLayoutEffect} from 'react';
import {Text} from 'react-native';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {returnHome} from '../../testing/openTab';
import {renderApp} from '../../testing/renderApp';
import type {HomeSection} from './homeSection';
import {homeSections} from './index';

const sections = homeSections as HomeSection[];
const draw = jest.fn<string, [coins?: number | null]>();
const drawn = jest.fn();
const Probe = ({coins}: {coins?: number | null}) => {
  // Not while drawing: on a busy machine React begins a draw again before anything of it is seen.
  useLayoutEffect(() => void drawn(coins));
  return <Text>{draw(coins)}</Text>;
};
const probe: HomeSection = {id: 'probe', draw: ({home}) => <Probe coins={home.zestCoins} />};

beforeEach(async () => {
  await AsyncStorageUtils.removeKeys(await AsyncStorageUtils.allKeys());
  draw.mockReset().mockReturnValue('drawn');
  drawn.mockClear();
  sections.unshift(probe);
});
afterEach(() => {
  sections.shift();
});

test('a section is drawn once for each change of what it shows', async () => {
  const {person, timesAsked, untilAnswered} = await renderApp({as: 'amara'});
  await screen.findByText('1,250');
  const asked = timesAsked('dashboard');
  await returnHome();
  await waitFor(() => expect(timesAsked('dashboard')).toBeGreaterThan(asked));
  await untilAnswered();
  // By the time that a change is drawn, so is all that came before it.
  person.zestCoins = 1300;
  await returnHome();
  await screen.findByText('1,300');
  expect(drawn.mock.calls).toEqual([[undefined], [1250], [1300]]);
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
