/*
 * Picks the help for a number field by isMember: a list of four bullets for a member number, or
 * one description for a card number, which is also what a caller gets by leaving isMember out.
 */
import React from 'react';
import {Image} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';

/** Tells where a number stands: on the back of the card, or in the partner's app. */
export function CardNumberHelp({isMember, appAnalyticsId}: {isMember?: boolean; appAnalyticsId: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The order here is the order on screen. Members see the lines as bullets with a blank line
  // between them; for a card number they are translated but not shown.
  const steps = [
    t('RewardDetails-NudgeCard-CapitaStarMemberID-Desc-Line1'),
    t('RewardDetails-NudgeCard-CapitaStarMemberID-Desc-Line2'),
    t('RewardDetails-NudgeCard-CapitaStarMemberID-Desc-Line3'),
    t('RewardDetails-NudgeCard-CapitaStarMemberID-Desc-Line4'),
  ];
  return (
    <NudgeCard
      icon={<Image source={AppAssets.images.icons.information} accessibilityIgnoresInvertColors />}
      title={t(
        isMember ? 'RewardDetails-NudgeCard-CapitaStarMemberID-Title' : 'CardDetails-NudgeCard-CANID-Title',
      )}
      description={
        isMember ? steps.map(step => `• ${step}`).join('\n\n') : t('CardDetails-NudgeCard-CANID-Desc')
      }
      appAnalyticsId={appAnalyticsId}
    />
  );
}
