/*
 * Shows one child as a card that can be selected, with the age and, where there is one, the reason
 * why the child can't come. The card decides nothing about who may come: the flags arrive
 * ready-made, and a press is handed to stateChanged together with the child's id. The selection
 * lives with the caller, so the card changes when new props come back.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {phoneYear} from '../../core/dates';
import {joinWithDelimiter} from '../../core/text';
import {sha256Hex} from '../../core/signing';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CardWrapper} from '../../ui/cards/CardWrapper';
import {ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {EventDependent} from '../eventsService';
import {CardHead, SelectedLabel} from './sessionCards';

interface DependentBookingCardProps {
  dependent: EventDependent;
  hasSelected: boolean;
  /**
   * Can be true with neither obstacle below, when the number of children is used up. The card is
   * then greyed without a line of explanation.
   */
  disabled?: boolean;
  isEligible?: boolean;
  hasSessionConflict?: boolean;
  /** Named to a child who has become too old. */
  dependentAgeLimit?: number;
  /**
   * Gets the state the card is to have, not a bare sign that it was pressed.
   */
  stateChanged: (id: string, selected: boolean) => void;
  screenName: string;
}

/** A child who can be taken along. */
export function DependentBookingCard({
  dependent,
  hasSelected,
  disabled,
  isEligible = true,
  hasSessionConflict,
  dependentAgeLimit,
  stateChanged,
  screenName,
}: DependentBookingCardProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {dependentId, name, yearOfBirth} = dependent;
  // Undefined leaves the colour to the text components.
  const color = disabled ? ColorName.LinenDark : undefined;
  // Age goes before a clash of times: a child with both obstacles sees the line about age. With
  // neither, the value is false or undefined and the line is left out.
  const obstacle = !isEligible
    ? t('EventDetails-Modal-ProfileCard-Fineprint-ChildIneligible', {dependentAgeLimit})
    : hasSessionConflict && t('EventDetails-Modal-ProfileCard-Fineprint-ChildUnavailable');
  // The age below is the difference of years, without month or day: born in 2014 and seen in 2026
  // gives 12, even before the birthday. That is the same sum the age limit is checked with.
  return (
    <CardWrapper
      behaviour={{selected: hasSelected, onStateChange: selected => stateChanged(dependentId, selected)}}
      disabled={disabled}
      appAnalyticsId={joinWithDelimiter([screenName, 'BookingSessionCard'])}
      appAnalyticsParams={{dependentId: sha256Hex(dependentId || '0')}}
    >
      <CardHead title={name} label={hasSelected ? <SelectedLabel /> : null} color={color} />
      <ParaSmall
        text={t('Global-Label-AgeYearsOld', {count: phoneYear() - yearOfBirth})}
        weight={FontWeight.SemiBold}
        color={color}
      />
      {obstacle ? (
        <View style={styles.obstacle}>
          <ParaSmallest text={obstacle} weight={FontWeight.SemiBold} color={ColorName.LinenDark} />
        </View>
      ) : null}
    </CardWrapper>
  );
}

const styles = StyleSheet.create({obstacle: {marginTop: defaultSpacing(SpacingType.Smallest)}});
