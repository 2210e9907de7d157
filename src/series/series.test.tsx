import {act, fireEvent, screen, waitFor, waitForElementToBeRemoved} from '@testing-library/react-native';
import React from 'react';
import {AccessibilityInfo, DeviceEventEmitter, Pressable, Text} from 'react-native';
import {stateOfPerson} from '../../sandbox/areas/series/participants';
import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import type {VideoProps} from '../native/video';
import {RegistrationStatus} from '../challenges/programmes/vocabulary';
import {watchAlerts} from '../testing/answerAlert';
import {logIn} from '../testing/logIn';
import {renderApp} from '../testing/renderApp';
import {watchAppState} from '../testing/watchAppState';
import {LONG_WAIT} from '../testing/waits';
import {seriesApi} from './seriesApi';
import {SeriesProgressBarStorageStatus} from './timeline/seenState';
import {TaskType} from './vocabulary';

// No video plays in a test: pressing it ends it.
const mockVideo = ({url, isPaused, onEnd}: VideoProps) => (
  <Pressable onPress={onEnd}>
    <Text>{`${isPaused ? 'Paused' : 'Playing'} ${url.split('/').at(-1)}`}</Text>
  </Pressable>
);
jest.mock('../native/video', () => ({Video: (props: VideoProps) => mockVideo(props)}));

// Celebrations then don't keep the tests waiting.
beforeEach(() => void jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true));

const press = async (text: string | RegExp) => fireEvent.press(await screen.findByText(text));
const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
const open = (id: string, as = 'amara', hasRegistered = true) =>
  renderApp({as, at: Navigation.SeriesDashboardScreen, params: {id, hasRegistered}});

const openProgressAgain = async () => {
  await press('Overview');
  await screen.findByText('About this series');
  await press('My Progress');
};

test('somebody new joins by a link, and has completed nothing yet', async () => {
  const {world, person} = await renderApp({
    as: 'noel',
    at: Navigation.SeriesDeepLinkHandlerScreen,
    params: {seriesId: 'ten-calm-days'},
  });
  world.faults.push({kind: 'answer lost', path: '/register', times: 1});
  await press('Start now');
  expect(await screen.findByText('0 task(s) completed')).toBeVisible();
  expect(screen.getByText('Good nights')).toBeVisible();
  expect(screen.queryByText(/You have completed/)).toBeNull();
  expect(stateOfPerson({world, person}).participations.has('ten-calm-days')).toBe(true);
});

test('a second start changes nothing; who was withdrawn begins anew', async () => {
  const {world, person} = await logIn('noel');
  const taskId = 'ten-calm-days:0';
  const doFirstTask = () =>
    seriesApi.submitTaskResponse({taskId, response: {sourceTaskId: '', taskType: TaskType.WORKOUT}});
  const finishedAfterStart = async () => {
    await seriesApi.register('ten-calm-days');
    return (await seriesApi.getSeriesDashboard('ten-calm-days')).data.userProgress?.finishedTasks;
  };
  expect(await finishedAfterStart()).toBe(0);
  const before = person.zestCoins;
  await doFirstTask();
  await doFirstTask();
  expect(await finishedAfterStart()).toBe(1);
  expect(person.zestCoins).toBe(before + 20);
  stateOfPerson({world, person}).participations.get('ten-calm-days')!.status = RegistrationStatus.WITHDRAWN;
  expect(await finishedAfterStart()).toBe(0);
  await doFirstTask();
  expect(person.zestCoins).toBe(before + 40);
});

test('a series whose time ran out has ended, but only who did everything has completed it', async () => {
  const {world, person} = await open('autumn-habits');
  expect(await screen.findByText('You have completed Autumn Habits!')).toBeVisible();

  stateOfPerson({world, person}).participations.get('autumn-habits')!.finished = 1;
  await openProgressAgain();
  expect(await screen.findByText('1 task(s) completed')).toBeVisible();
  expect(screen.getByText('Autumn Habits has ended. Awesome job!')).toBeVisible();
  expect(screen.queryByText(/You have completed/)).toBeNull();
});

test('a completion that the timeline has shown stays shown when the page is seen again', async () => {
  const {timesAsked} = await open('autumn-habits');
  await screen.findByText('3 task(s) completed');
  const shown = {'autumn-habits': SeriesProgressBarStorageStatus.SEEN_AFTER_COMPLETION};
  await AsyncStorageUtils.setObject(StorageKeys.SERIES_PROGRESS_BAR, shown);
  const asked = timesAsked('series/autumn-habits/dashboard');
  expect(asked).toBe(1);
  act(() => NavigationService.navigate(Navigation.HealthDeclaration));
  await screen.findByText('Are you ready to participate in physical activities?');
  fireEvent.press(await screen.findByLabelText('Back'));
  await waitFor(() => expect(timesAsked('series/autumn-habits/dashboard')).toBe(asked + 1));
  expect(await screen.findAllByLabelText('Task completed')).toHaveLength(3);
  expect(await AsyncStorageUtils.getObject(StorageKeys.SERIES_PROGRESS_BAR)).toEqual(shown);
});

