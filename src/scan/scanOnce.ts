import {sha256Hex} from '../core/signing';
import {tryOnce} from '../api/attempts';
import type {Attempt} from '../api/changes';
import {BFFErrorCodes} from '../api/errorCodes';
import type {ApiResult} from '../api/httpClient';

/** All that is known of a code that has counted, when the answer which said what it brought got lost. */
export type Counted = 'reward' | 'check-in' | 'check-out';

/** What the refusal of a second copy says about the first. */
const countedBy: Readonly<Record<string, Counted>> = {
  [BFFErrorCodes.QR_ALREADY_SCANNED]: 'reward',
  [BFFErrorCodes.QR_SCANWIN_ALREADY_SCANNED]: 'reward',
  [BFFErrorCodes.ATTENDANCE_ALREADY_CHECKIN]: 'check-in',
  [BFFErrorCodes.ATTENDANCE_ALREADY_CHECKOUT]: 'check-out',
};

/** Every session has the same code at its door: later, "already" speaks of another one. */
const AT_THE_DOOR_MS = 10 * 60_000;

/** Each code counts once. */
export const scanOnce = <Result>(qrData: string, send: (attempt: Attempt) => Promise<ApiResult<Result>>) =>
  tryOnce<Result | Counted>({
    wish: `scan ${sha256Hex(qrData)}`,
    again: 'refused',
    send,
    async findOut({sentAt}, refusal) {
      const counted = countedBy[refusal?.code ?? ''];
      const isPast = counted !== 'reward' && Date.now() - sentAt > AT_THE_DOOR_MS;
      return counted && !isPast ? {data: counted} : undefined;
    },
  });
