/*
 * Drives the screen inside the app against a sandbox back end, and compares what the user sees
 * with what the sandbox has stored. The tests type by label, press Update and wait for the text
 * that answers it. Between these steps the second test changes the sandbox directly, to lose an
 * answer or to save from elsewhere.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {secondaryInformationOf} from '../../../sandbox/areas/profile/secondaryInformation';
import {Navigation} from '../../core/routeNames';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';

/**
 * Has to wait: the form is not there until the screen has a profile.
 */
const field = (label: string) => screen.findByLabelText(label);
const type = async (label: string, text: string) => fireEvent.changeText(await field(label), text);
const update = async () => fireEvent.press(await findButton('Update'));

test('a workplace counts by its name, and what the back end refuses stands under its field', async () => {
  const visit = await renderApp({as: 'amara', at: Navigation.EventUserSecondaryInformation});
  await type('Where do you work?', 'Heron Hos');
  await update();
  expect(await screen.findByText('Please select a option from the list')).toBeVisible();
  // The press only brought up the message; save was never started.
  expect(visit.timesAsked('users/secondary-info')).toBe(0);

  await type('Where do you work?', 'heron');
  fireEvent(await field('Where do you work?'), 'focus');
  fireEvent.press(await screen.findByText('Heron Hospital'));
  await waitFor(() => expect(screen.getByLabelText('Where do you work?').props.value).toBe('Heron Hospital'));
  await type('Emergency Contact', '90000001');
  await update();
  expect(await screen.findByText('Please give the number of somebody else')).toBeVisible();
  await findButton('Update', {disabled: true});

  await type('Emergency Contact', '90000092');
  await update();
  expect(await screen.findByText('Information updated!')).toBeVisible();
  expect(secondaryInformationOf(visit)).toMatchObject({
    emergencyContactNumber: '90000092',
    workplace: 'Heron Hospital',
    weight: 64,
  });
  // The form has started anew from the saved profile, so nothing differs from it.
  await findButton('Update', {disabled: true});
});

test('what was saved without an answer can be taken back, and what another phone has saved stays', async () => {
  const visit = await renderApp({as: 'amara', at: Navigation.EventUserSecondaryInformation});
  // The sandbox's own record, not a copy: later lines read the update from it and write to it.
  const saved = secondaryInformationOf(visit);
  visit.world.faults.push({kind: 'answer lost', path: 'secondary-info'});
  await type('Emergency Contact', '90000092');
  await update();
  await screen.findByText('Something went wrong. Please try again.');
  expect(saved.emergencyContactNumber).toBe('90000092');

  visit.world.faults.length = 0;
  saved.weight = 70;
  // Even if this is the number loaded at first, the field counts as changed, because the lost
  // answer has put it in doubt.
  await type('Emergency Contact', '90000091');
  await update();
  await screen.findByText('Information updated!');
  expect(saved).toMatchObject({emergencyContactNumber: '90000091', weight: 70});
  await waitFor(() => expect(screen.getByLabelText('Weight (kg)').props.value).toBe('70'));
});