test('a page left open has the task of the next day, and leaves a task that lies over it alone', async () => {
  const returnToApp = watchAppState();
  const {timesAsked} = await open('strong-at-home');
  await press('From shoulders to knees');
  await screen.findByText('Start workout');
  const dashboard = 'series/strong-at-home/dashboard';
  const asked = timesAsked(dashboard);
  expect(asked).toBe(1);
  const clock = Date.now;
  let days = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + days * 24 * 60 * 60_000);
  const comeBackTomorrow = () => {
    days++;
    return returnToApp();
  };
  await comeBackTomorrow();
  expect(timesAsked(dashboard)).toBe(asked);
  fireEvent.press(screen.getByLabelText('Back'));
  await waitFor(() => expect(timesAsked(dashboard)).toBe(asked + 1));
  await screen.findByText('4 task(s) completed');
  await comeBackTomorrow();
  await waitFor(() => expect(timesAsked(dashboard)).toBe(asked + 2));
});

test('a bonus play that fails can be tried again, pays once, and isn’t lost by the back button', async () => {
  const answer = watchAlerts();
  const {world, person, timesAsked} = await open('strong-at-home');
  await screen.findByText('4 task(s) completed');
  stateOfPerson({world, person}).plays.push({id: 'gift', isUsed: false, value: 30});
  const before = person.zestCoins;
  await openProgressAgain();

  await screen.findByText('Play now');
  pressBack();
  await answer('Resume bonus play');
  world.faults.push({kind: 'server error', path: '/play', times: 1});
  await press('Play now');
  await press('Try again');
  await screen.findByText('+30');
  pressBack();
  await press('Back to My Progress');
  await waitFor(() => expect(screen.queryByText('+30')).not.toBeOnTheScreen());
  expect(person.zestCoins).toBe(before + 30);
  expect(timesAsked('game-of-chance/gift/play')).toBe(2);
});

test('a workout leads through its exercises, survives a failed save, and ends with a thank-you', async () => {
  const {world, person} = await open('strong-at-home');
  await press('From shoulders to knees');
  await press('Start workout');
  await press("I'm ready");
  await press('View Instructions');
  expect(await screen.findByText('Paused circles')).toBeVisible();
  await press('Back to workout');
  await waitForElementToBeRemoved(() => screen.queryByText('Paused circles'));
  await press('Playing circles');

  // The rest passes by the clock.
  expect(await screen.findByText('Shake your arms out and breathe')).toBeVisible();
  const clock = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + 60_000);
  await press('Playing steps');
  await press('Playing squats');

  world.faults.push({kind: 'refusal', path: '/user-tasks', times: 1, body: {message: 'Not just now'}});
  await press('I’ve completed my workout');
  expect(await screen.findByText('Not just now')).toBeVisible();
  await press('I’ve completed my workout');
  expect(await screen.findByText('What a feat!')).toBeVisible();
  fireEvent.press(await screen.findByText('Too hard', {}, LONG_WAIT));
  await waitFor(() => expect(screen.getByRole('button', {name: 'Submit'})).toBeEnabled());
  world.faults.push({kind: 'answer lost', path: '/feedback', times: 1});
  await press('Submit');
  expect(await screen.findByText('We will make it easier for the next one!')).toBeVisible();
  expect(screen.queryByText('Are you okay?')).toBeNull();
  await press('Back to My Progress');
  expect(await screen.findByText('You are done for the day!')).toBeVisible();
  expect(stateOfPerson({world, person}).participations.get('strong-at-home')?.finished).toBe(5);
});

test('a workout stands still under a message, and the back button is the message’s own', async () => {
  await open('strong-at-home');
  await press('From shoulders to knees');
  await press('Start workout');
  await press("I'm ready");
  await screen.findByText('Playing circles');
  act(() => NavigationService.navigate(Navigation.MessageDetail, {messageId: '1'}));
  await screen.findByText('A short walk before lunch?');
  expect(await screen.findByText('Paused circles', {includeHiddenElements: true})).toBeTruthy();
  pressBack();
  expect(await screen.findByText('Playing circles')).toBeVisible();
});

test('a quiz whose save brings nothing back can be sent again; a wrong one can be tried again', async () => {
  const {world, person} = await open('ten-calm-days');
  await press('Coffee and tea');
  const submit = async (answers: object) => {
    const page = await waitFor(() => screen.UNSAFE_getByType('WebView' as never));
    fireEvent(page, 'message', {nativeEvent: {data: JSON.stringify(answers)}});
  };
  world.faults.push({kind: 'empty body', path: '/user-tasks', times: 1});
  await submit({'question-1': 'Half an hour'});
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  await submit({'question-1': 'Half an hour'});
  expect(await screen.findByText('That’s not exactly right.')).toBeVisible();
  expect(screen.getByText('•  Six hours or more')).toBeVisible();

  await press('Try again');
  await waitFor(() => expect(screen.queryByText('That’s not exactly right.')).not.toBeOnTheScreen());
  await submit({'question-1': 'Six hours or more', 'question-2': true});
  expect(await screen.findByText('You’ve got this right.')).toBeVisible();
  await press('Next');
  expect(await screen.findByText('You have unlocked a bonus play!')).toBeVisible();
  expect(stateOfPerson({world, person}).participations.get('ten-calm-days')?.finished).toBe(3);
});

test('who was withdrawn meanwhile is told, and led home', async () => {
  const answer = watchAlerts();
  const {world, person} = await open('ten-calm-days');
  await screen.findByText('Coffee and tea');
  stateOfPerson({world, person}).participations.get('ten-calm-days')!.status = RegistrationStatus.WITHDRAWN;
  await press('Coffee and tea');
  await answer('Go to Home');
  expect(await screen.findByRole('tab', {name: 'Home'})).toBeVisible();
});
