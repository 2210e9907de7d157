/*
 * Plays joining a challenge through the running app: renderApp opens a page as one of the
 * sandbox's users, the tests press what a person would press, and the sandbox's world gives the
 * answers. Faults pushed to that world make chosen requests go wrong a set number of times. What
 * counts in the end is read from the screen, from the sandbox's own records, or from how often a
 * path was asked.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {consentsOf} from '../../../sandbox/state/consents';
import {declarationOf} from '../../../sandbox/state/declarations';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {renderApp} from '../../testing/renderApp';
import {hasConsented} from '../consent/givenConsents';
import {askForConsent} from '../consentJobs/askForConsent';

const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const agree = async () =>
  fireEvent.press(
    await screen.findByRole('checkbox', {name: 'Checkbox for i agree to the terms and conditions'}),
  );
/**
 * Waits for a radio that is enabled, since the section is disabled while its declaration loads.
 */
const declare = async (name: string) =>
  fireEvent.press(await screen.findByRole('radio', {name, disabled: false}));
const FIT = 'Yes, I verify that I have no health conditions';
/**
 * Looks for the button in the wanted state, so awaiting it is a check too: it fails if the button
 * doesn't get there.
 */
const joinButton = (disabled: boolean) => screen.findByRole('button', {name: 'Join now', disabled});
const open = (challengeId: string) =>
  renderApp({as: 'noel', at: Navigation.ChallengeDetail, params: {challengeId}});

test('who joins a challenge outdoors stays on its page, which then says so', async () => {
  await open('park-volunteers');
  await agree();
  await press('Join now');
  await waitFor(() => expect(screen.queryByText('Join now')).not.toBeOnTheScreen());
  expect(await screen.findByRole('button', {name: /joined this challenge/, disabled: true})).toBeVisible();
});

test('who joins is a member once, also when the answer gets lost and nobody can say what became of it', async () => {
  const {world, timesAsked} = await open('eat-well');
  await agree();
  // The first fault hides how the registration ended, the second makes looking up the challenge
  // fail once, which leaves the app with an error to show.
  world.faults.push(
    {kind: 'answer lost', path: 'register-challenge', times: 1},
    {kind: 'server error', path: 'challenge-detail', times: 1},
  );
  await press('Join now');
  await screen.findByText(/^Something went wrong/);
  await press('Join now');
  expect(await screen.findByText(/joined this challenge/)).toBeVisible();
  expect(await screen.findByText('Challenge Progress')).toBeVisible();
  // Two presses but one request: the second press reached the joined page without registering
  // again.
  expect(timesAsked('register-challenge')).toBe(1);
});

test('the terms stay agreed to while they are read; unfit people can’t join a race', async () => {
  const {world, person} = await open('friends-step-race');
  await agree();
  fireEvent.press(await screen.findByRole('link', {name: 'Terms and Conditions'}));
  // The terms must have covered the page before pop runs, or it would take away the wrong page.
  await waitFor(() => expect(screen.queryByText('Next')).not.toBeOnTheScreen());
  act(() => NavigationService.pop());
  // The box isn't ticked a second time, so getting on from here shows that the agreement outlasted
  // the reading.
  await press('Next');

  await declare(FIT);
  await joinButton(false);
  await declare('No, I have 1 or more health conditions');
  await joinButton(true);
  await declare(FIT);
  fireEvent.press(await joinButton(false));
  expect(await screen.findByText('The first ranks are on their way')).toBeVisible();
  expect(declarationOf({world, person}).status).toBe('fit');
});

test('a consent that is answered late moves nobody who has gone on', async () => {
  const {world, person} = await renderApp({as: 'tan', at: 'AboutScreen'});
  await screen.findByText(/^Version/);
  // Kept without await, as the answer comes after the steps below; it is awaited at the very end.
  const asked = askForConsent({
    id: 'friends-step-race',
    name: 'Race',
    gaqRequirement: 'required',
    hasRegistered: true,
    userConsent: false,
  });
  fireEvent.press(await screen.findByRole('checkbox', {name: 'I agree to the Terms and Conditions'}));
  await press('Review Health Status and Join');
  await declare(FIT);
  // The consent is stored by the sandbox although its answer gets lost, and the user moves to the
  // list before the app has learnt of it.
  world.faults.push({kind: 'answer lost', path: 'add-user-consent', times: 1});
  fireEvent.press(await joinButton(false));
  act(() => NavigationService.navigate(Navigation.Challenges));

  await waitFor(() => expect(consentsOf({world, person}).has('friends-step-race')).toBe(true));
  // The app knows it, too.
  await waitFor(() => expect(hasConsented('friends-step-race')).toBe(true));
  expect(await screen.findByText('Bishan Walks')).toBeVisible();
  act(() => NavigationService.pop({n: 2}));
  expect(await asked).toBe('agreed');
});
