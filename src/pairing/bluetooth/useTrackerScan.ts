import {useEffect, useEffectEvent, useState} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {useIsScreenFocused, useScreenNavigation} from '../../core/screenProps';
import {KTLTrackerManager, trackerEvents} from '../../native/trackerManager';
import {
  AndroidLocationPermissionNotGrantedError,
  BluetoothIsOffError,
  GenericBluetoothError,
  TrackerNotFoundError,
  type ErrorViewModel,
} from './errorCards';

/** The texts with which the phone's manager ends a scan. */
export enum BatchScanErrorMessage {
  BATCH_SCANNING_TIMEOUT = 'Batch scan timed out',
  BLE_IS_OFF = 'ble is off',
  LOCATION_PERMISSION_NOT_GRANTED = 'location permission is not granted',
  BLUETOOTH_PERMISSION_NOT_GRANTED = 'bluetooth permission is not granted',
}

const errorsByMessage: Record<string, ErrorViewModel | undefined> = {
  [BatchScanErrorMessage.BATCH_SCANNING_TIMEOUT]: TrackerNotFoundError,
  [BatchScanErrorMessage.BLE_IS_OFF]: BluetoothIsOffError,
  [BatchScanErrorMessage.LOCATION_PERMISSION_NOT_GRANTED]: AndroidLocationPermissionNotGrantedError,
};

// The manager must have let go of the tracker before.
const BEFORE_FIRST_SCAN_MS = 1000;

interface ScanState {
  isScanning: boolean;
  /** The friendly names that the last result held. */
  trackers: string[];
  error?: ErrorViewModel;
}

/** Looks for the trackers of a model while the screen is in front; coming back to it starts no scan. */
export function useTrackerScan(trackerBFNPrefix = '') {
  const navigation = useScreenNavigation();
  const isFocused = useIsScreenFocused();
  // It begins in a moment.
  const [state, setState] = useState<ScanState>({isScanning: true, trackers: []});

  const batchScanByModel = () => {
    setState({isScanning: true, trackers: []});
    KTLTrackerManager.batchScanByModel(trackerBFNPrefix).catch(fail);
  };
  const stopScanning = async () => {
    setState(({trackers, error}) => ({isScanning: false, trackers, error}));
    await KTLTrackerManager.stopScan().catch(() => undefined);
  };
  const fail = (failure?: unknown) => {
    const message = failure instanceof Error ? failure.message : String(failure);
    setState({isScanning: false, trackers: [], error: errorsByMessage[message] ?? GenericBluetoothError});
    if (message === BatchScanErrorMessage.BLUETOOTH_PERMISSION_NOT_GRANTED)
      navigation.navigate('Unauthorized', {screenType: 'androidNearbyDevice'});
  };

  const startFirstScan = useEffectEvent(() => void (isFocused && batchScanByModel()));
  const failNewest = useEffectEvent(fail);
  useEffect(() => {
    const isWaiting = setTimeout(() => startFirstScan(), BEFORE_FIRST_SCAN_MS);
    const subscriptions = [
      // A late result of a scan that was stopped is still true.
      trackerEvents.addListener('BatchScanResult', trackers =>
        setState(({isScanning}) => ({isScanning, trackers})),
      ),
      trackerEvents.addListener('BatchScanError', message => failNewest(message)),
    ];
    return () => {
      clearTimeout(isWaiting);
      subscriptions.forEach(subscription => subscription.remove());
    };
  }, []);

  const stopBecauseHidden = useEffectEvent(() => {
    KTLRNLogger.info('Brisko', 'Focus on batch scan screen lost, stopping scan');
    void stopScanning();
  });
  useEffect(() => (isFocused ? () => stopBecauseHidden() : undefined), [isFocused]);

  return {...state, batchScanByModel, stopScanning};
}
