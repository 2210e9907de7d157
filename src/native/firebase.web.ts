import type {Analytics} from './firebase';
import {reportToPanel} from './simulator.web';

/** Shown on the device panel instead of leaving the machine. */
export const TavrRNFirebase: Analytics = {
  log: text => reportToPanel({kind: 'log', text}),
  logAnalyticsEvent: event => reportToPanel({kind: 'analytics', ...event}),
  recordException: async crash => reportToPanel({kind: 'crash', crash}),
};
