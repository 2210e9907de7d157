/*
 * Resolves a series link into a screen: it fetches the details for the id and replaces itself as
 * soon as they are usable. Without an id nothing is fetched. A missing id or a series that can't
 * be shown leads to the error page instead.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {ProgrammeState} from '../../challenges/programmes/vocabulary';
import {seriesApi, type SeriesLinkDetails} from '../seriesApi';
import {SeriesStatus} from '../vocabulary';
import {preProgressParams} from './useSeriesRegisterEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    SeriesDeepLinkHandlerScreen: {seriesId?: string};
  }
}

/**
 * Any other status keeps the user here with the error text.
 */
const canBeShown = ({seriesStatus}: SeriesLinkDetails) =>
  seriesStatus === SeriesStatus.LIVE || seriesStatus === SeriesStatus.SUBMITTED;

/** A link to a series: gives way to the page that suits the user. */
export function SeriesDeepLinkHandlerScreen({navigation, route}: ScreenProps<'SeriesDeepLinkHandlerScreen'>) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const seriesId = route.params?.seriesId;
  const [link, request] = useGetApiEffect(seriesApi.getSeriesDeepLinkDetails, seriesId ?? '', {
    autoFetch: !!seriesId,
  });

  // An effect event, so that a new navigation object alone doesn't set off the replacement again.
  const follow = useEffectEvent((target: SeriesLinkDetails) => {
    const {seriesId: id, seriesName, hasRegistered, programmeState, startDate} = target;
    // Registered and not started leads to the waiting page with name and start date. Registered
    // and already running, or not registered at all, leads to the dashboard.
    if (hasRegistered && programmeState === ProgrammeState.NOT_STARTED)
      return navigation.replace(Navigation.ProgrammePreProgress, preProgressParams(seriesName, startDate));
    const {registrationStatus, registeredAt, isEligible} = target;
    // Replaced rather than pushed, so that going back doesn't land on this page and forward the
    // user again.
    navigation.replace(Navigation.SeriesDashboardScreen, {
      id,
      seriesName,
      registrationStatus,
      hasRegistered,
      programmeState,
      registeredAt,
      isEligible,
    });
  });
  useEffect(() => {
    if (link && canBeShown(link)) follow(link);
  }, [link]);

  // The error shows only after the answer is in, or at once without an id. For a usable link the
  // page stays blank until it is replaced.
  return (
    <Page
      title=""
      screenName="SeriesDeepLinkHandlerScreen"
      route={route}
      request={request}
      empty={{
        show: !seriesId || (!!link && !canBeShown(link)),
        icon: <Image source={AppAssets.images.icons.techError} accessibilityIgnoresInvertColors />,
        title: t('Global-Label-SthWentWrong'),
        description: t('Global-Error-SthWentWrong-Desc'),
      }}
    />
  );
}
