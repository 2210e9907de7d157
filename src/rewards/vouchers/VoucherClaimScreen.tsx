/*
 * Takes a voucher code from one input, sends it through claimOnce and, on success, opens a result
 * screen whose button leads to the rewards tab of the wallet. A business error marks the code as
 * refused, which puts an error on the field and turns the submit button off. The next edit clears
 * that mark, so the code can be corrected or typed again.
 */
import React, {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {UserInput} from '../../ui/inputs/UserInput';
import {BannerNotification} from '../../ui/overlays/banners';
import {Page} from '../../ui/page/Page';
import {Header1} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {MyWalletPageTabTypes} from '../vocabulary';
import {claimOnce} from './claimOnce';

/**
 * Limits the input and decides when the button turns on, so the two can't drift apart. Whether the
 * code exists is for the back end to tell.
 */
const VOUCHER_CODE_LENGTH = 13;

/** Turns a printed code into a voucher. */
export function VoucherClaimScreen({navigation, route}: ScreenProps<'VoucherClaim'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const [voucherCode, setVoucherCode] = useState('');
  // Belongs to the text now in the field, not to the code as such.
  const [isRefused, setIsRefused] = useState(false);
  const invalidCode = t('VoucherCode-BannerError-InvalidCode');
  const [claim] = usePostApiEffect(claimOnce, {
    showsLoader: true,
    didReceiveDataHandler: () =>
      navigation.navigate(Navigation.ResultScreen, {
        header: t('VoucherCode-Success-Title-ReceivedVoucher'),
        message: t('VoucherCode-Success-Desc-ReceivedVoucher'),
        iconSource: AppAssets.images.rewards.redeemSingle,
        action: {
          text: t('Rewards-CTA-GoToMyRewards'),
          onPress: () =>
            navigation.navigate(Navigation.MyWallet, {defaultSelectedTab: MyWalletPageTabTypes.Rewards}),
        },
      }),
    // Only this handler marks the code as refused. After another kind of failure the same code can
    // be submitted again without an edit.
    didReceiveBusinessErrorHandler() {
      setIsRefused(true);
      BannerNotification.genericError(invalidCode);
    },
  });
  // Twelve characters leave the button off, thirteen turn it on, and a refusal turns it off again
  // although the length still fits.
  const isValid = voucherCode.length === VOUCHER_CODE_LENGTH && !isRefused;
  return (
    <Page title={t('VoucherCode-AppHeader')} screenName="VoucherClaimScreen" route={route}>
      <Header1 weight={FontWeight.ExtraBold} text={t('VoucherCode-Title')} textAlign="left" />
      <UserInput
        label={t('VoucherCode-text')}
        placeholder={t('VoucherCode-InputText-EnterCode')}
        inputTestID="voucher-code"
        keyboardType="numeric"
        formatUserInput={false}
        maxLength={VOUCHER_CODE_LENGTH}
        autoFocus
        value={voucherCode}
        onChange={code => {
          setVoucherCode(code);
          setIsRefused(false);
        }}
        // The banner goes, while the button stays off.
        errors={isRefused ? [invalidCode] : undefined}
      />
      <NormalPrimaryButton
        text="Submit"
        accessibilityText="Submit"
        appAnalyticsId="MyWalletScreen-VoucherClaim-Submit"
        disabled={!isValid}
        onPress={() => void claim(voucherCode)}
      />
    </Page>
  );
}
