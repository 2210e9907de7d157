/*
 * Mounts three independent slots at the top of the app and hands each one's handle to the object
 * that fills it, so that a plain call from outside React can show a banner. As each slot keeps its
 * own state, a push doesn't cut short an error or a notice. A push that comes while no slot is
 * mounted is dropped, not kept for later.
 */
import React, {memo} from 'react';
import {COMMON} from '../../i18n/namespaces';
import {translate} from '../../i18n/i18n';
import {bannerStyles, BannerNotification, InfoNotification, type BannerHost} from './banners';
import {BannerSlot} from './BannerSlot';
import {isiPhoneX, STATUS_BAR_HEIGHT} from '../theme/deviceMetrics';

export {NotificationBody} from './NotificationBody';

/** A push that arrives while the app is in use. */
export const PushNotificationBanner = {
  notification: null as BannerHost | null,

  // Passed on as a bare function, so it must not use `this`. Gets null when the slot unmounts.
  setRef(host: BannerHost | null): void {
    PushNotificationBanner.notification = host;
  },
  show(message: string, onPress?: () => void, hideAction = false): void {
    const actionMessage = hideAction
      ? undefined
      : translate('Global-Notification-Action-ViewMore', {ns: COMMON});
    PushNotificationBanner.notification?.show({
      message,
      onPress,
      additionalProps: {style: bannerStyles.infoStyle, actionMessage},
      vibrate: false,
    });
  },
};

const TOP = isiPhoneX() ? STATUS_BAR_HEIGHT : 0;

/** The three banner slots, mounted once at the root. */
export const AppNotification = memo(function AppNotification() {
  return (
    <>
      <BannerSlot ref={BannerNotification.setRef} height={100 + TOP} />
      <BannerSlot ref={PushNotificationBanner.setRef} height={100 + TOP} />
      <BannerSlot ref={InfoNotification.setRef} height={150 + TOP} />
    </>
  );
});
