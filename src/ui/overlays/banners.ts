// Short messages that slide down from the top of the screen. Callable from anywhere: a call made before
// the root has mounted the slots does nothing.
import type {TextStyle, ViewStyle} from 'react-native';
import {COMMON} from '../../i18n/namespaces';
import {translate} from '../../i18n/i18n';
import {platformUtils} from '../../native/platform';
import {ColorType, defaultColor, defaultSpacing, opacityToHex, SpacingType} from '../theme/theme';

export interface BannerLook {
  /** Of the banner's body. */
  style?: ViewStyle;
  messageStyle?: TextStyle;
  /** A second line under the message. */
  actionMessage?: string;
}
export interface BannerRequest {
  message: string;
  onPress?: () => void;
  additionalProps: BannerLook;
  vibrate: false;
}
/** A slot at the top of the screen. It shows one banner at a time; a new one replaces the open one. */
export interface BannerHost {
  show(request: BannerRequest): void;
  /** Takes the request back, if it is still shown or waiting. */
  end(request: BannerRequest): void;
  /** Tells when nothing is shown or waiting any more, and what was read last; at once if the slot is free. */
  whenFree(tell: (last?: BannerRequest) => void): void;
}

const errorColor = defaultColor(ColorType.Accent, 0);

export const bannerStyles = {
  errorStyle: {backgroundColor: errorColor} as ViewStyle,
  get veroZivoErrorStyle(): ViewStyle {
    return {backgroundColor: errorColor, paddingBottom: platformUtils.isAndroid() ? '20%' : '0%'};
  },
  get veroZivoErrorMessageStyle(): TextStyle {
    const isSmall = platformUtils.isSmallScreenDevice();
    return {
      fontSize: isSmall ? 12 : 13,
      paddingHorizontal: defaultSpacing(isSmall ? SpacingType.Smallest : SpacingType.Large),
    };
  },
  infoStyle: {backgroundColor: `${defaultColor(ColorType.Base, 1)}${opacityToHex(0.9)}`} as ViewStyle,
  successStyle: {backgroundColor: defaultColor(ColorType.Secondary, 1)} as ViewStyle,
};

let lastError: BannerRequest | undefined;

/** Outcomes: a failed request, a lost connection, a saved change. */
export const BannerNotification = {
  notification: null as BannerHost | null,

  setRef(host: BannerHost | null): void {
    BannerNotification.notification = host;
  },
  show(message: string, backgroundColor = 'white', onPress?: () => void): void {
    showIn(BannerNotification.notification, message, {style: {backgroundColor}}, onPress);
  },
  success(message: string, onPress?: () => void): void {
    showIn(BannerNotification.notification, message, {style: bannerStyles.successStyle}, onPress);
  },
  /** For what the app says unasked: people first read what became of their own doing. */
  afterOutcome(tell: (outcome?: BannerRequest) => void): void {
    if (BannerNotification.notification) BannerNotification.notification.whenFree(tell);
    else tell();
  },
  /**
   * A refresh has failed, which may follow a save by itself. Over the news of that, it would look as if the save had
   * failed; after the news of a failure it adds nothing.
   */
  refreshError(isWanted: () => boolean = () => true): void {
    BannerNotification.afterOutcome(outcome => {
      if (isWanted() && outcome?.additionalProps.style !== bannerStyles.errorStyle)
        BannerNotification.genericError('Error refreshing the page');
    });
  },
  info(message: string, onPress?: () => void): void {
    // Some refusals are told like this.
    lastError = showIn(BannerNotification.notification, message, {style: bannerStyles.infoStyle}, onPress);
  },
  /** Takes a text key or a finished text; without one it says that something went wrong. */
  genericError(message?: string): void {
    const look = {style: bannerStyles.errorStyle};
    lastError = showIn(BannerNotification.notification, errorText(message), look);
  },
  /** For a new try: what was said of the last one must not stand over its success. */
  endError(): void {
    if (lastError) BannerNotification.notification?.end(lastError);
    lastError = undefined;
  },
  veroZivoGenericError(message?: string): void {
    const {veroZivoErrorStyle: style, veroZivoErrorMessageStyle: messageStyle} = bannerStyles;
    showIn(BannerNotification.notification, errorText(message), {style, messageStyle});
  },
  networkError(): void {
    BannerNotification.genericError('Global-BannerError-NetworkConnection');
  },
};

/** Notices, in a taller slot of their own beside the outcomes. */
export const InfoNotification = {
  notification: null as BannerHost | null,

  setRef(host: BannerHost | null): void {
    InfoNotification.notification = host;
  },
  /** Gives the operation that takes it back, for when people leave the page that it speaks of. */
  show(message: string, onPress?: () => void): () => void {
    const look = {style: bannerStyles.infoStyle};
    const request = showIn(InfoNotification.notification, message, look, onPress);
    return () => InfoNotification.notification?.end(request);
  },
};

// A text that is no key comes back unchanged.
const errorText = (message?: string): string =>
  translate((message || 'Global-BannerError-Generic') as 'Global-BannerError-Generic', {ns: COMMON});

function showIn(
  host: BannerHost | null,
  message: string,
  additionalProps: BannerLook,
  onPress?: () => void,
): BannerRequest {
  const request: BannerRequest = {message, onPress, additionalProps, vibrate: false};
  host?.show(request);
  return request;
}
