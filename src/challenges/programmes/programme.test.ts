/*
 * Pins down which badge a programme gets on each of the three tabs, and which programmes those
 * tabs list. Items are built from a minimal programme plus the fields a case is about, and
 * statusOf is given a fixed time so that the outcome doesn't depend on the day of the run.
 */
import {programmesOf, statusOf, type ProgrammeItem} from './programme';

/**
 * A date without a time is parsed as midnight UTC, whatever the machine's zone. The end date
 * 2026-12-01 is 22 days earlier and so over; 2027-12-01 is still ahead.
 */
const now = Date.parse('2026-12-23');
const programme = (more: Partial<ProgrammeItem>): ProgrammeItem => ({
  id: 'p',
  type: 'CHALLENGES',
  name: 'P',
  ...more,
});

test.each<
  [
    Partial<ProgrammeItem>,
    all: string | undefined,
    joined: string | undefined,
    recommended: string | undefined,
  ]
>([
  [{hasRegistered: true, isRecommended: true}, 'JOINED', 'RECOMMENDED', undefined],
  [{hasRegistered: true, registrationStatus: 'PENDING', endDate: '2026-12-01'}, 'ENDED', 'ENDED', undefined],
  [
    {hasRegistered: true, registrationStatus: 'PENDING', endDate: '2027-12-01'},
    'PENDING',
    'PENDING',
    undefined,
  ],
  [{registrationStatus: 'WITHDRAWN', isRecommended: true}, 'WITHDRAWN', 'RECOMMENDED', 'WITHDRAWN'],
  [{}, undefined, undefined, undefined],
])('%j is marked as %s, %s and %s', (more, ...expected) => {
  const item = programme(more);
  expect(['AllProgrammes', 'Joined', 'Recommended'].map(tab => statusOf(item, tab, now))).toEqual(expected);
});

test('a joined programme is no longer recommended', () => {
  const items = [
    programme({id: '1', hasRegistered: true, isRecommended: true}),
    programme({id: '2', isRecommended: true}),
  ];
  // Compares ids only, which also checks that the order is kept.
  const idsOn = (tab: string) => programmesOf(tab, items).map(({id}) => id);
  expect([idsOn('AllProgrammes'), idsOn('Joined'), idsOn('Recommended')]).toEqual([['1', '2'], ['1'], ['2']]);
});
