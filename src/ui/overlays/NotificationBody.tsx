/*
 * Draws the inside of a banner: a centred message of at most five lines and, if the look has one,
 * an action line below it. The caller's look supplies the background and may adjust the message,
 * while the base styles here give the layout.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import type {BannerLook} from './banners';
import {isiPhoneX, STATUS_BAR_HEIGHT} from '../theme/deviceMetrics';
import {platformUtils} from '../../native/platform';
import {ParaMed} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {AnalyticsTouchableOpacity} from '../buttons/Touchable';

interface NotificationBodyProps {
  message: string;
  additionalProps: BannerLook;
  onClose: () => void;
  onPress?: () => void;
}

/** One touch target over the whole banner: a tap closes it, then runs its action. */
export function NotificationBody({message, additionalProps, onClose, onPress}: NotificationBodyProps) {
  // Both styles come last in their arrays below, so they win over the base ones, for example a
  // `paddingBottom` over `paddingVertical`.
  const {style, messageStyle, actionMessage} = additionalProps;
  return (
    <AnalyticsTouchableOpacity
      appAnalyticsId="Notification-Message"
      style={styles.banner}
      onPress={() => {
        onClose();
        // Without an action the tap just closes the banner.
        onPress?.();
      }}
    >
      <View style={[styles.content, style]}>
        <ParaMed
          text={message}
          weight={FontWeight.ExtraBold}
          color={white}
          textAlign="center"
          numberOfLines={5}
          layout={[styles.message, messageStyle]}
        />
        {actionMessage ? (
          <ParaMed
            text={actionMessage}
            weight={FontWeight.ExtraBold}
            color={white}
            textAlign="center"
            layout={styles.action}
          />
        ) : null}
      </View>
    </AnalyticsTouchableOpacity>
  );
}

const white = defaultColor(ColorType.Base, 5);
/**
 * Worked out once, when the module loads. Android and the iPhones that `isiPhoneX` recognises get
 * 30, others 10; with a status bar height of 0 the message gets no top margin at all.
 */
const BELOW_STATUS_BAR = platformUtils.isAndroid() || isiPhoneX() ? 30 : 10;

const styles = StyleSheet.create({
  banner: {flexGrow: 1},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: defaultSpacing(SpacingType.Small),
  },
  message: {
    marginTop: STATUS_BAR_HEIGHT ? BELOW_STATUS_BAR : 0,
    paddingHorizontal: defaultSpacing(SpacingType.Large),
  },
  action: {paddingHorizontal: defaultSpacing(SpacingType.Medium)},
});
