/*
 * Walks the sign-up form through the rendered app, past a clash of phone numbers and a refused
 * NRIC, to the code screen.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {NavigationService} from '../../core/navigationService';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(`sign-up-${field}`), text);

test('a form opens when all is right, says what the back end refused, and goes on once that is mended', async () => {
  const {person} = await renderApp({as: 'amara'});
  await screen.findByText('1,250');
  NavigationService.navigate('SignUp');
  await screen.findByTestId('sign-up-nric');

  type('userName', 'Ann Lee');
  // This NRIC belongs to the person the app was rendered as, which is why the back end refuses it
  // further down.
  type('nric', person.nric);
  expect(screen.getByTestId('sign-up-yearOfBirth').props).toMatchObject({value: '1986', editable: false});
  type('mobileNumber', '98765432');
  type('postalCode', '560012');
  fireEvent.press(screen.getByRole('radio', {name: 'Female'}));
  fireEvent.press(screen.getByRole('checkbox'));
  await findButton('Sign up');

  // The same number as the mobile one: the message shows twice, and emptying this optional field
  // is enough to mend it.
  type('emergencyContactNumber', '98765432');
  await waitFor(() =>
    expect(screen.getAllByText(/^Please enter a number that is different/)).toHaveLength(2),
  );
  await findButton('Sign up', {disabled: true});
  type('emergencyContactNumber', '');
  fireEvent.press(await findButton('Sign up'));
  expect(await screen.findByText('This NRIC/FIN is already registered.')).toBeVisible();
  // As long as the refused NRIC stands, the button stays off; a new value brings it back.
  await findButton('Sign up', {disabled: true});
  type('nric', 'T0512345A');
  fireEvent.press(await findButton('Sign up'));
  expect(await screen.findByText('Enter your security code')).toBeVisible();
});
