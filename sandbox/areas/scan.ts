// The codes that the app scans. The device panel holds them up to the phone's camera.
import {BFFErrorCodes} from '../../src/api/errorCodes';
import type {EventAttendanceScanResult, PurchaseRewardResult, ScanResult} from '../../src/scan/scanApi';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, textField, type Answer} from '../calls/http';
import {escapeHtml, pageUrl, pictureUrl} from '../calls/pages';
import {consentsOf} from '../state/consents';
import {perPerson} from '../state/perPerson';
import {earn} from '../state/purse';
import type {PanelPart, Slots} from '../state/types';
import {sessionsOf} from './events/timetable';
import {trackerCodes} from './pairing';
import {merchantCodes} from './rewards/credit';
import {giveVoucher} from './rewards/holdings';

const HOUR_MS = 60 * 60_000;

const MEAL_COINS = 25;
const DRINK_VOUCHER = '$1 off your next healthier drink';

const scansOf = perPerson(() => ({scanned: new Set<string>()}));

/** The next one of an event with places left. */
const nextSession = ({world}: SignedInCall) =>
  sessionsOf(world).find(({event, start}) => event.id === 'line-dance' && start > world.now())!;

const attendance = (
  {world}: SignedInCall,
  more: Partial<EventAttendanceScanResult>,
): EventAttendanceScanResult => ({
  eventName: 'Zumba after Work',
  sessionId: 'S-1',
  attendanceId: 'A-1',
  area: 'Bishan',
  location: 'Heron Hall',
  startTimestamp: new Date(world.now()).toISOString(),
  endTimestamp: new Date(world.now() + HOUR_MS).toISOString(),
  isCheckin: true,
  zestCoins: 20,
  ...more,
});

const children = [
  {dependentId: 'child-1', name: 'Ari Sunbird', yearOfBirth: 2017, isAdult: false},
  {dependentId: 'child-2', name: 'Bea Sunbird', yearOfBirth: 2019, isAdult: false},
];

/** By the text of the code. */
const results: Record<string, (call: SignedInCall) => ScanResult> = {
  'tavr://event/check-in': call => attendance(call, {}),
  'tavr://event/check-in-with-children': call =>
    attendance(call, {
      isBookOnBehalf: true,
      dependentRegistrations: children.map(({dependentId}) => ({dependentId})),
      userDependents: {dependents: children} as EventAttendanceScanResult['userDependents'],
    }),
  'tavr://event/check-out': call => attendance(call, {isCheckin: false, zestCoins: 0}),
  'tavr://receipt/meal': () => ({purchaseId: 'meal'}),
  'tavr://receipt/not-ready': () => ({purchaseId: 'not-ready'}),
  'tavr://receipt/in-part': () => ({purchaseId: 'in-part'}),
  'tavr://receipt/without-consent': () => ({purchaseId: 'meal'}),
  'tavr://gift/zestcoins': () => ({
    qrEventTransactionId: 'G-1',
    successMessage: 'Thank you for visiting the health fair.',
    itemType: 'zestcoin',
    zestcoins: 50,
  }),
  'tavr://gift/voucher': ({world}) => ({
    qrEventTransactionId: 'G-2',
    successImageUrl: pictureUrl(world, 'icons-eat-healthy'),
    successMessage: 'A breakfast on us!',
    itemType: 'voucher',
    itemName: '$3 Oriole Bakery voucher',
  }),
};

const names: Record<string, string> = {
  'Event: check-in': 'tavr://event/check-in',
  'Event: check-in with children': 'tavr://event/check-in-with-children',
  'Event: check-out': 'tavr://event/check-out',
  Receipt: 'tavr://receipt/meal',
  'Receipt, not ready yet': 'tavr://receipt/not-ready',
  'Receipt, rewarded in part': 'tavr://receipt/in-part',
  'Receipt, terms not agreed to': 'tavr://receipt/without-consent',
  'Zestcoins for everybody': 'tavr://gift/zestcoins',
  'A voucher for everybody': 'tavr://gift/voucher',
  'Scan & win': 'tavr://scanwin/park',
};

const refusals = [
  ...Object.entries(BFFErrorCodes).filter(([, code]) => code.startsWith('Tavr-BFF-SCAN-0')),
  ['ATTENDANCE_ALREADY_CHECKIN', BFFErrorCodes.ATTENDANCE_ALREADY_CHECKIN],
  ['ATTENDANCE_ALREADY_CHECKOUT', BFFErrorCodes.ATTENDANCE_ALREADY_CHECKOUT],
  ['CHECKIN_AND_CHECKOUT_CLOSED', BFFErrorCodes.CHECKIN_AND_CHECKOUT_CLOSED],
  ['SESSION_UNREGISTERED', BFFErrorCodes.SESSION_UNREGISTERED],
  ['SESSION_TO_ATTEND_FULL', BFFErrorCodes.SESSION_TO_ATTEND_FULL],
  ['USER_GAQ_DECLARATION_STATUS_IS_UNFIT', BFFErrorCodes.USER_GAQ_DECLARATION_STATUS_IS_UNFIT],
  ['INVALID_QR_CODE', BFFErrorCodes.INVALID_QR_CODE],
] as const;

