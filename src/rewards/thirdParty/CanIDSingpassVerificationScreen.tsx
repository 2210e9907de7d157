/*
 * Sends the user to the Singpass login before a redemption onto a new card goes on. The redemption
 * request arrives as a route parameter and is held here, unsent, while the user is away in the
 * login. When the login returns, useSingpassReturn's callback hands the request with the token and
 * state to SingpassTokenValidationScreen, which does the sending.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppConfig} from '../../core/appConfig';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useSingpassReturn} from '../../account/singpass/useSingpassReturn';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {platformUtils} from '../../native/platform';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import type {ThirdPartyRedeemRequest} from '../catalogue/catalogueApi';

declare module '../../core/screenProps' {
  interface RouteParams {
    CanIDSingpassVerificationScreen: {request: ThirdPartyRedeemRequest};
  }
}

/**
 * A function, so the address is put together at each press from the configuration as it stands
 * then. On iOS the first parameter reads includeAppLaunchUrl=true, elsewhere false; the second is
 * true on both.
 */
const loginUrl = () =>
  `${AppConfig.apiBaseUrl}/singpass/oauth/login-auth-url?includeAppLaunchUrl=${platformUtils.isiOS()}&includeNewAppLaunchUrl=true`;

/** A new transit card is topped up only for somebody who proves who they are. */
export function CanIDSingpassVerificationScreen({
  navigation,
  route,
}: ScreenProps<'CanIDSingpassVerificationScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const redeemRequestBody = route.params?.request;
  const {expectReturn} = useSingpassReturn(({success, authToken, state}) => {
    // A login without a request has nothing to redeem, so it goes back just as a failed one does.
    if (success && redeemRequestBody) {
      // The request goes on unchanged, under the name that the next screen's parameters declare.
      navigation.navigate(Navigation.SingpassTokenValidationScreen, {authToken, state, redeemRequestBody});
    } else navigation.goBack();
  });
  return (
    <Page
      title={t('CardDetails-CANID-SingpassVerification-Title')}
      screenName="CanIDSingpassVerificationScreen"
      route={route}
      contentStyle={styles.centred}
    >
      <View style={styles.picture}>
        <Image source={AppAssets.images.icons.locked} accessibilityIgnoresInvertColors />
      </View>
      <Header2
        weight={FontWeight.ExtraBold}
        text={t('CardDetails-CANID-SingpassVerification-Header')}
        textAlign="center"
      />
      <ParaMed
        weight={FontWeight.SemiBold}
        text={t('CardDetails-CANID-SingpassVerification-Description')}
        textAlign="center"
      />
      <NormalPrimaryButton
        text={t('CardDetails-CANID-SingpassVerification-ButtonText')}
        layout={styles.button}
        appAnalyticsId="CanIDSingpassVerificationScreen-LoginWithSingpass"
        onPress={() => {
          // Comes before the link is opened, so that the return is already expected when the user
          // leaves for the login.
          expectReturn();
          void openLink(loginUrl());
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  centred: {alignItems: 'center', justifyContent: 'center'},
  picture: {height: 180, justifyContent: 'center'},
  button: {alignSelf: 'stretch'},
});
