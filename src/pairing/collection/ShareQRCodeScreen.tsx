/*
 * Offers the user's QR code for sharing as a picture, with an invitation below the code. The
 * picture is made from real views drawn behind the visible page: `useShareCode` supplies the code,
 * the name and the ref that those views carry, and the page's main button calls its `share`. The
 * appointment type in the route words the invitation and decides where the back button leads.
 */
import React from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {SupportedLanguages} from '../../i18n/i18n';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {QrCode} from '../../ui/codes/Codes';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {AppointmentType} from './appointmentTypes';
import {InstructionsScreen} from './InstructionsScreen';
import {invitationText} from './invitation';
import {useShareCode} from './useShareCode';

/**
 * The type is optional. Without it, back is a plain step back and the invitation is worded with no
 * type.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    ShareQRCodeScreen: {appointmentType?: AppointmentType};
  }
}

/**
 * Partial because general support has no instructions page; its lookup gives undefined, and
 * `goBack` then makes no second move.
 */
const instructionsOf: Partial<
  Record<AppointmentType, 'AppointCollectorInstructionsScreen' | 'AppointExchangeInstructionsScreen'>
> = {
  [AppointmentType.Collection]: Navigation.AppointCollectorInstructionsScreen,
  [AppointmentType.Exchange]: Navigation.AppointExchangeInstructionsScreen,
};

/** Gives the user's code to whoever goes in their place. */
export function ShareQRCodeScreen({navigation, route}: ScreenProps<'ShareQRCodeScreen'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const type = route.params?.appointmentType;
  // Until there is a `qr`, the views are not mounted and `picture` points at nothing. A missing
  // name leaves out the invitation only. The view that holds the ref sets `collapsable` to false,
  // because Android may otherwise flatten it away and leave nothing to capture.
  const {qr, name, picture, share} = useShareCode();
  // The booking page's back handler can also lead here, so the instructions needn't be the
  // previous page; they are navigated to by name. The step back has to come first: in the other
  // order it would leave the instructions just opened.
  const goBack = () => {
    navigation.goBack();
    const instructions = type && instructionsOf[type];
    if (instructions) navigation.navigate(instructions);
  };
  // Keeps the accessibility texts of both buttons in English, while the visible labels follow the
  // user's language.
  const english = {lng: SupportedLanguages.EN};
  return (
    <View style={styles.screen}>
      {qr ? (
        // Behind the page: it only has to be drawn.
        <View style={styles.behind} aria-hidden importantForAccessibility="no-hide-descendants">
          <View ref={picture} collapsable={false} style={styles.picture}>
            <QrCode value={qr} size={300} quietZone={15} />
            {name ? <InvitationText name={name} type={type} /> : null}
          </View>
        </View>
      ) : null}
      <InstructionsScreen
        title={t('MVL-Tracker-AppHeader')}
        screenName="ShareQRCodeScreen"
        onBack={goBack}
        pageIcon={AppAssets.images.icons.shareQRCode}
        header={t('Global-ShareQRCode-Title')}
        instructions={
          <ParaMed
            weight={FontWeight.Regular}
            text={t('MVL-Tracker-ShareQR-Description')}
            textAlign="center"
          />
        }
        onNext={{
          text: t('MVL-Tracker-ShareQR-ButtonText'),
          accessibilityText: t('MVL-Tracker-ShareQR-ButtonText', english),
          appAnalyticsId: 'ShareQRCodeScreen-ShareQrCode',
          onPress: share,
        }}
        onCancel={{
          text: t('Global-CTA-BackToHome'),
          accessibilityText: t('Global-CTA-BackToHome', english),
          appAnalyticsId: 'ShareQRCode-BackToHome',
          onPress: () => navigation.navigate(Navigation.HomeScreen),
        }}
      />
    </View>
  );
}

function InvitationText({name, type}: {name: string; type?: AppointmentType}) {
  // The later spread wins, so values from the app state replace the built-in ones key by key, and
  // a key the state lacks keeps its built-in value.
  const configs = {...ExternalConfigs, ...useAppState('externalConfigs')};
  // `invitationText` reckons with a number of days, so a setting held as text, such as '15', is
  // turned into 15 first.
  const days = Number(configs.COB_PROFILE_QR_CODE_DAYS_BEFORE_EXPIRED);
  // In the phone's own font: browsers lose the app's while they take the picture.
  return <Text style={styles.invitation}>{invitationText({name, type, days})}</Text>;
}

/**
 * `picture` is as wide as the 300 of the QR code plus its padding on both sides: a padding of 16
 * would give 332. A change to the code's size has to be made here too. Its white background
 * becomes part of the shared picture. `behind` is positioned absolutely so that it takes no room
 * from the page.
 */
const styles = StyleSheet.create({
  screen: {flex: 1},
  behind: {position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center'},
  invitation: {fontSize: 14, lineHeight: 20},
  picture: {
    width: 300 + 2 * defaultSpacing(SpacingType.Medium),
    padding: defaultSpacing(SpacingType.Medium),
    backgroundColor: ColorName.White,
  },
});
