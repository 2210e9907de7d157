import {useEffect, useState} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {useScreenParams, type ScreenNavigation} from '../../core/screenProps';
import {MyWalletPageTabTypes, type WalletTab} from '../vocabulary';

declare module '../../core/screenProps' {
  interface RouteParams {
    MyWallet: {
      /** Opens this tab, once. */
      defaultSelectedTab?: string | null;
      /** The list that the transactions begin with. */
      zcType?: string;
    };
  }
}

const {Wallet, Rewards, Vouchers} = MyWalletPageTabTypes;

/** The wallet's tab: the one that whoever opened the wallet asked for, until another is chosen. */
export function useWalletEffect(navigation: Pick<ScreenNavigation, 'setParams'>) {
  const {defaultSelectedTab: wanted} = useScreenParams<'MyWallet'>();
  const [chosen, onSelect] = useState<string>(wanted ?? Wallet);
  const hasThreeTabs = useFeatureFlag(featureToggleNames.plenzaCappingRewardsHomeToggle);

  useEffect(() => {
    if (!wanted) return;
    onSelect(wanted);
    // So that the next caller with the same wish is heard too.
    navigation.setParams({defaultSelectedTab: null});
  }, [wanted, navigation]);

  const selectedTab = hasThreeTabs && chosen === Rewards ? Vouchers : chosen;
  return {selectedTab: selectedTab as WalletTab, onSelect, hasThreeTabs};
}
