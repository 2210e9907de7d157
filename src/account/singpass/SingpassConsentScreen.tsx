/*
 * Asks for consent before personal data is retrieved through Singpass, in words that depend on the
 * flow. The main button opens the address that useSingpassAuthEffect prepared, a link leads to the
 * page on data usage, and sign-up alone also offers the way to the login. The flow is handed on to
 * the data usage page so that its title matches this one.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {BulletPara} from '../../ui/text/BulletPara';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontType, FontWeight, SpacingType} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import {SINGPASS_PAGE_TITLE_MAP} from './singpassFlows';
import {useSingpassAuthEffect} from './useSingpassAuthEffect';

/** Where signing up, verifying and updating with Singpass begin. */
export function SingpassConsentScreen({navigation, route}: ScreenProps<'SingpassConsentScreen'>) {
  // The defaults cover missing params as well as single missing values: opened by name alone, this
  // is the sign-up flow with showBackButton false.
  const {userFlow = SingpassUserFlow.SIGNUP, showBackButton = false} = route.params ?? {};
  const {t} = useTranslation(USER_MANAGEMENT);
  const {singpassRegistrationAuthUrl} = useSingpassAuthEffect({userFlow});
  // Holds back the phone's back button, which would otherwise get round the choice made below
  // about showing a way back.
  usePreventHardwareBackPressEffect();

  // Verifying and updating share the other set of texts; only their titles differ.
  const isSignUp = userFlow === SingpassUserFlow.SIGNUP;
  // These are the points that vary. The last point, Description2, is appended while drawing, so
  // sign-up shows two bullets and the other flows three. Each translated point is also its React
  // key, so no two may read the same.
  const points = isSignUp
    ? [t('SingPassConsentScreen.Description1')]
    : [t('SingPassConsentScreen.VerifyFlowDescription1'), t('SingPassConsentScreen.VerifyFlowDescription2')];

  // Sign-up and update show the back button whatever the param says. The param still counts in
  // sign-up, because it is passed on to Login: with false, this page has a back button and Login
  // is told false.
  return (
    <Page
      title={t(SINGPASS_PAGE_TITLE_MAP[userFlow])}
      // A user who has to verify can go back only where there is a way back.
      showBackButton={userFlow === SingpassUserFlow.VERIFY ? showBackButton : true}
      screenName="SingpassConsentScreen"
    >
      <Image source={AppAssets.images.trackers.pairSuccess} style={styles.picture} />
      <Header2
        weight={FontWeight.ExtraBold}
        textAlign="center"
        text={isSignUp ? t('SingPassConsentScreen.Header') : t('SingPassConsentScreen.VerifyFlowheader')}
      />
      {[...points, t('SingPassConsentScreen.Description2')].map(point => (
        <BulletPara key={point} type={FontType.ParaMed} weight={FontWeight.SemiBold} text={`•${point}`} />
      ))}
      <LinkMedButton
        text={t('Global-Link-MyInfoDataUse', {symbol: '>'})}
        layout={styles.link}
        appAnalyticsId="SingPassConsentScreen-MyInfoDataUse"
        onPress={() => navigation.navigate(Navigation.SingpassDataUsageScreen, {userFlow})}
      />
      <NormalPrimaryButton
        text={t('Global-CTA-RetrieveMyInfo')}
        appAnalyticsId="SingPassConsentScreen-RetrieveMyInfo"
        onPress={() => void openLink(singpassRegistrationAuthUrl)}
      />
      {isSignUp ? (
        <View style={styles.login}>
          <ParaMed weight={FontWeight.SemiBold} text={t('SingPassConsentScreen.AlreadyHaveAnAccount')} />
          <LinkMedButton
            text={t('SingPassConsentScreen.LoginHere')}
            appAnalyticsId="SingpassConsentScreen-LoginHere"
            onPress={() => navigation.navigate(Navigation.Login, {showBackButton})}
          />
        </View>
      ) : null}
    </Page>
  );
}

/**
 * The login row may wrap, so a long translation moves the link to a second line instead of
 * squeezing it.
 */
const styles = StyleSheet.create({
  picture: {alignSelf: 'center'},
  link: {justifyContent: 'flex-start'},
  login: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: defaultSpacing(SpacingType.Smallest),
    paddingVertical: defaultSpacing(SpacingType.Small),
  },
});
