/*
 * Draws radio buttons, alone or in a group that stands in a column or in a row. Which one is
 * checked comes from the caller, and nothing here makes the options exclude each other: a press
 * runs the `onPress` of its option, and the caller has to pass the list again with the new choice.
 * The column makes analytics IDs from the screen name and the position, while in the row each
 * option brings its own. Only the row can show an error.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {spokenIn} from '../../native/pageLanguage';
import {ParaLarge, ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {Touchable, type AnalyticsProps} from '../buttons/Touchable';
import {SelectedRadioButton, UnselectedRadioButton} from './boxIcons';
import {FieldErrors, useErrorLink} from './FieldErrors';

interface RadioOption {
  text: string;
  description?: string;
  /** Of the text, where it isn't the app's own. */
  language?: string;
  checked?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

interface RadioButtonProps extends RadioOption, AnalyticsProps {
  testID?: string;
  layout?: StyleProp<ViewStyle>;
}

/**
 * `layout` comes first in the style, so the row direction of `button` wins over it. A text without
 * a description is centred on the circle; with one, both start at the top.
 */
export const RadioButton = ({
  text,
  description,
  language,
  checked = false,
  disabled,
  layout,
  ...touchable
}: RadioButtonProps) => (
  <Touchable
    {...touchable}
    {...(language && spokenIn(language))}
    disabled={disabled}
    accessibilityRole="radio"
    accessibilityState={{checked}}
    reach={{vertical: 10}}
    style={[layout, styles.button, !description && styles.oneLine]}
  >
    <View style={styles.circle}>
      {checked ? <SelectedRadioButton disabled={disabled} /> : <UnselectedRadioButton disabled={disabled} />}
    </View>
    <View style={styles.texts}>
      <ParaLarge weight={FontWeight.SemiBold} text={text} />
      {description ? (
        <ParaSmall
          weight={FontWeight.SemiBold}
          text={description}
          color={defaultColor(ColorType.Base, 2)}
          layout={styles.description}
        />
      ) : null}
    </View>
  </Touchable>
);

interface VerticalRadioButtonProps {
  /** The question, for who hears the answers. */
  title: string;
  radioButtons: RadioOption[];
  screenName: string;
  layout?: StyleProp<ViewStyle>;
}

/**
 * The analytics ID counts from 1, so the second option ends in "Option-2", and an option inserted
 * before it shifts the IDs of those that follow. `layout` goes to each button, not to the column,
 * and comes after `below`, whose margin it can replace.
 */
export const VerticalRadioButton = ({title, radioButtons, screenName, layout}: VerticalRadioButtonProps) => (
  <View style={styles.column} accessibilityRole="radiogroup" accessibilityLabel={title}>
    {radioButtons.map((option, index) => (
      <RadioButton
        key={`radio-button-${index}`}
        {...option}
        testID="radio-button"
        layout={[styles.below, layout]}
        appAnalyticsId={joinWithDelimiter([screenName, `Option-${index + 1}`])}
      />
    ))}
  </View>
);

interface RadioBoxProps {
  title: string;
  radioButtons: (RadioOption & AnalyticsProps)[];
  errorMessage?: string;
}

/**
 * The buttons share the width equally, with a gap before each but the first.
 */
export function RadioBox({title, radioButtons, errorMessage}: RadioBoxProps) {
  // Called with or without an error, as a hook must be. An empty message counts as none both here
  // and in the list for FieldErrors, so the link and the message come and go together.
  const link = useErrorLink(!!errorMessage);
  return (
    <View style={styles.radioBox} accessibilityRole="radiogroup" accessibilityLabel={title} {...link.field}>
      <ParaSmall weight={FontWeight.SemiBold} text={title} color={defaultColor(ColorType.Base, 2)} />
      <View style={styles.row}>
        {radioButtons.map((option, index) => (
          <RadioButton
            key={`radio-button-${index}`}
            {...option}
            testID="radio-button"
            layout={[styles.share, index > 0 && styles.beside]}
          />
        ))}
      </View>
      <FieldErrors id={link.id} errors={errorMessage ? [errorMessage] : []} />
    </View>
  );
}

const small = defaultSpacing(SpacingType.Small);
const smallest = defaultSpacing(SpacingType.Smallest);
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  button: {flexDirection: 'row', justifyContent: 'flex-start'},
  oneLine: {alignItems: 'center'},
  circle: {paddingRight: small},
  texts: {flex: 1},
  description: {marginTop: small},
  column: {flex: 1, paddingTop: small, paddingBottom: smallest},
  below: {marginBottom: medium},
  radioBox: {flex: 1, paddingTop: small},
  row: {flexDirection: 'row', paddingTop: small, paddingBottom: smallest},
  share: {flex: 1},
  beside: {marginLeft: medium},
});
