/*
 * Draws two kinds of small pill that share one shape and show their text as given. They differ in
 * their background: one looks it up by validity, the other sets it for a single status only.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {ParaSmallest} from '../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../ui/theme/theme';

/** How long the user's health declaration still holds. */
export enum Validity {
  valid = 'valid',
  expiring = 'expiring',
  expired = 'expired',
  none = 'none',
}

/**
 * Expired and none look alike. The Record type makes the compiler ask for a colour whenever
 * Validity gains a member.
 */
const validityColorMap: Record<Validity, string> = {
  [Validity.valid]: defaultColor(ColorType.LightSecondary, 1),
  [Validity.expiring]: defaultColor(ColorType.Secondary, 0),
  [Validity.expired]: defaultColor(ColorType.LightAccent, 0),
  [Validity.none]: defaultColor(ColorType.LightAccent, 0),
};

interface ValidityEllipseProps {
  /**
   * Any string is accepted and merely cast for the look-up; one outside Validity finds no colour,
   * leaving the background undefined.
   */
  validity: string;
  /** Made by the back end; shown as it stands. */
  validityText: string;
}

export const ValidityEllipse = ({validity, validityText}: ValidityEllipseProps) => (
  <View style={[styles.pill, {backgroundColor: validityColorMap[validity as Validity]}]}>
    <ParaSmallest weight={FontWeight.Regular} text={validityText} textAlign="center" />
  </View>
);

interface EventEllipseProps {
  eventText: string;
  /**
   * Compared exactly, case included: "Warning" sets the background, and any other value adds no
   * style.
   */
  eventStatus: string;
}

/** Of the same form, for what keeps the user from declaring. */
export const EventEllipse = ({eventText, eventStatus}: EventEllipseProps) => (
  <View
    style={[
      styles.pill,
      eventStatus === 'Warning' && {backgroundColor: defaultColor(ColorType.Secondary, 0)},
    ]}
  >
    <ParaSmallest weight={FontWeight.Regular} text={eventText} textAlign="center" />
  </View>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-end',
    minWidth: 140,
    paddingHorizontal: defaultSpacing(SpacingType.Small),
    paddingVertical: 2,
    borderRadius: Radius.Medium,
  },
});
