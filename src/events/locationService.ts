// Where the user is, and which places there are.
import {needItems} from '../api/answers';
import {client} from '../api/httpClient';
import {TavrGeolocation, type Position} from '../native/geolocation';
import {PermissionUtils} from '../ui/page/permissions';

export interface PlaceSuggestion {
  /** "NIL" for a place without a name. */
  building: string;
  address: string;
  latitude?: string | number;
  longitude?: string | number;
}

export class LocationNotGrantedError extends Error {
  constructor(message = 'Location not granted') {
    super(message);
  }
}
export class LocationNotAccessibleError extends Error {
  constructor(message = 'Location not accessible') {
    super(message);
  }
}

const TIMEOUT_MS = 15_000;

export const locationService = {
  fetchLocationsBySearchValue: (text: string) =>
    client()
      .get<PlaceSuggestion[]>(`location/${encodeURIComponent(text)}`)
      .then(needItems('building')),

  /** A phone that finds no exact position in time may still know the rough one. */
  async fetchUserLocation(
    requestPermission = true,
    isHighAccuracy = true,
    maxAgeMs = 10_000,
  ): Promise<Position> {
    if (!(await PermissionUtils.gotLocationPermission(requestPermission)))
      throw new LocationNotGrantedError();
    const wish = {timeoutMs: TIMEOUT_MS, maxAgeMs};
    return TavrGeolocation.getCurrentPosition({...wish, isHighAccuracy}).catch(() =>
      TavrGeolocation.getCurrentPosition({...wish, isHighAccuracy: false}).catch(() => {
        throw new LocationNotAccessibleError();
      }),
    );
  },
};
