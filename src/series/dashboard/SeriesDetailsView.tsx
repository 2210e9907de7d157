/*
 * Lays out the overview of a series: name, notices, registration period, optional texts and ways
 * to get in touch. The details come from the caller and nothing is fetched here; sections whose
 * text is missing or empty are left out. Links inside the key details pass through
 * useKeyDetailsLink, which decides between a screen of the app and a web page.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {call, sendEmail} from '../../events/session/contacts';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {openUrl} from '../../native/links';
import {CalendarIcon, EmailIcon, PersonIcon, PhoneIcon, WebsiteIcon} from '../../ui/icons/detailIcons';
import {BannerNotification} from '../../ui/overlays/banners';
import {ActionSection, ContentSection, HeaderSection} from '../../ui/page/detailBlocks';
import {Html} from '../../ui/text/Html';
import {Header2} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import type {SeriesDetailsData} from '../seriesApi';
import {formatRegistrationPeriod} from './joining';
import {GAQInEligibleAlertCard, SeriesCompletedAlertBanner, SeriesInEligibleAlertCard} from './notices';

interface SeriesDetailsViewProps {
  details: SeriesDetailsData;
  isEligible: boolean;
  isSeriesEnded: boolean;
  needsDeclaration: boolean;
  hasRegistered: boolean;
}

/** What a series is about, and who can join it. */
export function SeriesDetailsView({details, ...state}: SeriesDetailsViewProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const openKeyDetailsLink = useKeyDetailsLink();
  const {name, eligibilityDescription, description, keyDetails} = details;
  return (
    <View style={styles.content}>
      <Header2 text={name} weight={FontWeight.ExtraBold} />
      <Notices name={name} {...state} />
      <View>
        <HeaderSection
          title={t('SeriesDetails-Label-RegistrationPeriod')}
          icon={<CalendarIcon />}
          text={formatRegistrationPeriod(details)}
        />
        {eligibilityDescription ? (
          <HeaderSection
            title={t('Global-Label-WhoCanJoin')}
            icon={<PersonIcon />}
            text={eligibilityDescription}
          />
        ) : null}
        {description ? (
          <ContentSection title={t('SeriesDetails-Heading-AboutThisSeries')} text={description} />
        ) : null}
        {keyDetails ? (
          <ContentSection title={t('SeriesDetails-Heading-KeyDetails')}>
            <Html html={keyDetails} onLinkPress={openKeyDetailsLink} />
          </ContentSection>
        ) : null}
        <Contacts {...details} />
      </View>
    </View>
  );
}

/**
 * Derived from the view's props, to keep the flags of both in step.
 */
type NoticesProps = Omit<SeriesDetailsViewProps, 'details'> & {name: string};

/**
 * Ineligibility outranks the declaration: a user who is not eligible and also lacks the
 * declaration sees only the ineligible card, since declaring wouldn't let them join. The completed
 * banner is independent and can stand above either card.
 */
function Notices({name, isEligible, isSeriesEnded, needsDeclaration, hasRegistered}: NoticesProps) {
  return (
    <>
      {isSeriesEnded ? <SeriesCompletedAlertBanner seriesName={name} /> : null}
      {isEligible && needsDeclaration ? (
        <GAQInEligibleAlertCard
          seriesName={name}
          appAnalyticsIdPrefix={hasRegistered ? 'Series-Overview' : 'Series-Registration'}
        />
      ) : null}
      {isEligible ? null : (
        <SeriesInEligibleAlertCard seriesName={name} appAnalyticsIdPrefix="Series-Registration" />
      )}
    </>
  );
}

/**
 * Each contact has its own row and is dropped when empty. Phone and email show the value itself,
 * the website a translated label. Opening the website is asynchronous and can fail, for example
 * when nothing can handle the address; the failure is caught and shown as a banner.
 */
function Contacts({phone, email, website}: Pick<SeriesDetailsData, 'phone' | 'email' | 'website'>) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <>
      {phone ? (
        <ActionSection
          text={phone}
          icon={<PhoneIcon width={16} height={16} />}
          separator
          onPress={() => call(phone)}
          screenName="Series-Registration-HelpLineLink"
        />
      ) : null}
      {email ? (
        <ActionSection
          text={email}
          icon={<EmailIcon />}
          separator
          onPress={() => sendEmail(email)}
          screenName="Series-Registration-SupportEmailAddress"
        />
      ) : null}
      {website ? (
        <ActionSection
          text={t('Global-CTA-OfficialWebsite')}
          icon={<WebsiteIcon />}
          separator
          onPress={() => void openUrl(website).catch(() => BannerNotification.genericError())}
          screenName="Series-Registration-OfficialWebsiteLink"
        />
      ) : null}
    </>
  );
}

/** "IN_APP_NAVIGATION|<screen>" leads to a screen of the app; only one is known so far. */
function useKeyDetailsLink() {
  const navigation = useScreenNavigation();
  // Makes a new function on each render, bound to the current navigation.
  return (url: string) => {
    // Everything without the marker is an ordinary link and leaves through openLink.
    if (!url.includes('IN_APP_NAVIGATION')) return void openLink(url);
    // The bar may arrive percent-encoded, in either case of the letter. "IN_APP_NAVIGATION%7C Abc"
    // becomes "IN_APP_NAVIGATION| Abc", is split at the bar, and its second part is trimmed to
    // "Abc". Without a bar the result is undefined.
    const screen = url.replace(/%7C/gi, '|').split('|')[1]?.trim();
    // An unknown or missing screen name does nothing, so a press on such a link has no effect. A
    // new target needs its own branch here.
    if (screen === Navigation.HealthDeclaration) navigation.navigate(Navigation.HealthDeclaration);
  };
}

/**
 * One value for padding and gap keeps the blocks as far from each other as from the edge.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({content: {padding: medium, gap: medium}});
