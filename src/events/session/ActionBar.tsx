import React, {type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter, removeSpaces} from '../../core/text';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaSmall} from '../../ui/text/text';
import {
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';

export interface ActionBarItem {
  title: string;
  icon: ReactNode;
  color: string;
  action?: () => void;
  disabled?: boolean;
}

interface ActionBarProps {
  items: ActionBarItem[];
  screenName: string;
  layout?: StyleProp<ViewStyle>;
}

/** A white bar of equal buttons, each an icon above its text. */
export const ActionBar = ({items, screenName, layout}: ActionBarProps) => (
  <View style={[styles.bar, layout]}>
    {items.map(({title, icon, color, action, disabled}, index) => (
      <React.Fragment key={title}>
        {index ? <View style={styles.divider} /> : null}
        <View style={styles.place}>
          <Touchable
            onPress={action}
            disabled={disabled}
            appAnalyticsId={joinWithDelimiter([screenName, 'ActionBar', removeSpaces(title)])}
            style={styles.item}
          >
            <View style={styles.icon}>{icon}</View>
            <ParaSmall
              text={title}
              weight={FontWeight.SemiBold}
              color={color}
              textAlign="center"
              // Of two words the longer one would break into a third line.
              keepsWord
              shrinksToFit
              numberOfLines={2}
            />
          </Touchable>
        </View>
      </React.Fragment>
    ))}
  </View>
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    minHeight: 86,
    borderRadius: Radius.Small,
    backgroundColor: defaultColor(ColorType.Base, 5),
    ...defaultShadow,
  },
  divider: {width: 1, marginVertical: medium, backgroundColor: defaultColor(ColorType.Base, 4)},
  place: {flex: 1},
  item: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Small),
    paddingVertical: defaultSpacing(SpacingType.Small),
    paddingHorizontal: defaultSpacing(SpacingType.Smallest),
  },
  icon: {width: 20, height: 18, alignItems: 'center', justifyContent: 'center'},
});
