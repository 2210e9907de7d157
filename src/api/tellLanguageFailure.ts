import {KTLRNLogger} from '../core/logger';
import {translate} from '../i18n/i18n';
import {BannerNotification} from '../ui/overlays/banners';

/** The account's language could not be read or written; the phone's own stays as it is. */
export function tellLanguageFailure(action: 'get' | 'update', error: unknown): void {
  BannerNotification.genericError(translate('Global-Notification-Error-ChangeLanguage'));
  KTLRNLogger.error('Brisko', {message: `Failed to ${action} user language preference`, error});
}
