/*
 * Turns launch properties and native events into navigation. One effect keeps the event listeners
 * for as long as the hook is mounted, the other routes the link or push that started the app, and
 * both do nothing when the parser returns no target. A push that comes as an event goes through
 * receivePush, which opens its path at once or shows a banner that waits for a press.
 */
import {useEffect} from 'react';
import {
  AppState,
  NotificationLink,
  parseDeepLinkObject,
  parseDeepLinkStringGivenValidPath,
  parseNotificationObject,
  parseNotificationString,
  parseUniversalLinkObject,
  parseUniversalLinkStringGivenValidPath,
  type PushNotification,
} from '../../core/linkMessages';
import {KTLRNLogger} from '../../core/logger';
import {useNewest} from '../../core/useNewest';
import {DeviceEvents} from '../../native/deviceEvents';
import {noteChange} from '../../api/changes';
import {navigateToWhitelistedScreenPath, routeLink} from '../../api/links';
import {PushNotificationBanner} from '../../ui/overlays/AppNotification';

interface LinkingHandlers {
  /** A push for the Zestcoins history arrived while the app was in use. */
  onRewardHistoryPush: () => void;
  /** The launch link's screen is shown, or the link opened none: home may load again. */
  onLaunchLinkDone: () => void;
}

/** Opens what pushes and links ask for, from the launch properties first and then as events arrive. */
export function useLinkingEffect(launchProperties: Record<string, unknown>, handlers: LinkingHandlers): void {
  // Handlers are read through this ref at the moment they are needed, so a caller may pass new
  // ones on each render without either effect running again.
  const newest = useNewest(handlers);

  useEffect(() => {
    const subscriptions = [
      DeviceEvents.addListener('remote_notification', text => {
        KTLRNLogger.info('RemoteNotificationSubscription', text);
        const push = parseNotificationString(text);
        if (push) receivePush(push, newest.current.onRewardHistoryPush);
      }),
      DeviceEvents.addListener('deep_link', text => {
        KTLRNLogger.info('DeepLinkSubscription', text);
        const link = parseDeepLinkStringGivenValidPath(text);
        if (link) navigateToWhitelistedScreenPath(link.path, link.params);
      }),
      DeviceEvents.addListener('universal_link', text => {
        KTLRNLogger.info('UniversalLinkSubscription', text);
        const link = parseUniversalLinkStringGivenValidPath(text);
        if (link) navigateToWhitelistedScreenPath(link.path, link.params);
      }),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [newest]);

  // Runs again whenever launchProperties is another object, so the caller has to keep the same
  // one: a new object per render would open the link each time.
  useEffect(() => {
    KTLRNLogger.info('onLaunchProps', launchProperties);
    const deepLink = parseDeepLinkObject(launchProperties);
    const universalLink = parseUniversalLinkObject(launchProperties);
    KTLRNLogger.info('deepLink', deepLink);
    KTLRNLogger.info('universalLink', universalLink);
    // A deep link goes before a universal link, and a push is looked for when neither is there.
    const target = deepLink ?? universalLink ?? parseNotificationObject(launchProperties);
    if (!target) return;
    KTLRNLogger.info('Navigate to screen by Linking Object', target);
    const done = () => newest.current.onLaunchLinkDone();
    void routeLink(target.path, target.params, {callback: done, onNothingOpened: done});
  }, [launchProperties, newest]);
}

function receivePush(
  {body, path, params, appState}: PushNotification,
  onRewardHistoryPush: () => void,
): void {
  noteChange();
  const open = () => navigateToWhitelistedScreenPath(path, params);
  // Outside the foreground there is no banner, and onRewardHistoryPush isn't called either.
  if (appState !== AppState.foreground) return open();

  if (path === NotificationLink.ZCTransactionHistory) onRewardHistoryPush();
  // Some push texts already end in their own "Tap to ..." line.
  const hideAction = body.includes('Tap') || !path;
  // "Tap to answer" with the path "survey" hides the action, yet a press still opens the path.
  // "Good morning" without a path hides it too, and a press does nothing.
  PushNotificationBanner.show(body, path ? open : () => undefined, hideAction);
}
