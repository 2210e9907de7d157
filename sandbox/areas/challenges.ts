// Challenges, series and other programmes: what there is, and who takes part.
import type {ChallengeInfo, ChallengeListItem} from '../../src/challenges/challenge';
import type {AfterLaunchJob} from '../../src/challenges/consentJobs/consentJobs';
import type {ProgrammeItem, RecommendationItem} from '../../src/challenges/programmes/programme';
import {isHealthAnswer} from '../../src/activity/health/healthDeclaration';
import {BFFErrorCodes} from '../../src/api/errorCodes';
import type {ProgrammeState} from '../../src/challenges/programmes/vocabulary';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, textField} from '../calls/http';
import {pageUrl, sceneUrl, type Scene} from '../calls/pages';
import {DAY_MS, dayOf, daysAfter, midnight, shownDay} from '../state/calendar';
import {consentsOf} from '../state/consents';
import {declarationOf, declare} from '../state/declarations';
import {perPerson} from '../state/perPerson';
import type {Person} from '../state/people';
import type {Owner, Slots} from '../state/types';
import {KEPT_DAYS, seriesProgrammes} from './series/participants';

/**
 * What a plan sets of ChallengeInfo replaces the defaults in infoOf. The fields declared here
 * without a counterpart there steer the sandbox: they are taken out before the answer is put
 * together.
 */
interface Planned extends Partial<ChallengeInfo> {
  id: string;
  name: string;
  picture: Scene;
  /** The first and the last day, counted from the sandbox's first. */
  from: number;
  /**
   * This day still belongs to the challenge, up to its last millisecond.
   */
  to: number;
  /** Opens a restricted challenge. */
  code?: string;
  /** The main challenge that joining this one also joins. */
  bonusTo?: string;
}

/**
 * The order here is the order of the lists. Since days count from the sandbox's start, a challenge
 * with a negative "from" is already running on the first day, and one with 12 can be seen before
 * it begins. The ids are also the keys of memberships and consents, and other areas name them, so
 * renaming one means following it there.
 */
const planned: Planned[] = [
  {
    id: 'step-season-7',
    name: 'National Step Challenge',
    picture: 'steps',
    from: -40,
    to: 50,
    schemaVersion: 'v2',
    description: 'Every step counts towards Zestcoins. Walk with the whole country.',
    details: 'Reach 5,000 steps a day to earn Zestcoins. More steps earn more.',
  },
  {
    id: 'eat-well',
    name: 'Eat, Drink, Shop Healthy',
    picture: 'stamps',
    from: -20,
    to: 70,
    schemaVersion: 'v1',
    description: 'Collect a stamp for every healthier choice at the counter.',
  },
  {
    id: 'friends-step-race',
    name: 'Walk with your friends',
    picture: 'walking-park',
    from: -10,
    to: 20,
    schemaVersion: 'v2',
    gaqRequirement: 'required',
    description: 'One table for all your friends. Who walks the most?',
  },
  {
    id: 'company-step-race',
    name: 'Company Step Race',
    picture: 'city',
    from: 12,
    to: 60,
    schemaVersion: 'v2',
    keyName: 'corporate',
    code: 'HERON24',
    description: 'For companies that walk together. Your company has the code.',
  },
  {
    id: 'park-volunteers',
    name: 'Park Volunteers',
    picture: 'tidy-park',
    from: -5,
    to: 30,
    participationType: 'offline',
    description: 'Help to keep the paths clear, every Saturday morning.',
  },
  {
    id: 'bishan-walks',
    name: 'Bishan Walks',
    picture: 'running-park',
    from: -3,
    to: 30,
    schemaVersion: 'v2',
    keyName: 'community_bishan',
    bonusTo: 'step-season-7',
    description: 'Your neighbourhood against the one next door.',
    details: 'Every step lifts your neighbourhood. Your Zestcoins come from the National Step Challenge.',
  },
];

/**
 * Withdrawing does not delete the record. "No record" and "withdrawn" are two different states,
 * and the functions below treat them differently.
 */
interface Membership {
  registeredAt: number;
  hasWithdrawn: boolean;
}

/**
 * Register writes into the map that this gives, so later calls must get the same map. A person
 * with history starts with one active membership and one withdrawn, which shows both states
 * without any action. Enrolment by a company is not in here; membershipOf adds it.
 */
const membershipsOf = perPerson((world, {hasHistory}) => {
  const memberships = new Map<string, Membership>();
  if (hasHistory) {
    memberships.set('step-season-7', {registeredAt: world.now() - 38 * DAY_MS, hasWithdrawn: false});
    memberships.set('eat-well', {registeredAt: world.now() - 12 * DAY_MS, hasWithdrawn: true});
  }
  return memberships;
});
/** Two weeks ago her company put her into a challenge, terms or not. */
const enrolled = (person: Person) => (person.id === 'tan' ? 'friends-step-race' : undefined);
/** Whoever collects a tracker must agree to its terms first. */
const notAgreedTo = (person: Person) =>
  ['mei', 'irma'].includes(person.id) ? 'step-season-7' : enrolled(person);

