/*
 * Joins two independent requests, coins and transit top-ups, into one object ready for display.
 * Missing values become 0 or empty lists here, so the view needs no null checks. Reward categories
 * are also copied into the shared app state.
 */
import {useEffect} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {commaSeparateDigits} from '../../core/text';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {walletApi, type ZestCoinsInfo} from '../walletApi';

/**
 * An entry without an amount counts as 0: amounts of 50, none and 1200 add up to 1250.
 */
const expiringTotal = (expiry: ZestCoinsInfo['expiry'] = []): number =>
  expiry.reduce((total, {zestCoins}) => total + (zestCoins ?? 0), 0);

export function useMyZestcoinsEffect() {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {setRewardsCategoriesSummary} = useAppStateSetters();
  const [info, fetch] = useGetApiEffect(walletApi.getZestCoinsInfo);
  const [transitLinks, transitFetch] = useGetApiEffect(walletApi.getTransitLinkRedemption);

  useRefocusEffect(() => {
    fetch.retry();
    transitFetch.retry();
  });
  // Without the check, the shared summary would be overwritten with an empty list before the first
  // answer arrives.
  useEffect(() => {
    if (info) setRewardsCategoriesSummary(info.rewardsCategories ?? []);
  }, [info, setRewardsCategoriesSummary]);

  // The sum decides, not the length of the list: entries that add up to 0 give the "nothing
  // expiring" title and no lines.
  const expiry = info?.expiry ?? [];
  const total = expiringTotal(expiry);
  return {
    balance: commaSeparateDigits(info?.total ?? 0),
    expiryTitle:
      total > 0
        ? t('MyRewards-Card-ZCsExpiringSoon', {ZC: commaSeparateDigits(total)})
        : t('MyRewards-Card-NoZCsExpiring'),
    expiryLines:
      total > 0
        ? expiry.map(({zestCoins, timestamp}) =>
            t('MyRewards-Card-ZCsExpiringDate', {
              ZC: commaSeparateDigits(zestCoins ?? 0),
              expiry: timestamp,
            }),
          )
        : [],
    rewardsCategories: info?.rewardsCategories ?? [],
    transitLinks: transitLinks ?? [],
    // The list of top-ups costs its own section, not the balance.
    hasTransitFailed: transitFetch.isError,
    retryTransit: transitFetch.retry,
    fetch: {
      ...fetch,
      // Must come after the spread, or the original refresh would win and a pull would reload the
      // coins alone. The other spread fields still describe the coins request only.
      refresh() {
        fetch.refresh();
        transitFetch.refresh();
      },
    },
  };
}
