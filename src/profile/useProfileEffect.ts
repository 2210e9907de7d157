/*
 * Gathers what a profile page shows and where it leads: the user, the tracker, whether its
 * firmware can be updated, and the navigation handlers. The user comes through `useGetApiEffect`,
 * while `readTracker` fetches the tracker and then passes it to `checkFirmware`. Both are read at
 * the start and again through `useNewDayEffect`. The firmware check works on the cached hardware
 * info and writes its result back there, so the cache and this state follow the same answer.
 */
import {useCallback, useEffect, useRef, useState} from 'react';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {useNewDayEffect} from '../core/useNewDayEffect';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userApi} from '../api/userApi';
import {
  checkCompatibleTracker,
  readActiveTracker,
  readCachedHardwareInfo,
  updateCachedHardwareInfo,
  type ActiveTracker,
} from '../tracker/activeTracker';
import {getCachedOrActiveTracker, trackerApi} from '../tracker/trackerApi';
import {TrackerFirmwareStatus} from '../tracker/vocabulary';

/** Asks whether the tracker's firmware has a successor. A failed question leaves everything as it was. */
async function checkFirmware({model}: ActiveTracker): Promise<boolean | undefined> {
  // Without cached hardware info there is no installed version to ask about. Undefined means "no
  // answer", which the caller keeps apart from false.
  const hardware = await readCachedHardwareInfo();
  if (!hardware) return undefined;
  const installed = {trackerModel: model, firmwareVersion: hardware.currentVersion};
  const {data: latest} = await trackerApi.getLatestTrackerFirmware(installed);
  // Without a battery reading an update can't be offered.
  const updateAvailable = latest?.status === TrackerFirmwareStatus.Ok && 'battery' in hardware;
  // A negative result is written as well, so that it replaces an earlier true. If the write fails,
  // the caller gets no answer and keeps the flag that it has.
  await updateCachedHardwareInfo({updateAvailable, trackerFirmware: latest?.data});
  return updateAvailable;
}

export function useProfileEffect() {
  const navigation = useScreenNavigation();
  const isPrimaryInfoReadOnly = useFeatureFlag(featureToggleNames.profileInfoUpdateWithSingpassToggle);
  const [user, fetch] = useGetApiEffect(userApi.fetchUserProfile);
  const [trackerData, setTrackerData] = useState<ActiveTracker | null>(null);
  const [updateAvailable, setUpdateAvailable] = useState(false);

  // A ref rather than state: setting it causes no render, and `readTracker`, which is created
  // once, still sees the current value.
  const isTrackerKnown = useRef(false);
  const readTracker = useCallback(async () => {
    // What is stored comes with home's record, which may still be on its way at the first visit.
    const read = isTrackerKnown.current ? readActiveTracker : getCachedOrActiveTracker;
    // A failed read gives null and leaves `isTrackerKnown` as it was, so a failed first read goes
    // through `getCachedOrActiveTracker` again next time. An answer without a tracker does count
    // as known.
    const tracker = await read().then(
      answer => {
        isTrackerKnown.current = true;
        return answer ?? null;
      },
      () => null,
    );
    // Set before the firmware question, so that the tracker doesn't wait for that request.
    setTrackerData(tracker);
    const isAvailable = tracker ? await checkFirmware(tracker).catch(() => undefined) : undefined;
    if (isAvailable !== undefined) setUpdateAvailable(isAvailable);
  }, []);
  useEffect(() => void readTracker(), [readTracker]);
  // The health declaration counts by the day.
  useNewDayEffect(
    () => {
      fetch.retry();
      void readTracker();
    },
    {alsoOnReturn: true},
  );

  const softPairedTracker = user?.softPairedTracker;
  // The empty object lets this run while there is no user. Both values are undefined then.
  const {gaqDeclaration, activeSession} = user ?? {};

  return {
    user,
    showDependents: user?.showDependentsProfile ?? false,
    fetch,
    trackerData,
    updateAvailable,
    softPairedTracker:
      softPairedTracker && checkCompatibleTracker(softPairedTracker) ? softPairedTracker : undefined,
    navigateToMyQRCode: () => navigation.navigate(Navigation.MyQRCode, {userName: user?.name}),
    navigateToTrackerManagement: () => navigation.navigate(Navigation.TrackerManagement),
    navigateToMessagesInbox: () => navigation.navigate(Navigation.Messages),
    navigateToHealthStatus: () =>
      navigation.navigate(Navigation.HealthDeclaration, {...gaqDeclaration, activeSession}),
    navigateToDependentsList: () => navigation.navigate(Navigation.DependentsList),
    // Does nothing until a user is there who is verified. The feature flag then picks the
    // read-only screen or the other one, and both get the whole user.
    navigateToPrimaryInformation() {
      if (!user?.isSingpassVerified) return;
      if (isPrimaryInfoReadOnly) navigation.navigate(Navigation.SingpassPrimaryInfoReadOnly, {user});
      else navigation.navigate(Navigation.SingpassPrimaryInformation, {user});
    },
    navigateToSecondaryInformation: () =>
      navigation.navigate(Navigation.SecondaryInformation, {user: user ?? undefined}),
    navigateToSetting: () => navigation.navigate(Navigation.Settings),
    navigateToDebugViews: () => navigation.navigate(Navigation.DebugIndexScreen),
  };
}
