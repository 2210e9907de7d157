/*
 * Dresses the shared Autocomplete as a form field, for whatever type of item the caller suggests.
 * It holds no state: value, data and the handler for a chosen item are spread through to
 * Autocomplete, while typed text passes through here first. Choosing an item sets no text by
 * itself; the caller has to put the name into value.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View, type TextInputProps} from 'react-native';
import {removeSpaces} from '../../core/text';
import {Autocomplete} from '../../ui/inputs/Autocomplete';
import {FieldErrors, useErrorLink} from '../../ui/inputs/FieldErrors';
import {ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';

/**
 * Of the many props of a text input only these four can be set from outside.
 */
interface UserAutocompleteProps<Item> extends Pick<
  TextInputProps,
  'placeholder' | 'keyboardType' | 'maxLength' | 'autoFocus'
> {
  label: string;
  value: string;
  data?: Item[];
  renderItem: (item: Item) => ReactNode;
  keyExtractor: (item: Item) => string;
  onChangeText: (text: string) => void;
  onSelectDropdownItem: (item: Item) => void;
  onInputBlurred?: () => void;
  errors?: string[];
  inputTestID?: string;
  appAnalyticsId: string;
}

/** A form field with suggestions: its label above, its messages below. */
export function UserAutocomplete<Item>({
  label,
  errors,
  inputTestID,
  onChangeText,
  renderItem,
  ...input
}: UserAutocompleteProps<Item>) {
  // An empty list of errors counts as none, just like undefined.
  const isRefused = !!errors?.length;
  // Ties the messages to the input: link.field goes to the input and link.id to FieldErrors, so
  // both must come from the same call.
  const link = useErrorLink(isRefused);
  return (
    <View>
      <ParaSmall
        weight={FontWeight.Regular}
        text={label}
        color={defaultColor(ColorType.Base, 2)}
        layout={styles.label}
      />
      <Autocomplete
        {...input}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        aria-label={label}
        accessibilityText={label}
        testID={inputTestID}
        inErrorState={isRefused}
        {...link.field}
        listContainerStyle={styles.list}
        onChangeText={text => onChangeText(input.keyboardType === 'numeric' ? removeSpaces(text) : text)}
        renderItem={item => <View style={styles.option}>{renderItem(item)}</View>}
      />
      <FieldErrors id={link.id} errors={errors} />
    </View>
  );
}

const styles = StyleSheet.create({
  // As the fields around it have it.
  label: {paddingVertical: defaultSpacing(SpacingType.Small)},
  list: {backgroundColor: ColorName.White},
  option: {padding: defaultSpacing(SpacingType.Medium)},
});
