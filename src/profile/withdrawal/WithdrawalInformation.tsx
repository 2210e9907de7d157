/*
 * Renders the explanation that both withdrawal screens share: an opening paragraph and four
 * bullets, the second with a link to the terms of use. It takes its navigation from a hook, so the
 * screens pass nothing but the look.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BulletPara} from '../../ui/text/BulletPara';
import {ParaMed, type ParaProps} from '../../ui/text/text';
import {FontType, FontWeight} from '../../ui/theme/theme';

/** What leaving means. */
export function WithdrawalInformation({look}: {look: Pick<ParaProps, 'weight' | 'color'>}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // The caller's look reaches the bullets only. The opening paragraph stays regular even where
  // `WithdrawFromAppScreenV2` asks for semi-bold.
  const bullet = {...look, type: FontType.ParaMed};
  return (
    <>
      <ParaMed weight={FontWeight.Regular} text={t('WithdrawTavr-Desc-Para1')} />
      <BulletPara {...bullet} text={`• ${t('WithdrawTavr-Desc-Para2')}`} />
      <BulletPara
        {...bullet}
        text={`• ${t('WithdrawTavr-Desc-Para3')}`}
        linkText={t('WithdrawTavr-Link-TermsOfUse')}
        linkOnPress={() => navigate(Navigation.SignUpTermsScreen)}
      />
      <BulletPara {...bullet} text={`• ${t('WithdrawTavr-Desc-Para4')}`} />
      <BulletPara {...bullet} text={`• ${t('WithdrawTavr-Desc-Para5')}`} />
    </>
  );
}
