/*
 * Explains what withdrawing means and offers a call to customer care below it. No withdrawal
 * request is sent from here: the press only hands over to `handleCallCustomerCareCentre`. The
 * explanation is the one that `WithdrawFromAppScreenV2` shows, here in regular weight.
 */
import React from 'react';
import {handleCallCustomerCareCentre} from '../../core/customerService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {WithdrawalInformation} from './WithdrawalInformation';

/** Builds in which only customer care can withdraw an account. */
export function WithdrawFromAppScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <Page title={t('WithdrawTavr-AppHeader')} screenName="WithdrawFromAppScreen">
      <WithdrawalInformation look={{weight: FontWeight.Regular}} />
      <Touchable
        appAnalyticsId="Users-WithdrawFromApp-CallCustomerCare"
        reach={{vertical: 12}}
        onPress={() => void handleCallCustomerCareCentre()}
      >
        <ParaMed
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Accent, 0)}
          textAlign="center"
          text={t('Global-CTA-CallNow')}
        />
      </Touchable>
    </Page>
  );
}
