import {convertToZoneSG, dayjs, BIG_DATE} from '../../core/dates';
import {getPartnerOAuthCallback, parseDeepLinkStringGivenValidPath} from '../../core/linkMessages';

const WARNING_DAYS = 30;

/** The last day of a partnership that ends soon, or has ended. */
export function lastDayOf(deactivationDate: string | undefined, now: number): string | undefined {
  const end = dayjs(deactivationDate ?? null);
  if (!end.isValid() || end.isAfter(dayjs(now).add(WARNING_DAYS, 'day'))) return undefined;
  return convertToZoneSG(end).format(BIG_DATE);
}

export interface SizedPicture {
  uri: string;
  width?: number;
  height?: number;
}

/** The back end writes a picture's size into its address: "…-1200x600-…". */
export function getFullImageUrl(uri: string): SizedPicture {
  const [, width, height] = /-(\d{2,4})x(\d{2,4})-/.exec(uri) ?? [];
  return width && height ? {uri, width: Number(width), height: Number(height)} : {uri};
}

export interface LinkOutcome {
  /** The return link's name. */
  path: string;
  success: boolean;
  errorTitle: string;
  errorDescription: string;
}

/** Null for a link that isn't this partner's. */
export function parsePartnerReturn(message: string, partnerId: string, keyName: string): LinkOutcome | null {
  const link = [partnerId, keyName]
    .filter(Boolean)
    .map(name => parseDeepLinkStringGivenValidPath(message, getPartnerOAuthCallback(name)))
    .find(Boolean);
  if (!link) return null;
  const {errorTitle = '', errorDescription = ''} = link.params as Partial<Record<string, string>>;
  return {path: link.path, success: !errorTitle && !errorDescription, errorTitle, errorDescription};
}
