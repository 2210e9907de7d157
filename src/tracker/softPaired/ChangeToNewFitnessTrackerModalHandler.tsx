// Over the tabs: offers each newly issued tracker once, and lets the user sync the present one first.
import React, {useEffect, useState} from 'react';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {joinWithDelimiter} from '../../core/text';
import {isOnTop} from '../../api/presence';
import {BottomModal} from '../../ui/overlays/BottomModal';
import type {ActiveTracker} from '../activeTracker';
import {ConnectSoftPairedTrackerBottomModal} from './ConnectSoftPairedTrackerBottomModal';

interface Offer {
  softPairedTracker: ActiveTracker;
  currentTracker?: ActiveTracker;
}

/** Home's record as it was stored. Undefined when it has no tracker that wasn't offered yet. */
async function takeOffer(): Promise<Offer | undefined> {
  const record = await AsyncStorageUtils.getObject<{
    softPairedTracker?: ActiveTracker;
    trackerInfo?: ActiveTracker;
  }>(StorageKeys.DASHBOARD_DATA);
  const {softPairedTracker, trackerInfo: currentTracker} = record ?? {};
  if (!softPairedTracker) return undefined;
  const id = String(softPairedTracker.deviceId);
  if (id === (await AsyncStorageUtils.getText(StorageKeys.SOFT_PAIRED_TRACKER_ID))) return undefined;
  await AsyncStorageUtils.setObject(StorageKeys.SOFT_PAIRED_TRACKER_ID, id);
  return {softPairedTracker, currentTracker};
}

export function ChangeToNewFitnessTrackerModalHandler() {
  // The whole: a later record of home with another tracker changes some field, but none of its own.
  const appState = useAppState(fields => fields);
  const isOn = useFeatureFlag(featureToggleNames.tavrShowBottomModalToNudgeUserToHardPairTrackerToggle);
  const [offer, setOffer] = useState<Offer>();
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    // Whoever has gone on is offered it at home: each change of screen changes the state.
    if (!appState.hasTrackerDataReady || !isOnTop(Navigation.HomeScreen)) return;
    takeOffer().then(
      newOffer => {
        if (!newOffer) return;
        setOffer(newOffer);
        setIsShown(true);
      },
      error => KTLRNLogger.error('Brisko', {message: 'A new tracker could not be offered', error}),
    );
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
