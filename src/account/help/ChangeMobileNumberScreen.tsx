/*
 * Offers to fetch the user's data through Singpass, with a link to a page on how that data is
 * used. A hook builds the address for Singpass from the flow in the route and a flag for the
 * number update. The main button opens that address as a link, so the update itself goes on
 * outside this component.
 */
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {AppAssets} from '../../assets/AppAssets';
import {SupportedLanguages} from '../../i18n/i18n';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import {useSingpassAuthEffect} from '../singpass/useSingpassAuthEffect';

/**
 * Serves as route name in the props type, as the page's screen name and as prefix of both
 * analytics ids. Renaming it changes all of these together.
 */
const SCREEN_NAME = 'ChangeMobileNumberScreen';

/** Replaces the account's mobile number by the one that Singpass knows. */
export function ChangeMobileNumberScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // The route may come without parameters, and `userFlow` is then undefined. `GetHelpScreen`
  // passes SIGNUP.
  const {singpassRegistrationAuthUrl} = useSingpassAuthEffect({
    userFlow: route.params?.userFlow,
    isMobileNumberUpdateFlow: true,
  });
  // Overrides the app's language for the accessibility texts of both buttons, which are therefore
  // English whatever the visible text is. The link's accessibility text also drops the '>' sign.
  const english = {lng: SupportedLanguages.EN};
  return (
    <Page title={t('ChangedMobileNumber-AppHeader')} screenName={SCREEN_NAME} contentStyle={styles.content}>
      <Image source={AppAssets.images.icons.locked} />
      <Header2 weight={FontWeight.ExtraBold} textAlign="center" text={t('ChangedMobileNumber-Title')} />
      <ParaMed weight={FontWeight.SemiBold} textAlign="center" text={t('ChangedMobileNumber-Desc')} />
      <LinkMedButton
        text={t('Global-Link-MyInfoDataUse', {symbol: '>'})}
        accessibilityText={t('Global-Link-MyInfoDataUse', {symbol: '', ...english})}
        appAnalyticsId={`${SCREEN_NAME}-How your Myinfo data is used`}
        onPress={() =>
          navigation.navigate(Navigation.SingpassDataUsageScreen, {userFlow: SingpassUserFlow.VERIFY})
        }
      />
      <NormalPrimaryButton
        text={t('Global-CTA-RetrieveMyInfo')}
        accessibilityText={t('Global-CTA-RetrieveMyInfo', english)}
        layout={styles.button}
        appAnalyticsId={`${SCREEN_NAME}-Retrieve Myinfo with Singpass`}
        onPress={() => void openLink(singpassRegistrationAuthUrl)}
      />
    </Page>
  );
}

/**
 * The content is centred, which would shrink the button to its text; `stretch` gives it the full
 * width again.
 */
const styles = StyleSheet.create({
  content: {alignItems: 'center'},
  button: {alignSelf: 'stretch'},
});
