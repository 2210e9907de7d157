/*
 * Offers a firmware update once the tracker has been synced and its battery is known to be
 * sufficient. The sync bar reports its states to a handler, which may read the battery again and
 * then wait before it unlocks the update button. Accepting hands the tracker, the firmware and the
 * current version to the progress screen; declining goes one step back. The shared tracker state
 * is held at IDLE while the screen is mounted, and the sync on this page is followed in local
 * state.
 */
import React, {useEffect, useRef, useState} from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {useAppState, useAppStateSetters} from '../../core/appState';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkLargeButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header1, ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {delay, DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN} from '../deviceSession';
import {checkTrackerBattery} from '../hardwareInfo';
import {TrackerSyncBar} from '../sync/TrackerSyncBar';
import type {FirmwareUpdate} from './firmwareRoutes';
import {pageStyles} from './pageStyles';

/**
 * Compared with a strict less-than: 50 allows the update, 49 doesn't.
 */
const ENOUGH_BATTERY = 50;
const {IDLE, SYNCING} = TRACKER_STATE;

/** Syncs the tracker first: an update may cost what it still holds. */
export function UpdateTrackerFirmwareScreen({
  navigation,
  route: {params},
}: ScreenProps<'UpdateTrackerFirmwareScreen'>) {
  usePreventHardwareBackPressEffect();
  useIdleTrackerState();
  // The offer is a component of its own, so its hooks first run when there are parameters to take
  // their initial values from.
  return params ? (
    <UpdateOffer
      {...params}
      start={update => navigation.navigate(Navigation.FirmwareUpdateProgressScreen, update)}
      leave={navigation.goBack}
    />
  ) : null;
}

/** Home shows its sync until somebody says that it is over; here another one begins. */
function useIdleTrackerState(): void {
  const trackerState = useAppState('trackerState');
  const {setTrackerState} = useAppStateSetters();
  // The state is a dependency as well as the target: when something sets another value while the
  // screen is mounted, the effect runs again and puts IDLE back.
  useEffect(() => setTrackerState(IDLE), [trackerState, setTrackerState]);
}

interface UpdateOfferProps extends FirmwareUpdate {
  batteryPercentage?: number;
  getBatteryLevel: boolean;
  start: (update: FirmwareUpdate) => void;
  leave: () => void;
}

/**
 * Battery props and callbacks are split off, so that what remains in update is a plain
 * FirmwareUpdate, just what the progress screen takes as its parameters.
 */
function UpdateOffer({batteryPercentage, getBatteryLevel, start, leave, ...update}: UpdateOfferProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {activeTracker} = update;
  // Starts as SYNCING, before the bar has reported anything, so both buttons are locked from the
  // first render.
  const [state, setState] = useState(SYNCING);
  // A missing reading counts as 0: the warning shows and the update stays disabled until a check
  // gives at least 50.
  const [battery, setBattery] = useState(batteryPercentage ?? 0);
  const isBatteryLow = battery < ENOUGH_BATTERY;
  // A ref, because followSync has to see the number of the moment after its awaits; a state value
  // would be the one from the render it began in.
  const newestReport = useRef(0);

  // Numbers each report so that an older one can't unlock the page. If report 1 is still waiting
  // when report 2 arrives, it resumes with 1 against 2 and leaves the state alone.
  const followSync = async (reported: TRACKER_STATE) => {
    const self = ++newestReport.current;
    KTLRNLogger.info('Brisko', `state: ${reported}`);
    // Other states are taken over at once. They keep the update disabled, and unless the state is
    // SYNCING they let the user leave.
    if (reported !== IDLE || !getBatteryLevel) return setState(reported);
    // The sync is over, but the battery check and the wait after it need the tracker undisturbed,
    // so the buttons stay locked.
    setState(SYNCING);
    const reading = await checkTrackerBattery(activeTracker);
    // Without a reading the level known so far stands.
    if (reading) setBattery(reading.batteryLevel);
    // The update has to find the tracker, which the check has just let go.
    await delay(DELAY_FOR_TRACKER_TO_BE_READY_FOR_BLE_SCAN);
    if (self === newestReport.current) setState(IDLE);
  };

  return (
    <ScreenContainer>
      <ScrollView contentContainerStyle={pageStyles.page}>
        <Header1 weight={FontWeight.ExtraBold} text={t('UpdateFitnessTracker-Title')} textAlign="center" />
        <Image source={AppAssets.images.trackers.pairTracker} accessibilityIgnoresInvertColors />
        <ParaLarge weight={FontWeight.SemiBold} text={t('UpdateFitnessTracker-Desc')} textAlign="center" />
        <TrackerSyncBar
          trackerInfo={activeTracker}
          showAutoSync
          onSyncCompleted={reported => void followSync(reported)}
        />
        {isBatteryLow ? (
          <NudgeCard
            behaviour={{status: InfoType.Error}}
            layout={styles.card}
            title={t('UpdateFitnessTracker-NudgeCard-UnableToUpdate-Title')}
            description={t('UpdateFitnessTracker-NudgeCard-UnableToUpdate-Desc')}
            appAnalyticsId="UpdateTrackerFirmwareScreen-DisplayBatteryAlertMessage-NudgeCard"
          />
        ) : null}
        <NormalPrimaryButton
          text={t('UpdateFitnessTracker-CTA-Update')}
          disabled={state !== IDLE || isBatteryLow}
          layout={pageStyles.button}
          appAnalyticsId="UpdateTracker-Firmware-Update"
          onPress={() => start(update)}
        />
        <LinkLargeButton
          text={isBatteryLow ? t('UpdateFitnessTracker-CTA-TryLater') : t('Global-CTA-MaybeLater')}
          disabled={state === SYNCING}
          appAnalyticsId="UpdateTracker-Firmware-GoBack"
          onPress={leave}
        />
      </ScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  card: {alignSelf: 'stretch'},
});
