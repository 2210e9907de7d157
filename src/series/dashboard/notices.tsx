// What a series has to tell a user before anything else.
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoCard} from '../../ui/cards/Card';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {ProgressStarIcon} from '../../ui/progress/milestoneIcons';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';

/**
 * Shared by the notices below, which put the name of the series into their translated texts.
 */
interface NoticeProps {
  seriesName: string;
  /**
   * Tells apart the screens that show the same notice: the progress screen passes
   * "Series-Progress", and each id below is joined from this prefix and a name of its own.
   */
  appAnalyticsIdPrefix: string;
}

/** The user's health declaration doesn't allow taking part. */
export function GAQInEligibleAlertCard({seriesName, appAnalyticsIdPrefix}: NoticeProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const navigation = useScreenNavigation();
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={t('GAQInEligibleAlertCard-NudgeCard-ParaMed-Title', {seriesName})}
      description={t('GAQInEligibleAlertCard-NudgeCard-ParaSmall-description', {seriesName})}
      link={{
        text: t('GAQInEligibleAlertCard-NudgeCard-LinkDefaultButton'),
        // Navigates instead of replacing, so this screen stays in the stack and the user can come
        // back to the series after looking at the declaration.
        onPress: () => navigation.navigate(Navigation.HealthDeclaration),
        appAnalyticsId: joinWithDelimiter([appAnalyticsIdPrefix, 'ReviewHealthDeclarationLink']),
      }}
      appAnalyticsId={joinWithDelimiter([appAnalyticsIdPrefix, 'ReviewHealthDeclarationNudgeCard'])}
    />
  );
}

/** The series is for other people. */
export function SeriesInEligibleAlertCard({seriesName, appAnalyticsIdPrefix}: NoticeProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const navigation = useScreenNavigation();
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={t('SeriesDeepLink-InEligible-Header', {seriesName})}
      description={t('SeriesDeepLink-InEligible-Description')}
      link={{
        text: t('Global-CTA-ViewMore'),
        // Replaces this screen, so that going back doesn't lead to a series which the user can't
        // take part in. The notice above does the opposite, because there the user has something
        // to put right and return from.
        onPress: () => navigation.replace(Navigation.Programmes),
        appAnalyticsId: joinWithDelimiter([appAnalyticsIdPrefix, 'ReviewHealthDeclarationLink']),
      }}
      appAnalyticsId={joinWithDelimiter([appAnalyticsIdPrefix, 'SeriesInEligibleNudgeCard'])}
    />
  );
}

/**
 * Shown by the progress view once the series is over, whether all tasks are finished or the end
 * date has passed. It offers no link, so it needs neither navigation nor a prefix for its
 * analytics id.
 */
export function SeriesCompletedAlertBanner({seriesName}: Pick<NoticeProps, 'seriesName'>) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <InfoCard static borderRadius={Radius.Medium} appAnalyticsId="Series-Completed-AlertBanner">
      <View style={styles.row}>
        <ProgressStarIcon width={16} height={16} style={styles.star} />
        <View style={styles.texts}>
          <ParaMed
            weight={FontWeight.ExtraBold}
            text={t('SeriesCompleted-AlertBanner-Title', {seriesName})}
          />
          <ParaSmall weight={FontWeight.Regular} text={t('SeriesCompleted-AlertBanner-Description')} />
        </View>
      </View>
    </InfoCard>
  );
}

/**
 * The texts take the width that the star leaves, which lets a long series name wrap instead of
 * running out of the card. The star's top margin moves it down towards the first line of the
 * title.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Small)},
  star: {marginTop: 4},
  texts: {flex: 1, gap: 4},
});
