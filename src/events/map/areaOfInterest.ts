/*
 * Turns the place in the filters into the coordinates and label of the map's area of interest, or
 * into nothing if none is chosen.
 */
import type {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import type {useTranslation} from '../../i18n/useTranslation';
import type {EventFilters} from '../explore/exploreRules';
import type {AreaOfInterest} from './mapMessages';

/**
 * A name of 60 characters ends up as 50 and three dots, 53 in all; one of exactly 50 stays whole.
 */
const LONGEST_LABEL = 50;

/** The place around which the user looks for sessions. */
export function areaOfInterestOf(
  t: ReturnType<typeof useTranslation<typeof EVENT_MANAGEMENT>>['t'],
  {geoLocation}: EventFilters,
): AreaOfInterest | undefined {
  if (!geoLocation?.length) return undefined;
  const [latitude, longitude, label = ''] = geoLocation;
  const isUser = label === t('FilterEvents-InputText-MyLocation');
  const name = isUser ? t('EventMap-PinLabel-CurrentLocation') : label;
  return {
    latlng: [Number(latitude), Number(longitude)],
    popUpMsg: name.length > LONGEST_LABEL ? `${name.slice(0, LONGEST_LABEL)}...` : name,
  };
}
