// What the app and the page with the map say to each other. Positions are latitude, then longitude.
import {AppConfig} from '../../core/appConfig';

export type Position = readonly [latitude: number, longitude: number];

export enum MAP_FUNCTION {
  INITIALIZE_MAP = 'INITIALIZE_MAP',
  MAP_FLY_TO = 'MAP_FLY_TO',
  ADD_MARKERS = 'ADD_MARKERS',
  SET_AREA_OF_INTEREST = 'SET_AREA_OF_INTEREST',
}

export enum MAP_EVENT {
  /** The page has loaded. */
  MAP_READY = 'MAP_READY',
  /** The map is there, and takes the other commands. */
  MAP_INITIALIZED = 'MAP_INITIALIZED',
  MARKER_CLICKED = 'MARKER_CLICKED',
}

export enum LOG_LEVEL {
  debug = 0,
  info = 1,
  warn = 2,
  error = 3,
  event = 5,
}

interface Box {
  southWest: Position;
  northEast: Position;
}

export interface MapSettings {
  bounds: Box;
  /** The map opens in its middle and stays inside. */
  center: Box;
  zoom: {min: number; max: number; default?: number};
  /** The address of the tiles, with {s}, {z}, {x} and {y}. */
  titleLayer?: {url: string};
}

export interface AreaOfInterest {
  latlng: Position;
  popUpMsg?: string;
}

export type MapCommand =
  | {func: MAP_FUNCTION.INITIALIZE_MAP; params: MapSettings}
  | {func: MAP_FUNCTION.MAP_FLY_TO; params: {latlng: Position; zoom?: number}}
  | {func: MAP_FUNCTION.ADD_MARKERS; params: {mapMarkers: Position[]}}
  | {func: MAP_FUNCTION.SET_AREA_OF_INTEREST; params: AreaOfInterest};

/** Without `event` it is an entry for the log. */
export type MapMessage =
  | {event: MAP_EVENT.MAP_READY | MAP_EVENT.MAP_INITIALIZED}
  | {event: MAP_EVENT.MARKER_CLICKED; payload: {latlng: Position}}
  | {event?: undefined; level: LOG_LEVEL; message: unknown; info?: object};

const singapore: Box = {
  southWest: [1.1869843519067964, 103.59268426895143],
  northEast: [1.493487332420271, 104.03831720352174],
};

export const defaultSettings = (): MapSettings => ({
  bounds: singapore,
  center: singapore,
  zoom: {min: 12, max: 18, default: 12},
  titleLayer: {url: AppConfig.mapTileUrl},
});
