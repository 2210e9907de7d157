import {createNews} from '../../core/news';
import type {LatestDayActivity} from './syncTypes';

/** Home shows what a sync has brought in, also one that was started on another page or in a sheet over home. */
export const {tell: tellOfSync, useNews: useSyncsElsewhere} = createNews<LatestDayActivity>();
