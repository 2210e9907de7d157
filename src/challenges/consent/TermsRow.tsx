/*
 * Gives the general agreement row the wording for a challenge's terms. The other props pass
 * through untouched, so the tick, the opening of the terms and the analytics names stay with the
 * caller.
 */
import React, {type ComponentProps} from 'react';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AgreementRow} from '../../ui/inputs/AgreementRow';

/** Agreeing to a challenge's terms, with a way to read them. */
export function TermsRow(props: Omit<ComponentProps<typeof AgreementRow>, 'texts'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <AgreementRow
      {...props}
      texts={{
        firstHalfText: t('ChallengeDetail-Checkbox-TermsConditions'),
        linkText: t('ChallengeDetail-CTA-TermsConditions'),
        secondHalfText: '',
      }}
    />
  );
}
