import {sha256Hex} from '../core/signing';
import {tryOnce, type Attempt} from '../api/attempts';
import {BFFErrorCodes} from '../api/errorCodes';
import type {ApiResult} from '../api/httpClient';

const alreadyScanned: readonly (string | undefined)[] = [
  BFFErrorCodes.QR_ALREADY_SCANNED,
  BFFErrorCodes.QR_SCANWIN_ALREADY_SCANNED,
];

/** Each code counts once. Null for one that has counted, though the answer which said what it brought got lost. */
export const scanOnce = <Result>(qrData: string, send: (attempt: Attempt) => Promise<ApiResult<Result>>) =>
  tryOnce<Result | null>({
    wish: `scan ${sha256Hex(qrData)}`,
    again: 'refused',
    send,
    findOut: async (_attempt, refusal) => (alreadyScanned.includes(refusal?.code) ? {data: null} : undefined),
  });
