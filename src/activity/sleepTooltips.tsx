// What explains sleep tracking: the small "i" beside a heading, and what its sheet says.
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {AnalyticsEvents, logAnalyticsEvent} from '../core/analytics';
import {AppConfig} from '../core/appConfig';
import {useAppState} from '../core/appState';
import {ExternalConfigs} from '../core/externalConfigs';
import {Navigation} from '../core/routeNames';
import type {ScreenNavigation} from '../core/screenProps';
import {joinWithDelimiter} from '../core/text';
import {COMMON, DASHBOARD_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {TavrLibSettings} from '../native/systemSettings';
import {LargePrimaryButton} from '../ui/buttons/buttons';
import {Touchable} from '../ui/buttons/Touchable';
import {NudgeCard} from '../ui/cards/NudgeCard';
import {InfoCircleIcon, WarningIcon} from '../ui/icons/marks';
import {BottomModalBox} from '../ui/overlays/BottomModalBox';
import {Header3, Para, ParaMed} from '../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontType, FontWeight, SpacingType} from '../ui/theme/theme';

type Navigate = ScreenNavigation['navigate'];

interface TooltipButtonProps {
  testID?: string;
  onPress: () => void;
  screenName: string;
}

export const TooltipButton = ({testID, onPress, screenName}: TooltipButtonProps) => (
  <InformationButton
    testID={testID}
    appAnalyticsId={joinWithDelimiter([screenName, 'TooltipButton'])}
    onPress={onPress}
  />
);

interface InformationButtonProps {
  testID?: string;
  appAnalyticsId: string;
  onPress: () => void;
}

const InformationButton = (props: InformationButtonProps) => (
  <Touchable {...props} accessibilityText="More information" reach={{vertical: 12, horizontal: 6}}>
    <View style={styles.icon}>
      <InfoCircleIcon width={16} height={16} />
    </View>
  </Touchable>
);

/** Opens the app-wide sheet with what it is given. */
export function SleepTooltipModal({appAnalyticsId, children}: {appAnalyticsId: string; children: ReactNode}) {
  const id = joinWithDelimiter([appAnalyticsId, 'SleepTooltipPopup']);
  return (
    <InformationButton
      testID="sleepTooltip"
      appAnalyticsId={id}
      onPress={() =>
        BottomModalBox.setupModal({
          showModal: true,
          showCancelButton: true,
          contentHeight: -1,
          closeOnBackPress: true,
          appAnalyticsId: id,
          children,
        })
      }
    />
  );
}

interface SleepTooltipContentProps {
  header: string;
  /** In place of the children. */
  subText?: string;
  children?: ReactNode;
  /** Offers to sync a sleep tracker. */
  onPress?: () => void;
  screenName: string;
  testID?: string;
}

export function SleepTooltipContent({
  header,
  subText,
  children,
  onPress,
  screenName,
  testID,
}: SleepTooltipContentProps) {
  const {t} = useTranslation(COMMON);
  return (
    <View testID={testID}>
      <View style={styles.sheet}>
        <Header3 weight={FontWeight.ExtraBold} text={header} textAlign="center" />
        {subText ? <ParaMed weight={FontWeight.SemiBold} text={subText} textAlign="center" /> : children}
      </View>
      {onPress ? (
        <LargePrimaryButton
          text={t('Global-CTA-SyncSleepTracker')}
          testID="sleep-data-modal-button"
          appAnalyticsId={joinWithDelimiter([screenName, 'SleepTooltip', 'SyncSleepTracker'])}
          onPress={onPress}
        />
      ) : null}
    </View>
  );
}

interface TooltipProps {
  navigate: Navigate;
  screenName: string;
}

/** A sentence with a link to the questions about sleep tracking. */
function SleepFaqLine({navigate, screenName, type = FontType.ParaMed}: TooltipProps & {type?: FontType}) {
  const {t} = useTranslation(COMMON);
  const externalConfigs = useAppState('externalConfigs');
  const open = () => {
    const eventName = joinWithDelimiter([screenName, 'SleepTooltipPopup', 'SleepTrackingFAQsLink']);
    logAnalyticsEvent({name: AnalyticsEvents.Clicked, params: {eventName}});
    BottomModalBox.hideModal();
    navigate(Navigation.WebPage, {
      targetUrl: externalConfigs.TAVR_APP_SLEEP_FAQ ?? ExternalConfigs.TAVR_APP_SLEEP_FAQ,
      title: 'ActivityHistory-Title-SleepTrackingFAQ',
    });
  };
  const look = {type, weight: FontWeight.SemiBold};
  return (
    <Para {...look} textAlign="center">
      {t('Global-HealthKitTooltip-SubText-Part1')}
      <Para
        {...look}
        text={t('Global-HealthKitTooltip-SubText-Part2')}
        color={defaultColor(ColorType.Primary, 0)}
        accessibilityRole="link"
        testID="clickable-link"
        onPress={open}
      />
      {t('Global-HealthKitTooltip-SubText-Part3')}
    </Para>
  );
}

export function NonSleepSupportedTrackerTooltipContent(props: TooltipProps) {
  const {t} = useTranslation([DASHBOARD_MANAGEMENT, COMMON]);
  return (
    <SleepTooltipContent
      header={t('Global-HealthKitTooltip-Header')}
      screenName={props.screenName}
      testID="sleepTooltipContent"
    >
      <SleepFaqLine {...props} />
    </SleepTooltipContent>
  );
}

/** How to let the app read all of the phone's health data. */
export function HealthKitTooltipContent({fallback, ...props}: TooltipProps & {fallback: ReactNode}) {
  return AppConfig.healthkitSleepDataToggle === 'true' ? <HealthKitGuide {...props} /> : fallback;
}

function HealthKitGuide(props: TooltipProps) {
  const {t} = useTranslation(COMMON);
  const look = {type: FontType.ParaMed, weight: FontWeight.SemiBold};
  const strong = (text: string, type = look.type) => (
    <Para type={type} weight={FontWeight.ExtraBold} text={text} />
  );
  return (
    <View>
      <View style={[styles.sheet, styles.guide]}>
        <Header3
          weight={FontWeight.ExtraBold}
          text={t('Global-HealthKitTooltip-Content-Header')}
          textAlign="center"
        />
        <Para {...look} text={t('Global-HealthKitTooltip-Content-Para1')} textAlign="center" />
        <Para {...look} testID="step-1">
          {`1. ${t('Global-HealthKitTooltip-Content-Step1-Part1')} `}
          {strong(t('Global-HealthKitTooltip-Content-Step1-Part2'))}
        </Para>
        <Para {...look} testID="step-2">
          {`2. ${t('Global-HealthKitTooltip-Content-Step2-Part1')}`}
          {strong(` “${t('Global-HealthKitTooltip-Content-Step2-TurnOnAll')}”`)}
          {` ${t('Global-HealthKitTooltip-Content-Step2-Part2')}`}
        </Para>
        <NudgeCard
          icon={<WarningIcon />}
          backgroundColor={defaultColor(ColorType.Base, 4)}
          appAnalyticsId={joinWithDelimiter([
            props.screenName,
            'HealthKitTooltipContent',
            'AppleWatchS3Nudge',
          ])}
        >
          <Para {...look} type={FontType.ParaSmall} testID="note">
            {`${t('Global-HealthKitTooltip-Content-AppleWatchS3Nudge-Part1')} `}
            {strong(t('Global-HealthKitTooltip-Content-AppleWatchS3Nudge-Part2'), FontType.ParaSmall)}
          </Para>
          <SleepFaqLine {...props} type={FontType.ParaSmall} />
        </NudgeCard>
      </View>
      <LargePrimaryButton
        text={t('Global-HealthKitTooltip-Button-Setting')}
        testID="go-to-settings-id"
        appAnalyticsId="HealthKitTooltip-Settings"
        onPress={() => void TavrLibSettings.openSettings()}
      />
    </View>
  );
}

export function showHealthKitTooltipModal(navigate: Navigate, screenName: string): void {
  const props = {navigate, screenName: joinWithDelimiter([screenName, 'showHealthKitTooltipModal'])};
  BottomModalBox.setupModal({
    showModal: true,
    showCancelButton: true,
    contentHeight: -1,
    closeOnBackPress: true,
    appAnalyticsId: 'HealthKitTooltipPopup',
    children: (
      <HealthKitTooltipContent {...props} fallback={<NonSleepSupportedTrackerTooltipContent {...props} />} />
    ),
  });
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  icon: {width: 32, height: 21, alignItems: 'center', justifyContent: 'center'},
  sheet: {alignItems: 'center', gap: medium, paddingHorizontal: medium, paddingBottom: medium},
  guide: {alignItems: 'stretch'},
});
