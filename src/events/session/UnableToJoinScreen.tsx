/*
 * Shows a fixed page that tells the user that joining isn't possible, with a picture, an
 * explanation and one button. It takes no props and fetches no data, so it looks the same for
 * every session. The button resets the navigation to the bottom tabs instead of going back a step.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {EVENT_MANAGEMENT, SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkLargeButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header1, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

/** The user's health declaration keeps them from a virtual session. */
export function UnableToJoinScreen() {
  const {t} = useTranslation([EVENT_MANAGEMENT, SCAN_QR_DATA_MANAGEMENT]);
  return (
    <Page
      title={t('EventDetails-AppHeader')}
      screenName="EventSessionDetailScreen"
      backgroundColor={defaultColor(ColorType.Secondary, 0)}
      contentStyle={styles.page}
    >
      <View style={styles.above} />
      <Header1
        text={t('EventCheckIn-Error-UnableToLogin-Title')}
        weight={FontWeight.ExtraBold}
        textAlign="center"
      />
      <View style={styles.picture}>
        <Image source={AppAssets.images.icons.userError} />
      </View>
      <ParaMed
        text={t('EventCheckIn-Error-UnableToLogin-Desc')}
        weight={FontWeight.SemiBold}
        textAlign="center"
      />
      <LinkLargeButton
        text={t('Global-CTA-GoToHome')}
        accessibilityText="Go to Home"
        appAnalyticsId="EventSessionDetailScreen-GoToHome"
        onPress={() => NavigationService.reset(Navigation.BottomTab)}
      />
      <View style={styles.below} />
    </Page>
  );
}

/**
 * The two empty views share whatever height the content leaves over in the ratio 1 to 2, so the
 * content sits above the middle. With 300 points to spare, `above` takes 100 and `below` 200.
 */
const styles = StyleSheet.create({
  page: {gap: defaultSpacing(SpacingType.Large)},
  above: {flex: 1},
  below: {flex: 2},
  picture: {height: 160, alignItems: 'center', justifyContent: 'center'},
});
