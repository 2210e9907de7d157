/*
 * Lists the screens for managing trackers and updating their firmware. Three entries share one set
 * of params, made from the firmware that the world has for the model. Both progress entries lead
 * to the result screen, which has an entry of its own for success and failure.
 */
import {Navigation} from '../../src/core/routeNames';
import {latestFirmwareOf} from '../../sandbox/areas/tracker/models';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/** Of a model that keeps its time, so that the update is over when its page is. */
const activeTracker = {deviceId: '4102', type: 'MVLTracker', name: 'RUDIV3_4102', model: '1963'};
/**
 * A function, because the firmware is looked up in the running world. The model asked for has to
 * fit the tracker's name, RUDIV3_4102.
 */
const update = ({world}: Sandbox) => ({
  activeTracker,
  trackerFirmware: latestFirmwareOf(world, 'RUDIV3'),
  currentVersion: '1.0.2',
});
/**
 * Shared by both progress entries, as both load the same thing.
 */
const withoutLists = {'empty data': 'a firmware holds no lists'};
/**
 * Serves as the goal of leadsTo and as a key of the table, so the two cannot drift apart.
 */
const result = Navigation.FirmwareUpdatedResultScreen;

/**
 * The people chosen with "as" matter: each stands for a different tracker situation in the
 * sandbox.
 */
export const screens: ScreenLines = {
  [Navigation.TrackerManagement]: {states: {'a fitness app': {as: 'irma'}, 'a new one': {as: 'tan'}}},
  [Navigation.TrackingModeSelection]: {},
  [Navigation.SoftPairedTrackerManagement]: {as: 'tan'},
  [Navigation.ConnectSoftPairedTrackerScreen]: {as: 'tan', params: {currentTracker: activeTracker}},
  [Navigation.TrackerSupport]: {params: {errorCount: 5}},
  [Navigation.TrackerClearBluetoothCache]: {
    without: {'the back end failing': 'the page inside goes away before it has been answered'},
  },
  // It syncs first, and holds its user so long.
  [Navigation.UpdateTrackerFirmwareScreen]: {
    as: 'noel',
    params: update,
    accepts: ['there is no way out'],
  },
  [Navigation.FirmwareUpdateProgressScreen]: {params: update, leadsTo: result, without: withoutLists},
  FirmwareUpdateProgressPage: {params: update, leadsTo: result, without: withoutLists},
  [result]: {
    params: {updatedResult: 'successful', firmwareVersion: '1.1.0'},
    states: {
      failed: {params: {updatedResult: 'failure'}, accepts: ['it says: Something went wrong']},
    },
  },
  [Navigation.FirmwareUpdatedSetDateTimeScreen]: {params: {activeTracker, firmwareVersion: '1.1.0'}},
};
