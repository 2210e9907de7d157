/*
 * Tests the code page inside the whole app, against a sandbox world that stands in for the server.
 * After a first check of the resend section alone, one group covers signing up and another a write
 * that asks for a code first. The tests queue faults in `world.faults`, enter codes, and then look
 * at the screen, the world's data and the number of requests. A fault must be queued after the
 * steps that should still succeed, since it strikes the next request to its path.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import React from 'react';
import {sendCode} from '../../../sandbox/calls/codes';
import type {Fault} from '../../../sandbox/calls/faults';
import type {World} from '../../../sandbox/state/world';
import {NavigationService} from '../../core/navigationService';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';
import {ResendOtpSection} from './ResendOtpSection';

/**
 * Finds the input even while it is hidden from accessibility. As it waits for the element to
 * appear, it also serves to wait for the code page.
 */
const field = () => screen.findByTestId('otp-input-test-id', {includeHiddenElements: true});
const enter = async (code: string) => fireEvent.changeText(await field(), code);

// Covers both sides of the limit for the hint: an unknown number and 6 show none, 5 shows the
// number left. At 0 the button is gone and the hint says that the maximum is reached.
test.each([
  [undefined, true, undefined],
  [6, true, undefined],
  [5, true, '5 requests remaining'],
  [0, false, 'You have reached the maximum number of OTP requests.'],
])('with %s codes left to ask for', (resendRemaining, canResend, hint) => {
  render(
    <ResendOtpSection
      resendBtnDisabled={false}
      onResendBtnPress={jest.fn()}
      resendRemaining={resendRemaining}
    />,
  );
  expect(!!screen.queryByText('Resend')).toBe(canResend);
  // The pattern matches both hints. With no hint on the screen the query gives null, and the
  // optional chain turns that into the undefined of the table.
  expect(screen.queryByText(/requests/)?.props.children).toBe(hint);
});

describe('somebody who signs up', () => {
  // Spread into both the request for the code and the route's parameters, so that the account is
  // asked for with the details the code was sent for.
  const person = {nric: 'S7512345A', mobileNumber: '98765432', userName: 'Ann Lee', gender: 'F'};
  // The newest message stands first in the list, and its last four characters are the code. A
  // message must have been sent before this is called.
  const newestCode = (world: World) => world.textMessages[0]!.text.slice(-4);

  // Starts the app with somebody logged in and waits for a text of the loaded home page before it
  // navigates. It then opens the code page directly, without the sign-up form.
  async function openRegistration() {
    const app = await renderApp({as: 'amara'});
    await screen.findByText('1,250');
    const sent = sendCode(app.world, {purpose: 'account', ...person});
    NavigationService.navigate('Otp', {...sent!, ...person, isRegistrationFlow: true});
    await field();
    return app;
  }

  // The account is made with the first code, but the request for tokens fails. The second code
  // must lead straight to the tokens, so the final counts are one request to create the user and
  // two for tokens.
  test('whose tokens got lost makes no second account, and no attempt by asking for a new code', async () => {
    const {world, timesAsked, untilAnswered} = await openRegistration();
    world.faults.push({kind: 'server error', path: '/token', times: 1});
    await enter(newestCode(world));
    await waitFor(() => expect(timesAsked('token')).toBe(1));
    await field();

    // The button is off at first. Moving the clock on by 30 seconds ends the wait without the test
    // having to sit through it.
    await findButton('Resend', {disabled: true});
    // The real function is kept before the spy replaces it; calling `Date.now` inside the mock
    // would call the mock again without end.
    const {now} = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 30_000);
    // A request that got lost locks nothing.
    world.faults.push({kind: 'server error', path: '/send-otp', times: 1});
    fireEvent.press(await findButton('Resend'));
    // An empty list shows that the failing request has used up its fault. The second press must
    // wait until that request is answered.
    await waitFor(() => expect(world.faults).toEqual([]));
    await untilAnswered();
    fireEvent.press(await findButton('Resend'));
    await screen.findByText('A new code has been sent to you.');
    // Asking for a new code must not try the tokens again; that waits for the code to be entered.
    expect(timesAsked('token')).toBe(1);

    await enter(newestCode(world));
    await waitFor(() => expect(screen.queryByText('Enter your security code')).not.toBeOnTheScreen());
    expect([timesAsked('users/create-user'), timesAsked('token')]).toEqual([1, 2]);
  });

  test.each([{isSingpassRegistrationFlow: true}, {isRegistrationFlow: true}])(
    'gets in with the same code when the account stands, but its answer got lost: %o',
    async flow => {
      const {world} = await renderApp({as: 'amara'});
      await screen.findByText('1,250');
      const sana = world.people.get('sana')!;
      // A Singpass login that the world will accept: it is stored under its own `authToken` and
      // runs for 60 seconds by the world's clock.
      const login = {authToken: 'sana-1', state: 'sana-2', expiresAt: world.now() + 60_000, hasNoData: false};
      world.grants.set(login.authToken, {...login, personId: sana.id});
      const sent = sendCode(world, {purpose: 'account', ...sana});
      NavigationService.navigate('Otp', {...sent!, ...sana, ...login, ...flow});
      // The server does the work and only its answer goes missing. So the screen shows an error
      // while `hasAccount` is already true, and the same code must still work on the second try.
      world.faults.push({kind: 'answer lost', path: '/create-user', times: 1});
      await enter(sana.code);
      await screen.findByText(/Something went wrong/);
      expect(sana.hasAccount).toBe(true);
      await enter(sana.code);
      await waitFor(() => expect(screen.queryByText('Enter your security code')).not.toBeOnTheScreen());
      expect(screen.queryByText(/timed-out/)).not.toBeOnTheScreen();
      // The app was started as somebody else, so the newest session has to belong to the person
      // who has just signed up.
      expect([...world.sessions.values()].at(-1)?.personId).toBe(sana.id);
    },
  );

  test('and is locked out reads nothing about redemptions', async () => {
    const {world} = await openRegistration();
    world.faults.push({kind: 'refusal', path: '/create-user', body: {otpValidationStatus: 'LOCKED'}});
    await enter('0000');
    expect(await screen.findByText('Account locked')).toBeVisible();
  });
});

