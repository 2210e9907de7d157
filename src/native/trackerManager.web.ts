import type {TrackerManager} from './trackerManager';

const PAUSE_MS = 400;
const pause = () => new Promise<void>(resolve => setTimeout(resolve, PAUSE_MS));

let isReady = false;

/** A simulated tracker that is always near and charged. */
export const KTLTrackerManager: TrackerManager = {
  supportList: ['RUDIV_FIT', 'RUDIV_FIT_2', 'RUDIV3', 'RUDIV4', 'WP-809', 'BX02', '1963', '2228'],
  buildTracker: pause,
  async setup() {
    await pause();
    isReady = true;
  },
  teardownDevice: () => {
    isReady = false;
  },
  async getFirmwareVersion() {
    if (!isReady) throw new Error('The tracker is not connected');
    return '1.0.2';
  },
};
