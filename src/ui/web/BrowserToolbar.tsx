/*
 * Draws a browser's row of buttons from two tables, one for label, icon and analytics name, the
 * other for side padding. It keeps no state: the caller passes the actions, and a button whose
 * action is undefined is dimmed and disabled. Passing `visibleButtons` changes both which buttons
 * appear and how they are spread.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {isiPhoneX} from '../theme/deviceMetrics';
import {BackChevronIcon} from '../icons/BackChevronIcon';
import {ColorType, defaultColor, opacityToHex} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';
import {ChevronRightIcon, OpenExternallyIcon, RefreshIcon} from './browserIcons';

/**
 * The declared order is the order on screen when `visibleButtons` is missing. The values also
 * serve as test IDs.
 */
export enum Buttons {
  buttonBack = 'buttonBack',
  buttonForward = 'buttonForward',
  buttonRefresh = 'buttonRefresh',
  buttonExternal = 'buttonExternal',
}

/**
 * The icons are created once, when the module loads, and every toolbar shares them.
 */
const looks: Record<Buttons, {label: string; analyticsId: string; icon: ReactNode}> = {
  [Buttons.buttonBack]: {label: 'Previous page', analyticsId: 'BackButton', icon: <BackChevronIcon />},
  [Buttons.buttonForward]: {label: 'Next page', analyticsId: 'ForwardButton', icon: <ChevronRightIcon />},
  [Buttons.buttonRefresh]: {label: 'Refresh', analyticsId: 'RefreshButton', icon: <RefreshIcon />},
  [Buttons.buttonExternal]: {
    label: 'Open in browser',
    analyticsId: 'ExternalActionButton',
    icon: <OpenExternallyIcon />,
  },
};

interface BrowserToolbarProps {
  /** What each button does; one without an action is disabled. */
  actions: Record<Buttons, (() => void) | undefined>;
  /** Evenly spread. Without it, all four stand a little way in from the sides. */
  visibleButtons?: readonly Buttons[];
  /**
   * Joined to the button's own name with a hyphen: `Help` and the back button give
   * `Help-BackButton`.
   */
  analyticsPrefix: string;
}

/**
 * An empty `visibleButtons` is not the same as none: it leaves the bar without buttons.
 */
export const BrowserToolbar = ({actions, visibleButtons, analyticsPrefix}: BrowserToolbarProps) => (
  <View testID="browserToolBar" style={styles.bar}>
    <View style={[styles.row, visibleButtons && styles.even]}>
      {(visibleButtons ?? Object.values(Buttons)).map(button => {
        const {label, analyticsId, icon} = looks[button];
        const action = actions[button];
        return (
          <View key={button} style={visibleButtons ? undefined : sides[button]}>
            <AnalyticsTouchableOpacity
              testID={button}
              accessibilityLabel={label}
              accessibilityRole="button"
              appAnalyticsId={`${analyticsPrefix}-${analyticsId}`}
              disabled={!action}
              onPress={action}
              hitSlop={4}
              style={[styles.button, !action && styles.disabled]}
            >
              <TouchArea vertical={4} horizontal={4} />
              {icon}
            </AnalyticsTouchableOpacity>
          </View>
        );
      })}
    </View>
  </View>
);

/**
 * Worked out once at load, including the room for the iPhone's home line. The border is
 * LinenMedium at 0.2, which is 51 or hex 33: `#B9B5B033`.
 */
const styles = StyleSheet.create({
  bar: {paddingBottom: isiPhoneX() ? 20 : 0, backgroundColor: defaultColor(ColorType.Base, 4)},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 64,
    borderTopWidth: 1,
    borderTopColor: `${defaultColor(ColorType.Base, 3)}${opacityToHex(0.2)}`,
  },
  even: {justifyContent: 'space-evenly'},
  button: {width: 36, height: 36, alignItems: 'center', justifyContent: 'center'},
  disabled: {opacity: 0.2},
  first: {paddingLeft: 44},
  last: {paddingRight: 44},
});
/**
 * Only the outer two need padding; `space-between` places the others. This has to come after
 * `styles`, which it reads at load, while the component reads it only when drawing.
 */
const sides: Partial<Record<Buttons, object>> = {
  [Buttons.buttonBack]: styles.first,
  [Buttons.buttonExternal]: styles.last,
};
