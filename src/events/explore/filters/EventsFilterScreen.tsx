/*
 * Lets the user put together filters for events and hands them to the explore page. The page holds
 * one draft, which starts from the route's filters; the cards and the calendar sheet read it and
 * send their choices back through `change`. The groups to show come from the back end, and the
 * calendar gets its times from the group of type "calendar". "Apply" navigates with the draft,
 * while "Clear" empties it and tells the opener straight away.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {RecommendationCriteria} from '../../../api/recommendationsApi';
import {useGetApiEffect} from '../../../api/useGetApiEffect';
import {Navigation} from '../../../core/routeNames';
import type {ScreenProps} from '../../../core/screenProps';
import {EVENT_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {LargeLightPrimaryButton, LargePrimaryButton} from '../../../ui/buttons/buttons';
import {Page} from '../../../ui/page/Page';
import {FetchHandlerScreen} from '../../../ui/states/FetchHandlerScreen';
import {eventsApi} from '../../eventsService';
import {getDateByDefaultTimeZone, hasFilters, type EventFilters} from '../exploreRules';
import {EventsFilterCalendar} from './EventsFilterCalendar';
import {FilterCard} from './FilterCard';
import {changeFilters, closedRange} from './filterRules';
import {MAX_AGE_MS, useRecentPositionEffect} from './useOwnPlace';

/**
 * Adds this route to the shared list of parameters, which is what gives `route.params` its type
 * here. Each field is optional, so the page has to work when opened with none.
 */
declare module '../../../core/screenProps' {
  interface RouteParams {
    EventsFilter: {
      filters?: EventFilters;
      /**
       * Not used on this page, only handed on with the filters when they are applied.
       */
      recommendationCriteria?: RecommendationCriteria;
      /** At once: what was cleared stays so, however the user leaves. */
      onClear?: () => void;
    };
  }
}

const SCREEN_NAME = 'EventsFilterScreen';

/** Narrows a search for events. Nothing counts before it is applied. */
export function EventsFilterScreen({navigation, route}: ScreenProps<'EventsFilter'>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {filters: given = {}, recommendationCriteria, onClear} = route.params ?? {};
  const [answer, fetch] = useGetApiEffect(eventsApi.fetchEventFilterConfiguration);
  // Sorted as a copy, because `sort` works in place and would reorder the answer that the hook
  // holds. Until there is an answer the list is empty and no cards are drawn.
  const groups = [...(answer ?? [])].sort((a, b) => a.order - b.order);
  // The route's filters only start the draft; from then on the two go separate ways.
  const [filters, setFilters] = useState(given);
  /** Each clearing draws the controls anew, without what they hold. */
  const [timesCleared, setTimesCleared] = useState(0);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  // Builds on the latest draft and not on the one last drawn, so two choices in quick succession
  // both count. Keys that a choice doesn't name stay; a key with undefined or an empty list is
  // removed.
  const change = (choices: EventFilters) => setFilters(last => changeFilters(last, choices));

  // Asks for the position early, with the same age limit that is used when the user later picks
  // their own location.
  useRecentPositionEffect(MAX_AGE_MS);

  return (
    <Page
      title={t('FilterEvents-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      bottom={
        <>
          <View style={styles.buttons}>
            <LargeLightPrimaryButton
              text={t('Global-CTA-ClearFilters')}
              disabled={!hasFilters(filters)}
              onPress={() => {
                setFilters({});
                // The count is part of each card's key, so "location 0" becomes "location 1" and
                // React mounts a new card. Emptying the filters alone would leave the typed text
                // in the place field, which keeps it in its own state.
                setTimesCleared(times => times + 1);
                onClear?.();
              }}
              layout={styles.clear}
              appAnalyticsId={`${SCREEN_NAME}-ClearFilter`}
            />
            <LargePrimaryButton
              text={t('Global-CTA-Apply')}
              onPress={() => {
                // The days are checked once more, since the page can stay open past midnight after
                // the sheet has been applied. 2 to 4 March, applied here on 3 March, goes out as 3
                // to 4 March. Without days `closedRange` gives undefined, and `changeFilters`
                // leaves the key out.
                const [startDate, endDate] = filters.eventDate ?? [];
                const eventDate = closedRange({startDate, endDate}, getDateByDefaultTimeZone());
                navigation.navigate(Navigation.ExploreEvents, {
                  filters: changeFilters(filters, {eventDate}),
                  recommendationCriteria,
                });
              }}
              layout={styles.apply}
              appAnalyticsId={`${SCREEN_NAME}-ApplyFilter`}
            />
          </View>
          <EventsFilterCalendar
            showModal={isCalendarOpen}
            close={() => setIsCalendarOpen(false)}
            times={groups.find(({type}) => type === 'calendar')?.filters ?? []}
            filters={filters}
            applyFilter={change}
            screenName={SCREEN_NAME}
          />
        </>
      }
    >
      <FetchHandlerScreen fetch={fetch} />
      {groups.map(group => (
        <FilterCard
          key={`${group.type} ${timesCleared}`}
          group={group}
          filters={filters}
          change={change}
          openCalendarModal={() => setIsCalendarOpen(true)}
          screenName={SCREEN_NAME}
        />
      ))}
    </Page>
  );
}

/**
 * Both buttons start from at least half the width, so they fill a row together and wrap as soon as
 * one needs more.
 */
const styles = StyleSheet.create({
  // Side by side, unless "Apply" is a word longer than half the width: then one above the other.
  buttons: {flexDirection: 'row', flexWrap: 'wrap'},
  clear: {flex: 1, minWidth: '50%'},
  apply: {flexGrow: 1, minWidth: '50%'},
});
