/*
 * Joins the parts of the explore page around one request. The route's params hold the filters and
 * the genre, `useRecommendations` adds the criteria, and `useExploreSearch` turns these into the
 * request, the tab, the day and the text being typed. `results` then picks what to draw from them:
 * a loader, an empty view, the map or the list. Outside a search the day selector and its header
 * are shown too, and the selector is mounted afresh whenever `startedAt` changes, because that is
 * its key. Filters are edited on another screen and take effect here by way of the params.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {EventGenre, RecommendationCriteria} from '../../api/recommendationsApi';
import {AppConfig} from '../../core/appConfig';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {getEmptyView} from '../../ui/states/EmptyView';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {SelectionTab} from '../../ui/tabs/SelectionTab';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {MapView} from '../map/MapView';
import {missingRecommendations} from './emptyResults';
import {EventDateSelector} from './EventDateSelector';
import {ExploreList} from './ExploreList';
import {getDate, getTotalFilterCount, hasFilters, type EventFilters} from './exploreRules';
import {useRecentPositionEffect} from './filters/useOwnPlace';
import {SearchRow} from './SearchRow';
import {ALL, RECOMMENDED, useExploreSearch} from './useExploreSearch';
import {useRecommendations} from './useRecommendations';

/**
 * Merges this route's params into the shared interface, which lets `ScreenProps<'ExploreEvents'>`
 * type them. It has no effect at run time.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    ExploreEvents: {
      filters?: EventFilters;
      /** Shows only what belongs to it. */
      genre?: EventGenre;
      /**
       * This and the next two are what the opener may already know about recommendations; they go
       * to `useRecommendations` as they are.
       */
      isSurveyFilled?: boolean;
      failedToFetchGenres?: boolean;
      recommendationCriteria?: RecommendationCriteria;
    };
  }
}

const SCREEN_NAME = 'ExploreEventsScreen';
/**
 * One object for all renders. A literal as the default would be a new object each time, and
 * whatever compares filters by identity would see a change.
 */
const NO_FILTERS: EventFilters = {};

/** Where people find something to join: by day, by search and filters, in a list or on a map. */
export function ExploreEventsScreen({navigation, route}: ScreenProps<'ExploreEvents'>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {filters = NO_FILTERS, genre, ...known} = route.params ?? {};
  const recommendations = useRecommendations(known);
  const {criteria} = recommendations;
  const search = useExploreSearch({filters, genre, criteria});
  const {request, isSearching} = search;
  const [isMapShown, setIsMapShown] = useState(false);
  // Set while rendering, so React starts over with the new state before showing a map for a single
  // day. The condition is false on the second pass, which keeps this from looping.
  if (isMapShown && !isSearching) setIsMapShown(false);

  useRecentPositionEffect();

  const isRecommendedTab = search.tab === RECOMMENDED;
  const missing = missingRecommendations(t, recommendations, SCREEN_NAME);
  // Exactly one chosen mode counts. With Virtual and another mode together, some results may have
  // a place, so the map stays on offer.
  const isOnlyVirtual = filters.mode?.length === 1 && filters.mode[0] === 'Virtual';
  const hasMap = isSearching && AppConfig.eventsMapView === 'true' && !isOnlyVirtual;

  // The order of the cases matters: nothing below can be drawn without a request, and the reason
  // for missing recommendations comes before any list or map that would merely turn out empty.
  const results = () => {
    if (!request)
      return (
        <Centred>
          <InlineLoader />
        </Centred>
      );
    if (isRecommendedTab && missing) return <Centred>{getEmptyView(missing)}</Centred>;
    const common = {request, isRecommendedTab, onBack: search.startAgain, screenName: SCREEN_NAME};
    return isMapShown ? (
      <MapView
        {...common}
        toggleMapView={() => {
          // The field shows the draft before the submitted text, so text that was typed but never
          // submitted has to go when the user moves on. The other ways off this view do the same.
          search.forgetDraft();
          setIsMapShown(false);
        }}
      />
    ) : (
      <ExploreList
        {...common}
        isSearching={isSearching}
        hasFilters={hasFilters(filters)}
        showRecommended={!missing}
        genre={genre}
        willOpen={search.forgetDraft}
        showMap={
          hasMap
            ? () => {
                search.forgetDraft();
                setIsMapShown(true);
              }
            : undefined
        }
      />
    );
  };

  return (
    <Page title={t('Events-AppHeader')} screenName={SCREEN_NAME} route={route} hasOwnScrolling>
      <SearchRow
        text={search.draft ?? search.text}
        onChangeText={search.type}
        onSubmit={search.submit}
        filterCount={getTotalFilterCount(filters)}
        openFilters={() => {
          search.forgetDraft();
          navigation.navigate(Navigation.EventsFilter, {
            filters,
            recommendationCriteria: criteria,
            // Called from the filter screen while this one lies beneath it. An undefined value
            // makes the `NO_FILTERS` default apply again, and with it the count in the search row
            // returns to zero.
            onClear: () => navigation.setParams({filters: undefined}),
          });
        }}
        screenName={SCREEN_NAME}
      />
      {isSearching ? null : (
        <View style={styles.day}>
          <EventDateSelector
            key={search.startedAt}
            startDate={search.today}
            selectedValue={search.day}
            onSelect={search.chooseDay}
            screenName={SCREEN_NAME}
          />
          <PageHeader
            title={t(getDate(search.day))}
            button={t('Events-Link-EnterPartnerCode')}
            action={() => {
              search.forgetDraft();
              navigation.navigate(Navigation.EventEntryCode);
            }}
            layout={styles.header}
            appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'Header'])}
          />
        </View>
      )}
      {genre ? null : (
        <SelectionTab
          items={[
            {value: ALL, label: t('Events-Label-All')},
            {value: RECOMMENDED, label: t('Events-Label-Recommended')},
          ]}
          selectedValue={search.tab}
          didSelect={search.chooseTab}
          screenName={SCREEN_NAME}
        />
      )}
      {results()}
    </Page>
  );
}

/**
 * Stands below the component that uses it, as the styles do. That works because the component runs
 * only after the whole module has been evaluated.
 */
const Centred = FullScreenWithCenterContent;

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  day: {marginTop: medium, gap: medium},
  header: {paddingHorizontal: medium},
});
