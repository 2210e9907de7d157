import {KTLRNLogger} from '../../core/logger';
import {Alert} from '../../native/alert';
import {inAppBrowser} from '../../native/inAppBrowser';
import {openUrl} from '../../native/links';
import {ColorType, defaultColor} from '../theme/theme';

/**
 * Shows an outside page in a browser over the app, else in the phone's own. Resolves when the user has
 * closed it, and never fails: the user sees what went wrong.
 */
export async function openLink(url: string): Promise<void> {
  try {
    if (!(await inAppBrowser.isAvailable())) return await openUrl(url);
    await inAppBrowser.open(url, {
      toolbarColor: defaultColor(ColorType.Primary, 0),
      secondaryToolbarColor: 'black',
      controlsColor: 'black',
    });
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    KTLRNLogger.error('Brisko', `In app browser error: ${JSON.stringify({message})}`);
    Alert.alert(message);
  }
}
