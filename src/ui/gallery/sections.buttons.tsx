/*
 * Lists the buttons as gallery items, most of them built by two helpers that put one button's
 * states below each other. The helpers fix the texts and states, so that buttons of a kind can be
 * compared; a button that needs other properties is written out in the list.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import * as buttons from '../buttons/buttons';
import {ListChevronIcon} from '../icons/chevrons';
import {CloseIcon} from '../icons/CloseIcon';
import {defaultSpacing, SpacingType} from '../theme/theme';
import type {GalleryItem} from './Gallery';

/**
 * Pressing does nothing here, as only the looks matter.
 */
const common = {appAnalyticsId: 'Gallery', onPress: () => undefined};

/**
 * The title also serves as React key and test id in the gallery, so it must be unique within the
 * section.
 */
const inStates = (name: string, Button: typeof buttons.LargePrimaryButton): GalleryItem => ({
  title: name,
  // A function, so the buttons are created only when their section is drawn.
  draw: () => (
    <View style={styles.states}>
      <Button {...common} text="Join now" />
      <Button {...common} text="Join now" disabled />
    </View>
  ),
});

/**
 * For buttons that also take `loading`, which gets a state of its own between the usual two.
 */
const whileLoading = (name: string, Button: typeof buttons.LargeLoadingButton): GalleryItem => ({
  title: name,
  draw: () => (
    <View style={styles.states}>
      <Button {...common} text="Sync" />
      <Button {...common} text="Syncing" loading />
      <Button {...common} text="Sync" disabled />
    </View>
  ),
});

/**
 * Shown in this order.
 */
export const buttonsInStates: GalleryItem[] = [
  inStates('LargePrimaryButton', buttons.LargePrimaryButton),
  inStates('LargeLightPrimaryButton', buttons.LargeLightPrimaryButton),
  inStates('NormalPrimaryButton', buttons.NormalPrimaryButton),
  inStates('NormalSecondaryButton', buttons.NormalSecondaryButton),
  inStates('MediumPrimaryButton', buttons.MediumPrimaryButton),
  inStates('MediumDefaultButton', buttons.MediumDefaultButton),
  inStates('SmallDefaultButton', buttons.SmallDefaultButton),
  inStates('SmallCautionButton', buttons.SmallCautionButton),
  whileLoading('LargeLoadingButton', buttons.LargeLoadingButton),
  whileLoading('MediumLoadingButton', buttons.MediumLoadingButton),
  whileLoading('SmallLoadingButton', buttons.SmallLoadingButton),
  inStates('LinkDefaultButton', buttons.LinkDefaultButton),
  inStates('LinkMedButton', buttons.LinkMedButton),
  inStates('LinkRedButton', buttons.LinkRedButton),
  {
    title: 'LinkLargeButton, with an icon',
    // Written out for its `image`, which `inStates` doesn't pass on.
    draw: () => <buttons.LinkLargeButton {...common} text="See all" image={<ListChevronIcon />} />,
  },
  {
    title: 'SymbolButton',
    // It holds an icon and no text, so its name for screen readers is given separately.
    draw: () => (
      <buttons.SymbolButton {...common} accessibilityText="Close">
        <CloseIcon />
      </buttons.SymbolButton>
    ),
  },
];

const styles = StyleSheet.create({
  states: {gap: defaultSpacing(SpacingType.Medium)},
});
