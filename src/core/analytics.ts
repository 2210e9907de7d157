// Analytics events and crash reports. Fire and forget: a failure on the native side is not seen here.
import {TavrRNFirebase} from '../native/firebase';
import {maskSensitive} from './masking';

export const AnalyticsEvents = {
  TrackerSetupAndConnect: 'tracker_setup_and_connect',
  TrackerRawData: 'tracker_raw_data',
  TrackerActivityRawData: 'tracker_activity_raw_data',
  TrackerSleepRawData: 'tracker_sleep_raw_data',
  TrackerBatteryLevelData: 'tracker_battery_level_data',
  TrackerUploadData: 'tracker_upload_data',
  TrackerError: 'tracker_error',
  QRCameraDetector: 'qr_camera_detector',
  QRAlbumDetector: 'qr_album_detector',
  ActivitySync: 'activity_sync_clicked',
  SurveyResponded: 'survey_responded',
  QuizResponded: 'quiz_responded',
  EventRegistered: 'event_registered',
  PartnerLinked: 'partner_linked',
  PartnerLinkClicked: 'partner_link_clicked',
  ArticleClicked: 'article_clicked',
  PartnerProgrammeClicked: 'partner_programme_clicked',
  MealLog: 'meal_log_submitted',
  PurchaseQRScan: 'purchase_qr_scan_success',
  GAQDeclared: 'gaq_declared',
  GAQCancelled: 'gaq_cancelled',
  GAQSkipped: 'gaq_skipped',
  GAQLoggedOut: 'gaq_logged_out',
  Clicked: 'clicked',
  ScreenView: 'screen_view',
  SelectContent: 'select_content',
} as const;

export interface AnalyticsEvent {
  name: string;
  params: Record<string, unknown>;
}

const ACCEPTED_NAME = /^[a-zA-Z0-9_]+$/;

/** An event with any other name is dropped: the analytics service would refuse it. */
export function logAnalyticsEvent(event: AnalyticsEvent): void {
  if (event.name && ACCEPTED_NAME.test(event.name)) void TavrRNFirebase.logAnalyticsEvent(event);
}

export const log = (text: string): void => void TavrRNFirebase.log(text);

export interface StackFrame {
  source?: string;
  functionName?: string;
  fileName?: string;
  lineNumber?: number;
  columnNumber?: number;
}

// "at name (file:1:2)" and "name@file:1:2": the forms in which engines write a frame. On phones the
// file of a shipped bundle reads "address at index.bundle".
const FRAME_FORMS = [
  /^\s*at (?:(?<name>.+?) \()?(?:address at )?(?<file>.+?)(?::(?<line>\d+):(?<column>\d+))?\)?$/,
  /^(?<name>[^@]*)@(?<file>.+):(?<line>\d+):(?<column>\d+)$/,
];

export function parseStack(stack = ''): StackFrame[] {
  return stack.split('\n').flatMap(source => {
    const frame = FRAME_FORMS.map(form => form.exec(source)?.groups).find(Boolean);
    if (!frame) return [];
    const {name, file, line, column} = frame;
    return {
      source: source.trim(),
      functionName: name,
      fileName: file,
      lineNumber: Number(line ?? 0),
      columnNumber: Number(column ?? 0),
    };
  });
}

/** Crash reports leave the phone as the log does, so the message is masked like a log line. */
export function createNativeErrorObj(error: unknown, frames: StackFrame[]) {
  const message = error instanceof Error ? error.message : error;
  return {
    message: maskSensitive(String(message)),
    frames: frames.map(frame => {
      const line = frame.lineNumber ?? 0;
      const col = frame.columnNumber ?? 0;
      const file = frame.fileName?.split('?')[0] || '<unknown>';
      return {
        src: frame.source,
        line,
        col,
        fn: frame.functionName || '<unknown>',
        file: `${file}:${line}:${col}`,
      };
    }),
  };
}

export async function recordException(error: unknown): Promise<void> {
  const frames = parseStack(error instanceof Error ? error.stack : undefined);
  await TavrRNFirebase.recordException(createNativeErrorObj(error, frames));
}
