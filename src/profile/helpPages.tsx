// Pages whose addresses the back end hands out.
import React from 'react';
import {needData, textsOf} from '../api/answers';
import type {ApiResult} from '../api/httpClient';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userService} from '../api/userService';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {FetchHandlerScreen} from '../ui/states/FetchHandlerScreen';
import {Page} from '../ui/page/Page';
import {WebBrowser} from '../ui/web/WebBrowser';
import {helpUrlsApi} from './helpUrlsApi';

/**
 * What differs between the pages. Each title is a literal text key, so the compiler can check it
 * where the page translates it.
 */
interface AddressPage {
  fetchAddress: () => Promise<ApiResult<string>>;
  title: 'AppFAQ-AppHeader' | 'PDRFAQ-AppHeader' | 'NTVOFAQ-AppHeader' | 'TermsConditions-AppHeader';
  screenName: string;
}

/**
 * Makes a screen component out of these values. Call it at module level, as below: each call
 * returns a new component type, and a call during a render would make React remount the page and
 * lose its state. textsOf works on lists, so the one answer is wrapped in a list and taken out
 * again.
 */
const addressPage = ({fetchAddress, title, screenName}: AddressPage) => {
  // The web view can't do with what is no text.
  const fetchText = async () => needData({data: textsOf([(await fetchAddress()).data])[0]});
  return function AddressPageScreen() {
    const {t} = useTranslation(USER_MANAGEMENT);
    // fetchText is made once per page, outside the component, so the hook gets the same function
    // at each render.
    const [address, fetch] = useGetApiEffect(fetchText);
    // As long as there is no address, whether it is still loading or has failed, the fetch state
    // takes the place of the browser.
    return (
      <Page title={t(title)} screenName={screenName} hideShadow hasOwnScrolling>
        {address ? <WebBrowser startUrl={address} /> : <FetchHandlerScreen fetch={fetch} />}
      </Page>
    );
  };
};

export const FaqScreen = addressPage({
  fetchAddress: helpUrlsApi.fetchFrequentlyAskedQuestions,
  title: 'AppFAQ-AppHeader',
  screenName: 'FaqScreen',
});
export const PDRFaqScreen = addressPage({
  fetchAddress: helpUrlsApi.fetchPDRFrequentlyAskedQuestions,
  title: 'PDRFAQ-AppHeader',
  screenName: 'PDRFaqScreen',
});
export const NTVOFaqScreen = addressPage({
  fetchAddress: helpUrlsApi.fetchNTVOFrequentlyAskedQuestions,
  title: 'NTVOFAQ-AppHeader',
  screenName: 'NTVOFaqScreen',
});
export const SignUpTermsScreen = addressPage({
  fetchAddress: userService.fetchSignUpTermsUrl,
  title: 'TermsConditions-AppHeader',
  screenName: 'SignUpTermsScreen',
});
