import React, {useEffect, useRef} from 'react';
import {Keyboard, StyleSheet, View, type TextInput} from 'react-native';
import {COMMON, MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {Touchable} from '../../ui/buttons/Touchable';
import {AccessibilityLabels} from '../../ui/icons/accessibilityLabels';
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
import {CameraIcon} from '../icons';
import {MAX_SEARCH_TEXT_LENGTH} from '../limits';
import {openPhotoSheet} from '../photo/TakeOrUploadPhotoModal';

interface MealSearchBarProps {
  searchText: string;
  onSearchTextChange: (text: string) => void;
  onSearch: () => void;
  onCancel: () => void;
  onFocus?: (isFocused: boolean) => void;
  /** Offers to cancel in place of taking a photo. When it ends, the field loses the keyboard. */
  isFocused: boolean;
  /** Opens the photo sheet when it turns true. */
  showModal?: boolean;
  /** Gives the field the keyboard when it turns true. */
  autoFocus?: boolean;
}

export function MealSearchBar({
  searchText,
  onSearchTextChange,
  onSearch,
  onCancel,
  onFocus,
  isFocused,
  showModal = false,
  autoFocus = false,
}: MealSearchBarProps) {
  const {t} = useTranslation([MEAL_LOG, COMMON]);
  const input = useRef<TextInput>(null);
  useEffect(() => {
    if (!isFocused) input.current?.blur();
  }, [isFocused]);
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, [autoFocus]);
  useEffect(() => {
    if (showModal) openPhotoSheet();
  }, [showModal]);
  useEffect(() => {
    // Android's back button hides the keyboard, and leaves the field its focus.
    const subscription = Keyboard.addListener('keyboardDidHide', () => input.current?.blur());
    return () => subscription.remove();
  }, []);

  return (
    <View style={styles.row}>
      <SearchField
        ref={input}
        value={searchText}
        onChangeText={onSearchTextChange}
        onSubmitEditing={onSearch}
        returnKeyType="search"
        onFocus={() => onFocus?.(true)}
        onBlur={() => onFocus?.(false)}
        placeholder={t('MealLog-Timeband-Search-SearchFoodOrDrink')}
        maxLength={MAX_SEARCH_TEXT_LENGTH}
        isActive={isFocused}
        clearLabel={AccessibilityLabels.MEAL_SEARCH_CLEAR_ICON}
        clearAnalyticsId="MealSearchBar-ClearSearch"
        layout={styles.field}
      />
      {isFocused ? (
        <LinkMedButton
          text={t('Global-CTA-Cancel')}
          layout={styles.side}
          appAnalyticsId="MealSearchBar-CancelSearch"
          onPress={onCancel}
        />
      ) : (
        <Touchable
          style={[styles.side, styles.photo]}
          accessibilityText="Photo Search"
          appAnalyticsId="SearchAndAddMealScreen-UploadImageButton"
          onPress={openPhotoSheet}
        >
          <CameraIcon />
          <ParaSmall
            weight={FontWeight.SemiBold}
            text={t('MealLog-Button-Photo')}
            numberOfLines={1}
            shrinksToFit
            layout={styles.shrinking}
          />
        </Touchable>
      )}
    </View>
  );
}

const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: small, margin: defaultSpacing(SpacingType.Medium)},
  field: {flex: 1},
  side: {minWidth: '25%', maxWidth: '45%', minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  photo: {
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: small,
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
    ...defaultShadow,
  },
  shrinking: {flexShrink: 1},
});