/**
 * Turns the day counts into real times. With a start on 24 December, -10 and 20 give 14 December
 * to 13 January. Since the last day counts in full, the end is one millisecond before the midnight
 * that follows it.
 */
function periodOf({world}: Owner, {from, to}: Pick<Planned, 'from' | 'to'>) {
  const first = dayOf(world.startedAt);
  const [firstDay, lastDay] = [daysAfter(first, from), daysAfter(first, to)];
  const [start, end] = [midnight(firstDay), midnight(daysAfter(lastDay, 1)) - 1];
  const now = world.now();
  // Both borders count as STARTED: only a time before the first millisecond or after the last one
  // gives another state.
  const state: ProgrammeState = now < start ? 'NOT_STARTED' : now > end ? 'ENDED' : 'STARTED';
  return {
    firstDay,
    lastDay,
    start: new Date(start).toISOString(),
    end: new Date(end).toISOString(),
    dateRange: `${shownDay(start)} - ${shownDay(end)}`,
    state,
  };
}

/**
 * A stored record wins over the enrolment. The enrolled membership is made anew on each call and
 * not stored, so code that must know of it has to ask here and not look into the map.
 */
export function membershipOf(owner: Owner, id: string): Membership | undefined {
  const own = membershipsOf(owner).get(id);
  if (own || enrolled(owner.person) !== id) return own;
  // Counted from the sandbox's start and not from now, so the date stays put while the clock moves
  // on.
  return {registeredAt: owner.world.startedAt - 14 * DAY_MS, hasWithdrawn: false};
}

/**
 * Three layers make the answer, and later ones win: defaults, the plan's own fields, then what is
 * worked out for this person. A plan can thus replace the phone number or the criteria, but not
 * the state or the membership.
 */
function infoOf(owner: Owner, plan: Planned): ChallengeInfo {
  // The entry code and the day counts are named only to keep them out of the rest, which is spread
  // into the answer.
  const {code: _code, from: _from, to: _to, bonusTo, picture, ...challenge} = plan;
  // Without a bonusTo nothing is found and the main challenge stays undefined. The function calls
  // itself for the main one, which ends because that plan names no further one; a ring of bonusTo
  // would go on without end.
  const main = planned.find(({id}) => id === bonusTo);
  const {start, dateRange, state} = periodOf(owner, plan);
  const member = membershipOf(owner, plan.id);
  // Here hasRegistered stays true after a withdrawal, with hasWithdrawn beside it. The consent is
  // missing only for the one challenge that notAgreedTo names, until it is in the person's
  // consents.
  return {
    criteria: 'Everybody from the age of 17',
    participationType: 'online',
    gaqRequirement: 'not_required',
    isEligible: true,
    joinLimitLeft: 2,
    phone: '1800 000 0000',
    email: 'challenges@tavrin.example',
    website: pageUrl(owner.world, 'National-challenges'),
    termsAndConditionsUrl: 'Master_TnC',
    mainImageUrl: {uri: sceneUrl(owner.world, picture, 'wide'), width: 390, height: 260},
    ...challenge,
    mainChallenge: main && infoOf(owner, main),
    startDate: start,
    dateRange,
    challengeState: state,
    hasRegistered: !!member,
    hasWithdrawn: !!member?.hasWithdrawn,
    userConsent: notAgreedTo(owner.person) !== plan.id || consentsOf(owner).has(plan.id),
    userPostalCode: owner.person.postalCode,
    userGRC: 'Bishan',
    ...(plan.keyName === 'corporate' &&
      member && {organisationName: 'Heron Books', teamName: 'The Early Birds'}),
  };
}

/**
 * For ids that come from code, where an unknown one is a mistake and throws. Ids from a request go
 * through withChallenge, which refuses them with a message.
 */
function planOf(id: string): Planned {
  const plan = planned.find(one => one.id === id);
  if (!plan) throw new Error(`There is no challenge ${id}`);
  return plan;
}
/** For areas that ask for a challenge first. */
export const challengeOf = (owner: Owner, id: string): ChallengeInfo => infoOf(owner, planOf(id));

export const daysOfChallenge = (owner: Owner, id: string) => periodOf(owner, planOf(id));

