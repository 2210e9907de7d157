/*
 * Lets users withdraw their account in the app, after a confirmation. The button only opens the
 * alert, and the alert's destructive choice is what calls `withdrawAccount`. The state of that
 * request goes to `Page` as `fetch`, while the hook itself moves on to the success screen.
 */
import React from 'react';
import {SupportedLanguages} from '../../i18n/i18n';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {FontWeight, palettes} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {useAccountWithdrawEffect} from './useAccountWithdrawEffect';
import {WithdrawalInformation} from './WithdrawalInformation';

export function WithdrawFromAppScreenV2() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {fetch, withdrawAccount} = useAccountWithdrawEffect();

  // "No" has no handler, so it leaves the account untouched. `cancelable: false` makes the user
  // choose one of the two buttons.
  const askForConfirmation = () =>
    Alert.alert(
      t('WithdrawTavr-Alert-Title'),
      t('WithdrawTavr-Alert-Desc'),
      [
        {text: t('Global-CTA-No'), style: 'cancel'},
        {text: t('WithdrawTavr-Alert-CTA-YesWithdraw'), style: 'destructive', onPress: withdrawAccount},
      ],
      {cancelable: false},
    );

  // The accessibility text is looked up in English, whatever language the button shows.
  return (
    <Page title={t('WithdrawTavr-AppHeader')} screenName="WithdrawFromAppScreen" request={fetch}>
      <WithdrawalInformation look={{weight: FontWeight.SemiBold, color: palettes.labelTitle}} />
      <NormalPrimaryButton
        text={t('Global-CTA-Withdraw')}
        accessibilityText={t('Global-CTA-Withdraw', {lng: SupportedLanguages.EN})}
        appAnalyticsId="Users-WithdrawAccount"
        onPress={askForConfirmation}
      />
    </Page>
  );
}
