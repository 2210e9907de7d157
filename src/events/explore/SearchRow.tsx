/*
 * Draws the search field and, where the configuration turns event filters on, the button that
 * opens them. It holds no state: the text and the count come from the owner, and typing,
 * submitting and opening go back to it through callbacks.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Touchable} from '../../ui/buttons/Touchable';
import {SearchField} from '../../ui/inputs/SearchField';
import {ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import {isEventsFilterOn} from './exploreRules';

interface SearchRowProps {
  text: string;
  onChangeText: (text: string) => void;
  /**
   * Gets no text, so the owner must submit what `onChangeText` last reported.
   */
  onSubmit: () => void;
  /**
   * Zero shows the plain label without a number.
   */
  filterCount: number;
  openFilters: () => void;
  screenName: string;
}

export function SearchRow({
  text,
  onChangeText,
  onSubmit,
  filterCount,
  openFilters,
  screenName,
}: SearchRowProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // Follows the same switch as the filter button, so the hint and the button change together.
  const placeholder = t(
    isEventsFilterOn() ? 'Events-SearchLabel-SearchEventOrLocation' : 'Events-SearchLabel-SearchSuggestion',
  );
  return (
    <View style={styles.row}>
      <SearchField
        value={text}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
        returnKeyType="search"
        placeholder={placeholder}
        clearLabel="Clear Search Text"
        clearAnalyticsId={joinWithDelimiter([screenName, 'ClearFilter'])}
        layout={styles.field}
      />
      {isEventsFilterOn() ? (
        <Touchable
          style={styles.filter}
          appAnalyticsId={joinWithDelimiter([screenName, 'Filter'])}
          onPress={openFilters}
        >
          <FilterIcon />
          <ParaSmall
            text={
              filterCount ? t('Global-CTA-FilterCount', {count: filterCount}) : t('Global-CTA-Filter').trim()
            }
            weight={FontWeight.SemiBold}
            keepsWord
            layout={styles.shrinking}
          />
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * Three sliders, each a line with a gap around an upright knob. The top one runs from 1 to 9 and
 * from 13 to 15, with its knob at 11, the middle of the gap; moving a knob means moving both ends
 * of its gap.
 */
const FilterIcon = () => (
  <Svg width={16} height={14} viewBox="0 0 16 14" fill="none">
    <Path
      d="M1 2h8M13 2h2M1 7h2M7 7h8M1 12h7M12 12h3M11 .5v3M5 5.5v3M10 10.5v3"
      stroke={ColorName.LinenDarkest}
      strokeWidth={1.5}
      strokeLinecap="round"
    />
  </Svg>
);

const small = defaultSpacing(SpacingType.Small);

/**
 * The field takes the width the button leaves. The button is held to half the row and its label
 * may shrink, so a long translation can't push the field out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: small,
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingVertical: small,
  },
  field: {flex: 1, ...defaultShadow},
  filter: {
    flexShrink: 1,
    maxWidth: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: small,
    minHeight: 44,
    paddingHorizontal: small,
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
  shrinking: {flexShrink: 1},
});
