/*
 * Fetches the address of the questionnaire and then shows that page in a browser within the
 * screen.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userService} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {WebBrowser} from '../../ui/web/WebBrowser';

/** The questionnaire itself, a page of the health portal. */
export function ViewGAQScreen({route}: ScreenProps<'ViewGAQScreen'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // As long as address is empty, FetchHandlerScreen takes the browser's place and shows the state
  // of the request, so WebBrowser is not mounted without a start address.
  const [address, fetch] = useGetApiEffect(userService.fetchGAQUrl);
  return (
    <Page
      title={t('GetActiveQuestionnaire-AppHeader')}
      screenName="ViewGAQScreen"
      route={route}
      hideShadow
      hasOwnScrolling
    >
      {address ? <WebBrowser startUrl={address} /> : <FetchHandlerScreen fetch={fetch} />}
    </Page>
  );
}
