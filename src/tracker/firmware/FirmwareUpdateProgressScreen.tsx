/*
 * Shows how far a running firmware update has come, as a bar and a line of text above a warning
 * card. Mounting the screen is what starts the update: the hook it calls runs the transfer in an
 * effect and navigates to the outcome by itself. The screen keeps no state of its own, so each
 * percentage the hook reports redraws the bar and the text together.
 */
import React from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {keepsGrounds} from '../../native/contrastTheme';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {ThreeDots} from '../../ui/states/Loader';
import {Header1, ParaLarge} from '../../ui/text/text';
import {ColorName, FontWeight} from '../../ui/theme/theme';
import {pageStyles} from './pageStyles';
import {useFWUpdateProgressEffect} from './useFWUpdateProgressEffect';

/** Has no button: it leads on by itself. */
export function FirmwareUpdateProgressScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // Going back would unmount the hook, and an update whose page is gone before it has finished
  // opens no outcome.
  usePreventHardwareBackPressEffect();
  // The number is used as it comes, for the width and for aria-valuenow: 40 fills 40% of the bar
  // and is announced as 40 out of 100.
  const {progress, description} = useFWUpdateProgressEffect();
  return (
    <ScreenContainer>
      <ScrollView contentContainerStyle={pageStyles.page}>
        <Header1
          weight={FontWeight.ExtraBold}
          text={t('UpdateFitnessTracker-InProgress-Title')}
          textAlign="center"
        />
        <ThreeDots />
        <View
          {...keepsGrounds}
          style={styles.bar}
          role="progressbar"
          aria-label={t('UpdateFitnessTracker-InProgress-Title')}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={progress}
        >
          <View style={[styles.done, {width: `${progress}%`}]} />
        </View>
        <ParaLarge weight={FontWeight.SemiBold} text={description} textAlign="center" />
        <NudgeCard
          behaviour={{status: InfoType.Error}}
          title={t('UpdateFitnessTracker-InProgress-NudgeCard-Title')}
          description={t('UpdateFitnessTracker-InProgress-NudgeCard-Desc')}
          appAnalyticsId="FirmwareUpdateProgressScreen-UpdateFitnessTracker"
        />
      </ScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'stretch',
    height: 12,
    borderRadius: 4,
    overflow: 'hidden',
    // A fifth of the colour, as under the arcs: the page itself is linen.
    backgroundColor: `${ColorName.CuriousBlue}33`,
  },
  done: {height: 12, borderRadius: 4, backgroundColor: ColorName.CuriousBlue},
});
