/*
 * Shows an error nudge card and, beside it, the consent sheet which the card's link opens. One
 * hook call supplies the sheet's data, handlers and ref, and the card reaches the sheet through
 * that same ref. The props go to the hook unchanged, so it also decides whether the sheet opens
 * without a press.
 */
import React from 'react';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {NudgeCard} from '../../../ui/cards/NudgeCard';
import {WarningIcon} from '../../../ui/icons/marks';
import {ChallengeConsentModalBoxContainer} from '../../consent/ChallengeConsentModalBoxContainer';
import {useChallengeConsentPopupEffect, type ConsentPopup} from './useChallengeConsentPopupEffect';

/** Says why there is no passport yet, and leads to the terms. */
export function ChallengeConsentNudgeCard(popup: ConsentPopup) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const sheet = useChallengeConsentPopupEffect(popup);
  return (
    <>
      <NudgeCard
        behaviour={{status: InfoType.Error}}
        icon={<WarningIcon />}
        title={t('ChallengeProgress-NudgeCard-PassportNotAvailable-Title')}
        description={t('ChallengeProgress-NudgeCard-PassportNotAvailable-Desc')}
        link={{
          text: t('Global-CTA-Manage'),
          // The ref is read at the moment of the press, not while drawing, when the sheet may not
          // be mounted yet. It gets its value because `{...sheet}` below passes `ref` along with
          // the other props.
          onPress: () => sheet.ref.current?.showModal(),
          appAnalyticsId: 'Challenge-Consent-Nudge-Link',
        }}
        testID="consent-nudge-card"
        appAnalyticsId="Challenge-Consent-Nudge-Card"
      />
      <ChallengeConsentModalBoxContainer {...sheet} />
    </>
  );
}
