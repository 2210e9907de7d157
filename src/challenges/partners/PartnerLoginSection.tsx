/*
 * Shows the agreement row and the login button for one partner. Ticking the row sets local state,
 * which enables the button, and a press hands over to startLogin from useConnectPartnerEffect. For
 * a partner that is already linked, the row goes away and the button stays disabled as a plain
 * status.
 */
import React, {useState} from 'react';
import {sha256Hex} from '../../core/signing';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {AgreementRow} from '../../ui/inputs/AgreementRow';
import {useConnectPartnerEffect} from './useConnectPartnerEffect';

interface PartnerLoginSectionProps {
  partnerId: string;
  partnerDisplayName: string;
  partnerKeyName: string;
  isLinked: boolean;
  openTerms: () => void;
  screenName: string;
}

/** The way to the partner's login, once its terms have been agreed to. */
export function PartnerLoginSection({
  partnerId,
  partnerDisplayName,
  partnerKeyName,
  isLinked,
  openTerms,
  screenName,
}: PartnerLoginSectionProps) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  // Kept in this component's state alone, so the user has to agree again each time the section is
  // mounted anew.
  const [isAgreed, setIsAgreed] = useState(false);
  // Called whether or not the partner is linked, since hooks can't be conditional. Mounting the
  // section therefore requests the login details and starts listening for the return link before
  // any press.
  const {startLogin} = useConnectPartnerEffect(partnerId, partnerDisplayName, partnerKeyName);
  return (
    <>
      {isLinked ? null : (
        <AgreementRow
          texts={{
            firstHalfText: t('Global-Label-AgreeTermsAndConditions1'),
            linkText: t('Global-Label-AgreeTermsAndConditions2'),
            secondHalfText: t('Global-Label-AgreeTermsAndConditions3'),
          }}
          isAgreed={isAgreed}
          setIsAgreed={setIsAgreed}
          openTerms={openTerms}
          appAnalyticsId={`${screenName}-IAgreeTermsAndConditionsCheck`}
          termsAnalyticsId={`${screenName}-TNC-ReadFull`}
        />
      )}
      <LargePrimaryButton
        text={isLinked ? t('PartnerDetails-Label-LinkedPartner') : t('PartnerDetails-CTA-GoToPartnerLogin')}
        disabled={isLinked || !isAgreed}
        onPress={startLogin}
        appAnalyticsId={`${screenName}-Login`}
        appAnalyticsParams={{partnerId: sha256Hex(partnerId)}}
      />
    </>
  );
}
