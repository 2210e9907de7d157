/*
 * Draws the cards for one step source: picture, name, connection badge and a link whose text and
 * action the caller gives. Trackers of type `MVL_TRACKER` get a second card with model, Bluetooth
 * name, warranty and, if there is one, the next collection date; Garmin gets an information card.
 * Everything shown comes from the record passed in, and nothing is stored here. The one side
 * effect is a banner when the collection date could not be fetched.
 */
import React, {Fragment, useEffect} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {pascalCase} from '../../core/text';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {ErrorBadge, SuccessBadge} from '../../ui/cards/badges';
import {CardWrapper, InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {BannerNotification} from '../../ui/overlays/banners';
import {Header2, ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {ActiveTracker} from '../activeTracker';
import {trackerModelToImageMap} from '../trackerModels';
import {TrackerModels, TrackerType} from '../vocabulary';

/**
 * The caller decides what counts as connected; it isn't worked out from the tracker. `link.text`
 * is shown and also goes, in Pascal case, into the analytics id, so a translated text gives
 * another id.
 */
interface TrackerManagementContentProps {
  tracker?: ActiveTracker | null;
  connected: boolean;
  link: {text: string; onPress: () => void};
}

/** The user's step source, in use or about to be. */
export function TrackerManagementContent({tracker, ...card}: TrackerManagementContentProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // Has to stay below `useTranslation`: React needs the same hooks in the same order on every
  // render, also while the tracker is still null.
  if (!tracker) return null;
  return (
    <>
      <TrackerCard tracker={tracker} {...card} />
      {tracker.type === TrackerType.MVL_TRACKER ? <TrackerDetails tracker={tracker} /> : null}
      {tracker.model === TrackerModels.GARMIN ? (
        <NudgeCard
          behaviour={{status: InfoType.Default}}
          testID="garmin-info-card"
          appAnalyticsId="TrackerManagementContent-GarminInfoCard"
          title={t('MyFitnessTracker-InfoCard-Garmin-Title')}
          description={t('MyFitnessTracker-InfoCard-Garmin-Desc')}
        />
      ) : null}
    </>
  );
}

/**
 * The intersection takes null and undefined out of `tracker`, so the card can read the record
 * without checking again.
 */
type TrackerCardProps = TrackerManagementContentProps & {tracker: ActiveTracker};

function TrackerCard({tracker, connected, link}: TrackerCardProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // A model that has no picture in the map gives undefined, and the card then shows name and badge
  // alone.
  const picture = trackerModelToImageMap[tracker.model];
  return (
    <CardWrapper appAnalyticsId="TrackerManagementContent-TrackerInfo-InfoCard">
      <View style={styles.tracker}>
        {picture ? (
          <Image
            source={picture}
            style={styles.picture}
            resizeMode="contain"
            accessibilityIgnoresInvertColors
          />
        ) : null}
        <View style={styles.name}>
          <Header2 weight={FontWeight.ExtraBold} text={tracker.displayInformation?.name} />
          {connected ? (
            <SuccessBadge text={t('Global-StatusLabel-Connected')} layout={styles.badge} />
          ) : (
            <ErrorBadge text={t('Global-StatusLabel-NotConnected')} layout={styles.badge} />
          )}
        </View>
      </View>
      <View style={styles.line} />
      <LinkMedButton
        text={link.text}
        testID="changeTrackerLink"
        appAnalyticsId={`MyFitnessTracker-TrackerInfo-${pascalCase(link.text)}`}
        onPress={link.onPress}
      />
    </CardWrapper>
  );
}

/**
 * A component of its own, so that `useCollectionDate` and its banner run only while a tracker of
 * type `MVL_TRACKER` is shown. A hook can't be called under a condition in the parent.
 */
function TrackerDetails({tracker}: {tracker: ActiveTracker}) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const isMultilingual = useFeatureFlag(featureToggleNames.multilingualToggle);
  const collectionDate = useCollectionDate(tracker);
  // Both keys are written out in full and only the label differs; the date in the row is the same.
  const collectionLabel = isMultilingual
    ? t('MyFitnessTracker-Label-NextTrackerCollectionDateV2')
    : t('MyFitnessTracker-Label-NextTrackerCollectionDate');
  // An empty or missing name or warranty date shows as '-', whereas a missing collection date
  // drops its whole row. The labels serve as React keys, so no two may be equal. Three rows get
  // two lines between them, as the first, with index 0, has none above it.
  const rows = [
    {label: t('MyFitnessTracker-Label-Model'), value: tracker.displayInformation?.name},
    {label: t('MyFitnessTracker-Label-BluetoothName'), value: tracker.name || '-'},
    {label: t('MyFitnessTracker-Label-WarrantyLastDate'), value: tracker.warrantyDate || '-'},
    ...(collectionDate ? [{label: collectionLabel, value: collectionDate}] : []),
  ];
  return (
    <CardWrapper appAnalyticsId="TrackerManagementContent-MVLTracker-InfoCard">
      <ParaSmall
        weight={FontWeight.ExtraBold}
        color={ColorName.LinenDark}
        text={t('MyFitnessTracker-Label-FitnessTrackerDetails')}
        accessibilityRole="heading"
      />
      {rows.map(({label, value}, index) => (
        <Fragment key={label}>
          {index ? <View style={styles.line} /> : null}
          <View style={styles.row}>
            <ParaSmall weight={FontWeight.SemiBold} color={ColorName.LinenDark} text={label} />
            <ParaMed weight={FontWeight.SemiBold} text={value} />
          </View>
        </Fragment>
      ))}
    </CardWrapper>
  );
}

/** When the user may have the next tracker. A date that the back end could not give is told by a banner. */
function useCollectionDate({deviceId, nextEligibleCollectionDate: date}: ActiveTracker): string | undefined {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {eligibilityBasedOnCollectionDateToggle: isShown} = useAppState(
    'appointmentBookingTogglesConfiguration',
  );
  // The back end puts the word 'ERROR' where the date would be. With the toggle off it is ignored,
  // so there is neither a banner nor a row.
  const hasFailed = isShown && date === 'ERROR';
  // In an effect, because a banner raised while rendering would come back with every render.
  // `deviceId` is among the dependencies so that a second tracker that also fails gets its own
  // banner, though `hasFailed` stays true.
  useEffect(() => {
    if (hasFailed) BannerNotification.genericError(t('MyFitnessTracker-Label-UnableToFetchCollectionDate'));
  }, [hasFailed, deviceId, t]);
  // With the toggle on, an ordinary date passes through unchanged as text. 'ERROR' and a toggle
  // that is off both give undefined, which leaves the row out.
  return isShown && !hasFailed ? date : undefined;
}

/**
 * Shared by the gap under the name, the margins of the line and the padding of the rows, so a
 * change here moves all three.
 */
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  tracker: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Medium)},
  picture: {width: 80, height: 80},
  name: {flex: 1, gap: small},
  badge: {alignSelf: 'flex-start'},
  line: {height: 1, marginVertical: small, backgroundColor: ColorName.Linen},
  row: {gap: 4, paddingTop: small},
});
