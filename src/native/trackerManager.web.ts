import {RNTavrLibConfig} from './buildConfig';
import {DeviceEvents} from './deviceEvents';
import {createSimulatedTrackerManager, type SimulatorAnswer} from './simulatedTrackerManager';
import type {TrackerEvents, TrackerManager} from './trackerManager';

/** Each open page is a phone of its own, with its own session to a tracker. */
const phone = Math.random().toString(36).slice(2);

const nothingAround: SimulatorAnswer = {failure: {code: '5', message: 'No tracker is around'}};

/** The trackers live in the development sandbox, so they walk on while the page is closed. */
export const KTLTrackerManager: TrackerManager = createSimulatedTrackerManager(async call => {
  const url = RNTavrLibConfig()?.SIMULATOR_URL;
  if (!url) return nothingAround;
  try {
    const answer = await fetch(`${String(url)}/tracker`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify({...call, phone}),
    });
    return (await answer.json()) as SimulatorAnswer;
  } catch {
    return nothingAround;
  }
});

export const trackerEvents: TrackerEvents = DeviceEvents;
