import React, {useRef, useState} from 'react';
import {Image, Pressable, StyleSheet, TextInput, View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SymbolButton} from '../../ui/buttons/buttons';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  defaultShadow,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import {isEventsFilterOn} from './exploreRules';

interface SearchRowProps {
  text: string;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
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
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const placeholder = t(
    isEventsFilterOn() ? 'Events-SearchLabel-SearchEventOrLocation' : 'Events-SearchLabel-SearchSuggestion',
  );
  return (
    <View style={styles.row}>
      <Pressable style={styles.box} accessible={false} onPress={() => input.current?.focus()}>
        <Image source={AppAssets.images.icons.search} style={styles.glass} accessibilityIgnoresInvertColors />
        <TextInput
          ref={input}
          style={styles.input}
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={onSubmit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder={placeholder}
          placeholderTextColor={ColorName.LinenDark}
          aria-label={placeholder}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          maxFontSizeMultiplier={1.3}
        />
        {text && isFocused ? (
          <SymbolButton
            accessibilityText="Clear Search Text"
            appAnalyticsId={joinWithDelimiter([screenName, 'ClearFilter'])}
            onPress={() => {
              onChangeText('');
              input.current?.focus();
            }}
          >
            <Image
              source={AppAssets.images.icons.cross}
              style={styles.cross}
              accessibilityIgnoresInvertColors
            />
          </SymbolButton>
        ) : null}
      </Pressable>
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
            layout={styles.shrinking}
          />
        </Touchable>
      ) : null}
    </View>
  );
}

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
const HEIGHT = 44;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: small,
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingVertical: small,
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: small,
    minHeight: HEIGHT,
    paddingHorizontal: small,
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
  glass: {width: 16, height: 16, resizeMode: 'contain'},
  cross: {width: 12, height: 12, resizeMode: 'contain'},
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: HEIGHT,
    paddingVertical: 0,
    color: ColorName.LinenDarkest,
    ...defaultTypography(FontType.ParaMed, FontWeight.SemiBold),
    lineHeight: undefined,
  },
  filter: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: small,
    minHeight: HEIGHT,
    paddingHorizontal: small,
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
  shrinking: {flexShrink: 1},
});
