/*
 * Shows the sessions for one request and extends them page by page. The first answer comes from
 * `fetchFirstSessions`; reaching the end of the list calls `askForMore`, whose answer lands in
 * `grown` and replaces the pages on display. Nothing is reset by hand when the request changes:
 * `grown` and `asked` hold the very objects they belong to, and comparing identities tells whether
 * they still apply.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {EventGenre} from '../../api/recommendationsApi';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ColorName, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {MapListViewToggle} from '../map/MapListViewToggle';
import {GenreCard} from '../recommendations/GenreCard';
import {Content} from './Content';
import {getEmptyViewDetails} from './emptyResults';
import {
  fetchFirstSessions,
  fetchMoreSessions,
  withoutFullSessions,
  type ExploreRequest,
  type SessionPages,
} from './sessionPages';

interface ExploreListProps {
  request: ExploreRequest;
  /**
   * Turns on the headings and drops full sessions; the list of a single day keeps them.
   */
  isSearching: boolean;
  hasFilters: boolean;
  isRecommendedTab: boolean;
  showRecommended: boolean;
  /** That the page was opened for. */
  genre?: EventGenre;
  onBack: () => void;
  willOpen: () => void;
  /** Missing where there is no map. */
  showMap?: () => void;
  screenName: string;
}

/**
 * Pages that have been extended, together with the first answer they started from.
 */
interface Grown {
  from: SessionPages;
  pages: SessionPages;
}

/** What a search has found. More comes as the user scrolls. */
export function ExploreList({request, isSearching, genre, showMap, screenName, ...props}: ExploreListProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const [first, fetch] = useGetApiEffect(fetchFirstSessions, request);
  const [grown, setGrown] = useState<Grown>();
  // The pages that more was last asked for, rather than a flag: once longer pages arrive, the
  // comparison fails by itself and the end of the list counts again.
  const [asked, setAsked] = useState<SessionPages>();
  // `from` travels through the request and back. If more pages for one search arrive after the
  // first answer to the next, their `from` is the old answer, so they are stored but not shown.
  const [loadMore, more] = useGetApiRequestEffect(
    async ({from, pages}: Grown) => {
      const {data} = await fetchMoreSessions({request, pages});
      return {data: {from, pages: data}};
    },
    {didReceiveDataHandler: setGrown},
  );
  // What has grown from an earlier answer went with it.
  const pages = grown && grown.from === first ? grown.pages : first;
  const all = pages?.groups ?? [];
  const groups = isSearching ? withoutFullSessions(all) : all;
  // Counts sessions, not groups, since a group may be left without any. It is also true before the
  // first answer, when there are no groups yet.
  const isEmpty = !groups.some(({sessions}) => sessions.length);
  // Stays true after a failure, because the pages are still the same, and then only the retry can
  // ask. Before the first answer both sides are undefined, so the end of the list has no handler
  // then either.
  const hasAsked = asked === pages;
  const askForMore = () => {
    // No days remain, or there is no first answer to extend. Returning before `setAsked` leaves
    // the state untouched.
    if (!first || !pages?.remaining.length) return;
    setAsked(pages);
    void loadMore({from: first, pages});
  };

  return (
    <View style={styles.fill}>
      <Content
        groups={groups}
        hasHeadings={isSearching}
        apiEffect={fetch}
        emptyViewDetails={getEmptyViewDetails(t, {
          show: isEmpty,
          searchText: request.query ?? '',
          hasFilters: props.hasFilters,
          isRecommendedTab: props.isRecommendedTab,
          screenName,
        })}
        isLoadingMore={hasAsked && more.isLoading}
        // After a failure the list's end is reached again and again: from then on the user asks.
        onEndReached={hasAsked ? undefined : askForMore}
        retryMore={hasAsked && more.isError ? askForMore : undefined}
        showRecommended={props.showRecommended}
        header={
          genre ? (
            <GenreCard
              genre={genre}
              position={0}
              layout={styles.genre}
              screenName={joinWithDelimiter([screenName, 'Recommendation'])}
            />
          ) : null
        }
        onBack={props.onBack}
        willOpen={props.willOpen}
        bottomRoom={showMap ? TOGGLE_ROOM : undefined}
        screenName={screenName}
      />
      {showMap && !isEmpty ? (
        <View style={styles.toggle}>
          <MapListViewToggle showMapTile={false} setShowMapTile={showMap} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * Space kept free below the last row, since the toggle floats over the list and would otherwise
 * cover it.
 */
const TOGGLE_ROOM = 96;
const medium = defaultSpacing(SpacingType.Medium);

/**
 * The toggle's box spans the full width to centre its button; `box-none` lets touches beside the
 * button through to the list.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  genre: {marginBottom: medium, backgroundColor: ColorName.White},
  toggle: {
    position: 'absolute',
    right: 0,
    bottom: medium,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
