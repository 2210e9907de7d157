/*
 * In a browser, the start and each screen view go to the simulator's panel.
 */
import type {ScreenTracker} from './screenTracker';
import {reportToPanel} from './simulator.web';

export const RNTracker: ScreenTracker = {
  start: environment => reportToPanel({kind: 'screen tracking', environment}),
  trackScreenView: screen => reportToPanel({kind: 'screen', screen}),
};
