/*
 * Chooses the picture, words and action for a page that has no sessions to show.
 * `missingRecommendations` answers before any list is drawn, when the survey or the genres are
 * lacking, and gives undefined if neither is. `getEmptyViewDetails` always returns details for a
 * list, and its `show` tells whether they are wanted. Each case has a screen name of its own,
 * built from the caller's.
 */
import React from 'react';
import {Image} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {EmptyViewDetails} from '../../ui/states/EmptyView';
import {navigateToDefaultSurvey} from '../survey/navigateToDefaultSurvey';
import type {Recommendations} from './useRecommendations';

/**
 * Taken from the hook's own type, so that the keys used here are checked against the namespace.
 */
type Translate = ReturnType<typeof useTranslation<typeof EVENT_MANAGEMENT>>['t'];

const {emptyRecommendation, emptySearch, calendarEmpty} = AppAssets.images.event;

/** Why nothing can be recommended at all; undefined when it can. */
export function missingRecommendations(
  t: Translate,
  {isSurveyFilled, failedToFetchGenres, retry}: Recommendations,
  screenName: string,
): EmptyViewDetails | undefined {
  const icon = <Image source={emptyRecommendation} />;
  // Comes before the failed fetch: without a survey, a retry would not help, so the user is led to
  // the survey instead.
  if (!isSurveyFilled)
    return {
      ...{show: true, icon},
      title: t('Events-No-Survey-Filled-Title'),
      description: t('Events-No-Survey-Filled-Desc'),
      actionText: t('Events-No-Survey-Action-Text'),
      // `void` drops the promise, as the view's action expects no result.
      action: () => void navigateToDefaultSurvey(),
      screenName: joinWithDelimiter([screenName, 'EmptyViewForSurveyNotFilled']),
    };
  if (failedToFetchGenres)
    return {
      ...{show: true, icon},
      title: t('Events-Error-Fetching-Recommendations-Title'),
      actionText: t('Events-Error-Fetching-Recommendations-Action'),
      action: retry,
      screenName: joinWithDelimiter([screenName, 'EmptyViewForFilledFetch']),
    };
  return undefined;
}

interface NothingFound {
  /** The list has come back empty. */
  show: boolean;
  /**
   * Put into the description as the search term.
   */
  searchText: string;
  hasFilters: boolean;
  isRecommendedTab: boolean;
  screenName: string;
}

/** What to say about a search, or a day, without sessions. */
export function getEmptyViewDetails(t: Translate, nothing: NothingFound): EmptyViewDetails {
  const {show, searchText, hasFilters, isRecommendedTab} = nothing;
  const nameOf = (suffix: string) => joinWithDelimiter([nothing.screenName, suffix]);
  // The tab outranks search text and filters: here an empty list is explained by the
  // recommendations even during a search.
  if (isRecommendedTab)
    return {
      show,
      icon: <Image source={emptyRecommendation} />,
      title: t('Events-No-Recommendations-Title'),
      description: t('Events-No-Recommendations-Desc'),
      screenName: nameOf('EmptyViewForSurveyFilledNoRecommendations'),
    };
  if (searchText || hasFilters) {
    // "zumba" without filters takes Desc1, filters without text take Desc2, and both together take
    // Desc3.
    const text = !searchText
      ? 'Events-Empty-NoMatchingResults-Desc2'
      : hasFilters
        ? 'Events-Empty-NoMatchingResults-Desc3'
        : 'Events-Empty-NoMatchingResults-Desc1';
    return {
      show,
      icon: <Image source={emptySearch} />,
      title: t('Events-Empty-NoMatchingResults-Title'),
      description: t(text, {searchTerm: searchText}),
      screenName: nameOf('EmptyViewForNoMatchingResults'),
    };
  }
  // Neither text nor filters: the chosen day itself has no sessions.
  return {
    show,
    icon: <Image source={calendarEmpty} />,
    title: t('Events-Empty-NoUpcomingSessions-Title'),
    description: t('Events-Empty-NoUpcomingSessions-Desc'),
    screenName: nameOf('EmptyViewForNoUpcomingSessions'),
  };
}
