/*
 * Tests the consent sheets at three levels: the order and due dates of the jobs, one sheet with
 * the pages it leads to, and a run of several sheets. The later tests render the whole app and
 * drive it by presses, links and navigation. They start the asking without awaiting it, act as the
 * user would, and only then await the promise, since it stays open until the user is done.
 */
import React from 'react';
import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {consentsOf} from '../../../sandbox/state/consents';
import {createWorld} from '../../../sandbox/state/world';
import {routeLink} from '../../api/links';
import {phoneToday} from '../../core/dates';
import {AsyncStorageUtils} from '../../core/storage';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {renderApp} from '../../testing/renderApp';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {askForConsent} from './askForConsent';
import {
  DoNotShowAgain,
  inOrder,
  isDue,
  JobTrigger,
  runSequentialJobs,
  type AfterLaunchJob,
} from './consentJobs';

/**
 * Name and id are the same, so a sheet can be found by the id of its job: "Walk 3" shows as "Walk
 * 3 has started".
 */
const job = (id: string, priority: number, type = 'USER_CONSENT'): AfterLaunchJob => ({
  type,
  priority,
  meta: {id, name: id},
});

test('the highest priority comes first, of equal ones the last', () => {
  // "d" has the highest number but is of another type, so it is left out. "b" and "c" share
  // priority 3, and "c" comes first because it stands later in the list.
  const jobs = [job('a', 1), job('b', 3), job('c', 3), job('d', 9, 'NEWS'), job('e', 2)];
  expect(inOrder(jobs).map(({meta}) => meta.id)).toEqual(['c', 'b', 'e', 'a']);
});

test.each([
  [undefined, true, true],
  [phoneToday(), false, false],
  ['2026-01-01', false, true],
  [DoNotShowAgain, false, false],
])('with the flag %s: due at the start %s, after a sync %s', async (flag, atStart, afterSync) => {
  // The key ends in the challenge's id, so a flag concerns that challenge alone. The first row
  // stores nothing and stands for a challenge that has never been asked about.
  if (flag) await AsyncStorageUtils.setObject('USER_CONSENT_POP_UP_SHOWN-flagged', flag);
  const challenge = {id: 'flagged'};
  expect([await isDue(challenge), await isDue(challenge, JobTrigger.POSTSYNC)]).toEqual([atStart, afterSync]);
});

test('the sheet comes back from the terms, and ends with the consent', async () => {
  const world = createWorld();
  const {person} = await renderApp({as: 'amara', world, at: 'AboutScreen'});
  await screen.findByText(/^Version/);
  // No health declaration is required here, so the sheet's button sends the consent itself and
  // reads "Go to Challenge Progress".
  const asked = askForConsent({
    id: 'eat-well',
    name: 'Eat well',
    gaqRequirement: 'not_required',
    termsAndConditionsUrl: 'https://example.com/terms',
    challengeState: 'STARTED',
    schemaVersion: 'v2',
  });
  fireEvent.press(await screen.findByText('Terms and Conditions'));
  // The link on the sheet and the page it opens carry the same words. Unless the sheet is gone
  // first, the next search could find the link and take it for the page.
  await waitFor(() => expect(screen.queryByText('Go to Challenge Progress')).not.toBeOnTheScreen());
  await screen.findByText('Terms and Conditions');
  // Going back runs the page's back action, which shows the sheet anew. Its box starts unticked,
  // so it is ticked only after this.
  act(() => NavigationService.pop());

  fireEvent.press(await screen.findByRole('checkbox', {name: 'I agree to the Terms and Conditions'}));
  fireEvent.press(screen.getByText('Go to Challenge Progress'));
  expect(await asked).toBe('agreed');
  // Looks at the back end's side as well: the consent must have arrived there, not just closed the
  // sheet.
  expect(consentsOf({world, person}).has('eat-well')).toBe(true);
  expect(await isDue({id: 'eat-well'})).toBe(false);
});

test('the sheet doesn’t follow people whom a link has led from the terms to another page', async () => {
  await renderApp({as: 'amara', at: 'AboutScreen'});
  await screen.findByText(/^Version/);
  // Without a gaqRequirement the challenge counts as needing a declaration, so the button has
  // another text; the test therefore watches the title to see the sheet go.
  const asked = askForConsent({
    id: 'eat-well',
    name: 'Eat well',
    termsAndConditionsUrl: 'https://example.com',
  });
  fireEvent.press(await screen.findByText('Terms and Conditions'));
  await waitFor(() => expect(screen.queryByText(/has started$/)).not.toBeOnTheScreen());
  await screen.findByText('Terms and Conditions');
  // The link takes the user away from the place where the asking began, so the sheet isn't shown
  // again and the promise ends as "gone".
  await routeLink('my-wallet', {});
  expect(await asked).toBe('gone');
  expect(screen.queryByText(/has started$/)).not.toBeOnTheScreen();
});

test('the sheets come one after the other, until home is left', async () => {
  await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  // The priorities rise with the numbers, so "Walk 3" is asked about first and "Walk 1" would be
  // last.
  const jobs = [1, 2, 3].map(priority => job(`Walk ${priority}`, priority));
  const asked = runSequentialJobs(jobs);
  const close = async (name: string) => {
    await screen.findByText(`${name} has started`);
    fireEvent.press(await screen.findByLabelText('Cancel Icon'));
  };
  await close('Walk 3');
  await close('Walk 2');
  // Leaves home while one job is still open; the run must end by itself, or the await below would
  // never finish.
  act(() => NavigationService.navigate(Navigation.About));
  await asked;
  expect(screen.queryByText('Walk 1 has started')).not.toBeOnTheScreen();
  expect(BottomModalBox.isShowComplete()).toBe(false);
});

test('another sheet that is open stays', async () => {
  await renderApp({as: 'amara'});
  await screen.findByRole('tab', {name: 'Profile'});
  // Fills the app's one sheet with something else before the run starts.
  act(() => BottomModalBox.setupModal({showModal: true, children: <Text>Read me</Text>}));
  await waitFor(() => expect(BottomModalBox.isShowComplete()).toBe(true));
  // Nobody closes a sheet here, so the await also proves that the run gives way instead of waiting
  // for its turn.
  await runSequentialJobs([job('unseen', 1)]);
  expect(screen.getByText('Read me')).toBeVisible();
});
