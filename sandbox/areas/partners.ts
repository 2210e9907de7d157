// Partners with accounts of their own, their login page, and the outlets where codes can be scanned.
import type {PartnerOutlet, PdrScanHistory} from '../../src/challenges/outlets/outletsApi';
import type {Partner, PartnerDetail, PartnerLoginDetails} from '../../src/challenges/partners/partnersApi';
import {signedIn, type Handler, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, textField} from '../calls/http';
import {escapeHtml, htmlPage, pageUrl, returnPage, sceneUrl, type Scene} from '../calls/pages';
import {DAY_MS, dayOf} from '../state/calendar';
import {scansOf} from '../state/scans';
import type {Owner, World} from '../state/types';
import {linkedPartnersOf} from './profile/partners';

interface Known {
  /**
   * Goes into the partner's id, the ticket, the secret and the mail address. It can't hold a "-",
   * because loginAt splits the ticket there.
   */
  keyName: string;
  name: string;
  tagline: string;
  picture: Scene;
  /** Its login page takes a secret. */
  hasSecret?: boolean;
  /**
   * Counted from the world's now at each call, so the date of deactivation moves along with the
   * clock: 12 is twelve days ahead whenever it is asked for.
   */
  daysLeft?: number;
}

const known: Known[] = [
  {
    keyName: 'greengrocer',
    name: 'Green Grocer',
    tagline: 'Fresh greens, and Zestcoins for each basket',
    picture: 'greens',
  },
  {
    keyName: 'swimclub',
    name: 'Swim Club',
    tagline: 'Ten pools, one account',
    picture: 'pool',
    daysLeft: 12,
  },
  {
    keyName: 'slowkitchen',
    name: 'Slow Kitchen',
    tagline: 'Home-cooked meals, delivered',
    picture: 'kitchen',
    hasSecret: true,
  },
  {
    keyName: 'nightowl',
    name: 'Night Owl Beds',
    tagline: 'For those who would rather sleep',
    picture: 'night',
  },
];

const idOf = ({keyName}: Known) => `partner-${keyName}`;
/**
 * Undefined for an unknown or missing id; withPartner turns that into a refusal.
 */
const byId = (id?: string) => known.find(partner => idOf(partner) === id);
const isLinked = (owner: Owner, {keyName}: Known) =>
  linkedPartnersOf(owner).partners.some(partner => partner.keyName === keyName);

/**
 * isLinked is worked out anew for each call, so a partner shows as linked once returnToApp has
 * added the entry. deactivationDate is left out altogether where daysLeft isn't set.
 */
const summaryOf = (call: SignedInCall, partner: Known): Partner => ({
  id: idOf(partner),
  name: partner.name,
  displayName: partner.name,
  keyName: partner.keyName,
  thumbnailImageUrl: sceneUrl(call.world, partner.picture, 'upright'),
  tagline: partner.tagline,
  isLinked: isLinked(call, partner),
  ...(partner.daysLeft && {
    deactivationDate: new Date(call.world.now() + partner.daysLeft * DAY_MS).toISOString(),
  }),
});

/**
 * The website is a page of the sandbox: "Swim Club" becomes "Swim-Club", and the page makes the
 * title "Swim Club" from it again.
 */
const detailOf = (call: SignedInCall, partner: Known): PartnerDetail => ({
  name: partner.name,
  tagline: partner.tagline,
  bannerImageUrl: sceneUrl(call.world, partner.picture, 'wide'),
  isLinked: isLinked(call, partner),
  about: `${partner.name} gives you Zestcoins for what is good for you, without a code to scan.`,
  details: 'Link your account once. What you buy from then on counts by itself, within two days.',
  phone: '60000000',
  email: `hello@${partner.keyName}.example.com`,
  website: pageUrl(call.world, partner.name.replace(/ /g, '-')),
  termsConditionsUrl: pageUrl(call.world, 'Terms-and-conditions'),
});

/** Whose account is being linked, and where: both stand in the login page's address, as "amara-swimclub". */
function loginAt(world: World, ticket = ''): (Owner & {partner: Known}) | undefined {
  // Takes the first two pieces and drops further ones, so the person's id can't hold a "-" either.
  const [personId = '', keyName] = ticket.split('-');
  const person = world.people.get(personId);
  const partner = known.find(one => one.keyName === keyName);
  return person && partner && {world, person, partner};
}

function loginOf(call: SignedInCall, partner: Known): PartnerLoginDetails {
  const ticket = `${call.person.id}-${partner.keyName}`;
  const loginUrl = `${call.world.apiBase}/partner-login/${ticket}`;
  return partner.hasSecret
    ? {loginUrl, clientSecret: `secret-of-${ticket}`, callbackUrl: `tavr://${idOf(partner)}-oauth`}
    : {loginUrl};
}

