/*
 * Checks the typed passcode, registers the tracker when it matches, and can give the tracker a new
 * passcode. The check itself is local; only after it passes is the tracker connected with its real
 * configuration, released, and registered with its MAC address. Refs hold the newest passcode, the
 * last typed code and the step to repeat, so that a retry works with current values whichever
 * render created it. Failures at the tracker become a card when the user can mend them in the
 * settings, and a banner otherwise.
 */
import {useRef, useState} from 'react';
import {formatIsoWithOffset} from '../../core/dates';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {notePlace} from '../../api/presence';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {
  bleServiceId,
  buildDummyConfig,
  createDeviceConfig,
  getAge,
  type DeviceConfig,
} from '../../tracker/deviceConfig';
import {tearDownDevice} from '../../tracker/deviceSession';
import {connectTracker, setTime} from '../../tracker/pairingSession';
import {trackerModels} from '../../tracker/trackerModels';
import {TrackerType} from '../../tracker/vocabulary';
import {useRegisterSource} from '../../tracker/useRegisterSource';
import {errorCardOf, type ErrorViewModel} from './errorCards';
import {generateRandomTimestampPasscode, hasBeenShown} from './passcode';

/**
 * Adds this route's parameters to the shared map by declaration merging, which gives
 * useScreenParams its types here. It has no effect at run time.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    InputTrackerPasscodeScreen: {
      /** The tracker's MAC address. */
      deviceId: string;
      /**
       * Hour and minute as four digits, such as "0930".
       */
      passcode: string;
      trackerModel: string;
      trackerBFNPrefix: string;
      /** Its Bluetooth name. */
      bfn: string;
    };
  }
}

/** As for a tracker's first sync. */
async function realConfig(trackerModel: string, name: string): Promise<DeviceConfig> {
  // One moment serves as both the last sync and the registration.
  const now = formatIsoWithOffset(Date.now());
  const facts = {uuid: bleServiceId, lastSyncedAt: now, registeredAt: now, age: await getAge()};
  return createDeviceConfig({model: trackerModel, name}, facts);
}

/** Compares what is typed with what the tracker shows, and registers the tracker. */
export function useInputTrackerPasscodeEffect() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {
    deviceId = '',
    trackerModel = '',
    bfn = '',
    ...params
  } = useScreenParams<'InputTrackerPasscodeScreen'>();
  const [topError, setTopError] = useState<ErrorViewModel>();
  // The initialiser runs once, so since stays the time at which the page first rendered. Later
  // renders must not move it, because the check measures from it how far the tracker's clock has
  // run.
  const [first] = useState(() => ({passcode: params.passcode ?? '', since: Date.now()}));
  const shown = useRef(first);
  const typed = useRef('');
  // The step that failed last; undefined until something has failed.
  const failed = useRef<() => Promise<void>>(undefined);

  // A ref and not state, because registerTracker reads it in the same call in which the callback
  // sets it, and state would still show the old value there.
  const isRegistered = useRef(false);
  const register = useRegisterSource({
    onRegistered: () => {
      isRegistered.current = true;
    },
    // A refusal leaves isRegistered as it was, so it brings up a banner and no success page.
    onRefused: refusal => BannerNotification.genericError(refusal?.description || refusal?.title),
  });
  const showSuccess = () =>
    navigation.navigate(Navigation.GlobalModalScreen, {
      globalModalScreenProps: {
        title: t('PairViaBluetooth-Success-TrackerConnected-Title'),
        description: t('PairViaBluetooth-Success-TrackerConnected-Desc'),
        image: AppAssets.images.trackers.pairSuccess,
        buttonTitle: t('Global-CTA-GoToHome'),
        action: () => navigation.navigate(Navigation.Home),
      },
    });

  /** Says what went wrong at the tracker; "Try again" on the card repeats the same step. */
  const report = (failure: unknown, step: () => Promise<void>) => {
    const card = errorCardOf(failure);
    failed.current = step;
    setTopError(card);
    if (!card) BannerNotification.genericError();
  };

  const registerTracker = async () => {
    // Taken before the long wait, so that the success page does not open over another place the
    // user has gone to meanwhile.
    const isStillHere = notePlace();
    await whileLoading(async () => {
      KTLRNLogger.info(
        'Brisko',
        `PAIR-VIA-BLUETOOTH: Start to process-tracker-registration for: ${bfn}, the pass-code is valid`,
      );
      try {
        // The order matters: if the connection fails, nothing is registered. The device is
        // released before the registration call, and the finally block releases it again for the
        // case that connecting threw.
        await connectTracker(await realConfig(trackerModel, bfn));
        await tearDownDevice();
        await register({deviceId, type: TrackerType.MVL_TRACKER, name: bfn, model: trackerModel});
      } catch (failure) {
        // Retrying starts at the check and not at the connection, so a passcode that was renewed
        // meanwhile is compared afresh.
        report(failure, checkPasscode);
      } finally {
        await tearDownDevice();
        KTLRNLogger.info('Brisko', `PAIR-VIA-BLUETOOTH: End to process-tracker-registration for: ${bfn}`);
      }
    });
    // Waits until the loader has ended, then shows the result.
    if (isRegistered.current && isStillHere()) showSuccess();
  };

  const checkPasscode = async () => {
    // The last try's message must not stand over a success.
    BannerNotification.endError();
    const {passcode, since} = shown.current;
    // The tracker's clock moves on while the user types. With "0930" set and 130 seconds passed,
    // (130000 + 5000) / 60000 is 2.25, so "0930", "0931" and "0932" are accepted and "0933" is
    // not.
    if (!hasBeenShown(typed.current, passcode, Date.now() - since)) {
      return BannerNotification.genericError(t('PairViaBluetooth-BannerError-IncorrectPasscode'));
    }
    // A model missing from the known list ends here, before any connection is made.
    if (!trackerModels.some(model => model.trackerModel === trackerModel))
      return BannerNotification.genericError(t('PairViaBluetooth-BannerError-SystemError'));
    await registerTracker();
  };

  const resendPasscode = () =>
    whileLoading(async () => {
      setTopError(undefined);
      try {
        // Connecting comes first, so a tracker out of reach fails before a new passcode is made.
        // If any step throws, the former passcode stays valid for the check.
        const session = await connectTracker(buildDummyConfig(trackerModel, bfn));
        const {randomTimestamp, generatedPasscode} = await generateRandomTimestampPasscode();
        await session.use(() => setTime(randomTimestamp));
        // Until then the tracker still shows the one before.
        shown.current = {passcode: generatedPasscode, since: Date.now()};
      } catch (failure) {
        report(failure, resendPasscode);
      } finally {
        await tearDownDevice();
      }
    });

  return {
    topError,
    clearError: () => setTopError(undefined),
    // The code must be stored before the check, which reads it from the ref, as does a later
    // retry.
    onInputCompletion: (code: string) => {
      typed.current = code;
      return checkPasscode();
    },
    resendPasscode,
    retry: async () => {
      setTopError(undefined);
      await failed.current?.();
    },
  };
}
