/*
 * Gathers the data for the management screen: the stored tracker and its cached hardware
 * information from the phone, the soft-paired tracker from the back end.
 */
import {useCallback, useEffect, useState} from 'react';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {
  checkCompatibleTracker,
  readActiveTracker,
  type ActiveTracker,
  type TrackerHardwareInfo,
} from '../activeTracker';
import {getTrackerHardwareInfo} from '../hardwareInfo';
import {trackerApi} from '../trackerApi';

/** Contacts no tracker: everything is what the phone and the back end know. */
export function useTrackerManagementEffect() {
  const [answer, fetch] = useGetApiEffect(trackerApi.fetchSoftPairedTracker);
  const [trackerData, setTrackerData] = useState<ActiveTracker | null>(null);
  const [trackerHardwareInfo, setTrackerHardwareInfo] = useState<TrackerHardwareInfo>();

  const readStored = useCallback(async () => {
    setTrackerData(await readActiveTracker());
    // Called without `refresh`, so it gives the cached information and opens no session.
    setTrackerHardwareInfo(await getTrackerHardwareInfo());
  }, []);
  useEffect(() => void readStored(), [readStored]);
  // The source may have changed on another screen meanwhile, so both the request and the stored
  // data are read again.
  useRefocusEffect(() => {
    fetch.retry();
    void readStored();
  });

  // The soft-paired tracker stays undefined until there is an answer, and also when that tracker
  // isn't compatible.
  return {
    trackerData,
    trackerHardwareInfo,
    softPairedTracker: answer && checkCompatibleTracker(answer) ? answer : undefined,
    fetch,
  };
}
