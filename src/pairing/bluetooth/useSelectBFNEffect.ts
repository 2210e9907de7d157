/*
 * Scans for trackers whose names fit the model's prefix, keeps track of the chosen one and
 * prepares it for the passcode page. On confirmation the scan is stopped, the tracker is connected
 * and its MAC address read, and the API is asked whether it is already active. If it is not, its
 * clock is set to a random time, which serves as the passcode. The address and the passcode then
 * go to the next page as route parameters, while a tracker in use yields an error card instead.
 */
import {useState} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {notePlace} from '../../api/presence';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {buildDummyConfig} from '../../tracker/deviceConfig';
import {delay, tearDownDevice} from '../../tracker/deviceSession';
import {connectTracker, getMacAddress, setTime} from '../../tracker/pairingSession';
import {trackerApi, type TrackerModelInfo} from '../../tracker/trackerApi';
import type {ErrorViewModel} from './errorCards';
import {generateRandomTimestampPasscode} from './passcode';
import {useTrackerScan} from './useTrackerScan';

declare module '../../core/screenProps' {
  interface RouteParams {
    SelectTrackerBluetoothFriendlyNameScreen: {trackerModel: TrackerModelInfo};
  }
}

/**
 * Spread into the parameters of the passcode page, so its field names must match those of that
 * route.
 */
export interface PairingResult {
  /** The tracker's MAC address. */
  deviceId: string;
  passcode: string;
}

/**
 * A type of its own lets confirm tell this case from all other failures, which get a general
 * banner.
 */
class TrackerInUseError extends Error {
  constructor() {
    super('Mac address in use');
  }
}

// The radio must have left its scan before it connects.
const AFTER_SCAN_MS = 500;

/** Finds the trackers of a model, and gives the chosen one a passcode to show. */
export function useSelectBFNEffect() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {trackerModel: info} = useScreenParams<'SelectTrackerBluetoothFriendlyNameScreen'>();
  // Blank names stand in when the route has no parameters, so the hooks below can still run in
  // their fixed order.
  const {trackerModel = '', trackerBFNPrefix = ''} = info ?? {};
  const scan = useTrackerScan(trackerBFNPrefix);
  const [topError, setTopError] = useState<ErrorViewModel>();

  // A new result may put a stranger's tracker where the tapped one stood.
  const [selection, setSelection] = useState<{index: number; bfn: string}>();
  // Both position and name must match. With B chosen at index 1 in A, B, a new result A, C, B
  // drops the choice, although B is still in the list at index 2.
  const isStillThere = selection && scan.trackers[selection.index] === selection.bfn;
  // Setting state during render makes React render again at once. The condition is false by then,
  // so this does not loop.
  if (selection && !isStillThere) setSelection(undefined);
  const selectedTrackerIndex = isStillThere ? selection.index : undefined;
  // Stores the name that stands at the index now. No index, or one beyond the list, clears the
  // selection.
  const setSelectedTrackerIndex = (index?: number) => {
    const bfn = index === undefined ? undefined : scan.trackers[index];
    setSelection(index === undefined || bfn === undefined ? undefined : {index, bfn});
  };

  const showPasscodeOn = async (bfn: string): Promise<PairingResult> => {
    const session = await connectTracker(buildDummyConfig(trackerModel, bfn));
    const deviceId = await session.use(getMacAddress);
    // Asked before the clock is touched, so a tracker that is already active keeps its time. An
    // answer without data counts as a failure, not as a free tracker.
    const {data} = await trackerApi.isActiveTracker(deviceId);
    if (!data) throw new Error('Something went wrong');
    KTLRNLogger.info('Brisko', `Mac Address ${deviceId} already in use: ${data.isActive}`);
    if (data.isActive) throw new TrackerInUseError();
    const {randomTimestamp, generatedPasscode} = await generateRandomTimestampPasscode();
    await session.use(() => setTime(randomTimestamp));
    return {deviceId, passcode: generatedPasscode};
  };

  // The connection is released whether or not this succeeds; the passcode page opens its own.
  // Stopping the scan keeps the list, so the trackers stay on display.
  const pairByPassCode = (bfn: string) =>
    whileLoading(async () => {
      KTLRNLogger.info('Brisko', `PAIR-VIA-BLUETOOTH: Start to send pass-code to: ${bfn}`);
      try {
        await scan.stopScanning();
        await delay(AFTER_SCAN_MS);
        return await showPasscodeOn(bfn);
      } finally {
        await tearDownDevice();
        KTLRNLogger.info('Brisko', `PAIR-VIA-BLUETOOTH: End to send pass-code to: ${bfn}`);
      }
    });

  const confirm = async () => {
    if (!isStillThere) return;
    // The name is taken before the waiting starts, so a late scan result cannot change which
    // tracker is paired.
    const {bfn} = selection;
    setTopError(undefined);
    const isStillHere = notePlace();
    try {
      const result = await pairByPassCode(bfn);
      // A user who has left meanwhile is not pulled on to the passcode page.
      if (!isStillHere()) return;
      navigation.navigate(Navigation.InputTrackerPasscode, {...result, trackerModel, trackerBFNPrefix, bfn});
    } catch (failure) {
      if (failure instanceof TrackerInUseError)
        setTopError({
          title: t('PairViaBluetooth-NudgeCard-UnableProceed-Title'),
          description: t('PairViaBluetooth-NudgeCard-UnableProceed-Desc', {trackerId: bfn}),
        });
      else BannerNotification.genericError();
    }
  };

  return {...scan, trackerBFNPrefix, topError, selectedTrackerIndex, setSelectedTrackerIndex, confirm};
}
