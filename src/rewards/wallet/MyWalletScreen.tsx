/*
 * Puts a tab bar over one content area. The selected tab lives in useWalletEffect: the bar reports
 * a choice through onSelect, and the same value then picks the content, so the two can't drift
 * apart. The feature flag decides which set of tabs the bar offers.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {PageTab} from '../../ui/tabs/PageTab';
import {ZCTransactionHistoryScreenV2} from '../history/ZCTransactionHistoryScreenV2';
import {MyWalletPageTabTypes} from '../vocabulary';
import {MyRewardsContent} from './MyRewardsContent';
import {MyZestCoinsContent} from './MyZestCoinsContent';
import {useWalletEffect} from './useWalletEffect';

const SCREEN_NAME = 'MyWalletScreen';
const {Wallet, Rewards, Vouchers, Transactions} = MyWalletPageTabTypes;

/**
 * Each label is a translation key, not finished text.
 */
const twoTabs = [
  {value: Wallet, label: 'MyRewards-TabLabel-Wallet'},
  {value: Rewards, label: 'MyRewards-TabLabel-Rewards'},
];
/**
 * Has no Rewards entry. With the flag on, useWalletEffect therefore turns a chosen Rewards into
 * Vouchers, so that the bar has a matching item to mark.
 */
const threeTabs = [
  {value: Wallet, label: 'MyRewards-TabLabel-Wallet-V2'},
  {value: Vouchers, label: 'MyRewards-TabLabel-Vouchers'},
  {value: Transactions, label: 'MyRewards-TabLabel-Transactions'},
];

/** The home of the Rewards tab. */
export function MyWalletScreen({navigation, route}: ScreenProps<'MyWallet'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {selectedTab, onSelect, hasThreeTabs} = useWalletEffect(navigation);
  return (
    <Page
      title={t('MyRewards-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      showBackButton={false}
      hasOwnScrolling
    >
      <PageTab
        items={hasThreeTabs ? threeTabs : twoTabs}
        selectedValue={selectedTab}
        onSelected={onSelect}
        appAnalyticsId={SCREEN_NAME}
      />
      <Content tab={selectedTab} />
    </Page>
  );
}

/**
 * Takes a plain string because the wanted tab can come from a route parameter. Rewards and
 * Vouchers are two names for the same list, and a value that matches no case falls through to the
 * coins content instead of leaving the page blank.
 */
function Content({tab}: {tab: string}) {
  if (tab === Rewards || tab === Vouchers) return <MyRewardsContent screenName={SCREEN_NAME} />;
  if (tab === Transactions) return <ZCTransactionHistoryScreenV2 />;
  return <MyZestCoinsContent screenName={SCREEN_NAME} />;
}
