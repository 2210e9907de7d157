/*
 * Gives the form its profile, either from the route or from the back end, and a way to scroll the
 * page up. A profile in the route wins and switches the fetch off, and Page then gets no request
 * to follow. After an update the hook replaces this route with one that carries the saved user, so
 * the new screen opens without asking again.
 */
import React, {useRef} from 'react';
import type {ScrollView} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userApi, type UserProfile} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {SecondaryInformationForm} from './SecondaryInformationForm';

interface SecondaryInformationParams {
  /** As it is saved. Without it the screen asks the back end. */
  user?: UserProfile;
}
/**
 * Merges both routes into the shared RouteParams, which lets ScreenProps type route.params here.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    SecondaryInformation: SecondaryInformationParams;
    EventUserSecondaryInformation: SecondaryInformationParams;
  }
}

export function SecondaryInformationScreen({route}: ScreenProps<'SecondaryInformation'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const given = route.params?.user;
  const [fetched, fetch] = useGetApiEffect(userApi.fetchUserProfile, undefined, {autoFetch: !given});
  const user = given ?? fetched;
  const scroller = useRef<ScrollView>(null);
  return (
    <Page
      title={t('SecondaryInformationScreen.PersonalInfo-Title-AppHeader')}
      screenName="SecondaryInformationScreen"
      request={given ? undefined : fetch}
      scrollRef={scroller}
    >
      {user ? (
        <SecondaryInformationForm user={user} scrollToTop={() => scroller.current?.scrollTo({y: 0})} />
      ) : null}
    </Page>
  );
}
