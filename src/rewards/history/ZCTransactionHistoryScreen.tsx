/*
 * Shows the transaction history as a page of its own, or forwards to the wallet's transactions tab
 * when a feature flag says so. On the page, an outer tab chooses between completed and pending,
 * and an inner one between earned and used. The selections and the data for both lists live in
 * useZCTransactionHistoryEffect; the components here only pass them down and report taps back.
 * When forwarding, the route's parameters are translated into those the wallet understands.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {ZC_TRANSACTION_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {PageTab} from '../../ui/tabs/PageTab';
import {SelectionTab} from '../../ui/tabs/SelectionTab';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {MyWalletPageTabTypes} from '../vocabulary';
import {CompletedTransactionsSectionList} from './CompletedTransactionsSectionList';
import {PendingTransactionsSectionList} from './PendingTransactionsSectionList';
import {useZCTransactionHistoryEffect} from './useZCTransactionHistoryEffect';
import {ZCHistoryType} from './zcTransactions';

/**
 * Merges this route into the shared RouteParams, which gives ScreenProps<'ZCTransactionHistory'>
 * its typed parameters. Both are optional, and so is the whole object.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    ZCTransactionHistory: {initialTab?: string; zcType?: string};
  }
}

/**
 * Begins the analytics IDs of this page and equals the constant in the V2 screen.
 */
const SCREEN_NAME = 'ZCTransactionHistoryScreen';

/** Where the wallet has a tab for the transactions, this page only leads to it. */
export function ZCTransactionHistoryScreen(props: ScreenProps<'ZCTransactionHistory'>) {
  const hasTab = useFeatureFlag(featureToggleNames.plenzaCappingRewardsHomeToggle);
  // Two components and not one with a branch, so that the history's hooks, and with them its
  // request, don't run when the page merely forwards.
  return hasTab ? <LeadToWallet {...props} /> : <History {...props} />;
}

function LeadToWallet({navigation, route}: ScreenProps<'ZCTransactionHistory'>) {
  // An effect event sees the current navigation and route without their becoming dependencies of
  // the effect below.
  const lead = useEffectEvent(() => {
    // It would stay behind as an empty page.
    if (navigation.canGoBack()) navigation.goBack();
    // Pending is a main tab on this page but one of three lists in the wallet, so it moves from
    // initialTab to zcType and outweighs what stood there. {initialTab: 'pending', zcType: 'used'}
    // gives 'pending', {initialTab: 'completed', zcType: 'used'} gives 'used', and no parameters
    // give undefined.
    navigation.navigate(Navigation.MyWallet, {
      defaultSelectedTab: MyWalletPageTabTypes.Transactions,
      zcType:
        route.params?.initialTab === ZCHistoryType.Pending ? ZCHistoryType.Pending : route.params?.zcType,
    });
  });
  // The empty dependencies tie this to mounting; on every render it would go back and navigate
  // again.
  useEffect(() => lead(), []);
  return null;
}

function History({route}: ScreenProps<'ZCTransactionHistory'>) {
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  // The hook takes these as starting values, so parameters that change later don't move the tabs.
  const history = useZCTransactionHistoryEffect(route.params ?? {});
  // Both lists are cut from the same reply, so changing tabs just changes state. Each list carries
  // its own header.
  return (
    <Page title={t('TransactionHistory-AppHeader')} screenName={SCREEN_NAME} route={route} hasOwnScrolling>
      <PageTab
        items={[
          {value: ZCHistoryType.Completed, label: t('TransactionHistory-TabLabel-Completed')},
          {value: ZCHistoryType.Pending, label: t('TransactionHistory-TabLabel-Pending')},
        ]}
        selectedValue={history.currentType}
        onSelected={history.selectHistoryType}
        appAnalyticsId={SCREEN_NAME}
      />
      {history.currentType === ZCHistoryType.Pending ? (
        <PendingTransactionsSectionList
          fetch={history.fetch}
          sections={history.dataPending}
          screenName={SCREEN_NAME}
          header={
            <PageHeader
              title={t('TransactionHistory-Heading-Pending')}
              subtitle={t('TransactionHistory-Desc-Pending')}
              appAnalyticsId={joinWithDelimiter([
                SCREEN_NAME,
                'Content',
                'PendingTransactionsSectionList',
                'Header',
                'Pending',
              ])}
              layout={styles.pendingHeader}
            />
          }
        />
      ) : (
        <CompletedTransactionsSectionList
          fetch={history.fetch}
          type={history.currentCompletedType}
          sections={history.data}
          header={
            <View style={styles.header}>
              <PageHeader
                title={t('TransactionHistory-Heading-Completed')}
                subtitle={t('TransactionHistory-Desc-Completed')}
                appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'Completed', 'PageHeader'])}
              />
              <SelectionTab
                items={[
                  {value: ZCHistoryType.Earned, label: t('TransactionHistory-SubtabLabel-Earned')},
                  {value: ZCHistoryType.Used, label: t('TransactionHistory-SubtabLabel-Used')},
                ]}
                selectedValue={history.currentCompletedType}
                didSelect={history.selectCompletedHistoryType}
                isStreched
                screenName={joinWithDelimiter([SCREEN_NAME, 'Completed'])}
              />
            </View>
          }
        />
      )}
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * `header` spaces a heading from the tabs below it; `pendingHeader` goes onto a lone PageHeader
 * and needs no gap.
 */
const styles = StyleSheet.create({
  header: {paddingHorizontal: medium, paddingTop: medium, gap: medium},
  pendingHeader: {paddingHorizontal: medium, paddingTop: medium},
});
