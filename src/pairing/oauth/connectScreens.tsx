/*
 * Binds each of the four OAuth apps to the shared login page, one screen per app. The screens hold
 * no state; they differ in the app record, the user agent and, for Fitbit, a notice above the web
 * page.
 */
import React from 'react';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {NoticeAbovePage} from '../NoticeAbovePage';
import {ConnectFitnessAppPage} from './ConnectFitnessAppPage';
import {oauthApps} from './oauthApps';

const USER_AGENT = 'Tavr';

export function ConnectFitbitScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  return (
    <ConnectFitnessAppPage app={oauthApps.Fitbit} userAgent={USER_AGENT}>
      <NoticeAbovePage>
        <NudgeCard
          title={t('PairFitnessApps-Fitbit-NoLoginSupport-Title')}
          description={t('PairFitnessApps-Fitbit-NoLoginSupport-Desc')}
          appAnalyticsId="ConnectFitbit-NoLoginSupport"
        />
      </NoticeAbovePage>
    </ConnectFitnessAppPage>
  );
}

export const ConnectGarminScreen = () => (
  <ConnectFitnessAppPage app={oauthApps.Garmin} userAgent={USER_AGENT} />
);

export const ConnectPolarScreen = () => (
  <ConnectFitnessAppPage app={oauthApps.Polar} userAgent={USER_AGENT} />
);

/**
 * No user agent is passed here, unlike for the other three, so the web view gets undefined for it.
 */
export const ConnectHuaweiScreen = () => <ConnectFitnessAppPage app={oauthApps.Huawei} />;
