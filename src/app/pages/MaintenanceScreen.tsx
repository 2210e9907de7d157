import React from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {fetchBFFHealthApi} from '../../api/healthApi';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {isiPhoneX} from '../../ui/theme/deviceMetrics';
import {Header3, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

const SERVICE_IS_BACK = 200;

/** Stays until a return to the app finds the back end healthy again; there is no timer. */
export function MaintenanceScreen({navigation}: ScreenProps<typeof Navigation.MaintenanceScreen>) {
  const {t} = useTranslation(COMMON);

  const leaveWhenHealthy = async () => {
    try {
      const {data} = await fetchBFFHealthApi();
      // Not straight to the tabs: the user may be logged out, or on the way through verification or the terms.
      if (data?.code === SERVICE_IS_BACK) navigation.navigate(Navigation.Launch);
    } catch {
      // Still down, or no network: the next return to the app asks again.
    }
  };
  useAppStateEffect({onForeground: () => void leaveWhenHealthy()});

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.above} />
      <Image source={AppAssets.images.icons.techError} accessibilityIgnoresInvertColors />
      <Header3
        weight={FontWeight.ExtraBold}
        textAlign="center"
        layout={styles.heading}
        text={t('Maintenance-Header')}
      />
      <ParaMed weight={FontWeight.SemiBold} textAlign="center" text={t('Maintenance-Desc')} />
      <View style={styles.below} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 5)},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    marginVertical: defaultSpacing(isiPhoneX() ? SpacingType.Large : SpacingType.Medium),
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
  },
  above: {flex: 1},
  below: {flex: 2},
  heading: {marginVertical: defaultSpacing(SpacingType.Medium)},
});
