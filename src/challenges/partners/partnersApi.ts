import {client} from '../../api/httpClient';
import {needItems, needRecord} from '../../api/answers';

export interface Partner {
  id: string;
  name: string;
  /** In texts about linking. */
  displayName: string;
  /** For login details and return links. */
  keyName: string;
  thumbnailImageUrl: string;
  tagline?: string;
  isLinked: boolean;
  /** When the partnership ends. */
  deactivationDate?: string;
}

export interface PartnerDetail {
  name: string;
  tagline?: string;
  bannerImageUrl?: string;
  isLinked: boolean;
  about: string;
  details: string;
  phone?: string;
  email?: string;
  website?: string;
  termsConditionsUrl: string;
}

/** Secret and return address go to the partner's own page and nowhere else. */
export interface PartnerLoginDetails {
  loginUrl: string;
  clientSecret?: string;
  callbackUrl?: string;
  /** The details can't be had, although the call has worked. */
  error?: unknown;
}

export const fetchPartners = () => client().get<Partner[]>('partners').then(needItems('id', 'name'));

export const fetchPartnerDetail = (partnerId: string) =>
  client().get<PartnerDetail>('partners/detail', {partnerId}).then(needRecord('name'));

export const getPartnerLoginDetails = ({partnerId, keyName}: {partnerId: string; keyName: string}) =>
  client().get<PartnerLoginDetails>('partners/login', {partnerId, keyName}).then(needRecord());
