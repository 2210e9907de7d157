import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../../core/routeNames';
import {useScreenNavigation} from '../../../core/screenProps';
import {joinWithDelimiter} from '../../../core/text';
import {CHALLENGE_MANAGEMENT, DASHBOARD_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {CardTitle, CardUrl} from '../../../ui/cards/cardParts';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {ImageCard} from '../../../ui/cards/imageCards';
import {defaultSpacing, SpacingType} from '../../../ui/theme/theme';
import {passportPicture} from './passportPictures';
import {ChallengeMetrics} from './passportRules';

interface TotalStampsProps {
  metric: string;
  total: number;
  /** The count begins anew each day or week. */
  resetLimit?: boolean;
  isOneDay: boolean;
  registeredDate: string;
  screenName: string;
}

const NAMESPACES = [CHALLENGE_MANAGEMENT, DASHBOARD_MANAGEMENT] as const;

export function TotalStamps({metric, screenName, ...count}: TotalStampsProps) {
  const {t} = useTranslation(NAMESPACES);
  const navigation = useScreenNavigation();
  return (
    <ImageCard
      behaviour={{status: InfoType.Default}}
      imageSource={passportPicture(metric, 'Collected') as number}
      imageWidth={42}
      imageHeight={42}
      resizeMode="contain"
      testID="PassportTotalStamps"
      appAnalyticsId={joinWithDelimiter([screenName, 'TotalStamps-ImageCard'])}
    >
      <CardTitle text={useTotalText(count)} />
      {metric === ChallengeMetrics.MEAL_LOG ? (
        <View style={styles.link}>
          <CardUrl
            text={t('TotalStamps-Link-LogYourMealToday')}
            onPress={() => navigation.navigate(Navigation.MealLog)}
            appAnalyticsId={joinWithDelimiter([screenName, 'TotalStamps-LogYourMealsToday'])}
          />
        </View>
      ) : null}
    </ImageCard>
  );
}

function useTotalText({
  total,
  resetLimit,
  isOneDay,
  registeredDate,
}: Omit<TotalStampsProps, 'metric' | 'screenName'>) {
  const {t} = useTranslation(NAMESPACES);
  if (!total) return t('TotalStamps-Card-Title-NoStamp');
  const stamps = t('Home-ChallengeProgress-Label-Stamp', {count: total});
  const description = `${t('TotalStamps-Card-Title-CollectedStamp-Desc')} ${stamps}`;
  if (resetLimit) {
    const period = isOneDay
      ? t('Home-DailyProgress-Label-Today')
      : t('Home-ChallengeProgress-Label-ThisWeek');
    return `${description} ${period}`;
  }
  return registeredDate
    ? t('TotalStamps-Card-Title-CollectedStamp', {description, registeredDate})
    : description;
}

const styles = StyleSheet.create({
  link: {alignItems: 'flex-start', marginTop: defaultSpacing(SpacingType.Small)},
});
