/*
 * Shows a static page of two translated paragraphs on why goals are set, opened from the
 * invitation to the first goals.
 */
import React from 'react';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';

/**
 * Takes no route parameters and passes no onBack. Its title is the same translation as on
 * MyPersonalGoalsScreen; only the header below it differs.
 */
export function WhySetMyGoalsScreen() {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  return (
    <Page title={t('ActivityChallenge-MyPersonalGoals-AppHeader')} screenName="WhySetMyGoalsScreen">
      <Header2 weight={FontWeight.ExtraBold} text={t('ActivityChallenge-WhySetMyGoals-Header')} />
      <ParaMed weight={FontWeight.Regular} text={t('ActivityChallenge-WhySetMyGoals-Description0-0')} />
      <ParaMed weight={FontWeight.Regular} text={t('ActivityChallenge-WhySetMyGoals-Description0-1')} />
    </Page>
  );
}
