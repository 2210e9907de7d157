import React, {useEffect, useRef, useState, type ReactElement, type ReactNode} from 'react';
import {
  FlatList,
  Keyboard,
  StyleSheet,
  TextInput,
  View,
  type FlatListProps,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import {useNewest} from '../../core/useNewest';
import {announce} from '../../native/announce';
import {isBrowser} from '../../native/platform';
import {scrollToView} from '../../native/scrollToView';
import {isiOS} from '../theme/deviceMetrics';
import {ChevronDownIcon} from '../icons/chevrons';
import {
  ColorType,
  defaultColor,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  KTL_MAX_FONT_SIZE_MULTIPLIER,
  opacityToHex,
  Radius,
  SpacingType,
} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';
import {useCloseOnBackPressEffect} from '../page/backButtonEffects';
import {focusFieldIn, staysInside} from './focus';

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

/** In points, above the suggestions: what is typed, and what for. */
const FIELD_AND_LABEL = 88;

/**
 * A field with suggestions. On phones they move down what follows, as a page only scrolls as far as it is long. In a
 * browser, where a press beside them closes them before it counts, they lie over it: give the view around the control
 * a `zIndex` when other views follow.
 */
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
  const control = useRef<View>(null);
  const input = useRef<TextInput>(null);
  const list = useRef<View>(null);
  const hasResults = !!data?.length;

  const newestOnShowResults = useNewest(onShowResults);
  // After a choice the list stays hidden until the data or the focus changes.
  useEffect(() => {
    newestOnShowResults.current?.(hasResults);
    setIsListShown(isFocused && hasResults);
  }, [data, hasResults, isFocused, newestOnShowResults]);

  const count = isListShown ? data?.length : undefined;
  // The focus stays in the field, above them.
  useEffect(() => {
    if (count) announce(count === 1 ? '1 suggestion' : `${count} suggestions`);
  }, [count]);

  const showList = () => {
    if (list.current) scrollToView(list.current, FIELD_AND_LABEL);
  };
  useEffect(() => {
    if (!isListShown) return;
    // From now on the page has less room.
    const keyboard = Keyboard.addListener('keyboardDidShow', showList);
    return () => keyboard.remove();
  }, [isListShown]);

  const leave = (event: object) => {
    // In a browser the focus moves on to the suggestion that is being chosen.
    if (staysInside(control.current, event)) return;
    setIsFocused(false);
    onInputBlurred?.();
  };

  // In a browser, Escape closes the list alone, be it pressed in the field or on a suggestion.
  const closeList = () => setIsListShown(false);
  useCloseOnBackPressEffect(isBrowser && isListShown, () => {
    closeList();
    // The suggestion would take the focus along.
    focusFieldIn(control.current);
  });

  const fieldProps: TextInputProps = {
    placeholderTextColor: `${defaultColor(ColorType.Base, 3)}${opacityToHex(0.5)}`,
    ...field,
    maxFontSizeMultiplier: KTL_MAX_FONT_SIZE_MULTIPLIER,
    onChangeText: text => {
      // A phone leaves the keyboard up after a choice, so typing goes on without a new focus.
      setIsFocused(true);
      if (!text) setIsListShown(false);
      onChangeText?.(text);
    },
    onKeyPress: ({nativeEvent}) => nativeEvent.key === 'Escape' && closeList(),
    onSubmitEditing() {
      // Phones leave the field. A browser may stay in it, and what was typed is judged all the same.
      if (field.submitBehavior === 'submit') return;
      closeList();
      onInputBlurred?.();
    },
    onFocus: () => setIsFocused(true),
    onBlur: leave,
  };

  return (
    <View ref={control} style={isListShown && styles.above}>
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
              accessibilityState={{expanded: isListShown}}
              testID="input-drop-down"
              onPress={() => input.current?.focus()}
            >
              <TouchArea vertical={7} />
              <ChevronDownIcon />
            </AnalyticsTouchableOpacity>
          </>
        )}
      </View>
      {isListShown ? (
        <View
          ref={list}
          onLayout={showList}
          style={[styles.list, isBrowser && styles.over, listContainerStyle]}
        >
          <FlatList
            nestedScrollEnabled
            keyboardShouldPersistTaps="always"
            {...listProps}
            data={data}
            keyExtractor={keyExtractor}
            renderItem={({item}) => (
              <AnalyticsTouchableOpacity
                appAnalyticsId={appAnalyticsId}
                onBlur={leave}
                onPress={() => {
                  setIsListShown(false);
                  onSelectDropdownItem(item);
                  // A field of the caller's own stays left: in a browser the suggestion has taken its focus.
                  if (input.current) input.current.focus();
                  else setIsFocused(false);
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
  above: {zIndex: 1},
  line: {
    borderBottomWidth: 1,
    borderBottomColor: defaultColor(ColorType.Base, 1),
    marginBottom: isiOS() ? defaultSpacing(SpacingType.Smallest) : 0,
  },
  field: {
    ...defaultTypography(FontType.ParaLarge, FontWeight.ExtraBold),
    lineHeight: 19,
    color: defaultColor(ColorType.Base, 1),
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
    maxHeight: 164,
    borderRadius: Radius.Small,
    backgroundColor: defaultColor(ColorType.Base, 4),
    // Stronger than that of the cards, over which it may lie.
    boxShadow: '0px 4px 12px #26252259',
  },
  over: {position: 'absolute', top: '100%', left: 0, right: 0, zIndex: 1},
});