/** "tavr://refusal/" and a code gets that refusal. */
function refuseWith(call: SignedInCall, code: string, message = 'The back end’s own words about this code') {
  const {id: sessionId, event} = nextSession(call);
  // Nobody has joined it.
  const challengeId = 'bishan-walks';
  return refuse({
    code,
    message,
    extras: {eventId: event.id, sessionId, isBeforeSessionStart: true, challengeId},
  });
}

function scan(call: SignedInCall): Answer {
  const text = textField(call.request.body, 'qrData');
  const [, code] = /refusal\/(.+)$/.exec(text) ?? [];
  if (code) return refuseWith(call, code);
  const scans = scansOf(call);
  if (text === names['Receipt, terms not agreed to'] && !consentsOf(call).has('eat-well'))
    return refuse({code: BFFErrorCodes.USER_CONSENT_NOT_FOUND, message: 'No consent'});
  const result = results[text]?.(call);
  if (!result) return refuse({code: BFFErrorCodes.INVALID_QR_CODE, message: 'This QR code is not valid'});
  if (!result.eventName && scans.scanned.has(text))
    return refuse({code: BFFErrorCodes.QR_ALREADY_SCANNED, message: 'This QR code has been scanned before'});
  if (!scans.scanned.has(text)) credit(call, result);
  scans.scanned.add(text);
  return ok(result);
}

/** What the app then says has been earned. */
function credit(call: SignedInCall, result: ScanResult): void {
  const {eventName, zestCoins, zestcoins, itemType, itemName, purchaseId} = result;
  if (eventName && zestCoins) earn(call, eventName, zestCoins);
  if (zestcoins) earn(call, 'Health fair', zestcoins);
  if (itemType === 'voucher' && itemName) giveVoucher(call, itemName);
  if (purchaseId && purchaseId !== 'not-ready') {
    earn(call, 'Healthier meal', MEAL_COINS);
    giveVoucher(call, DRINK_VOUCHER);
  }
}

function scanToWin(call: SignedInCall): Answer {
  const {data, signature} = call.request.body as {data: string; signature: string};
  const {qrData, latitude, locationCapturedAt} = JSON.parse(data) as Record<string, string>;
  if (!signature || !latitude || !locationCapturedAt) return refuse({message: 'The scan is incomplete'});
  const [, code] = /refusal\/(.+)$/.exec(qrData ?? '') ?? [];
  if (code) return refuseWith(call, code);
  const {scanned} = scansOf(call);
  if (scanned.has(qrData!))
    return refuseWith(call, BFFErrorCodes.QR_SCANWIN_ALREADY_SCANNED, 'Each code can be scanned once.');
  scanned.add(qrData!);
  earn(call, 'Scan & Win', 10);
  return ok({eligibleChallenges: [{id: 'step-season-7', name: 'National Step Challenge'}]});
}

function purchaseResult(call: SignedInCall): Answer {
  const {purchaseId} = call.request.query;
  if (purchaseId === 'not-ready')
    return refuse({code: BFFErrorCodes.QR_RESULT_NOT_FOUND, message: 'Not yet'});
  const rewards: PurchaseRewardResult = {
    creditStatement: 'Your meal has earned you:',
    rewards: [
      {type: 'zestcoin', name: 'Zestcoins', quantity: MEAL_COINS},
      {type: 'voucher', name: DRINK_VOUCHER, quantity: 1},
      {type: 'healthTip', name: 'A tip for your next meal', quantity: 1},
    ],
    hasSomeProcessingError: purchaseId === 'in-part',
  };
  return ok(rewards);
}

const button = ([name, text]: [string, string]) =>
  `<button name="text" value="${escapeHtml(text)}">${escapeHtml(name)}</button>`;
const buttons = (codes: Record<string, string>) =>
  `<form>${Object.entries(codes).map(button).join(' ')}</form>`;

const cameraPanel: PanelPart = {
  title: 'Camera',
  show(world) {
    const options = refusals.map(
      ([name, code]) =>
        `<option value="tavr://${name.includes('SCANWIN') ? 'scanwin/' : ''}refusal/${code}">${name}</option>`,
    );
    return `<p class="soft">While the app scans, hold a code up to it:</p>
    ${buttons(names)}
    <form><label for="refusedCode">A code that is refused</label>
      <select name="text" id="refusedCode">${options.join('')}</select> <button>Hold it up</button></form>
    <p class="soft">To pair a tracker:</p>${buttons(trackerCodes(world))}
    <p class="soft">To pay with credit:</p>${buttons(merchantCodes)}
    <form><label for="cameraCode">Any other text</label> <input name="text" id="cameraCode" required>
      <button>Hold it up</button></form>`;
  },
  act: (_world, {text}) => (text ? {event: 'camera_code', payload: text} : undefined),
};

export const scanHandlers: Handlers = {
  'POST /scan': signedIn(scan),
  'POST /scan/scanwin-qr': signedIn(scanToWin),
  'GET /scan/ntvo-challenge': signedIn(() => ok({id: 'eat-well', entryCodeRequired: false})),
  'GET /ntvo-purchase-result': signedIn(purchaseResult),
  'GET /challenge-detail/ntvo-non-consent-challenge': signedIn(({world}) =>
    ok({
      id: 'eat-well',
      name: 'Eat, Drink, Shop Healthy Challenge',
      termsAndConditionsUrl: pageUrl(world, 'Terms-of-the-challenge'),
    }),
  ),
  'POST /session-attendances/dependents': signedIn(() => ok({})),
};

export const slots: Slots = {panel: cameraPanel};
