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

/** Each code counts once. */
export const scanOnce = <Result>(qrData: string, send: (attempt: Attempt) => Promise<ApiResult<Result>>) =>
  tryOnce<Result | Counted>({
    wish: `scan ${sha256Hex(qrData)}`,
    again: 'refused',
    send,
    async findOut(_attempt, refusal) {
      const counted = countedBy[refusal?.code ?? ''];
      return counted && {data: counted};
    },
  });
