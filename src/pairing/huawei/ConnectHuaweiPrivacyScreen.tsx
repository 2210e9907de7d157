/*
 * Shows a web page for Huawei's privacy settings beneath a card that says what to press there. The
 * address comes from the settings, is logged in the form addressToLog gives it, and is then handed
 * to the web view. Nothing here reads a result from that page, so the Done button leads home
 * whether or not the user changed anything.
 */
import React, {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {Page} from '../../ui/page/Page';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {WebViewWithoutCache} from '../../ui/web/WebViewWithoutCache';
import {NoticeAbovePage} from '../NoticeAbovePage';
import {addressToLog} from '../oauth/oauthAddress';

/** Huawei's own settings, where the user shares the data. The page can't tell when that is done. */
export function ConnectHuaweiPrivacyScreen({navigation}: ScreenProps<'ConnectHuaweiPrivacy'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // The later spread wins: a value from the app state replaces the one in ExternalConfigs, which
  // remains for keys the state lacks.
  const configs = {...ExternalConfigs, ...useAppState('externalConfigs')};
  const address = configs.TAVR_APP_HUAWEI_HEALTH_PRIVACY;
  // Tied to the address, so other renders don't log it again, while a changed setting does.
  useEffect(
    () => KTLRNLogger.info('Brisko', `Opening Webview url: ${addressToLog('Huawei', address)}`),
    [address],
  );
  // The page's own back button is hidden, so this is the way out that the page offers.
  const done = {
    text: t('Global-CTA-Done'),
    testID: 'done-button',
    actionName: 'done',
    // Goes to home by name instead of one step back, so the user doesn't land on the check or
    // tooltip page that led here.
    onPress: () => navigation.navigate(Navigation.HomeScreen),
  };
  return (
    <Page
      title="HUAWEI Health"
      screenName="ConnectHuaweiPrivacyScreen"
      showBackButton={false}
      actionButton={done}
      hasOwnScrolling
    >
      <NoticeAbovePage>
        <NudgeCard
          title={t('PairFitnessApps-HuaweiHealth-Connect-Title')}
          appAnalyticsId="ConnectHuaweiPrivacy-Card"
        >
          <Instruction
            testID="HuaweiHealthConnectPara1"
            before={t('PairFitnessApps-HuaweiHealth-Connect-Para1-Part1')}
            // As it stands on Huawei's page, in every language.
            strong=" “Link”"
            after={t('PairFitnessApps-HuaweiHealth-Connect-Para1-Part2')}
          />
          <Instruction
            testID="HuaweiHealthConnectPara2"
            before={t('PairFitnessApps-HuaweiHealth-Connect-Para2-Part1')}
            strong={` ${t('PairFitnessApps-HuaweiHealth-Connect-Done')} `}
            after={t('PairFitnessApps-HuaweiHealth-Connect-Para2-Part2')}
          />
        </NudgeCard>
      </NoticeAbovePage>
      <WebViewWithoutCache url={address} />
    </Page>
  );
}

/**
 * The three parts are joined without separators, so the spaces belong in the texts. That is why
 * one caller wraps its bold part in spaces and the other starts it with one.
 */
interface InstructionProps {
  before: string;
  strong: string;
  after: string;
  testID: string;
}

/**
 * The bold part sits inside the outer paragraph, so that the three parts read as one sentence.
 */
const Instruction = ({before, strong, after, testID}: InstructionProps) => (
  <ParaMed weight={FontWeight.Regular} testID={testID} layout={styles.instruction}>
    {before}
    <ParaMed weight={FontWeight.ExtraBold} text={strong} />
    {after}
  </ParaMed>
);

/**
 * Instruction stands above this constant, which works because it reads the styles when it renders,
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  instruction: {marginTop: defaultSpacing(SpacingType.Small)},
});
