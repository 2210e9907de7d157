// The home page: the dashboard record, the quick links and what home asks beside them.
import {
  DashboardDataStatus,
  type DailyActivity,
  type DashboardAnnouncementItem,
  type DashboardData,
  type DashboardSection,
} from '../../src/home/dashboardData';
import type {QuicklinkItem} from '../../src/home/sections/quicklinksApi';
import {Navigation} from '../../src/core/routeNames';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok} from '../calls/http';
import {pageUrl, pictureUrl} from '../calls/pages';
import {ageOf, dayOf} from '../state/calendar';
import {declarationOf} from '../state/declarations';
import {goalsOf} from '../state/goals';
import {activeMinutes, diaryDay, sleepHours} from '../state/diary';
import {weekGoalsOn} from '../state/milestones';
import {balanceOf} from '../state/purse';
import type {Owner, Slots, World} from '../state/types';
import {hasTracker} from './pairing/appointments';
import {isUpdateDue} from './tracker/devices';

/**
 * For sections that carry a status. Notifications and announcements are sent with their data
 * alone.
 */
const good = <Data>(data: Data): DashboardSection<Data> => ({status: DashboardDataStatus.OK, data});

/** Each is shown for as long as it is true. */
function announcements(owner: Owner): DashboardAnnouncementItem[] {
  const {world, person} = owner;
  // The history is tested first, so weekGoalsOn isn't asked about somebody who has none.
  const isSleepWeek =
    person.hasHistory && weekGoalsOn(owner, dayOf(world.now())).some(({metric}) => metric === 'SLEEP');
  // True from 15 December to 1 January: 1[5-9] covers the 15th to the 19th, [23]\d the rest of the
  // month, and 01-01 the day itself.
  const isNewYearNear = person.hasHistory && /-(12-(1[5-9]|[23]\d)|01-01)$/.test(dayOf(world.now()));
  // All entries are built on each call and then filtered, so their order here is the order in
  // which they are shown. Several can be true at once.
  const all: [isTrue: boolean, DashboardAnnouncementItem][] = [
    [
      isSleepWeek,
      {
        announcementId: 'sleep-week',
        header: 'Sleep Better Week',
        body: 'Seven evenings, seven small habits. Find yours.',
        imageUrl: pictureUrl(world, 'icons-sleep-better'),
        bgColor: '#DFF0FF',
        metadata: {type: 'WEB', ctaText: 'Read more', ctaLink: pageUrl(world, 'Sleep-Better-Week')},
      },
    ],
    [
      !hasTracker(owner),
      {
        announcementId: 'tracker-for-everybody',
        header: 'A free fitness tracker for you',
        body: 'Collect yours and let every step count.',
        imageUrl: pictureUrl(world, 'trackers-collection'),
        bgColor: '#CEEFE4',
        metadata: {
          type: 'IN_APP_NAVIGATION',
          ctaText: 'Book a time',
          ctaLink: Navigation.SelectAppointmentType,
        },
      },
    ],
    [
      isNewYearNear,
      {
        announcementId: 'office-closed',
        header: 'Closed on New Year’s Day',
        body: 'All collection centres open again on 2 January.',
        imageUrl: pictureUrl(world, 'icons-collection-centres'),
        bgColor: '#FCF3DB',
      },
    ],
  ];
  return all.filter(([isTrue]) => isTrue).map(([, announcement]) => announcement);
}

/**
 * `as const` keeps "Warning" a literal; as a plain string it would not fit a narrower type of
 * notification.
 */
const firmwareNotice = {
  type: 'Warning',
  title: 'Update your tracker',
  description: 'A new firmware mends the step count while you push a pram.',
} as const;

function activityOf(owner: Owner): DailyActivity {
  // Read once, so that steps, minutes and sleep come from the same day.
  const today = diaryDay(owner);
  return {
    step: {steps: today.steps},
    mvpa: {mins: activeMinutes(today)},
    sleep: {hours: sleepHours(today)},
  };
}

function dashboardOf({world, person, request}: SignedInCall): DashboardData {
  const goals = goalsOf({world, person});
  // The order of the spreads matters. Parts from the slots come last and replace whole fields of
  // the same name, a later slot winning over an earlier one; a slot without a dashboard adds
  // nothing. `hasValidOnboardingId` appears only if the request carries an id, and is true only if
  // that equals the person's own. The fallback for the date of birth uses `||`, so an empty text
  // gets it as well.
  return {
    zestCoins: good(balanceOf({world, person})),
    activityInfo: good(activityOf({world, person})),
    userGAQDeclaration: good(declarationOf({world, person})),
    notificationData: {data: isUpdateDue({world, person}) ? [firmwareNotice] : []},
    announcements: {data: announcements({world, person})},
    integratedDashboardConfiguration: {
      isUserFit: person.isFit,
      activityDashboardEnabled: false,
      metrics: {
        step: {visible: true, target: goals.step},
        mvpa: {visible: person.isFit, target: goals.mvpa},
        sleep: {visible: true, target: goals.sleep},
        // Meals.
        mealLog: {visible: true, target: 3},
      },
    },
    appointmentBookingTogglesConfiguration: {
      bookingSgCollectionToggle: true,
      bookingSgExchangeToggle: hasTracker({world, person}),
      bookingSgSupportToggle: true,
      eligibilityBasedOnCollectionDateToggle: false,
    },
    userAge: ageOf(person.dateOfBirth || '1986-04-17', world.now()),
    autoEnrollChallenge: {lastAttempt: dayOf(world.now())},
    // Another programme's sign-up hands over its own id; only those that it made itself are good.
    ...(request.query.onboardingId && {hasValidOnboardingId: request.query.onboardingId === person.id}),
    ...Object.assign({}, ...world.slots.map(({dashboard}) => dashboard?.({world, person}))),
  };
}

