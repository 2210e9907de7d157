import {appToday} from '../core/dates';
import {client} from '../api/httpClient';

export enum PromptSource {
  DASHBOARD = 'dashboard',
  ACTIVITY_DASHBOARD = 'activity_dashboard',
}
export enum PromptTemplate {
  /** One line inside the arc. */
  ARC = 'arc',
  MESSAGE_BOX = 'message_box',
}

/** An empty record means that there is none. */
export interface PromptContent {
  title?: string;
  message?: string;
  /** Of a picture. */
  assetUrl?: string;
}

export const promptApi = {
  getPrompt: (prompt: {source: PromptSource; template: PromptTemplate}) =>
    client()
      .get<PromptContent | null>('prompt', prompt)
      // An answer without a body says the same as an empty record.
      .then(({data}) => ({data: data || {}})),
};

export const isPromptAvailable = (
  prompt: PromptContent | null | undefined,
  isError: boolean,
): prompt is PromptContent => !isError && !!prompt && Object.keys(prompt).length > 0;

const NOTHING = ' ';

interface ArcDay {
  metrics: Record<string, {progressPercentage: number; progressValue?: unknown} | undefined>;
  /** "YYYY-MM-DD"; today when missing. */
  selectedDate?: string;
  isTrackerAbsent?: boolean;
  /** On the page "My progress"; else at home. */
  isProgressPage?: boolean;
  hasPrompts?: boolean;
  now?: number;
}

/** The app's own line for the arc, as a key of home's texts or a blank. */
export function getIntegratedDashboardMessage({
  metrics,
  selectedDate,
  isTrackerAbsent = true,
  isProgressPage = false,
  hasPrompts = false,
  now = Date.now(),
}: ArcDay): string {
  if (isTrackerAbsent && isProgressPage) return 'Home-DailyProgress-Title6';
  if (isTrackerAbsent && hasPrompts) return 'Home-DailyProgress-Title1';
  if (selectedDate && selectedDate !== appToday(now)) return NOTHING;

  const entries = Object.values(metrics).filter(entry => !!entry);
  if (isProgressPage && entries.some(({progressValue}) => progressValue === undefined)) return NOTHING;
  const sum = entries.reduce((total, entry) => total + Math.min(100, entry.progressPercentage), 0);
  const average = entries.length ? Math.floor(sum / entries.length) : 0;
  if (average === 0) return 'Home-DailyProgress-Title1';
  return average === 100 ? 'Home-DailyProgress-Title4' : 'Home-DailyProgress-Title3';
}
