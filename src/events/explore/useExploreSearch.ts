import {useState} from 'react';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import type {EventGenre, RecommendationCriteria} from '../../api/recommendationsApi';
import {
  DAYS_AHEAD,
  daysAfter,
  getDateByDefaultTimeZone,
  hasFilters,
  isEventsFilterOn,
  type EventFilters,
} from './exploreRules';
import type {ExploreRequest} from './sessionPages';

export const ALL = 'All';
export const RECOMMENDED = 'Recommended';

interface Search {
  /** What stands in the search box while it differs from what was searched for. */
  draft?: string;
  text: string;
  tab: string;
  /** When it last began at today. */
  startedAt: number;
  today: string;
  day: string;
  attempt: number;
}

interface Given {
  filters: EventFilters;
  genre?: EventGenre;
  /** By which the user's recommendations go; undefined until it is known. */
  criteria?: RecommendationCriteria;
}

const startOfSearch = (): Pick<Search, 'startedAt' | 'today' | 'day'> => {
  const startedAt = Date.now();
  const today = getDateByDefaultTimeZone(startedAt);
  return {startedAt, today, day: today};
};

/** What the user looks for. Without a text, filters or a genre, it is what takes place on one day. */
export function useExploreSearch({filters, genre, criteria}: Given) {
  const [search, setSearch] = useState<Search>(() => ({
    ...startOfSearch(),
    text: '',
    tab: ALL,
    attempt: 0,
  }));
  /** Asks anew, even for the same. A text that was typed and not searched for goes. */
  const change = (changes: Partial<Search> = {}) =>
    setSearch(last => ({...last, draft: undefined, attempt: last.attempt + 1, ...changes}));
  const startAgain = () => setSearch(last => ({...last, ...startOfSearch(), attempt: last.attempt + 1}));
  useNewDayEffect(startAgain, {alsoOnReturn: true});
  useAppStateEffect({onForeground: startAgain});

  const {text, tab, today, day, attempt} = search;
  const isSearching = isEventsFilterOn() && (!!text || hasFilters(filters) || !!genre);
  const request: ExploreRequest | undefined = criteria && {
    query: text,
    date: isSearching ? (filters.eventDate?.[0] ?? today) : day,
    filters,
    fetchOnlyRecommended: tab === RECOMMENDED || !!genre,
    recommendationCriteria: criteria,
    days: isSearching ? (filters.eventDate ?? [today, daysAfter(today, DAYS_AHEAD)]) : undefined,
    attempt,
  };
  return {
    ...search,
    request,
    isSearching,
    startAgain,
    type: (draft: string) => setSearch(last => ({...last, draft})),
    forgetDraft: () => setSearch(last => ({...last, draft: undefined})),
    submit() {
      const typed = (search.draft ?? text).trim();
      if (typed === text) setSearch(last => ({...last, draft: undefined}));
      // A search goes on from today, over all days. Whoever ends it is back there.
      else change({text: typed, day: isEventsFilterOn() ? today : day});
    },
    chooseDay: (chosen: string) => change({day: chosen}),
    chooseTab: (chosen: string) => change({tab: chosen}),
  };
}
