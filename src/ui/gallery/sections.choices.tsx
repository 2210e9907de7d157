/*
 * Builds the samples of check boxes, radio buttons and a text with a link inside. A check box is
 * drawn twice, starting unchecked and checked, and a small stateful wrapper supplies the checked
 * value and the handler that flips it. The radio samples have no such wrapper: their checked flags
 * are fixed and their handlers do nothing.
 */
import React, {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import * as checkBoxes from '../inputs/checkBoxes';
import {LinkInMiddleText} from '../text/LinkInMiddleText';
import {RadioBox, VerticalRadioButton} from '../inputs/radioButtons';
import {defaultSpacing, SpacingType} from '../theme/theme';
import type {GalleryItem} from './Gallery';

const press = () => undefined;
const common = {appAnalyticsId: 'Gallery', accessibilityText: 'Remind me'};

interface Checked {
  checked: boolean;
  onPress: () => void;
}

/** Callers hold the value, and so does this one. */
function Held({start, draw}: {start: boolean; draw: (props: Checked) => ReactNode}) {
  // The start value counts at the first render; afterwards the state decides. Being a component,
  // each Held has its own state, so the two boxes of a sample flip independently.
  const [checked, setChecked] = useState(start);
  return draw({checked, onPress: () => setChecked(!checked)});
}

/**
 * Turns one draw function into a gallery item with both starting values. It is called while the
 * choices list is being built, so this const has to stand above that list; styles may follow, as
 * it is read when the item is drawn.
 */
const bothWays = (title: string, draw: (props: Checked) => ReactNode): GalleryItem => ({
  title,
  draw: () => (
    <View style={styles.both}>
      <Held start={false} draw={draw} />
      <Held start draw={draw} />
    </View>
  ),
});

const consent = {
  appAnalyticsId: 'Gallery',
  text: 'I have read and agree to the ',
  linkText: 'terms of use',
  linkOnPress: press,
};

/**
 * Checks the one text whose index equals chosen: options(0, ['Female', 'Male']) checks Female. An
 * index outside the list, such as -1, leaves them all unchecked.
 */
const options = (chosen: number, texts: string[]) =>
  texts.map((text, index) => ({text, checked: index === chosen, onPress: press, appAnalyticsId: 'Gallery'}));

/**
 * The props from Held are spread after the shared ones, so its checked and onPress reach the
 * component. The sample with text on the left takes checked alone and a handler that does nothing,
 * so its two boxes keep their starting values.
 */
export const choices: GalleryItem[] = [
  bothWays('CheckBox', props => <checkBoxes.CheckBox {...common} {...props} />),
  bothWays('CheckBox, disabled', props => <checkBoxes.CheckBox {...common} {...props} disabled />),
  bothWays('BlackCheckBox', props => <checkBoxes.BlackCheckBox {...common} {...props} />),
  bothWays('CustomCheckBox', props => <checkBoxes.CustomCheckBox {...common} {...props} />),
  bothWays('WhiteCheckBoxWithText', props => <checkBoxes.WhiteCheckBoxWithText {...consent} {...props} />),
  bothWays('CheckBoxWithText, centred', props => (
    <checkBoxes.CheckBoxWithText {...consent} {...props} centerCheckBox />
  )),
  bothWays('CheckBoxWithTextOnLeft', ({checked}) => (
    <checkBoxes.CheckBoxWithTextOnLeft
      appAnalyticsId="Gallery"
      text="Wheelchair-friendly places"
      checked={checked}
      onPress={press}
    />
  )),
  {
    title: 'LinkInMiddleText',
    draw: () => (
      <LinkInMiddleText
        firstHalfText="By going on you agree to our "
        linkText="privacy notice"
        secondHalfText=" and its later versions."
        onPress={press}
      />
    ),
  },
  {
    title: 'VerticalRadioButton',
    // Covers a checked button with a description, a plain one, and one both disabled and checked.
    // Two are checked at once here, so this shows looks, not a valid choice.
    draw: () => (
      <VerticalRadioButton
        title="Are you healthy?"
        screenName="Gallery"
        radioButtons={[
          {
            text: 'Yes',
            description: 'I have a condition that I should mention.',
            checked: true,
            onPress: press,
          },
          {text: 'No', onPress: press},
          {text: 'Not now', disabled: true, checked: true, onPress: press},
        ]}
      />
    ),
  },
  {
    title: 'RadioBox',
    draw: () => (
      <RadioBox
        title="Gender"
        radioButtons={options(0, ['Female', 'Male'])}
        errorMessage="Please choose one"
      />
    ),
  },
];

const styles = StyleSheet.create({
  both: {gap: defaultSpacing(SpacingType.Medium)},
});
