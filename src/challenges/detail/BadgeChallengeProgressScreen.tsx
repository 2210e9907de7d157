/*
 * Fetches the badge challenge's progress details and shows the web page they point to inside the
 * app. The state of the request comes first: as long as FetchHandlerScreen gives a view, that view
 * fills the page. After that, redirectUrl decides between the browser and an error text.
 */
import React from 'react';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {EmptyView} from '../../ui/states/EmptyView';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {WebBrowser} from '../../ui/web/WebBrowser';
import {barColors} from '../barColors';
import {challengeService} from '../challengeService';

/** The badge challenge shows its progress on a page of its own. */
export function BadgeChallengeProgressScreen() {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const [progress, fetch] = useGetApiEffect(challengeService.fetchBadgeChallengeProgressDetails);
  // Called as a plain function, so that its result can be tested: null or undefined lets the
  // content below through.
  const view = FetchHandlerScreen({fetch});
  return (
    <Page
      title={t('ChallengeProgress-AppHeader')}
      screenName="BadgeChallengeProgressScreen"
      hideShadow
      hasOwnScrolling
      {...barColors}
    >
      {view ??
        (progress?.redirectUrl ? (
          <WebBrowser startUrl={progress.redirectUrl} disableToolbar />
        ) : (
          <EmptyView title={t('Global-Label-SthWentWrong')} />
        ))}
    </Page>
  );
}
