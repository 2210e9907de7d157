import React, {useEffect, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargeLoadingButton, LargePrimaryButton, LinkDefaultButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {ActiveTracker} from '../activeTracker';
import {useTrackerSyncBar} from '../sync/useTrackerSyncBar';
import {SyncStatusText, TrackerModels} from '../vocabulary';
import {useRegisterTracker} from './useSoftPairedTracker';

interface SheetProps {
  currentTracker: ActiveTracker;
  softPairedTracker: ActiveTracker;
  onRegistered: () => void;
}

const FAILURES_BEFORE_SUPPORT = 2;
const errorTexts: readonly string[] = [SyncStatusText.GENERIC_ERROR, SyncStatusText.TRACKER_NOT_FOUND];

export function ConnectSoftPairedTrackerBottomModal({
  currentTracker,
  softPairedTracker,
  onRegistered,
}: SheetProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const sync = useTrackerSyncBar({trackerInfo: currentTracker});
  const failedRuns = useFailedRuns(sync);
  const register = useRegisterTracker(onRegistered);
  // Garmin sends its data by itself: there is nothing to wait for.
  const isSynced = sync.isSyncCompleted || currentTracker.model === TrackerModels.GARMIN;
  const trackerBFN = softPairedTracker.displayInformation?.name ?? softPairedTracker.name;
  const newTracker = t('ChangeToANewMVLFitnessTracker-NewTrackerBFN', {trackerBFN});

  return (
    <>
      <View style={styles.content}>
        <Image
          source={AppAssets.images.trackers.pairTracker}
          testID="image"
          accessibilityIgnoresInvertColors
        />
        {isSynced ? (
          <Header3
            weight={FontWeight.ExtraBold}
            text={newTracker}
            textAlign="center"
            testID="header3-trackerBFN"
          />
        ) : (
          <>
            <Header3
              weight={FontWeight.ExtraBold}
              text={t('ChangeToANewMVLFitnessTracker-Title')}
              textAlign="center"
              testID="header3"
            />
            <ParaMed
              weight={FontWeight.SemiBold}
              text={t('ChangeToANewMVLFitnessTracker-Desc')}
              textAlign="center"
              testID="paraMed-description"
            />
            {failedRuns ? (
              <SomethingWentWrongNudgeCard
                errorCount={sync.errorCount}
                showGetSupport={failedRuns > FAILURES_BEFORE_SUPPORT}
              />
            ) : (
              <ParaMed
                weight={FontWeight.ExtraBold}
                text={newTracker}
                textAlign="center"
                testID="paraMed-trackerBFN"
              />
            )}
          </>
        )}
      </View>
      {isSynced ? (
        <LargePrimaryButton
          text={t('ChangeToANewMVLFitnessTracker-ChangeToNewFitnessTracker-CTA')}
          testID="changeToNewTrackerButton"
          appAnalyticsId="HardPairTracker-ChangeToNewFitnessTracker-CTA"
          onPress={() => void register(softPairedTracker)}
        />
      ) : (
        <LargeLoadingButton
          text={sync.syncBtnText}
          loading={sync.isLoading}
          borderRadius={0}
          testID="syncButton"
          appAnalyticsId="ConnectSoftPairedTracker-TrackerSyncButton-CTA"
          onPress={() => void sync.startSync()}
        />
      )}
    </>
  );
}

/** Counts whatever the cause, unlike the bar's own count. */
function useFailedRuns({isLoading, syncStatusText}: ReturnType<typeof useTrackerSyncBar>): number {
  const [failedRuns, setFailedRuns] = useState(0);
  useEffect(() => {
    if (!isLoading && errorTexts.includes(syncStatusText)) setFailedRuns(count => count + 1);
  }, [isLoading, syncStatusText]);
  return failedRuns;
}

interface ErrorCardProps {
  errorCount?: number;
  showGetSupport?: boolean;
}

function SomethingWentWrongNudgeCard({errorCount = 0, showGetSupport = false}: ErrorCardProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const appAnalyticsId = joinWithDelimiter([
    'ConnectSoftPairedTrackerBottomModal',
    'SomethingWentWrongNudgeCard',
  ]);
  return (
    <NudgeCard
      behaviour={{status: InfoType.Default}}
      icon={<WarningIcon />}
      title={t('Global-Label-SthWentWrong')}
      description={t('ChangeToANewMVLFitnessTracker-SomethingWentWrong-Desc')}
      appAnalyticsId={appAnalyticsId}
    >
      {showGetSupport ? (
        <LinkDefaultButton
          text={t('Global-CTA-GetSupport')}
          layout={styles.support}
          appAnalyticsId={`${appAnalyticsId}-GetSupport`}
          onPress={() => NavigationService.navigate(Navigation.TrackerSupport, {errorCount})}
        />
      ) : null}
    </NudgeCard>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: medium, paddingHorizontal: medium, paddingBottom: medium},
  support: {justifyContent: 'flex-start', marginTop: defaultSpacing(SpacingType.Small)},
});
