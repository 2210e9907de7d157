/*
 * Fetches the venues of a search and shows them as pins in a web view, with a row of cards over
 * it. MapView decides between that and a page for loading, failure or no results, and VenueMap
 * joins the parts. Messages from the web page go to `page.receive`, cards report through
 * `page.focusVenue`, and `useMapPage` gets the handles to both sides. A card's button opens
 * EventsModalView in a sheet with the same request, so map and sheet answer to one search.
 */
import React, {useRef, useState, type ReactNode} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {useAppState} from '../../core/appState';
import {ExternalConfigs, type ExternalConfigValues} from '../../core/externalConfigs';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {WebView, type WebViewHandle} from '../../native/webView';
import {SymbolButton} from '../../ui/buttons/buttons';
import {BottomModal} from '../../ui/overlays/BottomModal';
import type {EmptyViewDetails} from '../../ui/states/EmptyView';
import {ErrorPage} from '../../ui/states/ErrorView';
import {FetchHandlerScreen, FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {ColorName, defaultShadow, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import type {EventLocation} from '../eventsService';
import {getEmptyViewDetails} from '../explore/emptyResults';
import type {EventFilters} from '../explore/exploreRules';
import {fetchVenues, type ExploreRequest} from '../explore/sessionPages';
import {areaOfInterestOf} from './areaOfInterest';
import {EventsModalView} from './EventsModalView';
import {LocationArrowIcon} from './icons';
import {MapEventCarousel, type CarouselHandle} from './MapEventCarousel';
import {MapListViewToggle} from './MapListViewToggle';
import {mapViewHtml} from './mapViewHtml';
import {useMapPage} from './useMapPage';

interface MapViewProps {
  request: ExploreRequest;
  isRecommendedTab: boolean;
  /** Back to the list. */
  toggleMapView: () => void;
  screenName: string;
}

/** Where the sessions of a search take place. */
export function MapView({request, isRecommendedTab, toggleMapView, screenName}: MapViewProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // Whoever comes back from a session finds the map and the venue as they were.
  const [answer, fetch] = useGetApiEffect(fetchVenues, {...request, attempt: 0});
  // A refresh that brings the same venues gives the same key below, so the web page stays; other
  // venues make a new one.
  useRefocusEffect(fetch.refresh);
  // With no venue but virtual sessions in the answer, the empty view gets its own text and leads
  // back to the list.
  const venues = answer?.locations ?? [];
  const id = joinWithDelimiter([screenName, 'MapView']);

  const nothing: EmptyViewDetails = answer?.virtualSessions
    ? {
        show: !venues.length,
        icon: <Image source={AppAssets.images.event.emptySearch} />,
        title: t('MapView-NoEvent-Title'),
        actionText: t('MapView-NoEvent-Action'),
        action: toggleMapView,
        screenName: joinWithDelimiter([id, 'EmptyView']),
      }
    : getEmptyViewDetails(t, {
        show: !venues.length,
        searchText: request.query ?? '',
        hasFilters: true,
        isRecommendedTab,
        screenName: id,
      });
  // Called as a function, not rendered as an element: an element would be truthy even if it showed
  // nothing, and the test below needs to know whether there is something to show.
  const state = FetchHandlerScreen({fetch, emptyViewDetails: nothing});
  // Whatever takes the map's place comes with the toggle, so the way back to the list stays open
  // without a map.
  if (state) return <InsteadOfMap toggleMapView={toggleMapView}>{state}</InsteadOfMap>;
  // A page for each answer: pins are only ever added.
  return <VenueMap key={JSON.stringify(venues)} venues={venues} {...{request, toggleMapView, screenName}} />;
}

interface InsteadOfMapProps extends Pick<MapViewProps, 'toggleMapView'> {
  children: ReactNode;
}
const InsteadOfMap = ({toggleMapView, children}: InsteadOfMapProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    {children}
    <View style={[styles.row, styles.below]}>
      <MapListViewToggle showMapTile setShowMapTile={toggleMapView} />
    </View>
  </ScrollView>
);

/**
 * Only the empty view asks for the tab, and that is settled before the map is drawn.
 */
type VenueMapProps = Omit<MapViewProps, 'isRecommendedTab'> & {venues: EventLocation[]};

/**
 * A new key mounts this afresh: the web page, the refs and the opened venue start over, so no pin
 * or sheet is left from an earlier answer.
 */
function VenueMap({venues, request, toggleMapView, screenName}: VenueMapProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // The app's state comes last and wins over the built-in values, key by key.
  const configs: ExternalConfigValues = {...ExternalConfigs, ...useAppState('externalConfigs')};
  const webView = useRef<WebViewHandle>(null);
  const carousel = useRef<CarouselHandle>(null);
  // Undefined without a chosen place; then there is no button to centre on it.
  const areaOfInterest = areaOfInterestOf(t, request.filters as EventFilters);
  const page = useMapPage({webView, carousel, venues, areaOfInterest});
  const [opened, setOpened] = useState<EventLocation>();
  // Kept apart from `opened`: cancelling only hides the sheet, and the venue stays as its content
  // until another one is opened.
  const [isSheetShown, setIsSheetShown] = useState(false);
  const id = joinWithDelimiter([screenName, 'MapView']);

  // While this shows, the web view and the cards are unmounted and their refs are null. The
  // `fetch` for the error page is put together by hand, as the failure is the map page's and not
  // that of the venues' request; its retry is the page's too.
  if (page.hasFailed) {
    return (
      <InsteadOfMap toggleMapView={toggleMapView}>
        <FullScreenWithCenterContent>
          <ErrorPage fetch={{isNetworkAvailable: false, retry: page.retry}} screenName={id} />
        </FullScreenWithCenterContent>
      </InsteadOfMap>
    );
  }
  return (
    <>
      <View style={styles.fill}>
        <WebView
          ref={webView}
          source={{
            html: mapViewHtml({
              leafletLink: configs.TAVR_APP_LEAFLET_LINK ?? '',
              markerClusterLink: configs.TAVR_APP_MARKERCLUSTER_LINK ?? '',
            }),
          }}
          javaScriptEnabled
          cacheEnabled
          accessibilityLabel={t('Events-CTA-MapView')}
          onMessage={({nativeEvent}) => page.receive(nativeEvent.data)}
        />
        <View style={styles.over}>
          <View style={styles.row}>
            <MapListViewToggle showMapTile setShowMapTile={toggleMapView} />
            {areaOfInterest ? (
              <SymbolButton
                accessibilityText={areaOfInterest.popUpMsg ?? t('EventMap-PinLabel-CurrentLocation')}
                appAnalyticsId={joinWithDelimiter([id, 'CenterAreaOfInterest'])}
                onPress={() => page.flyTo(areaOfInterest.latlng)}
                layout={styles.round}
              >
                <LocationArrowIcon />
              </SymbolButton>
            ) : null}
          </View>
          <MapEventCarousel
            ref={carousel}
            mapMarkers={venues}
            focusMapMarker={page.focusVenue}
            openModal={venue => {
              // React puts both updates in one render, so the sheet opens with the new venue
              // already in it.
              setOpened(venue);
              setIsSheetShown(true);
            }}
            screenName={screenName}
          />
        </View>
      </View>
      <BottomModal
        show={isSheetShown}
        fullScreen
        hasOwnScrolling
        showCancelButton
        onCancel={() => setIsSheetShown(false)}
        appAnalyticsId={id}
      >
        {opened ? (
          <EventsModalView
            selectedLocation={opened}
            venues={venues}
            request={request}
            screenName={screenName}
          />
        ) : null}
      </BottomModal>
    </>
  );
}

const small = defaultSpacing(SpacingType.Small);

/**
 * `box-none` on `over` and `row` lets touches between the controls through to the map beneath.
 * Without it the whole strip would stop dragging the map.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  page: {flexGrow: 1},
  over: {position: 'absolute', right: 0, bottom: small, left: 0, pointerEvents: 'box-none'},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: small,
    pointerEvents: 'box-none',
  },
  below: {marginBottom: defaultSpacing(SpacingType.Medium)},
  round: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
});
