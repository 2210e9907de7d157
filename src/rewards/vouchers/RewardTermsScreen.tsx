/*
 * Fetches the address of the reward terms and opens it in a browser view within the page. Until
 * there is an address, FetchHandlerScreen stands in its place and gets the second value of the
 * same hook.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {WebBrowser} from '../../ui/web/WebBrowser';
import {walletApi} from '../walletApi';

export function RewardTermsScreen({route}: ScreenProps<'RewardTermsScreen'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // An empty address counts as none and keeps FetchHandlerScreen up.
  const [address, fetch] = useGetApiEffect(walletApi.fetchRewardTermsUrl);
  return (
    <Page
      title={t('RewardsT&C-AppHeader')}
      screenName="RewardTermsScreen"
      route={route}
      hideShadow
      hasOwnScrolling
    >
      {address ? <WebBrowser startUrl={address} /> : <FetchHandlerScreen fetch={fetch} />}
    </Page>
  );
}
