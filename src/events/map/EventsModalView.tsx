/*
 * Lists the sessions at the venue picked on the map, under its name, address and distance. The
 * map's own search is asked again with the venue added to its words. The answer passes through
 * `withoutFullSessions` and `withoutNeighbours`, the latter with all the venues at hand, before
 * Content shows it. Loading, failure and retry come from the same effect that holds the answer.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {EventLocation} from '../eventsService';
import {Content} from '../explore/Content';
import {getDistanceLabel} from '../explore/distanceLabel';
import {getEmptyViewDetails} from '../explore/emptyResults';
import {
  fetchAllSessions,
  withoutFullSessions,
  withoutNeighbours,
  type ExploreRequest,
} from '../explore/sessionPages';
import {VenuePinIcon} from './icons';
import {venueName} from './MapEventCarousel';

interface EventsModalViewProps {
  selectedLocation: EventLocation;
  /** All on the map. */
  venues: EventLocation[];
  request: ExploreRequest;
  screenName: string;
}

/** What takes place at one venue. */
export function EventsModalView({
  selectedLocation: venue,
  venues,
  request,
  screenName,
}: EventsModalViewProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // The location stands in when there is no postal code. Empty parts fall out: 'yoga' and '123456'
  // give 'yoga 123456', and without a search it is just '123456'.
  const query = [request.query, venue.postalCode || venue.location].filter(Boolean).join(' ');
  // The spread keeps the rest of the map's search; `query` must follow it to replace the old
  // words.
  const [groups, fetch] = useGetApiEffect(fetchAllSessions, {...request, query});
  // Before an answer `groups` is undefined and counts as empty. The empty view looks at what is
  // left here, so it also shows when sessions came but none got through.
  const shown = withoutNeighbours(withoutFullSessions(groups ?? []), venue, venues);
  const id = joinWithDelimiter([screenName, 'Modal']);
  return (
    <View style={styles.sheet}>
      <View style={styles.place}>
        <VenuePinIcon />
        <View style={styles.texts}>
          <Header3 text={venueName(venue)} weight={FontWeight.ExtraBold} />
          <ParaMed weight={FontWeight.Regular} numberOfLines={2}>
            {venue.address}
            {typeof venue.distance === 'number' ? (
              <ParaMed text={` ${getDistanceLabel(venue.distance)}`} weight={FontWeight.ExtraBold} />
            ) : null}
          </ParaMed>
        </View>
      </View>
      <Content
        groups={shown}
        hasHeadings
        apiEffect={fetch}
        emptyViewDetails={getEmptyViewDetails(t, {
          show: !shown.length,
          ...{searchText: '', hasFilters: true, isRecommendedTab: false, screenName: id},
        })}
        showDistanceLabel={false}
        onBack={fetch.retry}
        screenName={id}
      />
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  sheet: {flex: 1, gap: medium},
  place: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Small), paddingHorizontal: medium},
  texts: {flex: 1, gap: 4},
});
