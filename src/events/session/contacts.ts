// Leads to other apps of the phone: its map, the dialler, the mail.
import {emailValidator} from '../../account/validators';
import {removeSpaces} from '../../core/text';
import {openUrl} from '../../native/links';
import {platformUtils} from '../../native/platform';

export interface MapUrls {
  iosMapUrl: string;
  androidMapUrl: string;
}

function directionsUrl(
  {address = '', latLng}: {address?: string; latLng?: string},
  {iosMapUrl, androidMapUrl}: MapUrls,
): string {
  // Coordinates win over the address. They only lose their spaces, whereas an address is
  // percent-encoded, so that an "&" in it can't end the parameter.
  const destination = latLng ? removeSpaces(latLng) : encodeURIComponent(address);
  // The iOS base gets its own "?", but the Android one is continued with "&" and so must already
  // contain a query.
  return platformUtils.isiOS()
    ? `${iosMapUrl}/?daddr=${destination}&sll=${removeSpaces(latLng ?? '')}`
    : `${androidMapUrl}&destination=${destination}`;
}

/** Phones without a fitting app do nothing. */
const openIfPossible = (url: string) => void openUrl(url).catch(() => undefined);

export const openMap = (place: {address?: string; latLng?: string}, urls: MapUrls): void =>
  openIfPossible(directionsUrl(place, urls));

export function call(number?: string): void {
  if (number) openIfPossible(`tel:${removeSpaces(number)}`);
}

export function sendEmail(address?: string): void {
  // The validator returns something truthy for an address it rejects, hence the negation.
  if (address && !emailValidator(address)) openIfPossible(`mailto:${address}`);
}
