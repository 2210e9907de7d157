// How linking a partner's account has ended.
import React from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON, PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import {BackgroundType, ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header1, ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {SuccessStarIllustration} from './SuccessStarIllustration';

/**
 * Parameters for both endings, filled in by finish in useConnectPartnerEffect. They are all
 * optional, so each screen has to cope without them.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    PartnerLinkingSuccessScreen: {successMessage?: string};
    PartnerLinkingErrorScreen: {
      errorTitle?: string;
      errorDescription?: string;
      /** To which trying again leads back. */
      partner?: RouteParams['PartnerDetail'];
    };
  }
}

/**
 * Returns a handler that resets navigation to a single route, the bottom tabs, instead of adding
 * one more screen on top of the finished linking.
 */
function useGoHome() {
  const {resetNavigation} = useResetNavigationEffect();
  return () => resetNavigation([{routeName: Navigation.BottomTab}]);
}

/**
 * Shows the message it is given, already translated and with the partner's name in it. The one way
 * on that it offers is the button to the home page.
 */
export function PartnerLinkingSuccessScreen({route}: ScreenProps<'PartnerLinkingSuccessScreen'>) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  const goHome = useGoHome();
  return (
    <ScreenContainer backgroundType={BackgroundType.light}>
      <ScrollView contentContainerStyle={styles.page}>
        <Header1 weight={FontWeight.ExtraBold} text={t('PartnerLogin-Success-Title')} textAlign="center" />
        <SuccessStarIllustration />
        <ParaLarge weight={FontWeight.SemiBold} text={route.params?.successMessage} textAlign="center" />
        <NormalPrimaryButton
          text={t('Global-CTA-GoToHome')}
          onPress={goHome}
          layout={styles.button}
          appAnalyticsId="PartnerLiningSuccess-GoToHome"
        />
      </ScrollView>
    </ScreenContainer>
  );
}

/**
 * Shows why linking failed and offers another try or the way home. A missing or empty title gives
 * way to a general one: parsePartnerReturn yields '' when the link carries a description alone,
 * which is why the fallback uses || and not ??.
 */
export function PartnerLinkingErrorScreen({navigation, route}: ScreenProps<'PartnerLinkingErrorScreen'>) {
  const {t} = useTranslation(COMMON);
  const goHome = useGoHome();
  const {errorTitle, errorDescription, partner} = route.params ?? {};
  // Leaves this screen first and then goes to the partner's detail page. Going back alone isn't
  // enough after a login in the web view, because PartnerLoginScreen lies directly beneath this
  // one. Without a partner, going back is all that happens.
  const tryAgain = () => {
    navigation.goBack();
    if (partner) NavigationService.navigate(Navigation.PartnerDetail, partner);
  };
  return (
    <FullScreen
      icon={<Image source={AppAssets.images.icons.techError} accessibilityIgnoresInvertColors />}
      headerText={errorTitle || t('Global-Label-SthWentWrong')}
      subheaderText={errorDescription}
      buttonText={t('Global-CTA-TryAgain')}
      onPress={tryAgain}
      link={{text: t('Global-CTA-GoToHome'), onPress: goHome}}
      screenName="PartnerLinkingErrorScreen"
    />
  );
}

/**
 * flexGrow lets a short page fill the height, so that its content is centred, while a longer one
 * can still scroll. The button's alignSelf overrides the centring and gives it the full width.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Largest),
    padding: defaultSpacing(SpacingType.Large),
  },
  button: {alignSelf: 'stretch'},
});
