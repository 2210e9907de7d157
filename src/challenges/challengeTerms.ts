import {userService} from '../api/userService';
import {BannerNotification} from '../ui/overlays/banners';

/** In place of an address: the terms of the challenge are those of the app itself. */
export const challengeMasterTnCApplied = 'Master_TnC';

/** Nothing when the address can't be had; the user has been told then. */
export async function getMasterTermsAndConditionsUrl(address: string): Promise<string | undefined> {
  const found =
    address === challengeMasterTnCApplied
      ? await userService.fetchSignUpTermsUrl().then(
          ({data}) => data,
          () => undefined,
        )
      : address;
  if (!found) BannerNotification.genericError();
  return found || undefined;
}