describe('a protected write', () => {
  const EMAIL = 'new@people.example.com';

  // Changes the email in the form and presses Update. The write is held up by the demand for a
  // code, so this returns with the code page open and the old email still stored.
  async function changeEmail() {
    const app = await renderApp({as: 'amara'});
    await screen.findByText('1,250');
    const {userName: name, mobileNumber, email} = app.person;
    const user = {name, mobileNumber, email, isSingpassVerified: true};
    NavigationService.navigate('SingpassPrimaryInformation', {user});
    fireEvent.changeText(await screen.findByTestId('personal-email'), EMAIL);
    fireEvent.press(await findButton('Update'));
    await field();
    return app;
  }

  test('is sent again with the same content after the code, and leaves alone what another phone has changed', async () => {
    const {person, timesAsked} = await changeEmail();
    expect(person.email).not.toBe(EMAIL);
    // Changed in the world after the form was opened, as another phone would do it. The repeated
    // write must not put the form's older value back.
    person.maritalStatus = 'Widowed';
    await enter(person.code);
    expect(await screen.findByText('Information updated!')).toBeVisible();
    expect(person).toMatchObject({email: EMAIL, maritalStatus: 'widowed'});
    expect(await screen.findByText('Widowed')).toBeVisible();
    // The first request was answered with the demand for a code, the second is the repeat after
    // it.
    expect(timesAsked('users/v2/primary-info')).toBe(2);
  });

  test.each<[string, Fault['body'], string]>([
    [
      'refused after the code returns to its form',
      {type: 'validation', invalidParams: [{name: 'email', reason: 'This email is taken'}]},
      'This email is taken',
    ],
    [
      'of somebody locked out leads to a page that says so',
      {otpValidationStatus: 'LOCKED', otpToken: 'x', message: 'Try again in 30 minutes'},
      'Temporarily restricted',
    ],
  ])('%s', async (_, body, message) => {
    const {world, person} = await changeEmail();
    // Queued when the first write has already led to the code page, so it hits the repeat that
    // follows the code.
    world.faults.push({kind: 'refusal', path: '/primary-info', body});
    await enter(person.code);
    expect(await screen.findByText(message)).toBeVisible();
    await waitFor(() => expect(screen.queryByText('Enter your security code')).toBeNull());
  });

  test('that fails after the code can be sent again without another one', async () => {
    const {world, person} = await changeEmail();
    // The code itself is accepted and the repeated write fails. The form must still hold the new
    // email, and pressing Update again must succeed with no code entered in between.
    world.faults.push({kind: 'server error', path: '/primary-info', times: 1});
    await enter(person.code);
    await waitFor(() => expect(screen.queryByText('Enter your security code')).not.toBeOnTheScreen());
    expect((await screen.findByTestId('personal-email')).props.value).toBe(EMAIL);
    fireEvent.press(await findButton('Update'));
    expect(await screen.findByText('Information updated!')).toBeVisible();
  });

  test('goes through with the same code when that has worked, but its answer got lost', async () => {
    const {world, person} = await changeEmail();
    // The code is accepted, but the app doesn't learn of it. A wrong code is then refused as
    // expired, while the right one still goes through, and the single text message proves that no
    // new code was needed.
    world.faults.push({kind: 'answer lost', path: '/elevate-session', times: 1});
    await enter(person.code);
    await screen.findByText(/Something went wrong/);
    await enter('0000');
    await screen.findByText(/This code has expired/);
    await enter(person.code);
    expect(await screen.findByText('Information updated!')).toBeVisible();
    expect(world.textMessages).toHaveLength(1);
  });

  test('asks for another code where the first was not enough', async () => {
    const {world, person} = await changeEmail();
    // The refusal carries a fresh demand for a code as its body. The test waits until that refusal
    // has been used up, and then enters the code for the second demand.
    const another = sendCode(world, {purpose: 'step-up', ...person});
    world.faults.push({kind: 'refusal', path: '/primary-info', times: 1, body: another});
    await enter(person.code);
    await waitFor(() => expect(world.faults).toEqual([]));
    await enter(person.code);
    expect(await screen.findByText('Information updated!')).toBeVisible();
  });
});
