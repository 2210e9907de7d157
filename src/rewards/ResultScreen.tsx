/*
 * Shows an outcome that the caller describes entirely through the route params: texts, icon, an
 * optional balance and an optional action. The screen fetches nothing itself. Its one button runs
 * the given action or, failing that, opens the wallet.
 */
import React, {type ReactElement} from 'react';
import {Navigation} from '../app/core/routeNames';
import type {ScreenProps} from '../app/core/screenProps';
import {commaSeparateDigits} from '../app/core/text';
import {WALLET_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {usePreventHardwareBackPressEffect} from '../ui/backButtonEffects';
import {FullScreen} from '../ui/FullScreen';
import {BalanceHeartIcon} from '../ui/icons/marks';
import {ParaLarge} from '../ui/text';
import {FontWeight} from '../ui/theme';

export interface ResultScreenParams {
  header: string;
  message: string;
  iconSource: ReactElement;
  /** 0 is shown too. */
  zestcoinsBalance?: number;
  /** Without one, the button opens the wallet. */
  action?: {text: string; onPress: () => void; accessibilityText?: string};
}

/**
 * Merges this screen's params into the shared `RouteParams` interface. It concerns types only and
 * does nothing at run time.
 */
declare module '../app/core/screenProps' {
  interface RouteParams {
    ResultScreen: ResultScreenParams;
  }
}

/** How something ended. It can be left by its button only. */
export function ResultScreen({navigation, route}: ScreenProps<'ResultScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  usePreventHardwareBackPressEffect();
  // Stands below the hooks, since React needs them to run in the same order on each render.
  if (!route.params) return null;
  const {header, message, iconSource, zestcoinsBalance, action} = route.params;
  // The fallback for a missing `action`. As an action must have both `text` and `onPress`, the
  // label and the handler come from the same source.
  const openWallet = () => navigation.navigate(Navigation.MyWallet, {defaultSelectedTab: 'wallet'});
  return (
    <FullScreen
      headerText={header}
      subheaderText={message}
      icon={iconSource}
      buttonText={action?.text ?? t('Rewards-CTA-GoToMyWallet')}
      onPress={action?.onPress ?? openWallet}
      screenName="Wallet-ResultScreen"
    >
      {zestcoinsBalance === undefined ? null : (
        <ParaLarge weight={FontWeight.SemiBold} textAlign="center">
          {commaSeparateDigits(zestcoinsBalance)} <BalanceHeartIcon width={16} height={14} />
        </ParaLarge>
      )}
    </FullScreen>
  );
}
