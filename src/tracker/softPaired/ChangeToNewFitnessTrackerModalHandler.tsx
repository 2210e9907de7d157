// Over the tabs: offers each newly issued tracker once, and lets the user sync the present one first.
import React, {useEffect, useState} from 'react';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, remember, StorageKeys} from '../../core/storage';
import {joinWithDelimiter} from '../../core/text';
import {isOnTop} from '../../api/presence';
import {BottomModal} from '../../ui/overlays/BottomModal';
import type {ActiveTracker} from '../activeTracker';
import {ConnectSoftPairedTrackerBottomModal} from './ConnectSoftPairedTrackerBottomModal';

/** The record that tells of a new tracker also opens home's own sheets. */
const HOME_SHEETS_FIRST_MS = 300;

interface Offer {
  softPairedTracker: ActiveTracker;
  currentTracker?: ActiveTracker;
}

/** Home's record as it was stored. Undefined when it has no tracker that wasn't offered yet. */
async function readOffer(): Promise<Offer | undefined> {
  const record = await AsyncStorageUtils.getObject<{
    softPairedTracker?: ActiveTracker;
    trackerInfo?: ActiveTracker;
  }>(StorageKeys.DASHBOARD_DATA);
  const {softPairedTracker, trackerInfo: currentTracker} = record ?? {};
  if (!softPairedTracker) return undefined;
  const offered = await AsyncStorageUtils.getText(StorageKeys.SOFT_PAIRED_TRACKER_ID);
  return String(softPairedTracker.deviceId) === offered ? undefined : {softPairedTracker, currentTracker};
}

export function ChangeToNewFitnessTrackerModalHandler() {
  // The whole: a later record of home with another tracker changes some field, but none of its own.
  const appState = useAppState(fields => fields);
  const isOn = useFeatureFlag(featureToggleNames.tavrShowBottomModalToNudgeUserToHardPairTrackerToggle);
  const [offer, setOffer] = useState<Offer>();
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    if (!appState.hasTrackerDataReady) return;
    const offerNewTracker = async () => {
      const newOffer = await readOffer();
      // Whoever has gone on, or reads another sheet, is offered it later: each change of screen changes the state.
      if (!newOffer || !isOnTop(Navigation.HomeScreen)) return;
      setOffer(newOffer);
      setIsShown(true);
      await remember(StorageKeys.SOFT_PAIRED_TRACKER_ID, String(newOffer.softPairedTracker.deviceId));
    };
    const timer = setTimeout(() => {
      offerNewTracker().catch(error =>
        KTLRNLogger.error('Brisko', {message: 'A new tracker could not be offered', error}),
      );
    }, HOME_SHEETS_FIRST_MS);
    return () => clearTimeout(timer);
  }, [appState]);

  const {currentTracker, softPairedTracker} = offer ?? {};
  if (!isOn || !currentTracker || !softPairedTracker) return null;
  const close = () => setIsShown(false);
  return (
    <BottomModal
      show={isShown}
      showCancelButton
      onCancel={close}
      appAnalyticsId={joinWithDelimiter(['DashboardScreen', 'ChangeToNewFitnessTrackerModalHandler'])}
    >
      <ConnectSoftPairedTrackerBottomModal
        currentTracker={currentTracker}
        softPairedTracker={softPairedTracker}
        onRegistered={close}
      />
    </BottomModal>
  );
}