/** Areas that no other screen leads to can be reached from here, each by somebody. */
function quicklinks(world: World) {
  const picture = (name: string) => pictureUrl(world, name);
  // The keys become the ids of the links. `satisfies` checks each entry but keeps the keys, from
  // which QuicklinkId is taken.
  return {
    tracker: {
      title: 'Get a tracker',
      icon: picture('trackers-collection'),
      screen: Navigation.SelectAppointmentType,
    },
    challenges: {
      title: 'Challenges',
      icon: picture('icons-cap-milestone'),
      screen: Navigation.Challenges,
    },
    meals: {title: 'Log a meal', icon: picture('icons-log-meal'), screen: Navigation.MealLog},
    autoRedemption: {
      title: 'Auto-redemption',
      icon: picture('rewards-auto-redemption-cards'),
      screen: Navigation.AutoRedemptionCatalogue,
    },
    outlets: {
      title: 'Scan and win',
      icon: picture('icons-qr-code'),
      screen: Navigation.PdrPartnerOutletsScreen,
      navigationParams: {challengeId: 'step-season-7'},
    },
    calories: {
      title: 'Calorie calculator',
      icon: picture('icons-food-item-meal-log'),
      screen: Navigation.CalorieCalculator,
      navigationParams: {url: pageUrl(world, 'Calorie-calculator')},
    },
    tips: {
      title: 'Health tips',
      icon: picture('ntvo-health-tip'),
      screen: Navigation.WebPage,
      navigationParams: {title: 'Health tips', targetUrl: pageUrl(world, 'Health-tips')},
    },
  } satisfies Record<string, Omit<QuicklinkItem, 'id'>>;
}
/**
 * Derived from the record, so the lists below can name only links that exist; renaming a key there
 * shows up here as a compile error.
 */
type QuicklinkId = keyof ReturnType<typeof quicklinks>;

/**
 * A list here replaces the usual one and isn't added to it. The order is the order on the page.
 */
const quicklinksOf: Record<string, QuicklinkId[]> = {
  irma: ['calories', 'tips'],
  tan: ['outlets', 'challenges'],
  mei: ['autoRedemption', 'outlets', 'meals'],
};
/**
 * One more than is sent, on purpose of the filter below: without a tracker the first three are
 * tracker, meals and tips; with one, the tracker link drops out and challenges moves up, provided
 * no other slot comes before.
 */
const usualQuicklinks: QuicklinkId[] = ['tracker', 'meals', 'tips', 'challenges'];

export const slots: Slots = {
  pages: {
    'Health-tips': `<ul><li>Move briskly for at least 150 minutes a week: ten minutes count as well.</li>
<li>Fill half of your plate with vegetables and fruit.</li>
<li>Drink water in place of sweet drinks.</li><li>Sleep for at least seven hours.</li>
<li>Do something with friends every week.</li></ul>`,
  },
  // Reached through the slots of the world, like the links of any other area, and not called by
  // the handler directly.
  quicklinks({world, person}) {
    const all = quicklinks(world);
    // The link to get a tracker disappears once the person has one. The id is added here because
    // the record holds it only as its key.
    return (quicklinksOf[person.id] ?? usualQuicklinks)
      .filter(id => id !== 'tracker' || !hasTracker({world, person}))
      .map(id => ({id, ...all[id]}));
  },
};

/**
 * Applies to the links of all slots together, not to each slot.
 */
const MOST_QUICKLINKS = 3;

export const homeHandlers: Handlers = {
  'GET /dashboard': signedIn(call => ok(dashboardOf(call))),
  'GET /quicklinks': signedIn(({world, person}) => {
    // Slots are asked in their order, and one that offers no links counts as an empty list.
    const all = world.slots.flatMap(({quicklinks}) => quicklinks?.({world, person}) ?? []);
    // Cut only after joining, so the links of later slots are the first to fall off.
    return ok(all.slice(0, MOST_QUICKLINKS));
  }),
  'GET /reward-status': signedIn(() => ok({status: false})),
  'GET /users/sleep/iseligible': signedIn(() => ok({isEligible: true})),
};
