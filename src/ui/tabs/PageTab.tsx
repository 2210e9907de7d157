import React, {useEffect, useRef, useState} from 'react';
import {Animated, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {useNewest} from '../../core/useNewest';
import {NAMESPACES} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {DEVICE_SIZE} from '../theme/deviceMetrics';
import {Announced} from '../states/Announced';
import {ParaSmall} from '../text/text';
import {
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../theme/theme';
import {AnalyticsTouchableOpacity} from '../buttons/Touchable';
import type {TabOption} from './tabOption';

interface PageTabOption extends TabOption {
  /** English. */
  accessibilityText?: string;
  /** The label counts what other tabs add to this one: while they are open, it is told when it changes. */
  isTold?: boolean;
}

interface PageTabProps {
  /** Their labels may be keys of any text table, or finished texts. */
  items: PageTabOption[];
  selectedValue: string;
  /** Called when the indicator has arrived. */
  onSelected: (value: string) => void;
  width?: number;
  /** Between the indicator and the edges of its tab. */
  padding?: number;
  backgroundColor?: string;
  layout?: StyleProp<ViewStyle>;
  appAnalyticsId: string;
}

const SLIDE_MS = 100;

/** Switches the pages of a screen: equal tabs with an indicator that slides below them. */
export function PageTab({
  items,
  selectedValue,
  onSelected,
  width = DEVICE_SIZE.width,
  padding = defaultSpacing(SpacingType.Large),
  backgroundColor,
  layout,
  appAnalyticsId,
}: PageTabProps) {
  const {t} = useTranslation(NAMESPACES);
  const [selected, setSelected] = useState(selectedValue);
  const tabWidth = width / items.length;
  // A value that is no longer offered leaves the indicator out of view.
  const restOf = (value: string) => padding + items.findIndex(item => item.value === value) * tabWidth;
  const [position] = useState(() => new Animated.Value(restOf(selectedValue)));

  /** The tab that was tapped, until the indicator arrives there. */
  const tapped = useRef<string>(undefined);
  const slideTo = (value: string) =>
    Animated.timing(position, {
      toValue: restOf(value),
      duration: SLIDE_MS,
      useNativeDriver: false,
    }).start(({finished}) => {
      // A newer slide has taken over.
      if (!finished) return;
      setSelected(value);
      if (tapped.current === undefined) return;
      tapped.current = undefined;
      onSelected(value);
    });

  const newestSlide = useNewest(slideTo);
  // Callers often make the list anew at each drawing.
  const offered = items.map(item => item.value).join('\n');
  // Whatever changes meanwhile, a tap isn't undone, unless its tab has gone.
  useEffect(() => {
    if (!offered.split('\n').includes(tapped.current ?? '')) tapped.current = undefined;
    newestSlide.current(tapped.current ?? selectedValue);
  }, [selectedValue, offered, width, newestSlide]);

  return (
    <View style={[styles.bar, {backgroundColor}, layout]}>
      <View style={styles.tabs}>
        {items.map(({value, label, testID, accessibilityText, isTold}) => {
          const tab = (
            <AnalyticsTouchableOpacity
              activeOpacity={0.8}
              style={styles.tab}
              testID={testID}
              accessibilityLabel={accessibilityText}
              accessibilityState={{selected: value === selected}}
              appAnalyticsId={joinWithDelimiter([
                appAnalyticsId,
                `${value.charAt(0).toUpperCase()}${value.slice(1)}Tab`,
              ])}
              onPress={() => {
                tapped.current = value;
                slideTo(value);
              }}
            >
              <ParaSmall
                weight={value === selected ? FontWeight.ExtraBold : FontWeight.SemiBold}
                text={t(label)}
                textAlign="center"
                keepsWord
              />
            </AnalyticsTouchableOpacity>
          );
          return isTold ? (
            <Announced key={value} message={t(label)} isSilent={value === selectedValue} style={styles.place}>
              {tab}
            </Announced>
          ) : (
            <View key={value} style={styles.place}>
              {tab}
            </View>
          );
        })}
      </View>
      <Animated.View style={[styles.indicator, {width: tabWidth - 2 * padding, marginLeft: position}]} />
    </View>
  );
}

const BAR_HEIGHT = 44;
const STRIP_HEIGHT = 3;

const styles = StyleSheet.create({
  // Grows with an enlarged font.
  bar: {minHeight: BAR_HEIGHT, ...defaultShadow},
  tabs: {flexDirection: 'row', flexGrow: 1, marginBottom: -STRIP_HEIGHT},
  place: {flex: 1},
  tab: {
    flexGrow: 1,
    minHeight: BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    paddingBottom: STRIP_HEIGHT,
  },
  indicator: {
    height: STRIP_HEIGHT,
    borderRadius: 1,
    backgroundColor: defaultColor(ColorType.Secondary, 1),
    pointerEvents: 'none',
  },
});
