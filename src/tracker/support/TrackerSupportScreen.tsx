/*
 * Renders the help page for tracker trouble, whose layout depends on the count of Bluetooth
 * failures handed over with the route. From the threshold on, a card with the hotline replaces the
 * introductory paragraph and troubleshooting moves above the guidelines; below it the paragraph
 * stays and the guidelines lead. The page keeps no state of its own, so the layout follows from
 * the route at every render. The sections take no props: they fetch their own translations, and
 * the troubleshooting rows lead on to other screens.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {CustomerService, handleCallCustomerCareCentre} from '../../core/customerService';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {platformUtils} from '../../native/platform';
import {InfoType} from '../../ui/cards/CardWrapper';
import {ListRow} from '../../ui/cards/ListRow';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoIcon} from '../../ui/icons/marks';
import {Page} from '../../ui/page/Page';
import {BulletPara} from '../../ui/text/BulletPara';
import {Header2, Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontType, FontWeight, SpacingType} from '../../ui/theme/theme';

/**
 * Merges this route into the shared RouteParams, so that ScreenProps<'TrackerSupport'> knows the
 * type of its parameters. TrackerSyncBar passes its own error count under this name.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    TrackerSupport: {
      /** Bluetooth failures within the last hour. */
      errorCount?: number;
    };
  }
}

/**
 * Names the page and begins the analytics ids below, so a change here renames those ids too.
 */
const SCREEN_NAME = 'TrackerSupportScreen';
/** From here on the hotline comes first. */
const ERRORS_THAT_NEED_SUPPORT = 5;

export function TrackerSupportScreen({route}: ScreenProps<'TrackerSupport'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // Missing parameters or a missing count stand for 0. A count of 4 keeps the calm layout and 5
  // brings the hotline; a value that isn't a number becomes NaN, which compares as false and keeps
  // the calm layout as well.
  const needsSupport = Number(route.params?.errorCount ?? 0) >= ERRORS_THAT_NEED_SUPPORT;
  // Built anew at each render, because reverse() below turns the array round in place: a shared
  // array would flip back and forth from render to render. The keys let React move the two
  // sections instead of mounting them again when the order changes.
  const sections = [<Guidelines key="guidelines" />, <Troubleshooting key="troubleshooting" />];
  return (
    <Page title={t('TrackerSupport-AppHeader')} screenName={SCREEN_NAME} route={route}>
      <Header2 weight={FontWeight.ExtraBold} text={t('TrackerSupport-Title')} />
      {needsSupport ? (
        <HotlineCard />
      ) : (
        <ParaMed weight={FontWeight.Regular} text={t('TrackerSupport-Desc-Guideline')} />
      )}
      {needsSupport ? sections.reverse() : sections}
    </Page>
  );
}

function HotlineCard() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // The link's id is made from this one, so that a press can be traced to its card.
  const appAnalyticsId = joinWithDelimiter([SCREEN_NAME, 'Header', 'NeedSupportCard']);
  return (
    <NudgeCard
      behaviour={{status: InfoType.Default}}
      icon={<InfoIcon />}
      title={t('TrackerSupport-NudgeCard-Support-Title')}
      description={t('TrackerSupport-NudgeCard-Support-Desc', {
        hotline: CustomerService.HOTLINE,
      })}
      appAnalyticsId={appAnalyticsId}
      link={{
        text: t('Global-CTA-CallNow'),
        appAnalyticsId: joinWithDelimiter([appAnalyticsId, 'CallNowLink']),
        onPress: () => void handleCallCustomerCareCentre(),
      }}
    />
  );
}

function Troubleshooting() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const navigation = useScreenNavigation();
  // Gives ids such as TrackerSupportScreen-TroubleShoot-SendDiagnosticReports.
  const row = (name: string) => `${SCREEN_NAME}-TroubleShoot-${name}`;
  return (
    <View style={styles.section}>
      <Header3 weight={FontWeight.ExtraBold} text={t('TrackerSupport-Heading-Troubleshoot')} />
      <View>
        {platformUtils.isAndroid() ? (
          <ListRow
            text={t('TrackerSupport-ListItem-ClearBluetoothCache')}
            testID="clearCacheLink"
            appAnalyticsId={row('ClearBluetoothCache')}
            onPress={() => navigation.navigate(Navigation.TrackerClearBluetoothCache)}
          />
        ) : null}
        <ListRow
          text={t('TrackerSupport-ListItem-SendDiagnosticReports')}
          testID="sendDiagnosticReportLink"
          appAnalyticsId={row('SendDiagnosticReports')}
          onPress={() => navigation.navigate(Navigation.ReportIssue)}
        />
      </View>
    </View>
  );
}

/**
 * Translation keys in the order of display. They double as React keys, so they have to stay
 * unique; `as const` keeps their literal types.
 */
const guidelines = [
  'TrackerSupport-Guidelines-Para1',
  'TrackerSupport-Guidelines-Para2',
  'TrackerSupport-Guidelines-Para3',
] as const;

function Guidelines() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  return (
    <View style={styles.section}>
      <Header3 weight={FontWeight.ExtraBold} text={t('TrackerSupport-Heading-Guidelines')} />
      {guidelines.map(key => (
        <BulletPara key={key} type={FontType.ParaMed} weight={FontWeight.Regular} text={`•${t(key)}`} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small)},
});
