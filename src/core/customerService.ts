import {Alert} from '../native/alert';
import {openUrl} from '../native/links';
import {AppConfig} from './appConfig';
import {removeSpaces} from './text';

export const CustomerService = {
  /** As shown: never over two lines, so that it can be read off. Fills every {{hotline}} placeholder. */
  get HOTLINE() {
    return AppConfig.customerServiceHotline.replaceAll(' ', '\u00a0').replaceAll('-', '\u2011');
  },
  /** As dialled. */
  get TELEPHONE() {
    return removeSpaces(AppConfig.customerServiceHotline);
  },
  get EMAIL() {
    return AppConfig.customerServiceEmail;
  },
};

/** A phone that can't call (a tablet, a browser) shows the number instead. */
export async function handleCallCustomerCareCentre(): Promise<void> {
  try {
    await openUrl(`tel:${CustomerService.TELEPHONE}`);
  } catch {
    Alert.alert('This device cannot make calls', `Please call ${CustomerService.HOTLINE} from a phone.`);
  }
}
