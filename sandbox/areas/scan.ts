// The codes that the app scans. The device panel holds them up to the phone's camera.
import {BFFErrorCodes} from '../../src/api/errorCodes';
import type {PurchaseRewardResult, ScanResult} from '../../src/scan/scanApi';
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse, textField, type Answer} from '../calls/http';
import {escapeHtml, pageUrl, pictureUrl} from '../calls/pages';
import {consentsOf} from '../state/consents';
import {earn} from '../state/purse';
import {addScan, codes, scansOf, scansOfToday, type Scan} from '../state/scans';
import type {PanelPart, Slots} from '../state/types';
import {challengeOf} from './challenges';
import {takesPart} from './earning';
import {doorCodes} from './events/attendance';
import {sessionsOf} from './events/timetable';
import {trackerCodes} from './pairing';
import {payStamps} from './passports';
import {merchantCodes} from './rewards/credit';
import {giveVoucher} from './rewards/holdings';

/** Whose outlets have codes. */
const SCAN_AND_WIN = 'step-season-7';
/**
 * Counts scans of codes with an outlet; receipts and gifts of the same day leave it alone. The
 * refusal in `scanToWin` spells the number out as "two", so the two change together.
 */
const SCANS_A_DAY = 2;

/** The next one of an event with places left. */
const nextSession = ({world}: SignedInCall) =>
  sessionsOf(world).find(({event, start}) => event.id === 'line-dance' && start > world.now())!;

/**
 * Label on the button, then the text that the camera gets. Two labels are also looked up in the
 * code, "Receipt, terms not agreed to" and "Receipt, rewarded in part": renamed here alone, their
 * special cases would silently stop matching.
 */
const names: Record<string, string> = {
  'Event: check-in': 'tavr://event/check-in',
  'Event: check-out': 'tavr://event/check-out',
  Receipt: 'tavr://receipt/meal',
  'Receipt for a drink': 'tavr://receipt/drink',
  'Receipt for groceries': 'tavr://receipt/groceries',
  'Receipt, not ready yet': 'tavr://receipt/not-ready',
  'Receipt, rewarded in part': 'tavr://receipt/in-part',
  'Receipt, terms not agreed to': 'tavr://receipt/without-consent',
  'Zestcoins for everybody': 'tavr://gift/zestcoins',
  'A voucher for everybody': 'tavr://gift/voucher',
  'Scan & win: pool': 'tavr://scanwin/lakeside',
  'Scan & win: market': 'tavr://scanwin/heron',
  'Scan & win: sports hall': 'tavr://scanwin/oriole',
};

/**
 * Pairs of name and code for the panel's list. The first line takes over whatever code has the
 * scan prefix; the others lie outside that prefix and have to be named one by one.
 */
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
  // Needs a line dance session that starts after the sandbox's present time, because its ids go
  // into the answer.
  const {id: sessionId, event} = nextSession(call);
  // Nobody has joined it.
  const challengeId = 'bishan-walks';
  // The extras go along whatever the code is, so one answer serves every refusal in the list.
  // `isBeforeSessionStart` can be fixed, since the session found has yet to start.
  return refuse({
    code,
    message,
    extras: {eventId: event.id, sessionId, isBeforeSessionStart: true, challengeId},
  });
}

/**
 * The checks run from the special to the general: forced refusals, doors, consent, then the table
 * of codes. Nothing is recorded or paid until all of them have passed.
 */
function scan(call: SignedInCall): Answer {
  const text = textField(call.request.body, 'qrData');
  const [, refusal] = /refusal\/(.+)$/.exec(text) ?? [];
  if (refusal) return refuseWith(call, refusal);
  // Doors answer for themselves, ahead of the table, so their texts need no entry in `codes`, and
  // the rule of one scan a day below does not touch them.
  const door = doorCodes[text];
  if (door) return door(call);
  // Once the person has agreed to "eat-well", the same text runs on through the checks below like
  // any other receipt.
  if (text === names['Receipt, terms not agreed to'] && !consentsOf(call).has('eat-well'))
    return refuse({code: BFFErrorCodes.USER_CONSENT_NOT_FOUND, message: 'No consent'});
  // Codes with an outlet belong to `scanToWin`, so here they are as invalid as unknown ones.
  if (!codes[text] || codes[text].outletId)
    return refuse({code: BFFErrorCodes.INVALID_QR_CODE, message: 'This QR code is not valid'});
  // Compares with the scans of today alone: the same receipt can be used again on another day.
  if (scansOfToday(call).some(scan => scan.text === text))
    return refuse({code: BFFErrorCodes.QR_ALREADY_SCANNED, message: 'This QR code has been scanned before'});
  return ok(resultOf(call, take(call, text)));
}

