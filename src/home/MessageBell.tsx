import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {useAppState} from '../core/appState';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {AppAssets} from '../assets/AppAssets';
import {isReachedByKey} from '../native/keyPress';
import {HEADER_HEIGHT} from '../ui/theme/deviceMetrics';
import {ParaSmallest} from '../ui/text/text';
import {ColorName, FontWeight} from '../ui/theme/theme';
import {AnalyticsTouchableOpacity} from '../ui/buttons/Touchable';

const MOST_SHOWN = 999;

const unreadLabel = (count: number): string => (count > MOST_SHOWN ? `${MOST_SHOWN}+` : String(count));

/** Opens the inbox and tells how much is unread in it. */
export function MessageBell({onKeyFocus}: {onKeyFocus?: () => void}) {
  const unread = useAppState('unreadMessagesCount');
  const {navigate} = useScreenNavigation();
  return (
    <AnalyticsTouchableOpacity
      style={styles.area}
      testID="notificationMessage"
      accessibilityLabel={unread ? `Notification Message, ${unread} unread` : 'Notification Message'}
      appAnalyticsId="HomeScreen-NotificationMessage-Button"
      onFocus={focus => isReachedByKey(focus) && onKeyFocus?.()}
      onPress={() => navigate(Navigation.Messages)}
    >
      <Image
        source={AppAssets.images.icons.bell}
        style={[styles.bell, unread ? styles.besideBadge : null]}
        accessibilityIgnoresInvertColors
      />
      {unread ? (
        <View style={styles.badge}>
          <ParaSmallest
            text={unreadLabel(unread)}
            weight={FontWeight.SemiBold}
            color={ColorName.White}
            disableDynamicFont
            testID="messageCount"
          />
        </View>
      ) : null}
    </AnalyticsTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  area: {width: 50, height: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  bell: {width: 17, height: 23},
  besideBadge: {marginRight: 16},
  badge: {
    position: 'absolute',
    top: 6,
    left: 17,
    minWidth: 16,
    alignItems: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: ColorName.HotCinnamon,
  },
});
