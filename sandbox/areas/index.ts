// The one list of areas. Each answers its own calls, and may export `slots`: what it adds elsewhere.
import type {Handlers} from '../calls/calls';
import type {Slots} from '../state/types';
import * as account from './account';
import * as activity from './activity';
import * as challengeProgress from './challengeProgress';
import * as challenges from './challenges';
import * as events from './events';
import * as exploreEvents from './exploreEvents';
import * as goals from './goals';
import * as health from './health';
import * as home from './home';
import * as meallog from './meallog';
import * as messages from './messages';
import * as myProgress from './myProgress';
import * as pages from './pages';
import * as pairing from './pairing';
import * as partners from './partners';
import * as passports from './passports';
import * as profile from './profile';
import * as progress from './progress';
import * as rewards from './rewards';
import * as scan from './scan';
import * as series from './series';
import * as singpass from './singpass';
import * as surveys from './surveys';
import * as system from './system';
import * as tracker from './tracker';

/**
 * Takes a whole module namespace, whatever else it exports. Without the index signature this type
 * would have only optional members, and TypeScript would refuse a module that has no slots export.
 */
interface AreaFile {
  slots?: Slots;
  [otherExport: string]: unknown;
}
/**
 * The handlers come as an argument of their own because each module exports them under a different
 * name. An area without slots gets an empty object, so later code can read its members without a
 * check.
 */
const area = (handlers: Handlers, {slots = {}}: AreaFile) => ({handlers, slots});

/** Where two answer the same call, the later one does. */
const areas = [
  area(system.systemHandlers, system),
  area(pages.pageHandlers, pages),
  area(account.accountHandlers, account),
  area(singpass.singpassHandlers, singpass),
  area(profile.profileHandlers, profile),
  area(progress.progressHandlers, progress),
  area(messages.messageHandlers, messages),
  area(goals.goalsHandlers, goals),
  area(health.healthHandlers, health),
  area(home.homeHandlers, home),
  area(activity.activityHandlers, activity),
  area(myProgress.myProgressHandlers, myProgress),
  area(challengeProgress.challengeProgressHandlers, challengeProgress),
  area(passports.passportHandlers, passports),
  area(challenges.challengesHandlers, challenges),
  area(partners.partnersHandlers, partners),
  area(events.eventsHandlers, events),
  area(exploreEvents.exploreEventsHandlers, exploreEvents),
  area(surveys.surveysHandlers, surveys),
  area(meallog.meallogHandlers, meallog),
  area(pairing.pairingHandlers, pairing),
  area(rewards.rewardsHandlers, rewards),
  area(scan.scanHandlers, scan),
  area(series.seriesHandlers, series),
  area(tracker.trackerHandlers, tracker),
];

/**
 * Copies from left to right into a fresh object, so the areas' own tables stay unchanged. Only
 * identical keys replace each other: "GET /food/:" and "GET /food/details" would both remain. A
 * replaced key keeps the position of its first appearance.
 */
export const handlers: Handlers = Object.assign({}, ...areas.map(({handlers}) => handlers));
/**
 * One entry for each area, in the order of the list above. Unlike the handlers these are not
 * merged, so two areas can both fill the same slot.
 */
export const slots: readonly Slots[] = areas.map(({slots}) => slots);
