// A tracker that was issued to the user and isn't their step source yet.
import {useAppStateSetters} from '../../core/appState';
import {refreshDashboard} from '../../core/refreshFlags';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {translate} from '../../i18n/i18n';
import {COMMON, TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import {checkCompatibleTracker} from '../activeTracker';
import {trackerApi} from '../trackerApi';
import {useRegisterSource} from '../useRegisterSource';

/** Makes a tracker the user's step source. A loader covers the app meanwhile. */
export function useRegisterTracker(onRegistered: () => void) {
  const setters = useAppStateSetters();
  return useRegisterSource({
    showsLoader: true,
    onRefused: () => BannerNotification.genericError('Global-Label-SthWentWrong'),
    onRegistered() {
      BannerNotification.success(
        translate('MyNewFitnessTracker-BannerSuccess-TrackerPaired', {ns: TRACKER_MANAGEMENT}),
      );
      // Its record still names the tracker before.
      refreshDashboard(setters);
      onRegistered();
    },
  });
}

export function useSoftPairedTrackerManagementEffect() {
  const navigation = useScreenNavigation();
  const [answer, fetch] = useGetApiEffect(trackerApi.fetchSoftPairedTracker);
  const register = useRegisterTracker(() => navigation.goBack());
  const record = answer ?? undefined;
  const updateTracker = () => {
    if (record) void register(record);
  };
  return {
    /** Also one that this phone can't read. */
    record,
    softPairedTracker: record && checkCompatibleTracker(record) ? record : undefined,
    updateTracker,
    confirmChangeTracker: () => confirmChange(updateTracker),
    fetch,
  };
}

/** What the tracker before has not synced may be lost. */
function confirmChange(change: () => void): void {
  Alert.alert(
    translate('MyNewFitnessTracker-Alert-SyncRecords-Title', {ns: TRACKER_MANAGEMENT}),
    translate('MyNewFitnessTracker-Alert-SyncRecords-Desc', {ns: TRACKER_MANAGEMENT}),
    [
      {text: translate('Global-CTA-No', {ns: COMMON}), style: 'cancel'},
      {text: translate('Global-CTA-Yes', {ns: COMMON}), onPress: change},
    ],
    {cancelable: false},
  );
}
