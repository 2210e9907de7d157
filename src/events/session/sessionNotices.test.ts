/*
 * Checks which notes a session gets and in which order, what analytics calls them, when the cancel
 * link is off and what the booked note says. Each case states only the facts that matter to it;
 * `session` adds a fit adult with children and a start time, and the result goes through
 * `sessionNotices`, in one test also through `noticeIds`. The clock is a fixed argument, so the
 * outcome doesn't depend on the day of the run.
 */
import type {EventSessionDetailInfo, EventSessionDetailRecord} from '../eventsService';
import {noticeIds} from './noticeIds';
import {sessionNotices} from './sessionNotices';

/**
 * One hour before the default start, so a booking can still be cancelled unless a test passes a
 * later time.
 */
const NOW = Date.parse('2026-12-26T08:00:00+08:00');
const toggles = {cancellationLeadTimeEnabled: false, ipDynamicActivityCategories: false};

type Facts = Omit<Partial<EventSessionDetailInfo>, 'eventSessionDetail'> & {
  detail: Partial<EventSessionDetailRecord>;
};

/**
 * Facts beside `detail` replace the defaults whole: `userStatus: {}` also drops the adult flag,
 * which is how a case describes a minor. The fields of `detail` are laid over the defaults one by
 * one.
 */
const session = ({detail, ...others}: Facts): EventSessionDetailInfo => ({
  userStatus: {GAQStatus: 'fit', isUserAdult: true, hasChildrenAdded: true},
  ...others,
  eventSessionDetail: {
    startDateTime: '2026-12-26T09:00:00+08:00',
    programme: {name: 'P'},
    event: {id: 'e', name: 'E'},
    ...detail,
  } as EventSessionDetailRecord,
});

const family = {name: 'P', bookOnBehalf: true, maxDependents: 3};
const unfit = {GAQStatus: 'unfit', isUserAdult: true};
const careful = {GAQStatus: 'conditional_fit', isUserAdult: true, hasChildrenAdded: false};
const penalty = {hasPenalty: true, penaltyEndsOn: '2 Jan'};

// The ids are compared in order, so a case also fixes which note comes first. The unknown status
// has a family programme and no adult, yet expects no note, because the adult check passes over
// statuses that the enum lacks.
test.each<[string, Facts, string[]]>([
  ['free', {detail: {status: 'available'}}, []],
  ['unknown status', {detail: {status: 'new' as 'full', programme: family}, userStatus: {}}, []],
  [
    'unfit, with a penalty',
    {detail: {status: 'available'}, userStatus: unfit, userPenalty: penalty},
    ['UnableToParticipate'],
  ],
  [
    'a penalty hides the care',
    {detail: {status: 'available'}, userStatus: careful, userPenalty: penalty},
    ['PenaltyNudgeCard'],
  ],
  [
    'care, and no child yet',
    {detail: {status: 'few_slots_left', programme: family}, userStatus: careful},
    ['GAQWarningNudgeCard', 'BookOnBehalfNudgeCard-JoinEventWithChild'],
  ],
  [
    'a minor',
    {detail: {status: 'can_join', programme: family}, userStatus: {}},
    ['BookOnBehalfNotEligibleNudgeCard-ParentChildEvent'],
  ],
  [
    'a minor who has booked',
    {detail: {status: 'booked', programme: family}, userStatus: {}},
    ['BookingInfoCard'],
  ],
  ['conflict, unfit', {detail: {status: 'time_conflicted'}, userStatus: unfit}, ['UnableToParticipate']],
  [
    'conflict, penalty, children',
    {detail: {status: 'time_conflicted', programme: family}, userPenalty: penalty},
    ['PenaltyNudgeCard', 'NudgeCardForTimeConflicts', 'BookOnBehalfNudgeCard-ParentChildEvent'],
  ],
  [
    'moved, unfit',
    {detail: {status: 'venue_updated'}, userStatus: unfit},
    ['ForYourAttention', 'NudgeCardForEventChanges-VenueChanged', 'BookingInfoCard'],
  ],
])('%s', (_, facts, ids) => {
  expect(sessionNotices(session(facts), toggles, NOW).map(({id}) => id)).toEqual(ids);
});

