/*
 * Draws one child found by Singpass as a card that can be chosen. The choice itself is held
 * outside: the card shows hasSelected and reports a change through stateChanged, together with the
 * child. The child's status picks the badge, while disabled comes in separately; the import screen
 * derives it from the same profileStatusOf, so a card with a badge is also one that can't be
 * chosen.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ErrorBadge, SuccessBadge, WarningBadge} from '../../ui/cards/badges';
import {SelectionCard} from '../../ui/cards/Card';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {
  DependentProfileStatus,
  genderWord,
  getDependentIcon,
  maskedIdentifier,
  profileStatusOf,
} from './childRules';
import type {SingpassDependent} from './singpassImport';

/**
 * Keyed by the status texts, which also serve as the translation keys of the badges. A status
 * added to DependentProfileStatus needs an entry here too.
 */
const badges = {
  [DependentProfileStatus.PROFILE_UNAVAILABLE]: ErrorBadge,
  [DependentProfileStatus.ADDED_TO_ACCOUNT]: SuccessBadge,
  [DependentProfileStatus.PROFILE_UPDATED]: WarningBadge,
};

interface DependentSelectionCardProps {
  dependent: SingpassDependent;
  disabled: boolean;
  hasSelected: boolean;
  /**
   * Gets the very object that came in as dependent, not a copy, and the new state of the choice.
   */
  stateChanged: (dependent: SingpassDependent, selected: boolean) => void;
}

export function DependentSelectionCard({
  dependent,
  disabled,
  hasSelected,
  stateChanged,
}: DependentSelectionCardProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {name, identifier, dateOfBirth, gender} = dependent;
  // Only the three known statuses count. With none, or with another one such as NEW, this is
  // undefined and the card has no badge.
  const status = profileStatusOf(dependent);
  const StatusBadge = status && badges[status];
  const color = disabled ? ColorName.LinenDark : ColorName.Black;
  const word = genderWord(gender);
  // Each detail line uses its text as its React key, which works because a masked identifier, a
  // date and a word differ in form. A detail without a text gets no line. An identifier T1610010A
  // appears as five dots followed by 010A.
  return (
    <SelectionCard
      backgroundColor={ColorName.White}
      disabledBackgroundColor={ColorName.White}
      showBorderLess
      disabled={disabled}
      behaviour={{selected: hasSelected, onStateChange: selected => stateChanged(dependent, selected)}}
      appAnalyticsId="Singpass-Dependent-Selection-Card"
    >
      <View style={styles.row}>
        <Image source={getDependentIcon(gender, dependent.status)} style={styles.icon} />
        <View style={styles.texts}>
          {StatusBadge ? <StatusBadge text={t(status)} layout={styles.badge} /> : null}
          <ParaMed weight={FontWeight.ExtraBold} text={name} color={color} />
          {[maskedIdentifier(identifier), dateOfBirth, word].map(text =>
            text ? <ParaSmall key={text} weight={FontWeight.SemiBold} text={text} color={color} /> : null,
          )}
        </View>
      </View>
    </SelectionCard>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Medium)},
  icon: {width: 58, height: 58},
  texts: {flex: 1},
  badge: {alignSelf: 'flex-start', marginBottom: 4},
});
