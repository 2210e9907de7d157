/*
 * Checks the plain rules behind the explore and filter screens without rendering anything: how
 * days are grouped for loading, how filters are counted, sent and changed, which sessions belong
 * to a venue, and how distances and day ranges come out. The cases sit mostly on the borders,
 * where a changed comparison would show first.
 */
import type {EventSessionGroup} from '../eventsService';
import {getDistanceLabel} from './distanceLabel';
import {formatReqParams, getTotalFilterCount, nextWindow} from './exploreRules';
import {changeFilters, closedRange, tapDay, toggleOption} from './filters/filterRules';
import {withoutNeighbours} from './sessionPages';

// 5 + 4 + 3 reaches the dozen exactly, so the fourth day stays out. A day is never split, so 20
// sessions on one day are taken whole, and 2 + 3 fall short, so all days are taken.
test.each([
  {counts: [5, 4, 3, 9], days: 3},
  {counts: [20, 1], days: 1},
  {counts: [2, 3], days: 2},
  {counts: [], days: 0},
])('a window over $counts sessions takes $days days', ({counts, days}) => {
  const listed = counts.map((count, index) => ({date: `2026-12-${10 + index}`, count}));
  expect(nextWindow(listed)).toEqual(listed.slice(0, days));
});

test('pairs of filters count once, and the label of a place stays on the phone', () => {
  const eventDate: [string, string] = ['2026-12-24', '2026-12-24'];
  const geoLocation: [string, string, string] = ['1.3', '103.8', 'Home'];
  // Two keys, but neither has its partner, so nothing is subtracted.
  expect(getTotalFilterCount({eventDate, geoLocation})).toBe(2);
  const filters = {
    ...{eventDate, geoLocation, mode: ['Virtual']},
    eventTime: ['09:00', '12:00'] as [string, string],
    geoLocationRange: ['3'] as [string],
  };
  // Five keys less two pairs: place with distance, and day with time.
  expect(getTotalFilterCount(filters)).toBe(3);
  expect(formatReqParams({filters}).filters).toEqual({...filters, geoLocation: ['1.3', '103.8']});
});

test('a venue shows its own sessions, and not those of its neighbours in the building', () => {
  const venueOf = (location: string, postalCode = '520030') => ({
    ...{location, postalCode, area: 'Tampines', address: ''},
    latLng: [1.35, 103.94] as [number, number],
  });
  // The third venue shares its name with the first and differs only in postal code, while all
  // three lie at the same point.
  const venues = [venueOf('Hall'), venueOf('Studio'), venueOf('Hall', '520099')];
  const sessions = ['Hall', 'Studio', 'Hall, level 2'].map(location => ({id: location, location}));
  const groups = [{dateLabel: '', dateFullLabel: '', sessions}] as unknown as EventSessionGroup[];
  const shown = withoutNeighbours(groups, venues[0]!, venues).flatMap(group => group.sessions);
  // One whose place is written in another way stays.
  expect(shown.map(({id}) => id)).toEqual(['Hall', 'Hall, level 2']);
});

test('distances', () => {
  // 0.555 checks the rounding of the product, 1 is the first value in kilometres, and 50 is still
  // written out while 50.5 is not.
  expect([0.25, 0.555, 1, 7.3, 50, 50.5].map(getDistanceLabel)).toEqual([
    ...['(250m)', '(555m)', '(1km)', '(7.3km)', '(50km)', '(>50km)'],
  ]);
});

test('a choice without a value leaves no key behind', () => {
  const one = toggleOption({}, 'mode', 'Virtual');
  expect(one).toEqual({mode: ['Virtual']});
  // The key itself must go, since `hasFilters` and the count look at keys: an empty array left
  // behind would pass for a choice.
  expect(toggleOption(one, 'mode', 'Virtual')).toEqual({});
  expect(changeFilters({...one, geoLocationRange: ['3']}, {geoLocationRange: undefined})).toEqual(one);
});

test('taps make a range of days, and past days become today', () => {
  const tap = (...days: string[]) => days.reduce(tapDay, {});
  // A second tap before the first day begins again from there instead of making a reversed range.
  expect(tap('2026-06-03', '2026-06-01')).toEqual({startDate: '2026-06-01'});
  expect(tap('2026-06-01', '2026-06-03')).toEqual({startDate: '2026-06-01', endDate: '2026-06-03'});
  // The range was complete after two taps, so the third starts a new one.
  expect(tap('2026-06-01', '2026-06-03', '2026-06-05')).toEqual({startDate: '2026-06-05'});
  // The second argument is today: the range began the day before, so its start is moved up.
  expect(closedRange({startDate: '2026-06-01', endDate: '2026-06-03'}, '2026-06-02')).toEqual([
    ...['2026-06-02', '2026-06-03'],
  ]);
  // A range without an end closes on its own first day.
  expect(closedRange({startDate: '2026-06-05'}, '2026-06-02')).toEqual(['2026-06-05', '2026-06-05']);
});
