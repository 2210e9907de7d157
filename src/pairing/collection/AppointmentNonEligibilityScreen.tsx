/*
 * Tells the user that an appointment can't be made, and why: a title, one bullet for each reason,
 * a help card with contact details and a single button. What is particular to the refusal arrives
 * in the route's view data, the button's callback included, so whoever navigates here decides
 * where the button leads. The help card takes nothing from the route and builds its lines from
 * translations and the customer service constants.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {CustomerService, handleCallCustomerCareCentre} from '../../core/customerService';
import type {ScreenProps} from '../../core/screenProps';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Page} from '../../ui/page/Page';
import {BulletPara} from '../../ui/text/BulletPara';
import {Header3, ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontType, FontWeight, SpacingType} from '../../ui/theme/theme';

export interface NonEligibleViewData {
  /**
   * Shown as it is, like the reasons. Only `primaryBtn` is a key that goes through `t`, so the
   * caller must pass these two already translated.
   */
  title: string;
  /**
   * Each reason also serves as the React key of its bullet, so the list must not hold the same
   * text twice. An empty list leaves just the title above the help card.
   */
  reasons: string[];
  /** A text key. */
  primaryBtn: string;
  /**
   * A function in route params can't be written to a link or to saved state, so this page has to
   * be opened by code in the running app.
   */
  onPressPrimaryBtn: () => void;
}

/**
 * Merges this page's params into the shared `RouteParams` interface, so that navigation to it is
 * checked against the view data.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    AppointmentNonEligibilityScreen: {viewData: NonEligibleViewData};
  }
}

const SCREEN_NAME = 'AppointmentNonEligibilityScreen';

export function AppointmentNonEligibilityScreen({route}: ScreenProps<'AppointmentNonEligibilityScreen'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  // The page has no fallback: opened without params, it throws here.
  const {title, reasons, primaryBtn, onPressPrimaryBtn} = route.params!.viewData;
  return (
    <Page title={t('MVL-Tracker-AppHeader')} screenName={SCREEN_NAME}>
      <Header3 weight={FontWeight.ExtraBold} text={title} />
      {reasons.map(reason => (
        <BulletPara key={reason} type={FontType.ParaMed} weight={FontWeight.Regular} text={reason} />
      ))}
      <CallUsCard />
      <NormalPrimaryButton
        text={t(primaryBtn)}
        appAnalyticsId="HomeScreen-AppointmentNonEligibility-GoToHome"
        onPress={onPressPrimaryBtn}
      />
    </Page>
  );
}

function CallUsCard() {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const title = t('AppointmentSupport-Collection-NotEligible-Help');
  // Renamed because the shorthand `{hotline}` below must match the placeholder's name in the
  // translated text.
  const {HOTLINE: hotline, EMAIL} = CustomerService;
  return (
    <NudgeCard
      icon={<WarningIcon />}
      title={title}
      appAnalyticsId={`${SCREEN_NAME}-${title}`}
      link={{
        text: t('Global-CTA-CallNow'),
        appAnalyticsId: `${SCREEN_NAME}-CallNow-Link`,
        onPress: () => void handleCallCustomerCareCentre(),
      }}
    >
      <View style={styles.lines}>
        <ParaSmall weight={FontWeight.Regular} text={t('AppointmentSupport-Card-NeedHelp-Desc2')} />
        <Contact label={t('AppointmentSupport-Card-NeedHelp-Desc2-Email')} text={EMAIL} />
        <Contact
          label={t('AppointmentSupport-Card-NeedHelp-Desc2-Call')}
          text={t('AppointmentSupport-Card-NeedHelp-Desc2-Call-Description', {hotline})}
        />
        <ParaSmall weight={FontWeight.Regular} text={t('AppointmentSupport-Card-NeedHelp-Desc2-Note')} />
      </View>
    </NudgeCard>
  );
}

/**
 * JSX drops the line break between the label and the text, so a space between them has to come
 * from the strings themselves.
 */
const Contact = ({label, text}: {label: string; text: string}) => (
  <ParaSmall weight={FontWeight.Regular}>
    <ParaSmall weight={FontWeight.ExtraBold} text={label} />
    {text}
  </ParaSmall>
);

const styles = StyleSheet.create({
  lines: {gap: defaultSpacing(SpacingType.Small), marginTop: defaultSpacing(SpacingType.Small)},
});