const loginPage: Handler = ({world, request, parts: [ticket = '']}) => {
  const partner = loginAt(world, ticket)?.partner;
  // The secret is read from the body, which a POST brings; it counts just where hasSecret is set,
  // so the other partners' pages open by GET as well.
  const hasRightSecret = textField(request.body, 'client_secret') === `secret-of-${ticket}`;
  if (!partner || (partner.hasSecret && !hasRightSecret)) return refuse({message: 'Nobody is expected here'});
  const body = `<h1>${escapeHtml(partner.name)}</h1>
<form action="${world.apiBase}/partner-login/${escapeHtml(ticket)}/return">
<p>Link your account with Tavrin?</p>
<button name="outcome" value="approve">Link my account</button><br>
<button name="outcome" value="taken">Link one that somebody else has linked</button><br>
<button name="outcome" value="refuse">Refuse</button></form>`;
  return htmlPage({title: partner.name, body});
};

/**
 * What the buttons of the login page lead to. "approve" has no entry, and having none is what
 * returnToApp takes for consent.
 */
const outcomes: Partial<Record<string, Record<string, string>>> = {
  refuse: {errorTitle: 'Not linked', errorDescription: 'You have not given your consent.'},
  taken: {errorTitle: 'Not linked', errorDescription: 'Tavr-BFF-033'},
};

/** Ends the login with a link back into the app. */
const returnToApp: Handler = ({world, request, parts: [ticket = '']}) => {
  // The ticket is all that ties this call to the login page, so person and partner are looked up
  // again.
  const login = loginAt(world, ticket);
  if (!login) return refuse({message: 'Nobody is expected here'});
  const {partner, person} = login;
  const failure = outcomes[request.query.outcome ?? ''];
  // Without the second check, loading this address twice would add the partner twice. A repeated
  // approval still ends in success.
  if (!failure && !isLinked(login, partner)) {
    linkedPartnersOf(login).partners.push({
      partnerId: idOf(partner),
      partnerName: partner.name,
      keyName: partner.keyName,
      partnerUserId: `${partner.keyName}-${person.id}`,
      linkedDate: new Date(world.now()).toISOString(),
    });
  }
  // Approval by amara gives "ktlUserId=amara"; a failure gives errorTitle and errorDescription
  // instead.
  const query = new URLSearchParams(failure ?? {ktlUserId: person.id}).toString();
  return returnPage(world, `${idOf(partner)}-oauth`, query);
};

/**
 * Finds the partner by partnerId in the query, so that detailOf and loginOf get one that exists.
 */
const withPartner = (answer: (call: SignedInCall, partner: Known) => object) =>
  signedIn(call => {
    const partner = byId(call.request.query.partnerId);
    return partner ? ok(answer(call, partner)) : refuse({message: 'There is no such partner'});
  });

/**
 * A function and not a constant, since the addresses of the pictures depend on the world.
 */
const outlets = (owner: Owner): PartnerOutlet[] => [
  {
    id: 'lakeside',
    name: 'Lakeside Swimming Pool',
    thumbnailImageUrl: sceneUrl(owner.world, 'pool', 'upright'),
    address: '3 Lakeside Drive, Singapore',
    postalCode: '640003',
  },
  {
    id: 'heron',
    name: 'Heron Road Market',
    thumbnailImageUrl: sceneUrl(owner.world, 'greens', 'upright'),
    address: '20 Heron Road, Singapore',
    postalCode: '310020',
  },
  {
    id: 'oriole',
    name: 'Oriole Sports Hall',
    thumbnailImageUrl: sceneUrl(owner.world, 'badminton', 'upright'),
    address: '1 Oriole Crescent, Singapore',
    postalCode: '680001',
  },
];

/**
 * Scans without an outletId drop out. An outletId has to be one of those in outlets, or reading
 * its name throws. The order is that of scansOf.
 */
const scanHistoryOf = (owner: Owner): PdrScanHistory => ({
  challengeName: 'Scan & Win',
  items: scansOf(owner)
    .filter(({outletId}) => outletId)
    .map(({id, at, reason, outletId}) => ({
      id,
      scanDate: dayOf(at),
      createdAt: new Date(at).toISOString(),
      challengeName: reason,
      outletName: outlets(owner).find(outlet => outlet.id === outletId)!.name,
      scanAmount: 1,
    })),
});

export const partnersHandlers: Handlers = {
  'GET /partners': signedIn(call => ok(known.map(partner => summaryOf(call, partner)))),
  'GET /partners/detail': withPartner(detailOf),
  'GET /partners/login': withPartner(loginOf),
  'GET /partner-login/:': loginPage,
  'POST /partner-login/:': loginPage,
  'GET /partner-login/:/return': returnToApp,
  'GET /pdr-partners/:/active-partner-outlets': signedIn(call => ok(outlets(call))),
  'GET /scan/user-scan-history': signedIn(call => ok(scanHistoryOf(call))),
};
