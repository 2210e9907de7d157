import {translate} from '../../i18n/i18n';
import type {OverrideLockedOutPage} from './otpRoute';

interface WayBack {
  text: string;
  onPress: () => void;
}

/** The lock-out page for everything but redemptions: it names no reward and leads back to where the user was. */
export const temporarilyRestricted =
  (wayBack: WayBack): OverrideLockedOutPage =>
  page => ({...page, header: translate('Global-Notification-TemporarilyRestricted'), action: wayBack});
