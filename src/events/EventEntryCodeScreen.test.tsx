/*
 * Types codes into the entry screen of the rendered app, from too short through refused to
 * accepted, and counts the requests.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {Navigation} from '../core/routeNames';
import {renderApp} from '../testing/renderApp';

test('a code opens its event; a refused one must change first', async () => {
  const {timesAsked} = await renderApp({as: 'amara', at: Navigation.EventEntryCode});
  const type = async (code: string) => fireEvent.changeText(await screen.findByLabelText('Entry code'), code);
  const submit = () => screen.getByRole('button', {name: 'Submit'});
  // Four characters are one short of a full code.
  await type('HERO');
  expect(submit()).toBeDisabled();
  await type('WRONG');
  await waitFor(() => expect(submit()).toBeEnabled());
  fireEvent.press(submit());
  await screen.findByTestId('error-0');
  // The code still has its full length; it is disabled for being the one just refused.
  await waitFor(() => expect(submit()).toBeDisabled());
  // The blank is dropped before the cut to five, which leaves HERON.
  await type(' HERONS');
  await waitFor(() => expect(submit()).toBeEnabled());
  fireEvent.press(submit());
  expect(await screen.findByText('Pilates for the Library Team')).toBeVisible();
  // One request for each press; typing alone sends none.
  expect(timesAsked('event-entry-code')).toBe(2);
});