function listItemOf(owner: Owner, plan: Planned): ChallengeListItem {
  const {dateRange, challengeState, hasRegistered, hasWithdrawn} = infoOf(owner, plan);
  // This is shown only if there is a membership. ENDED goes before it, so a finished challenge no
  // longer says whether one had joined or withdrawn.
  const memberStatus = hasWithdrawn ? 'WITHDRAWN' : 'JOINED';
  // The tagline is the first sentence. The split takes the mark along with the space after it, so
  // "Every step counts towards Zestcoins" loses its full stop, while a description of a single
  // sentence keeps it.
  return {
    id: plan.id,
    name: plan.name,
    dateRange,
    tagline: plan.description?.split(/[.!?] /)[0],
    statusText: challengeState === 'ENDED' ? 'ENDED' : hasRegistered ? memberStatus : undefined,
    fullThumbnailImageUrls: {uri: sceneUrl(owner.world, plan.picture, 'upright')},
    hasRegistered,
    hasWithdrawn,
    entryCodeRequired: !!plan.code,
  };
}

function programmeOf(owner: Owner, plan: Planned): ProgrammeItem {
  const info = infoOf(owner, plan);
  const member = membershipOf(owner, plan.id);
  // Unlike in infoOf, somebody who withdrew does not count as registered here. The dashboard
  // filters by this, so a withdrawn challenge leaves it and may be recommended again, while
  // registrationStatus still says WITHDRAWN.
  const isMember = !!member && !member.hasWithdrawn;
  const {start, end} = periodOf(owner, plan);
  return {
    id: plan.id,
    type: 'CHALLENGES',
    name: plan.name,
    description: plan.description,
    dateRange: info.dateRange,
    startDate: start,
    endDate: end,
    thumbnailImageUrl: sceneUrl(owner.world, plan.picture, 'upright'),
    dashboardImageUrl: sceneUrl(owner.world, plan.picture, 'wide'),
    challengeType: plan.schemaVersion === 'v1' ? 'NTVO_CHALLENGE' : 'CHALLENGE',
    entryCodeRequired: !!plan.code,
    hasRegistered: isMember,
    isRecommended:
      ['eat-well', 'bishan-walks'].includes(plan.id) && !isMember && info.challengeState !== 'ENDED',
    participationType: info.participationType,
    programmeState: info.challengeState,
    registrationStatus: member ? (member.hasWithdrawn ? 'WITHDRAWN' : 'ACTIVE') : undefined,
    registeredAt: member && new Date(member.registeredAt).toISOString(),
    metaData: {userConsent: info.userConsent, termsAndConditionsUrl: info.termsAndConditionsUrl},
  };
}

/**
 * It has neither a registration nor a recommendation flag, so it appears among the programmes but
 * not in the dashboard's registrations or the recommendations.
 */
const quitSmoking = ({world}: Owner): ProgrammeItem => ({
  id: 'quit',
  type: 'PartnerProgramme',
  name: 'Breathe Again',
  description: 'Twenty-eight days without a cigarette, with somebody at your side.',
  thumbnailImageUrl: sceneUrl(world, 'calm-park', 'upright'),
  platform: 'Website',
  partnerProgrammeType: 'Nixora',
  link: {webLink: pageUrl(world, 'Breathe-again')},
});

const programmesOf = (owner: Owner): ProgrammeItem[] => [
  ...planned.map(plan => programmeOf(owner, plan)),
  ...seriesProgrammes(owner),
  quitSmoking(owner),
];

/**
 * The article stands at the end whatever has been joined, so the list is not empty even when no
 * programme is recommended.
 */
const recommendationsOf = (owner: Owner): RecommendationItem[] => [
  ...programmesOf(owner).filter(({isRecommended}) => isRecommended),
  {
    id: 'article-1',
    type: 'Article',
    name: 'Five ways to sit less',
    description: 'Small changes at your desk.',
    thumbnailImageUrl: sceneUrl(owner.world, 'desk', 'upright'),
    dashboardImageUrl: sceneUrl(owner.world, 'desk', 'wide'),
    platform: 'Website',
    link: {webLink: pageUrl(owner.world, 'Five-ways-to-sit-less')},
  },
];

const withChallenge = (answer: (call: SignedInCall, plan: Planned) => ReturnType<typeof ok>) =>
  signedIn(call => {
    // Reads the query first and then the body, so that one wrapper serves GET and POST. An empty
    // id in the query also falls through to the body.
    const id = call.request.query.challengeId || textField(call.request.body, 'challengeId');
    const plan = planned.find(one => one.id === id);
    return plan ? answer(call, plan) : refuse({message: 'There is no such challenge'});
  });

/**
 * All refusals come before the first write, so a refused call leaves both declaration and
 * membership as they were. Only an ended challenge is closed: one may join before the first day.
 */
