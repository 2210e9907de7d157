/*
 * Shows one partner: what it offers, how to reach it, and at the bottom the section for linking an
 * account. The partner is fetched by the id in the route, and Page gets the request along with the
 * content, which stays empty until the partner is there. The fetched record is spread into the
 * header and the actions, while the login section takes the names from the route and just isLinked
 * from the record. Both the login section and the actions open the terms through one shared
 * function.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {openUrl} from '../../native/links';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {EmailIcon, PhoneIcon, TermsIcon, WebsiteIcon} from '../../ui/icons/detailIcons';
import {InfoIcon} from '../../ui/icons/marks';
import {BannerNotification} from '../../ui/overlays/banners';
import {ActionSection, ContentSection} from '../../ui/page/detailBlocks';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {Header2, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {PartnerLoginSection} from './PartnerLoginSection';
import {getFullImageUrl} from './partnerRules';
import {fetchPartnerDetail, type PartnerDetail} from './partnersApi';

declare module '../../core/screenProps' {
  interface RouteParams {
    /**
     * The id is what the partner is fetched by; the two names aren't shown by this page itself but
     * go on to the login section.
     */
    PartnerDetail: {partnerId: string; partnerDisplayName: string; partnerKeyName: string};
  }
}

const SCREEN_NAME = 'PartnerDetailScreen';

export function PartnerDetailScreen({navigation, route}: ScreenProps<'PartnerDetail'>) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  const {partnerId = '', partnerDisplayName = '', partnerKeyName = ''} = route.params ?? {};
  const [partner, fetch] = useGetApiEffect(fetchPartnerDetail, partnerId);
  // The terms open on the page that challenges use as well. Both places that call this are drawn
  // once the partner has loaded; if it has no address for its terms, that page shows its empty
  // view.
  const openTerms = () =>
    navigation.navigate(Navigation.ChallengeTerms, {termsAndConditionsUrl: partner?.termsConditionsUrl});
  // The key ties the login section to the partner: with another partnerId it is mounted anew and
  // keeps no state of the one before. The banner's address goes through getFullImageUrl first, and
  // without a banner no picture is passed.
  return (
    <Page
      title={t('PartnerDetails-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      request={fetch}
      backgroundType={BackgroundType.light}
      picture={partner?.bannerImageUrl ? getFullImageUrl(partner.bannerImageUrl) : undefined}
      contentStyle={styles.page}
      bottom={
        partner ? (
          <PartnerLoginSection
            key={partnerId}
            {...{partnerId, partnerDisplayName, partnerKeyName, openTerms}}
            isLinked={partner.isLinked}
            screenName={SCREEN_NAME}
          />
        ) : null
      }
      {...barColors}
    >
      {partner ? (
        <>
          <PartnerHeader {...partner} />
          <View style={styles.body}>
            <ContentSection title={t('PartnerDetails-Heading-About')} text={partner.about} />
            <ContentSection title={t('PartnerDetails-Heading-KeyDetails')} text={partner.details} />
            <PartnerActions {...partner} openTerms={openTerms} />
          </View>
        </>
      ) : null}
    </Page>
  );
}

/**
 * The card about the link follows isLinked from the fetched record, so it changes when the partner
 * is fetched again, not by a press here.
 */
function PartnerHeader({name, tagline, isLinked}: PartnerDetail) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  return (
    <View style={styles.header}>
      <Header2 weight={FontWeight.ExtraBold} text={name} />
      {tagline ? <ParaMed weight={FontWeight.Regular} color={ColorName.LinenDark} text={tagline} /> : null}
      {isLinked ? (
        <NudgeCard
          behaviour={{status: InfoType.Success}}
          icon={<InfoIcon />}
          title={t('PartnerDetails-Nudge-LinkedPartner')}
          appAnalyticsId={`${SCREEN_NAME}-PartnerContent-PartnerHeader-PartnerLinkedCard`}
        />
      ) : null}
    </View>
  );
}

/**
 * Opening can fail, for instance when the phone has no app for such an address. The rejection is
 * caught here and becomes a banner, so the rows can call this without waiting for it.
 */
const openOutside = (address: string) => void openUrl(address).catch(() => BannerNotification.genericError());

/**
 * Phone, email and website have a row if the partner gives them; the terms have theirs in any case
 * and come last, without a separator. A phone of 1234 opens tel:1234 and an email gets mailto: in
 * front, but the website is opened as it stands and has to bring its own scheme.
 */
function PartnerActions({phone, email, website, openTerms}: PartnerDetail & {openTerms: () => void}) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  return (
    <View>
      {phone ? (
        <ActionSection
          separator
          icon={<PhoneIcon width={16} height={16} />}
          text={phone}
          onPress={() => openOutside(`tel:${phone}`)}
          screenName={`${SCREEN_NAME}-Phone-Action`}
        />
      ) : null}
      {email ? (
        <ActionSection
          separator
          icon={<EmailIcon />}
          text={email}
          onPress={() => openOutside(`mailto:${email}`)}
          screenName="PartnerDetail-Email-Action"
        />
      ) : null}
      {website ? (
        <ActionSection
          separator
          icon={<WebsiteIcon />}
          text={t('Global-CTA-OfficialWebsite')}
          onPress={() => openOutside(website)}
          screenName={`${SCREEN_NAME}-OfficialWebsite-Action`}
        />
      ) : null}
      <ActionSection
        icon={<TermsIcon />}
        text={t('Global-Label-TermsAndConditions')}
        onPress={openTerms}
        screenName={`${SCREEN_NAME}-TermsAndConditions-Action`}
      />
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The page gives up its own padding and gap so that the header's background reaches the edges;
 * header and body each bring their padding instead.
 */
const styles = StyleSheet.create({
  page: {padding: 0, gap: 0},
  header: {padding: medium, gap: defaultSpacing(SpacingType.Small), backgroundColor: ColorName.Linen},
  body: {padding: medium},
});
