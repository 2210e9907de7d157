/*
 * Checks the booking rules as plain functions, with no component drawn. The cases cover which
 * sessions get booked and in what order, which check comes before the sheet, and when a child's
 * card is disabled. Partial objects are cast to the full types, so they hold just the fields these
 * rules read.
 */
import type {EventSessionDetailInfo, UpcomingSession} from '../eventsService';
import {childChoice, nextPrecheck, offeredSessions, sessionsToBook} from './bookingRules';

/**
 * Choosing kit takes out b; d is full and so never on offer.
 */
const sessions = [
  {id: 'a', status: 'available'},
  {id: 'b', status: 'few_slots_left', dependentsWithConflict: ['kit']},
  {id: 'c', status: 'venue_updated'},
  {id: 'd', status: 'full'},
] as UpcomingSession[];

// Columns: name, opened session, ticked ones, children, expected ids. In the second row kit
// removes b, so a, b, c shrinks to a, c.
test.each([
  ['the opened one comes first', 'c', ['a', 'c'], [], ['c', 'a']],
  ['a ticked one that a child can’t come to goes', 'a', ['b', 'c'], ['kit'], ['a', 'c']],
  ['the opened one is full', 'd', ['a'], [], ['a']],
  ['nothing ticked instead of it', 'd', [], [], []],
])('%s', (_, opened, ticked, children, booked) => {
  const offered = offeredSessions({upcomingSessions: sessions} as EventSessionDetailInfo, children);
  expect(sessionsToBook(offered, opened, ticked)).toEqual(booked);
});

test('a session offered alone is the one that is booked', () => {
  // Only c is offered, so neither the opened a nor the lack of ticks matters.
  expect(sessionsToBook(sessions.slice(2, 3), 'a', [])).toEqual(['c']);
  expect(sessionsToBook([], 'a', ['a'])).toEqual([]);
});

test('one check after the other stands before the sheet', () => {
  // Equal to the expiry below, which tests that the penalty window includes its first moment.
  const now = Date.parse('2026-12-26T08:00:00Z');
  // The facts are laid over a status with an expiring declaration, so a case can clear one
  // obstacle and show the next.
  const check = (facts: object, {hasDeclared = false, v2 = false, isVirtual = true} = {}) =>
    nextPrecheck(
      {
        eventSessionDetail: {
          isVirtual,
          event: {isGAQRequired: true},
          cancellationLeadTimeExpiryDateTime: '2026-12-26T08:00:00Z',
        },
        userStatus: {isGAQExpiring: true, ...facts},
      } as EventSessionDetailInfo,
      {emergencyContactModalV2: v2, vpeEcReminder: true},
      {now, hasDeclared},
    );
  expect([
    check({}),
    check({}, {isVirtual: false}),
    check({}, {isVirtual: false, v2: true}),
    check({emergencyContactProvided: true}),
    check({emergencyContactProvided: true}, {hasDeclared: true}),
  ]).toEqual(['emergencyContact', 'healthDeclaration', 'emergencyContact', 'healthDeclaration', 'penalty']);
});

test('children who can come along', () => {
  const child = (yearOfBirth: number, isAdult = false) => ({
    dependentId: 'kit',
    name: 'Kit',
    yearOfBirth,
    isAdult,
  });
  // Born in 2014 makes 12, just within the limit; 2013 makes 13 and is out.
  const limits = {most: 1, ageLimit: 12, busy: [] as string[], year: 2026};
  const isOff = (...[one, chosen, others]: [ReturnType<typeof child>, string[]?, object?]) =>
    childChoice(one, chosen ?? [], {...limits, ...others}).disabled;
  // With room for one, jay's place disables Kit, but Kit's own place doesn't, or he couldn't be
  // taken off again.
  expect([
    isOff(child(2014)),
    isOff(child(2013)),
    isOff(child(2014, true)),
    isOff(child(2014), ['jay']),
    isOff(child(2014), ['kit']),
    isOff(child(2014), [], {busy: ['kit']}),
  ]).toEqual([false, true, true, true, false, true]);
});
