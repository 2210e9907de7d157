/*
 * Shows a centred title and picture with two buttons, all described by the caller through the
 * route parameters. The main button runs the caller's handler. The link below it leaves the page,
 * either one step back or to the home screen, depending on a feature flag. Nothing is fetched or
 * stored here, so what the page says and where it leads is decided by whoever navigates to it.
 */
import React from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {Header2} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

/**
 * What a caller must supply to open the page. The texts are translated here and not by the caller.
 */
export interface EligibleViewData {
  /** A text key, as is that of the button. */
  title: string;
  icon: ImageSourcePropType;
  primaryBtn: string;
  /**
   * Without a handler the button is still drawn, and pressing it does nothing.
   */
  onPressPrimaryBtn?: () => void;
}

/**
 * Registers the route's parameters in the shared map, which types both ScreenProps below and the
 * route's viewData.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    AppointmentEligibilityScreen: {viewData: EligibleViewData};
  }
}

/**
 * For example, "Confirm" gives "SelectAppointmentTypeScreen-BookingSupport-Confirm". The prefix is
 * fixed text and does not follow this component's name.
 */
const idOf = (button: string) => `SelectAppointmentTypeScreen-BookingSupport-${button}`;

/** The last page before the booking site. */
export function AppointmentEligibilityScreen({
  navigation,
  route,
}: ScreenProps<'AppointmentEligibilityScreen'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  // Decides both the wording and the target of the second button, so the two cannot disagree.
  const goesBack = useFeatureFlag(featureToggleNames.showBookingSGBackButtonToggle);
  // The exclamation mark only satisfies the compiler. Opening this route without viewData throws
  // here, before anything is drawn.
  const {title, icon, primaryBtn, onPressPrimaryBtn} = route.params!.viewData;
  return (
    <ScreenContainer>
      <RefreshableScrollView layout={styles.room} contentContainerStyle={styles.content}>
        <Header2 weight={FontWeight.ExtraBold} text={t(title)} textAlign="center" />
        <Image source={icon} accessibilityIgnoresInvertColors />
        <View style={styles.buttons}>
          <NormalPrimaryButton
            text={t(primaryBtn)}
            appAnalyticsId={idOf('Confirm')}
            onPress={() => onPressPrimaryBtn?.()}
          />
          {goesBack ? (
            <LinkMedButton
              text={t('Global-CTA-GoBack')}
              appAnalyticsId={idOf('GoBack')}
              onPress={() => navigation.goBack()}
            />
          ) : (
            <LinkMedButton
              text={t('Global-CTA-GoToHome')}
              appAnalyticsId={idOf('GoToHome')}
              onPress={() => navigation.navigate(Navigation.HomeScreen)}
            />
          )}
        </View>
      </RefreshableScrollView>
    </ScreenContainer>
  );
}

const large = defaultSpacing(SpacingType.Large);

/**
 * flexGrow lets the content fill the screen so that it can be centred, yet grow beyond it and
 * scroll when it is taller. The buttons stretch to the full width although the other items are
 * centred.
 */
const styles = StyleSheet.create({
  room: {flex: 1},
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: large, padding: large},
  buttons: {alignSelf: 'stretch', gap: large},
});
