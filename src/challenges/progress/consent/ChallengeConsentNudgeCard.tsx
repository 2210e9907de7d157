import React from 'react';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {NudgeCard} from '../../../ui/cards/NudgeCard';
import {WarningIcon} from '../../../ui/icons/marks';

/** A challenge that somebody has joined without agreeing to its terms. */
export interface ChallengeConsentData {
  challengeId: string;
  challengeName: string;
  userConsent: boolean;
  termsConditionsUrl: string;
}

interface ChallengeConsentNudgeCardProps {
  data: ChallengeConsentData;
  /** Runs after the consent, before the user is told. */
  successAction: () => Promise<void>;
  /** Opens the sheet at once. */
  initShow?: boolean;
}

export function ChallengeConsentNudgeCard(_props: ChallengeConsentNudgeCardProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={t('ChallengeProgress-NudgeCard-PassportNotAvailable-Title')}
      description={t('ChallengeProgress-NudgeCard-PassportNotAvailable-Desc')}
      link={{
        text: t('Global-CTA-Manage'),
        appAnalyticsId: 'Challenge-Consent-Nudge-Link',
      }}
      testID="consent-nudge-card"
      appAnalyticsId="Challenge-Consent-Nudge-Card"
    />
  );
}
