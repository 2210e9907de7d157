import React from 'react';
import {currencyFormat} from '../../core/text';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {Header1, ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';

interface PaymentHeaderProps {
  merchantName: string;
  /** A link brings it as a text. */
  balance?: number | string;
}

/** Whom to pay, and from how much. */
export function PaymentHeader({merchantName, balance}: PaymentHeaderProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  return (
    <>
      <Header1 weight={FontWeight.ExtraBold} text={t('MVLCreditsWallet-Payment-Title')} textAlign="left" />
      <ParaLarge weight={FontWeight.SemiBold} text={merchantName} />
      {balance === undefined ? null : (
        <TextWithLabel
          label={t('MVLCreditsWallet-Label-AvailableBalance')}
          text={currencyFormat(Number(balance))}
        />
      )}
    </>
  );
}
