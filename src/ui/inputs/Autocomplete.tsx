import React, {useEffect, useRef, useState, type ReactElement, type ReactNode} from 'react';
import {
  FlatList,
  StyleSheet,
  TextInput,
  View,
  type FlatListProps,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import {isiOS} from '../deviceMetrics';
import {ChevronDownIcon} from '../icons/chevrons';
import {
  ColorType,
  defaultColor,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  SpacingType,
} from '../theme';
import {AnalyticsTouchableOpacity} from '../Touchable';

interface AutocompleteProps<Item> extends Omit<TextInputProps, 'onFocus' | 'onBlur'> {
  /** The caller filters; the control shows what it is given. */
  data?: Item[];
  renderItem: (item: Item) => ReactNode;
  keyExtractor: (item: Item, index: number) => string;
  onSelectDropdownItem: (item: Item) => void;
  onInputBlurred?: () => void;
  onShowResults?: (hasResults: boolean) => void;
  inErrorState?: boolean;
  inputContainerStyle?: StyleProp<ViewStyle>;
  listContainerStyle?: StyleProp<ViewStyle>;
  listProps?: Partial<FlatListProps<Item>>;
  accessibilityText?: string;
  appAnalyticsId: string;
  /** Draws the field instead of the standard one. */
  renderTextInput?: (props: TextInputProps) => ReactElement;
}

export function Autocomplete<Item>({
  data,
  renderItem,
  keyExtractor,
  onSelectDropdownItem,
  onInputBlurred,
  onShowResults,
  inErrorState,
  inputContainerStyle,
  listContainerStyle,
  listProps,
  accessibilityText = '',
  appAnalyticsId,
  renderTextInput,
  onChangeText,
  ...field
}: AutocompleteProps<Item>) {
  const [isFocused, setIsFocused] = useState(false);
  const [isListShown, setIsListShown] = useState(false);
  const input = useRef<TextInput>(null);
  const hasResults = !!data?.length;

  const newestOnShowResults = useRef(onShowResults);
  useEffect(() => {
    newestOnShowResults.current = onShowResults;
  });
  // After a choice the list stays hidden until the data or the focus changes.
  useEffect(() => {
    newestOnShowResults.current?.(hasResults);
    setIsListShown(isFocused && hasResults);
  }, [data, hasResults, isFocused]);

  const fieldProps: TextInputProps = {
    ...field,
    onChangeText: text => {
      if (!text) setIsListShown(false);
      onChangeText?.(text);
    },
    onFocus: () => setIsFocused(true),
    onBlur: () => {
      setIsFocused(false);
      onInputBlurred?.();
    },
  };

  return (
    <View style={styles.control}>
      <View
        style={[
          styles.line,
          isFocused && {borderBottomColor: defaultColor(ColorType.Secondary, 1)},
          inErrorState && {borderBottomColor: defaultColor(ColorType.Accent, 0)},
          inputContainerStyle,
        ]}
      >
        {renderTextInput?.(fieldProps) ?? (
          <>
            <TextInput {...fieldProps} ref={input} style={styles.field} />
            <AnalyticsTouchableOpacity
              style={styles.arrow}
              appAnalyticsId={appAnalyticsId}
              accessibilityLabel={`${accessibilityText} drop down`}
              testID="input-drop-down"
              onPress={() => input.current?.focus()}
            >
              <ChevronDownIcon />
            </AnalyticsTouchableOpacity>
          </>
        )}
      </View>
      {isListShown ? (
        <View style={[styles.list, listContainerStyle]}>
          <FlatList
            nestedScrollEnabled
            keyboardShouldPersistTaps="always"
            {...listProps}
            data={data}
            keyExtractor={keyExtractor}
            renderItem={({item}) => (
              <AnalyticsTouchableOpacity
                appAnalyticsId={appAnalyticsId}
                onPress={() => {
                  setIsListShown(false);
                  onSelectDropdownItem(item);
                }}
              >
                {renderItem(item)}
              </AnalyticsTouchableOpacity>
            )}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  control: {zIndex: isiOS() ? 1 : undefined},
  line: {
    borderBottomWidth: 1,
    borderBottomColor: defaultColor(ColorType.Base, 1),
    marginBottom: isiOS() ? defaultSpacing(SpacingType.Smallest) : 0,
  },
  field: {
    ...defaultTypography(FontType.ParaLarge, FontWeight.ExtraBold),
    lineHeight: 19,
    paddingTop: 4,
    paddingBottom: 8,
    paddingLeft: 4,
    paddingRight: 16,
  },
  arrow: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    minWidth: 44,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    zIndex: 1,
    maxHeight: 164,
    elevation: 1,
    backgroundColor: defaultColor(ColorType.Base, 4),
  },
});
