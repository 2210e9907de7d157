/*
 * Fetches the link of a virtual session and opens it, showing a loader meanwhile. A missing link
 * or one that doesn't open ends in the same banner as a failed request; a user declared unfit is
 * also taken to an error screen.
 */
import {BFFErrorCodes, isBusinessRejection} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {openUrl} from '../../native/links';
import {BannerNotification} from '../../ui/overlays/banners';
import {eventsApi} from '../eventsService';

const showCannotJoin = () => BannerNotification.genericError('Global-Notification-Error-CannotJoinSession');

async function join(registrationId: string) {
  const answer = await eventsApi.virtualSessionJoin(registrationId);
  const link = answer.data?.virtualLink;
  // Both outcomes of opening become a boolean, so a link that fails to open reaches the data
  // handler instead of being treated as a failed request.
  const isOpened = !!link && (await openUrl(link).then(...yesOrNo));
  return {data: {isOpened}};
}
const yesOrNo = [() => true, () => false] as const;

/** Opens the meeting of a booked virtual session. */
export function useVirtualSessionJoinEffect(): (registrationId: string) => Promise<void> {
  const navigation = useScreenNavigation();
  const [send] = usePostApiEffect(join, {
    showsLoader: true,
    didReceiveDataHandler({isOpened}) {
      if (!isOpened) showCannotJoin();
    },
    didReceiveErrorHandler(failure) {
      showCannotJoin();
      // Only a business rejection is examined for a code; other failures end with the banner.
      if (!isBusinessRejection(failure)) return;
      if (failure.error.code === BFFErrorCodes.USER_GAQ_DECLARATION_STATUS_IS_UNFIT)
        navigation.navigate(Navigation.EventSessionDetailsUnableToJoinSessionErrorScreen);
    },
    // Said already.
    didReceiveBusinessErrorHandler: () => undefined,
  });
  return send;
}
