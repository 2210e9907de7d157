// What the camera and the picture library tell, and what is counted of it.
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import type {CameraCodeEvent} from '../../native/codeCamera';
import type {PickedCodes} from '../../native/codeReader';

/** The code to hand on; nothing when the scanner should go on looking. */
export function codeToHandOn(event: CameraCodeEvent): string | undefined {
  if ('data' in event) return event.data || undefined;
  const text = event.barcodes[0]?.data;
  return text && !isJson(text) ? text : undefined;
}

/** Android also reads the bar codes on packages and tickets around, whose texts are plain numbers. */
function isJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

const detectorIn = (event: CameraCodeEvent): string | undefined => {
  if ('data' in event) return event.data && 'apple';
  const code = event.barcodes[0];
  return code && (code.detector ?? 'unknown');
};

export function recordCameraQREvent(event: CameraCodeEvent, handlerScreen: string): void {
  const detector = detectorIn(event);
  if (!detector) return;
  logAnalyticsEvent({
    name: AnalyticsEvents.QRCameraDetector,
    params: {detector, handler_screen: handlerScreen},
  });
}

export const recordAlbumQREvent = ({barcodes, detector = 'apple'}: PickedCodes, handlerScreen: string) =>
  logAnalyticsEvent({
    name: AnalyticsEvents.QRAlbumDetector,
    params: {detector, success: String(barcodes.length > 0), handler_screen: handlerScreen},
  });
