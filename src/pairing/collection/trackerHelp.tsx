/*
 * Offers help with the tracker: a page of contact details and a page that shows the FAQ on the
 * web. The contact page reads address, phone and FAQ link from the public settings and leaves out
 * a contact that has no text. It hands the FAQ link on as a route parameter, so the FAQ page reads
 * no settings itself.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {DASHBOARD_MANAGEMENT, USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {ParaSmall} from '../../ui/text/text';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {WebBrowser} from '../../ui/web/WebBrowser';

/**
 * Merges the route into the shared RouteParams type, so that navigation and ScreenProps know its
 * parameters. It has no effect at run time.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    MVLTrackerFaqScreen: {faqLink?: string};
  }
}

/** The setting holds a text for each language. Empty when it can't be read. */
export function phoneTextIn(setting: string | undefined, language: string): string {
  // Covers more than broken JSON: a text such as {} parses, but reading a language from its
  // missing value throws and ends in the catch as well.
  try {
    const {value} = JSON.parse(setting ?? '') as {value: Partial<Record<string, string>>};
    // English serves the languages outside the list, not gaps within it. With
    // {"value":{"en":"A","ms":"B"}}, 'ms' gives B and 'fr' gives A, but 'zh' gives an empty text.
    return (['ms', 'zh', 'ta'].includes(language) ? value[language] : value.en) ?? '';
  } catch {
    // The contact page tests this text before showing it, so an empty one hides the number
    // together with the note on call charges.
    return '';
  }
}

/** Open before a login, too. */
export function MVLTrackerContactUsScreen({navigation}: ScreenProps<'MVLTrackerContactUsScreen'>) {
  const {t, i18n} = useTranslation([DASHBOARD_MANAGEMENT, USER_MANAGEMENT]);
  const configs = useAppState('publicExternalConfigs');
  const email = configs.TAVR_APP_MVL_TRACKER_NEED_HELP_CONTACT_US_EMAIL;
  const phone = phoneTextIn(configs.TAVR_APP_MVL_TRACKER_NEED_HELP_CONTACT_US_PHONE, i18n.language);
  const faqLink = configs.TAVR_APP_MVL_TRACKER_NEED_HELP_FAQ_LINK;
  return (
    <Page title={t('ContactUs-AppHeader')} screenName="ContactUsScreen" contentStyle={styles.content}>
      <LinkInMiddleText
        firstHalfText={t('MVL-Tracker-GetHelp-FAQ-FirstHalfText')}
        linkText={t('MVL-Tracker-GetHelp-FAQ-Link-Text')}
        secondHalfText={t('MVL-Tracker-GetHelp-FAQ-SecondHalfText')}
        color={ColorName.Black}
        fontSize={14}
        lineHeight={19.6}
        onPress={() => navigation.navigate(Navigation.MVLTrackerFaqScreen, {faqLink})}
      />
      {email ? <TextWithLabel label={t('ContactUs-Resource-Email')} text={email} /> : null}
      {phone ? (
        <>
          <TextWithLabel label={t('ContactUs-Resource-Call')} text={phone} />
          <ParaSmall weight={FontWeight.Regular} text={t('MVL-Tracker-GetHelp-FAQ-Airtime-Charges')} />
        </>
      ) : null}
    </Page>
  );
}

/**
 * Opened without parameters, it still renders and passes an undefined address to the browser.
 */
export function MVLTrackerFaqScreen({route}: ScreenProps<'MVLTrackerFaqScreen'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  return (
    <Page title={t('MVL-Tracker-FAQ-AppHeader')} screenName="MVLTrackerFaqScreen" hideShadow hasOwnScrolling>
      <WebBrowser startUrl={route.params?.faqLink} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: defaultSpacing(SpacingType.Medium)},
});
