/*
 * Runs the app against a simulated back end and checks what a health declaration, or skipping it,
 * leads to. Each test renders the app as a person of a sandbox world, acts on the form and then
 * looks at the screen, that person's state or the storage. Faults pushed into the world make
 * requests fail or lose their answers, and have to be in place before the step that sends the
 * request.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {declare} from '../../../sandbox/state/declarations';
import {createWorld, type World} from '../../../sandbox/state/world';
import {featureToggleNames} from '../../core/featureToggles';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {watchAlerts} from '../../testing/answerAlert';
import {renderApp} from '../../testing/renderApp';

/**
 * A function, so that each call finds the button in its present state.
 */
const confirm = () => screen.getByRole('button', {name: 'Confirm'});
const FIT = /^Yes, I verify/;
const UNFIT = 'No, I have 1 or more health conditions';
/**
 * Waits for an enabled radio button, as the form may still be locked, and for the check mark
 * before confirming, as the confirm button is disabled until an answer is chosen.
 */
const declareAs = async (name: string | RegExp) => {
  fireEvent.press(await screen.findByRole('radio', {name, disabled: false}));
  await screen.findByRole('radio', {name, checked: true});
  fireEvent.press(confirm());
};
const declareUnfit = () => declareAs(UNFIT);

/**
 * Sending a declaration and asking for the current one share this path, so the faults differ by
 * method.
 */
const path = '/users/health-declaration';
/** The answer gets lost, and so does the one to what became of it. */
const loseAnswer = ({faults}: World) =>
  faults.push(
    {kind: 'answer lost', path, method: 'POST', times: 1},
    {kind: 'server error', path, method: 'GET', times: 1},
  );

test('who is unfit now hears of the bookings to cancel, and finds today’s declaration made', async () => {
  const world = createWorld();
  world.toggles[featureToggleNames.tavrUserToReviewBookingAfterGAQStatusUpdateToggle] = true;
  // As after an earlier start: the switch stands before anybody can declare.
  await AsyncStorageUtils.setObject(StorageKeys.APP_TOGGLES, world.toggles);
  await renderApp({as: 'amara', world, at: Navigation.HealthDeclaration});
  await declareUnfit();
  // A third one has been cancelled by its organiser.
  expect(await screen.findByText('You have 2 session(s) to cancel')).toBeVisible();
  await screen.findByText('You can update your health declaration once every day.');
  // An answer is still checked, so it is today's declaration that disables the button.
  await waitFor(() => expect(confirm()).toBeDisabled());
});

test('"My progress" below the declaration follows it', async () => {
  await renderApp({as: 'amara', at: Navigation.ActivityChallengeProgress});
  const mvpaGoal = () => screen.getByTestId('targetDescription-mvpaCounter');
  await screen.findByTestId('edit-goals');
  // Makes sure of the target beforehand, so that "/ -" later shows a change and not a goal that
  // was missing from the start.
  await waitFor(() => expect(mvpaGoal()).toHaveTextContent('/ 30 mins'));
  // As a link does.
  act(() => NavigationService.navigate(Navigation.HealthDeclaration));
  await declareUnfit();
  await screen.findByText('Health status updated!');
  // Nothing navigates back or refreshes before this check: the page below has to change by itself.
  await waitFor(() => expect(mvpaGoal()).toHaveTextContent('/ -'));
});

test('at home a refused declaration can be tried again, a lost answer is found out, and nobody unfit is told to go', async () => {
  const world = createWorld();
  const {person} = await renderApp({as: 'noel', world});
  await screen.findByText('Update your health declaration');
  expect(confirm()).toBeDisabled();
  world.faults.push({kind: 'refusal', path, method: 'POST', times: 1});
  await declareUnfit();
  await screen.findByText('Something went wrong', {exact: false});
  expect(person.isFit).toBe(true);
  // Only the reply to the write is lost; the status request still works, so declareHealth finds
  // the declaration and the user sees a success.
  world.faults.push({kind: 'answer lost', path, method: 'POST', times: 1});
  // The answer is still checked after the refusal, so confirming again is enough.
  fireEvent.press(confirm());
  await screen.findByText('Health status updated!');
  expect(await screen.findByRole('button', {name: 'Okay'})).toBeVisible();
  expect(person.isFit).toBe(false);
});

test('a declaration whose answer got lost stands, also against another one', async () => {
  const world = createWorld();
  const {person} = await renderApp({as: 'amara', world, at: Navigation.ActivityChallengeProgress});
  const mvpaGoal = () => screen.getByTestId('targetDescription-mvpaCounter');
  await waitFor(() => expect(mvpaGoal()).toHaveTextContent('/ 30 mins'));
  act(() => NavigationService.navigate(Navigation.HealthDeclaration));
  await screen.findByRole('radio', {name: FIT, checked: true});
  loseAnswer(world);
  await declareUnfit();
  await screen.findByText('Something went wrong', {exact: false});
  // The write went through, but with the status request failing too, the app could not find that
  // out and showed an error.
  expect(person.isFit).toBe(false);

  await declareAs(FIT);
  await screen.findByText('You can update your health declaration once every day.');
  // Both faults were good for one request, so this attempt learns what stands: the unfit answer
  // sent before, not the fit just chosen.
  await screen.findByRole('radio', {name: UNFIT, checked: true});
  act(() => NavigationService.pop());
  await waitFor(() => expect(mvpaGoal()).toHaveTextContent('/ -'));
});

test.each<{where: string; declareFit: (world: World) => Promise<void>}>([
  {
    where: 'here, but lost its answer',
    // The back end stores fit, while the app is left with an error and an open form.
    async declareFit(world) {
      loseAnswer(world);
      await declareAs(FIT);
      await screen.findByText('Something went wrong', {exact: false});
    },
  },
  {
    where: 'on another phone',
    // Made directly in the sandbox state, so the app still offers the form.
    declareFit: async world => declare({world, person: world.people.get('noel')!}, 'fit'),
  },
])('whoever has declared today $where is shown that answer at home, not praised for another', async test => {
  const world = createWorld();
  const {person} = await renderApp({as: 'noel', world});
  await screen.findByText('Update your health declaration');
  await test.declareFit(world);
  // The opposite answer, so that the checks can tell the stored one from the one just pressed.
  await declareUnfit();
  await screen.findByText('You can update your health declaration once every day.');
  await screen.findByRole('radio', {name: FIT, checked: true});
  // The status is fit while the choice was unfit, so isAsChosen is false and the praise for being
  // fit must not appear.
  expect(screen.queryByText('You are all ready to get started!')).toBeNull();
  expect(person.isFit).toBe(true);
});

test('"Skip for now" lasts for the day, also without the server’s time', async () => {
  const world = createWorld();
  world.faults.push({kind: 'empty body', path: '/server-time'});
  const answerAlert = watchAlerts();
  await renderApp({as: 'noel', world});
  await screen.findByText('Update your health declaration');
  fireEvent.press(await screen.findByTestId('cancelModalButton'));
  await answerAlert('Skip for now');
  const skippedAt = () => AsyncStorageUtils.getObject<number>(StorageKeys.GAQ_POP_UP_LAST_SHOWN_TIMESTAMP);
  // Stored in seconds, while world.now() gives milliseconds: at 1,000,000 ms the value has to be
  // above 1000 - 60 = 940. The minute of slack allows for a time taken slightly earlier.
  await waitFor(async () => expect(await skippedAt()).toBeGreaterThan(world.now() / 1000 - 60));
});
