/*
 * Plugs the series' provider into the app as an area's slot.
 */
import type {AreaSlots} from '../core/areaSlots';
import {SeriesProvider} from './SeriesContext';

export const seriesSlots: AreaSlots = {Provider: SeriesProvider};
