// What several pages say about a session, in the same words.
import type {EventSessionSummary} from '../api/myScheduleApi';

type Place = Pick<EventSessionSummary, 'isVirtual' | 'virtualPlatform' | 'area' | 'location'>;

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

/** Where it takes place. "Virtual Event" is English in every language on the rows. */
export const placeOf = (
  {isVirtual, virtualPlatform, area, location}: Place,
  virtualEvent = 'Virtual Event',
): string => (isVirtual ? joined(virtualPlatform, virtualEvent) : joined(area, location));
