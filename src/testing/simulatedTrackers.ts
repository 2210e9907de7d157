// In place of the phone's tracker manager: the trackers of the test's own world.
import {askTrackerManager} from '../../sandbox/areas/tracker/manager';
import type {World} from '../../sandbox/state/world';
import {DeviceEvents} from '../native/deviceEvents';
import {createSimulatedTrackerManager} from '../native/simulatedTrackerManager';
import type {TrackerEvents} from '../native/trackerManager';

let world: World | undefined;

export const bringTrackersOf = (newWorld: World): void => void (world = newWorld);

export const KTLTrackerManager = createSimulatedTrackerManager(async call => {
  if (!world) throw new Error('Nobody is logged in, so no tracker is around');
  return askTrackerManager(world, call);
});

export const trackerEvents: TrackerEvents = DeviceEvents;