/** What the app then says has been earned. */
function take(call: SignedInCall, text: string): Scan {
  // Comes first, because the coins, the reason, the voucher and the time of payment are all read
  // from the scan that it returns.
  const scan = addScan(call, text);
  // Booked for `paidAt`, which can lie after the scan: until then `purchaseResult` answers "Not
  // yet".
  if (scan.zestCoins) earn(call, scan.reason, scan.zestCoins, scan.paidAt);
  if (scan.voucher) giveVoucher(call, scan.voucher);
  payStamps(call);
  return scan;
}

function resultOf({world}: SignedInCall, {id, text, zestCoins, voucher}: Scan): ScanResult {
  // A receipt tells nothing of its reward here. The app gets the id and asks `purchaseResult` with
  // it.
  if (text.startsWith('tavr://receipt/')) return {purchaseId: id};
  // A voucher decides the kind of answer: a scan that has one is shown as a voucher, and its coins
  // are not mentioned.
  return voucher
    ? {
        qrEventTransactionId: id,
        successImageUrl: pictureUrl(world, 'icons-eat-healthy'),
        successMessage: 'A breakfast on us!',
        itemType: 'voucher',
        itemName: voucher,
      }
    : {
        qrEventTransactionId: id,
        successMessage: 'Thank you for visiting the health fair.',
        itemType: 'zestcoin',
        zestcoins: zestCoins,
      };
}

function scanToWin(call: SignedInCall): Answer {
  // `data` is JSON within the JSON body, so it is parsed once more below.
  const {data, signature} = call.request.body as {data: string; signature: string};
  const {qrData = '', latitude, locationCapturedAt} = JSON.parse(data) as Record<string, string>;
  // An empty text counts as missing, too. This comes before the forced refusals, so even those
  // need a complete scan.
  if (!signature || !latitude || !locationCapturedAt) return refuse({message: 'The scan is incomplete'});
  const [, refusal] = /refusal\/(.+)$/.exec(qrData) ?? [];
  if (refusal) return refuseWith(call, refusal);
  const {id, name} = challengeOf(call, SCAN_AND_WIN);
  // The refusals from here on name the challenge that they are about.
  const no = (code: string, message: string) => refuse({code, message, extras: {challengeId: id}});
  // Catches both unknown texts and known codes without an outlet, such as receipts.
  if (!codes[qrData]?.outletId) return no(BFFErrorCodes.QR_SCANWIN_NOT_ACTIVATED, 'Nobody knows this code.');
  if (!takesPart(call))
    return no(BFFErrorCodes.QR_SCANWIN_CHALLENGE_NOT_JOINED, 'Join it, and scan the code again.');
  const today = scansOfToday(call).filter(({outletId}) => outletId);
  // Asked before the limit, so that after two scans a repeated code is still called a repeat,
  // while a third new one meets the limit.
  if (today.some(({text}) => text === qrData))
    return no(BFFErrorCodes.QR_SCANWIN_ALREADY_SCANNED, 'Each code can be scanned once a day.');
  if (today.length >= SCANS_A_DAY)
    return no(BFFErrorCodes.QR_SCANWIN_SCAN_LIMIT, 'You can scan two codes a day.');
  // Records the scan, which is what tomorrow's and today's counts rest on. The answer names the
  // challenge and not the coins.
  take(call, qrData);
  return ok({eligibleChallenges: [{id, name}]});
}

function purchaseResult(call: SignedInCall): Answer {
  // Searches the person's own scans, by the id that `resultOf` gave out as `purchaseId`.
  const scan = scansOf(call).find(({id}) => id === call.request.query.purchaseId);
  if (!scan || scan.paidAt > call.world.now())
    return refuse({code: BFFErrorCodes.QR_RESULT_NOT_FOUND, message: 'Not yet'});
  const {text, zestCoins, voucher} = scan;
  const rewards: PurchaseRewardResult = {
    creditStatement: 'You have earned:',
    rewards: [
      {type: 'zestcoin', name: 'Zestcoins', quantity: zestCoins},
      ...(voucher ? [{type: 'voucher', name: voucher, quantity: 1}] : []),
    ],
    hasSomeProcessingError: text === names['Receipt, rewarded in part'],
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
  // Every form of the panel sends its code as `text`, whether by a button, the list or the field.
  // Without a text no event goes out.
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
};

export const slots: Slots = {panel: cameraPanel};
