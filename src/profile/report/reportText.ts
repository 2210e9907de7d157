import type {ActiveTracker} from '../../tracker/activeTracker';

export const LONGEST_DESCRIPTION = 150;

const trackerBlock = (tracker: ActiveTracker | null): string =>
  tracker
    ? [
        `Active Tracker Model: ${tracker.displayInformation?.name}`,
        `Active Tracker Device Id: ${tracker.deviceId}`,
        `Active Tracker Name: ${tracker.name}`,
      ].join('\n')
    : 'No Active Tracker paired';

interface ReportFacts {
  description: string;
  device: string;
  tracker: ActiveTracker | null;
}

export const reportText = ({description, device, tracker}: ReportFacts): string =>
  [description, device, trackerBlock(tracker)].join('\n\n');

/** The service desk reads "%u4E2D" for characters beyond the first 256, not the UTF-8 of today's addresses. */
export const percentEscape = (text: string): string =>
  text.replace(/[^\w@*+\-./]/g, unit => {
    const hex = unit.charCodeAt(0).toString(16).toUpperCase();
    return hex.length > 2 ? `%u${hex.padStart(4, '0')}` : `%${hex.padStart(2, '0')}`;
  });