test('analytics knows each note and link by the name that it always had', () => {
  const names = (facts: Facts) =>
    sessionNotices(session(facts), toggles, NOW).flatMap(notice => {
      // A note without a link has an empty link name, which is left out of the list here.
      const {card, link} = noticeIds(notice, facts.detail.status!, 'Detail');
      return link ? [card, link] : [card];
    });
  expect([
    names({detail: {status: 'time_conflicted'}}),
    names({detail: {status: 'venue_updated'}}),
    names({detail: {status: 'booked'}, userStatus: unfit}),
    names({detail: {status: 'available', programme: family}, userStatus: {...careful, GAQStatus: 'fit'}}),
    names({detail: {status: 'full'}}),
  ]).toEqual([
    [
      'SessionStatusBanner-NudgeCardForTimeConflictsCard',
      'SessionStatusBanner-NudgeCardForTimeConflicts-ViewMyScheduleLink',
    ],
    [
      'SessionStatusBanner-NudgeCardForEventChanges-EventDetailsNudgeCardVenueChangedTitle',
      'SessionStatusBanner-NudgeCardForEventChangesCard',
      'SessionStatusBanner-NudgeCardForEventChanges-CancelBookingLink',
    ],
    [
      'Detail-SessionStatusBanner-BookingWarningCard',
      'Detail-SessionStatusBanner-BookingInfoCard',
      'Detail-SessionStatusBanner-BookingInfoCard-CancelBookingLink',
    ],
    [
      'Detail-NudgeCardForBooking-NudgeCardBookOnBehalf-BookOnBehalfNudgeCard-JoinEventWithChild',
      'Detail-NudgeCardForBooking-NudgeCardBookOnBehalf-BookOnBehalfNudgeCard-JoinEventWithChild-AddChildProfileLink',
    ],
    ['SessionStatusBanner-DefaultNudgeCard'],
  ]);
});

test('a booking can be cancelled until it starts, and a changed one always', () => {
  // The booked note comes last in these statuses and carries the cancel link, hence `at(-1)`. A
  // changed session leaves `disabled` undefined, which counts as not off.
  const isOff = (facts: Facts, now = NOW) =>
    sessionNotices(session(facts), toggles, now).at(-1)!.link!.disabled ?? false;
  // Exactly the default start, so the second case pins down that the starting moment itself is
  // already too late.
  const afterStart = Date.parse('2026-12-26T09:00:00+08:00');
  expect([
    isOff({detail: {status: 'booked'}}),
    isOff({detail: {status: 'booked'}}, afterStart),
    isOff({detail: {status: 'booked'}, hasAttended: true}),
    isOff({detail: {status: 'venue_updated'}}, afterStart),
  ]).toEqual([false, true, true, false]);
});

test('what the booked note says follows the penalty', () => {
  // The default user is fit, so no health note precedes the booked one and it stands at index 0.
  // Only the end of its description key is compared.
  const text = (detail: Partial<EventSessionDetailRecord>) =>
    sessionNotices(session({detail: {status: 'booked', ...detail}}), toggles, NOW)[0]!.description?.split(
      'Booked-Desc-',
    )[1];
  // The penalty period is a string here and a number in the third case, since the code accepts
  // both.
  const strict = {penaltyPeriod: '2', cancellationLeadTime: {leadTime: 48, isDays: false}};
  expect([
    text({programmesConfiguration: strict}),
    text({programmesConfiguration: strict, isVirtual: true}),
    text({programmesConfiguration: {penaltyPeriod: 0}, isVirtual: true}),
    text({isVirtual: true, programme: family}),
    text({isVirtual: true}),
    text({}),
  ]).toEqual([
    'On-Ground-Penalty',
    'Virtual-Penalty',
    'VirtualEvent-No-Penalty',
    'VirtualEvent',
    'VirtualEvent2',
    'PhysicalEvent',
  ]);
});
