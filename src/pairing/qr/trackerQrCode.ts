// The code on a tracker's packaging: "KEY=VALUE" pairs between ";".
import type {TrackerRegistration} from '../../tracker/trackerApi';
import {TrackerModels, TrackerType} from '../../tracker/vocabulary';

/** MOD is the model, BFN the Bluetooth name, MAC the address and UID the tracker's own id. */
export type TrackerQrPayload = Readonly<Record<string, string | undefined>>;

// Printers and scanners leave them in the text.
const strayCharacters = /[\n\r|\x12]/g;

/** Undefined stands for a text in which something is no pair. */
export function parseQrCode(text: string | undefined): TrackerQrPayload | undefined {
  if (!text) throw new Error('Missing QR Code data');
  const pairs = text
    .replace(strayCharacters, '')
    .split(';')
    .map(segment => segment.split('='));
  if (pairs.some(({length}) => length < 2)) return undefined;
  return Object.fromEntries(pairs.map(([key = '', value = '']) => [key.trim(), value.trim()]));
}

type Identify = (payload: TrackerQrPayload) => Partial<TrackerRegistration>;

const byAddress: Identify = ({MAC}) => ({deviceId: MAC});
const byUniqueId: Identify = ({UID}) => ({deviceId: UID});

const processors = new Map<string | undefined, Identify>([
  [TrackerModels.RUDIV_FIT, byAddress],
  [TrackerModels.RUDIV_FIT_2, byAddress],
  [TrackerModels.RUDIV_FIT_3, byUniqueId],
  [TrackerModels.RUDIV_FIT_4, byUniqueId],
  [TrackerModels.ACTXA_TEMPO_2, byUniqueId],
  [TrackerModels.ACTXA_TEMPO_3C, byUniqueId],
  [TrackerModels.ACTXA_TEMPO_4C, byUniqueId],
  [TrackerModels.ACTXA_TEMPO_5C, byUniqueId],
  [TrackerModels.CAREEACH_HR, byAddress],
  [TrackerModels.GLIDE_HR, payload => ({...byAddress(payload), name: payload.BFN?.toUpperCase()})],
]);

export function processTrackerQrCode(text: string | undefined): TrackerRegistration {
  const payload = parseQrCode(text);
  const identify = payload && processors.get(payload.MOD);
  if (!payload || !identify)
    throw new Error(`No QR Code processor found for ${JSON.stringify(payload ?? null)}`);
  const {deviceId = '', name = payload.BFN ?? ''} = identify(payload);
  return {model: payload.MOD ?? '', name, deviceId, type: TrackerType.MVL_TRACKER};
}

export function processTrackerQrCodeSafe(text: string | undefined): TrackerRegistration | undefined {
  try {
    return processTrackerQrCode(text);
  } catch {
    return undefined;
  }
}