function register(call: SignedInCall, plan: Planned) {
  const {entryCode, healthDeclaration} = call.request.body as Record<string, string | undefined>;
  if (periodOf(call, plan).state === 'ENDED') return refuse({message: 'This challenge has ended'});
  // The comparison is exact. The call that verifies a code accepts small letters and answers with
  // the code as the plan writes it, and that form is the one that fits here.
  if (plan.code && entryCode !== plan.code) return refuse({message: 'This code is not valid'});
  if (healthDeclaration) {
    if (!isHealthAnswer(healthDeclaration))
      return refuse({message: 'This is no answer to the questionnaire'});
    const {hasDeclaredToday, status} = declarationOf(call);
    // The same answer given twice on one day passes without a second declaration; a different one
    // is refused. On a day without a declaration the answer is stored.
    if (hasDeclaredToday && status !== healthDeclaration)
      return refuse({code: BFFErrorCodes.GAQ_ALREADY_DECLARED, message: 'Declared today already'});
    if (!hasDeclaredToday) declare(call, healthDeclaration);
  }
  const memberships = membershipsOf(call);
  const joined = {registeredAt: call.world.now(), hasWithdrawn: false};
  // Joining Bishan Walks also joins the step challenge. The test against false lets through both
  // those without a record and those who withdrew, while an active membership keeps its first
  // date. Both ids may share one object, so a membership should be replaced and not changed in
  // place.
  for (const id of [plan.id, plan.bonusTo])
    if (id && memberships.get(id)?.hasWithdrawn !== false) memberships.set(id, joined);
  return ok({});
}

export const challengesHandlers: Handlers = {
  'GET /challenges': signedIn(call => ok(planned.map(plan => listItemOf(call, plan)))),
  'GET /challenge-detail': withChallenge((call, plan) => ok(infoOf(call, plan))),
  'POST /challenge-verify-code': withChallenge(({request}, {code}) =>
    textField(request.body, 'entryCode').toUpperCase() === code
      ? ok({entryCode: code, organisationName: 'Heron Books', teamName: 'The Early Birds'})
      : refuse({message: 'This code is not valid'}),
  ),
  'POST /register-challenge': withChallenge(register),
  'PUT /register-challenge/add-user-consent': signedIn(call => {
    const challengeId = textField(call.request.body, 'challengeId');
    if (!challengeId) return refuse({message: 'Which challenge?'});
    if (consentsOf(call).has(challengeId))
      return refuse({code: BFFErrorCodes.CHALLENGE_CONSENT_ALREADY_SIGNED, message: 'Agreed to already'});
    // From here on infoOf reports the consent as given and the dashboard no longer sends the job
    // that asks for it.
    consentsOf(call).add(challengeId);
    const health = textField(call.request.body, 'healthDeclaration');
    // An earlier declaration of the same day stands, and a new answer is passed over silently,
    // whereas register refuses one that differs.
    if (health && !declarationOf(call).hasDeclaredToday) declare(call, health);
    return ok({});
  }),
  'GET /challenge-progress/badge-challenge': signedIn(({world}) =>
    ok({redirectUrl: pageUrl(world, 'Badges')}),
  ),
  'GET /recommendations/programmes': signedIn(call => ok(programmesOf(call))),
  'GET /recommendations': signedIn(call => ok(recommendationsOf(call))),
  'GET /me/encryptUserId': signedIn(({person}) => ok({userId: Buffer.from(person.id).toString('base64url')})),
};

/**
 * The cast to never lets the status fit whatever type the receiving field declares, as never can
 * be assigned to any type.
 */
const good = <Data>(data: Data) => ({status: 'ok' as never, data});

export const slots: Slots = {
  pages: {
    'Five-ways-to-sit-less': `<ol><li>Stand up for every phone call.</li>
<li>Walk over to a colleague instead of writing.</li><li>Drink from a small glass, and fetch the next one.</li>
<li>Take the stairs.</li><li>Get off the bus one stop early.</li></ol>`,
  },
  dashboard(owner) {
    const oldest = owner.world.now() - KEPT_DAYS * DAY_MS;
    // The comparison is negated for programmes without an end date: parsing an empty text gives
    // NaN, every comparison with NaN is false, and so they stay. Written as "at least oldest" it
    // would drop them.
    const joined = programmesOf(owner).filter(
      ({hasRegistered, endDate = ''}) => hasRegistered && !(Date.parse(endDate) < oldest),
    );
    // Only an enrolled person who has not agreed yet gets a job. For all others enrolled gives
    // undefined, which equals no id.
    const waiting = planned.find(({id}) => id === enrolled(owner.person) && !consentsOf(owner).has(id));
    const jobs: AfterLaunchJob[] = waiting
      ? [{type: 'USER_CONSENT', priority: 1, meta: infoOf(owner, waiting)}]
      : [];
    return {
      challengeRegistrations: good(joined.filter(({type}) => type === 'CHALLENGES')),
      recommendedProgrammes: {data: recommendationsOf(owner)},
      afterLaunchJobs: jobs,
    };
  },
};
