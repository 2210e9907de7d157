/*
 * Draws the full-page Huawei texts and guards them behind a status request. One private page lays
 * out picture, paragraphs, an optional warning card, button and link; two exported views fill it,
 * one with fixed translated texts for a reminder, the other with texts from its caller. The status
 * page stands before either: it shows a spinner or error until the fetch has settled, then hands
 * over to its children.
 */
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {FullScreen} from '../../ui/page/FullScreen';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {BackgroundType, ScreenContainer} from '../../ui/page/ScreenContainer';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

interface HuaweiPageProps {
  header: string;
  /** Paragraphs. */
  body: string[];
  nudge?: string;
  ctaText: string;
  onPress: () => void;
  bottomLink?: {text: string; onPress: () => void};
  cardId: string;
}

/**
 * Each paragraph is its own React key, so the texts in body must differ from one another. The
 * screen name is fixed here; what callers pass as screenName goes into cardId alone, which matters
 * just when a nudge is shown.
 */
const HuaweiPage = ({header, body, nudge, ctaText, onPress, bottomLink, cardId}: HuaweiPageProps) => (
  <FullScreen
    backgroundType={BackgroundType.light}
    headerText={header}
    icon={
      <Image source={AppAssets.images.trackers.huaweiHealthIntegration} accessibilityIgnoresInvertColors />
    }
    buttonText={ctaText}
    onPress={onPress}
    link={bottomLink}
    screenName="HuaweiPrivacyTooltipsScreen"
  >
    <View style={styles.body}>
      {body.map(text => (
        <ParaLarge key={text} weight={FontWeight.SemiBold} text={text} textAlign="center" />
      ))}
      {nudge ? <NudgeCard icon={<WarningIcon />} description={nudge} appAnalyticsId={cardId} /> : null}
    </View>
  </FullScreen>
);

interface HuaweiTrackerReminderViewProps extends Pick<HuaweiPageProps, 'onPress' | 'bottomLink'> {
  screenName: string;
}

/** Connected, but Huawei gives nothing yet. */
export function HuaweiTrackerReminderView({screenName, ...rest}: HuaweiTrackerReminderViewProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  return (
    <HuaweiPage
      {...rest}
      header={t('PairFitnessApps-HuaweiHealth-PrivacyCheck-Header')}
      body={[
        t('PairFitnessApps-HuaweiHealth-PrivacyCheck-Para1'),
        t('PairFitnessApps-HuaweiHealth-PrivacyCheck-Para2'),
      ]}
      nudge={t('PairFitnessApps-HuaweiHealth-PrivacyCheck-DelayMessage')}
      ctaText={t('PairFitnessApps-HuaweiHealth-PrivacyCheck-Button')}
      cardId={joinWithDelimiter([screenName, 'HuaweiTrackerReminderView', 'Card'])}
    />
  );
}

/**
 * The caller gives one optional paragraph instead of a list, and a screen name from which the card
 * id is built.
 */
interface HuaweiPrivacyTooltipViewProps extends Omit<HuaweiPageProps, 'body' | 'cardId'> {
  body?: string;
  screenName: string;
}

/**
 * A missing or empty body becomes an empty list, so no blank paragraph takes up a gap above the
 * nudge.
 */
export const HuaweiPrivacyTooltipView = ({body, screenName, ...rest}: HuaweiPrivacyTooltipViewProps) => (
  <HuaweiPage
    {...rest}
    body={body ? [body] : []}
    cardId={joinWithDelimiter([screenName, 'HuaweiPrivacyTooltipView', 'Card'])}
  />
);

interface HuaweiStatusPageProps {
  fetch: ApiFetchState;
  screenName: string;
  /** Once the status is known. */
  children: ReactNode;
}

/**
 * Children are not mounted while the fetch loads or has failed, so their effects can't run before
 * the status is there.
 */
export const HuaweiStatusPage = ({fetch, screenName, children}: HuaweiStatusPageProps) =>
  fetch.isLoading || fetch.isError ? (
    <ScreenContainer>
      <NavigationBar title="HUAWEI Health" showBackButton screenName={screenName} />
      <FetchHandlerScreen fetch={fetch} />
    </ScreenContainer>
  ) : (
    children
  );

const styles = StyleSheet.create({
  body: {gap: defaultSpacing(SpacingType.Medium), marginBottom: defaultSpacing(SpacingType.Large)},
});
