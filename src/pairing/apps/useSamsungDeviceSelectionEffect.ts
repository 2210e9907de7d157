/*
 * Loads the devices known to Samsung Health, keeps the user's choice and registers it as the
 * source. Loading starts by itself when the screen opens and again on retry. It runs in a native
 * session that is torn down as soon as the list is read, since registration needs only values from
 * that list. The choice is stored as an index, from which the device and the state of the button
 * are derived on each render.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {itemsWith} from '../../api/answers';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {SamsungHealthDevice} from '../../native/trackerManager';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {tearDownDevice} from '../../tracker/deviceSession';
import {getSamsungDeviceList, setupSamsungHealth} from '../../tracker/pairingSession';
import type {TrackerRegistration} from '../../tracker/trackerApi';
import {TRACKER_ERRORS, TrackerModels, TrackerType} from '../../tracker/vocabulary';
import {useRegisterSource} from '../../tracker/useRegisterSource';
import {couldNotConnect, type ConnectionError} from './connectionError';

/**
 * canRetry decides whether the error card offers to load again.
 */
export interface SamsungError extends ConnectionError {
  canRetry: boolean;
}

/** Syncs split the name at its commas to find the device, so that neither of the other parts may hold one. */
export function samsungRegistration({
  deviceId,
  manufacturer,
  customName,
}: SamsungHealthDevice): TrackerRegistration {
  // Samsung Health has no name for a device that its user hasn't named.
  const parts = [manufacturer, customName].map((part?: string | null) => (part ?? '').replace(/,/g, ' '));
  // For example, manufacturer "Foo,Bar" without a custom name and with id "7" gives "Foo Bar,,7".
  // The empty part keeps its place, so a split at the commas still finds three parts with the id
  // last.
  return {
    deviceId,
    type: TrackerType.FITNESS_APP,
    name: [...parts, deviceId].join(),
    model: TrackerModels.SAMSUNG_HEALTH,
  };
}

/**
 * Undefined stands for a failure that has no text of its own. load then leaves the screen instead
 * of showing a card.
 */
function errorOf(failure: unknown): SamsungError | undefined {
  switch ((failure as {code?: string} | null)?.code) {
    case TRACKER_ERRORS.SAMSUNG_HEALTH_NOT_AVAILABLE:
      return {
        ...couldNotConnect('Samsung', 'PairFitnessApps-SamsungHealth-CouldNotConnect-Desc-UndetectedApp'),
        canRetry: false,
      };
    case TRACKER_ERRORS.SAMSUNG_HEALTH_PERMISSIONS_NOT_GRANTED:
      // Permissions can be granted on a second attempt, so this one may be retried, unlike a
      // missing app.
      return {
        ...couldNotConnect('Samsung', 'PairFitnessApps-SamsungHealth-CouldNotConnect-Desc-NoAccessAllData'),
        canRetry: true,
      };
    default:
      return undefined;
  }
}

export function useSamsungDeviceSelectionEffect() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const isSleepOn = useFeatureFlag(featureToggleNames.samsungHealthSleepTrackerToggle);
  const [deviceList, setDeviceList] = useState<SamsungHealthDevice[]>([]);
  const [selectedIndex, setSelectedIndex] = useState<number>();
  const [error, setError] = useState<SamsungError>();

  const load = () =>
    whileLoading(async () => {
      // Takes the old error card away at once, so a retry doesn't run beneath the message of the
      // attempt before.
      setError(undefined);
      try {
        await setupSamsungHealth(isSleepOn);
        setDeviceList(itemsWith(await getSamsungDeviceList(), 'deviceId'));
      } catch (failure) {
        const known = errorOf(failure);
        setError(known);
        // A known error stays on the screen as a card. With an unknown one there is no list and
        // nothing to explain, so the screen closes and a banner shows over the one before.
        if (!known) {
          navigation.goBack();
          BannerNotification.genericError();
        }
      } finally {
        // Awaited inside whileLoading, so the loader covers the tear-down too and a retry can't be
        // pressed before it is done.
        await tearDownDevice();
      }
    });
  const loadAtOnce = useEffectEvent(load);
  // `void` keeps the promise from being returned, as React would take a returned value for a
  // clean-up function. The effect event lets the list of dependencies stay empty.
  useEffect(() => void loadAtOnce(), []);

  const send = useRegisterSource({
    showsLoader: true,
    onRefused: refusal => BannerNotification.genericError(refusal?.description),
    onRegistered: () =>
      navigation.navigate(Navigation.GlobalModalScreen, {
        globalModalScreenProps: {
          title: t('ConnectNewTracker-Success-FitnessAppNowConnected-Title'),
          description: t('PairFitnessApps-SamsungHealth-Success-FitnessAppNowConnected-Desc'),
          image: AppAssets.images.trackers.pairSuccess,
          buttonTitle: t('Global-CTA-GoToHome'),
          action: () => navigation.navigate(Navigation.Home),
        },
      }),
  });
  // Compared with undefined because 0 is a valid index. If a reload gives a shorter list, an index
  // past its end finds no device, and the button is disabled again.
  const selected = selectedIndex === undefined ? undefined : deviceList[selectedIndex];
  const register = () => {
    // Holds even if a press arrives while nothing is selected: no registration is sent.
    if (selected) void send(samsungRegistration(selected));
  };

  return {
    deviceList,
    selectedIndex,
    setSelectedIndex,
    buttonDisable: !selected,
    register,
    error,
    // Wrapped so that the caller gets a plain callback without a promise to handle.
    retry: () => void load(),
    isSleepOn,
  };
}
