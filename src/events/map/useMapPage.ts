import {useRef, useState, type RefObject} from 'react';
import {KTLRNLogger} from '../../core/logger';
import type {WebViewHandle} from '../../native/webView';
import type {EventLocation} from '../eventsService';
import type {CarouselHandle} from './MapEventCarousel';
import {
  defaultSettings,
  LOG_LEVEL,
  MAP_EVENT,
  MAP_FUNCTION,
  type AreaOfInterest,
  type MapCommand,
  type MapMessage,
  type Position,
} from './mapMessages';

interface MapParts {
  webView: RefObject<WebViewHandle | null>;
  carousel: RefObject<CarouselHandle | null>;
  venues: EventLocation[];
  areaOfInterest?: AreaOfInterest;
}

/** Leads the page with the map, and keeps its selected pin and the cards in step. */
export function useMapPage({webView, carousel, venues, areaOfInterest}: MapParts) {
  const isInitialized = useRef(false);
  const current = useRef(0);
  const [hasFailed, setHasFailed] = useState(false);

  const send = (command: MapCommand) =>
    webView.current?.injectJavaScript(`window.postMessage(${JSON.stringify(command)}, '*'); true;`);
  const flyTo = (latlng?: Position) => {
    if (isInitialized.current && latlng?.length) send({func: MAP_FUNCTION.MAP_FLY_TO, params: {latlng}});
  };
  const focusVenue = (index: number) => {
    current.current = index;
    flyTo(venues[index]?.latLng);
  };

  function showVenues(): void {
    isInitialized.current = true;
    send({func: MAP_FUNCTION.ADD_MARKERS, params: {mapMarkers: venues.map(({latLng}) => latLng)}});
    if (areaOfInterest) send({func: MAP_FUNCTION.SET_AREA_OF_INTEREST, params: areaOfInterest});
    focusVenue(current.current);
  }
  function snapTo([latitude, longitude]: Position): void {
    const isThere = ({latLng}: EventLocation) => latLng?.[0] === latitude && latLng[1] === longitude;
    // Two venues of one building share a pin: the card that already stands there stays.
    if (venues[current.current] && isThere(venues[current.current]!)) return;
    const index = venues.findIndex(isThere);
    if (index >= 0) carousel.current?.snapToItem(index);
  }

  return {
    hasFailed,
    retry: () => setHasFailed(false),
    flyTo,
    focusVenue,
    receive(text: string) {
      const message = JSON.parse(text) as MapMessage;
      switch (message.event) {
        case MAP_EVENT.MAP_READY:
          isInitialized.current = false;
          return send({func: MAP_FUNCTION.INITIALIZE_MAP, params: defaultSettings()});
        case MAP_EVENT.MAP_INITIALIZED:
          return showVenues();
        case MAP_EVENT.MARKER_CLICKED:
          return snapTo(message.payload.latlng);
        default:
          if (message.level !== LOG_LEVEL.error) return;
          KTLRNLogger.error('EventsMap', JSON.stringify(message));
          // Without its libraries the page has no map.
          if (!isInitialized.current) setHasFailed(true);
      }
    },
  };
}
