/*
 * Lists the safety guidelines of today's workout as cards, with a button that leads on to the
 * workout. The guidelines come from the series context and not from route parameters, so the task
 * has to be in the context before this screen opens. WorkoutDetailsScreen comes here only when the
 * workout has guidelines.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoCard} from '../../ui/cards/Card';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useSeriesContext} from '../SeriesContext';
import {workoutOf} from '../seriesState';

/** Read before every workout. */
export function SafetyDisclaimerScreen({navigation, route}: ScreenProps<'SafetyDisclaimerScreen'>) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  // Two fallbacks: a task that holds no workout, and a workout without guidelines, both give an
  // empty list, and the page then shows its heading and button alone. The default covers undefined
  // but not null.
  const {safetyDisclaimers = []} = workoutOf(useSeriesContext().todayTask) ?? {};
  // The cards keep the order of the list; sequence only serves as the key, so it has to differ
  // from card to card. A guideline without a picture gives its text the whole width.
  return (
    <Page title={t('Workout-AppHeader')} screenName="Workout-SafetyDisclaimers" route={route}>
      <View style={styles.head}>
        <Image source={AppAssets.images.series.redCaution} accessibilityIgnoresInvertColors />
        <Header2
          weight={FontWeight.ExtraBold}
          text={t('Workout-Title-SafetyGuidelines')}
          textAlign="center"
        />
      </View>
      {safetyDisclaimers.map(({title, description, imageUrl, sequence}) => (
        <InfoCard
          key={sequence}
          static
          borderColor={ColorName.LinenMedium}
          appAnalyticsId="Workout-SafetyDisclaimers-Card"
        >
          <View style={styles.row}>
            {imageUrl ? (
              <Image source={{uri: imageUrl}} style={styles.picture} accessibilityIgnoresInvertColors />
            ) : null}
            <View style={styles.texts}>
              <ParaMed weight={FontWeight.ExtraBold} text={title} />
              <ParaSmall weight={FontWeight.Regular} text={description} />
            </View>
          </View>
        </InfoCard>
      ))}
      <NormalPrimaryButton
        text={t('Workout-CTA-ReadyForWorkout')}
        onPress={() => navigation.navigate(Navigation.WorkoutScreen)}
        layout={styles.ready}
        appAnalyticsId="Workout-SafetyDisclaimers-IAmReadyButton"
      />
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * With flex 1 the texts take the width that the 80 wide picture leaves, and long ones wrap there.
 */
const styles = StyleSheet.create({
  head: {alignItems: 'center', gap: medium},
  row: {flexDirection: 'row', gap: medium},
  picture: {width: 80, height: 80},
  texts: {flex: 1, gap: 4},
  // Below the last guideline, however long they are; at the foot of the page when they are short.
  ready: {marginTop: 'auto'},
});
