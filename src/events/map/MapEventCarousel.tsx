/*
 * Shows a row of venue cards that keeps step with the map. A swipe reports the card that came to
 * rest through `focusMapMarker`, a press reports its card at once, and the parent moves the row
 * through the `snapToItem` handle. All of these speak of a venue by its index in `mapMarkers`, so
 * the parent must count in the same order. Side padding, snapping step and offsets rest on one
 * card width and have to change together.
 */
import React, {useEffect, useImperativeHandle, useRef, type Ref} from 'react';
import {FlatList, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {
  ColorName,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import type {EventLocation} from '../eventsService';
import {getDistanceLabel} from '../explore/distanceLabel';

export interface CarouselHandle {
  snapToItem(index: number): void;
}

interface MapEventCarouselProps {
  ref?: Ref<CarouselHandle>;
  mapMarkers: EventLocation[];
  /** A card has come to rest in the middle, or was pressed. */
  focusMapMarker: (index: number) => void;
  openModal: (venue: EventLocation) => void;
  screenName: string;
}

/** What the card leaves of the window's width, for its neighbours. */
const SIDES = 50;
// Browsers don't tell when a swipe has come to rest.
const REST_MS = 120;

/** A card for each venue. */
export function MapEventCarousel({ref, mapMarkers, focusMapMarker, ...card}: MapEventCarouselProps) {
  const {width} = useWindowDimensions();
  // A window 390 wide gives cards of 340, with 25 left on either side for the edges of the next
  // ones.
  const cardWidth = width - SIDES;
  const list = useRef<FlatList<EventLocation>>(null);
  // The card last reported by `settle`. It starts at 0, so coming to rest on the first card
  // without having left it reports nothing. A press doesn't set it.
  const current = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A timer still running at unmount would otherwise call `focusMapMarker` after the row is gone.
  useEffect(() => () => clearTimeout(rest.current), []);

  // There is no dependency list, so the handle is made anew on each render and uses the present
  // card width. Card 2 of width 340 is at 680; the side padding isn't added, as it is what centres
  // the card.
  useImperativeHandle(ref, () => ({
    snapToItem: index => list.current?.scrollToOffset({offset: index * cardWidth, animated: true}),
  }));
  const settle = (x: number) => {
    // The nearest card: 700 / 340 is 2.06, so card 2. The limits catch a list pulled past its
    // ends, where the offset is negative or too large.
    const index = Math.min(mapMarkers.length - 1, Math.max(0, Math.round(x / cardWidth)));
    // Scrolling by `snapToItem` ends here as well, and reports its card unless it is the one
    // already known.
    if (index === current.current) return;
    current.current = index;
    focusMapMarker(index);
  };
  return (
    <FlatList
      ref={list}
      horizontal
      data={mapMarkers}
      keyExtractor={({postalCode}, index) => `${index} ${postalCode}`}
      getItemLayout={(_, index) => ({length: cardWidth, offset: SIDES / 2 + index * cardWidth, index})}
      renderItem={({item, index}) => (
        <VenueCard
          {...card}
          venue={item}
          position={index}
          width={cardWidth}
          onPress={() => item.location && focusMapMarker(index)}
        />
      )}
      contentContainerStyle={styles.cards}
      style={styles.list}
      snapToInterval={cardWidth}
      decelerationRate="fast"
      disableIntervalMomentum
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({nativeEvent}) => {
        const {x} = nativeEvent.contentOffset;
        // Each scroll event puts the moment of rest off again, so only 120 ms without one count as
        // rest.
        clearTimeout(rest.current);
        rest.current = setTimeout(() => settle(x), REST_MS);
      }}
    />
  );
}

interface VenueCardProps extends Pick<MapEventCarouselProps, 'openModal' | 'screenName'> {
  venue: EventLocation;
  position: number;
  width: number;
  /**
   * Does nothing for a venue without a `location`.
   */
  onPress: () => void;
}

function VenueCard({venue, position, width, onPress, openModal, screenName}: VenueCardProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const nameOf = (...parts: unknown[]) => joinWithDelimiter([screenName, 'MapEventCarousel', ...parts]);
  return (
    <View style={[styles.slot, {width}]}>
      <View style={styles.card}>
        <Touchable
          static
          onPress={onPress}
          appAnalyticsId={nameOf('CardItem', position)}
          style={styles.texts}
        >
          {typeof venue.distance === 'number' ? (
            <ParaSmallest
              text={getDistanceLabel(venue.distance)}
              weight={FontWeight.SemiBold}
              color={ColorName.LinenDark}
            />
          ) : null}
          <ParaMed text={venueName(venue)} weight={FontWeight.ExtraBold} numberOfLines={2} />
          <ParaSmall text={venue.address} weight={FontWeight.Regular} numberOfLines={2} />
        </Touchable>
        <NormalPrimaryButton
          text={t('EventMap-Label-ViewEventAtLocation')}
          onPress={() => openModal(venue)}
          appAnalyticsId={nameOf('ViewEventAtLocation')}
        />
      </View>
    </View>
  );
}

/**
 * Missing parts leave no stray comma: without an area it is just the location.
 */
export const venueName = ({area, location}: EventLocation) => [area, location].filter(Boolean).join(', ');

const small = defaultSpacing(SpacingType.Small);

// Browsers don't know `snapToInterval`, and phones don't know these.
const snapsInBrowsers = {scrollSnapType: 'x mandatory'} as ViewStyle;
/**
 * One swipe moves one card at most, as `disableIntervalMomentum` does on phones.
 */
const snapsHere = {scrollSnapAlign: 'center', scrollSnapStop: 'always'} as ViewStyle;

/**
 * The side padding of 25 lets the first and last card reach the middle. The 4 in `slot` lies
 * inside the card's width, so the step stays `cardWidth`.
 */
const styles = StyleSheet.create({
  list: {flexGrow: 0, ...snapsInBrowsers},
  cards: {paddingHorizontal: SIDES / 2, paddingVertical: small},
  slot: {paddingHorizontal: 4, ...snapsHere},
  card: {
    flexGrow: 1,
    gap: small,
    padding: defaultSpacing(SpacingType.Medium),
    borderRadius: Radius.Medium,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
  texts: {flexGrow: 1, gap: 4},
});
