// Using vouchers: at a till that scans their code, with a merchant's PIN, or online.
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse, textField} from '../../calls/http';
import {pageAddress} from '../../calls/pages';
import {perPerson} from '../../state/perPerson';
import type {PanelPart} from '../../state/types';
import {giveVoucher, holdingsOf, noteUse} from './holdings';

export const MERCHANT_PIN = '246810';
/** So long the cashier takes to scan a code. */
const AT_THE_TILL_MS = 4000;

/** When each code was handed out. */
const activationsOf = perPerson(() => new Map<string, number>());

/**
 * Moves a voucher from those held to the used ones and tells whether it was there, so a second
 * call for the same id does nothing. Its use is noted with 0 Zestcoins, since a bought voucher was
 * paid for when it was redeemed from the catalogue.
 */
function use(call: SignedInCall, voucherId: string): boolean {
  const {vouchers} = holdingsOf(call);
  const index = vouchers.findIndex(({id}) => id === voucherId);
  // The index is tested first because splice(-1, 1) would take out the last voucher.
  const [voucher] = index < 0 ? [] : vouchers.splice(index, 1);
  if (!voucher) return false;
  const {name, imageUrl} = voucher;
  noteUse(call, {name, imageUrl, type: 'Digital voucher', zestCoinsUsed: 0});
  return true;
}

/**
 * The code shown at a till: voucher 501 gives TAV50188. It is not the voucherCode, VC-501, that
 * the PIN route looks for.
 */
const codeOf = (voucherId: string) => `TAV${voucherId}88`;

export const voucherHandlers: Handlers = {
  'GET /wallet/history': signedIn(call => ok(holdingsOf(call).used)),
  'GET /wallet/rewards/terms-and-conditions': pageAddress('Terms-of-the-rewards'),
  'POST /wallet/activate-reward': signedIn(call => {
    const id = textField(call.request.body, 'rewardId');
    if (!holdingsOf(call).vouchers.some(voucher => voucher.id === id))
      return refuse({message: 'There is no such voucher'});
    const activations = activationsOf(call);
    // Only the first time is kept. Asking for the code again gives the same code and doesn't
    // restart the cashier's four seconds.
    if (!activations.has(codeOf(id))) activations.set(codeOf(id), call.world.now());
    return ok({rewardCode: codeOf(id)});
  }),
  'GET /wallet/voucher/:/status': signedIn(call => {
    const [code = ''] = call.parts;
    const activatedAt = activationsOf(call).get(code);
    if (activatedAt === undefined) return refuse({message: 'There is no such code'});
    // No timer runs: the voucher is used up by the first status call that comes four seconds or
    // more after activation.
    if (call.world.now() - activatedAt < AT_THE_TILL_MS) return ok({status: 'ACTIVE'});
    const voucher = holdingsOf(call).vouchers.find(({id}) => codeOf(id) === code);
    // Later calls find no voucher and use nothing, yet still answer REDEEMED, because the
    // activation is kept.
    if (voucher) use(call, voucher.id);
    return ok({status: 'REDEEMED'});
  }),
  'POST /wallet/redeem-voucher/pin': signedIn(call => {
    const {body} = call.request;
    const voucherCode = textField(body, 'voucherCode');
    const {vouchers, expired} = holdingsOf(call);
    // Asked before the search below: holdingsOf has already taken expired vouchers out of the
    // list, so they would otherwise be reported as used.
    if (expired.has(voucherCode))
      return refuse({code: BFFErrorCodes.REDEEM_VOUCHER_FAILED, message: 'It has expired'});
    const voucher = vouchers.find(one => one.voucherCode === voucherCode);
    if (!voucher)
      return refuse({code: BFFErrorCodes.REDEEM_VOUCHER_ALREADY_REDEEMED, message: 'Used already'});
    // The PIN comes after the voucher's own checks, and a wrong one leaves the voucher unused for
    // another try.
    if (textField(body, 'pin') !== MERCHANT_PIN)
      return refuse({code: BFFErrorCodes.REDEEM_VOUCHER_INVALID_PIN, message: 'Wrong PIN'});
    use(call, voucher.id);
    return ok({status: 'REDEEMED'});
  }),
  'POST /catalogue/claim': signedIn(call => {
    const code = textField(call.request.body, 'voucherCode');
    // Printed codes begin with 77 here.
    const holdings = holdingsOf(call);
    // 77 and eleven more digits make the 13 that the panel speaks of. `claimed` belongs to one
    // person's holdings.
    if (!/^77\d{11}$/.test(code) || holdings.claimed.has(code))
      return refuse({message: 'This code is not valid'});
    holdings.claimed.add(code);
    giveVoucher(call, '$2 voucher from a leaflet');
    return ok();
  }),
};

export const tillPanel: PanelPart = {
  title: 'Shops',
  show: () => `<p>The merchant’s PIN is <b>${MERCHANT_PIN}</b>. Printed voucher codes have 13 digits and begin
    with 77, such as 7700000000012. A scanned code is read after a few seconds.</p>`,
};
