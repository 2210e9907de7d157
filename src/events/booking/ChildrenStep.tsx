/*
 * Draws the step in which a user picks the children to take along and ticks the declaration of
 * readiness. It keeps no state: the choice comes in through props, and a press goes out through
 * onChange for the parent to merge. On every render childChoice works out the flags of each card
 * afresh from the chosen ids and the limits, so picking one child can disable the cards of others
 * at once.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {phoneYear} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CheckBoxWithText} from '../../ui/inputs/checkBoxes';
import {Header3, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {UserDependents} from '../eventsService';
import {childChoice, toggled, type ChildrenLimits} from './bookingRules';
import {DependentBookingCard} from './DependentBookingCard';

interface ChildrenStepProps {
  /**
   * Left out, it gives a step with no cards; the heading and the checkbox still show.
   */
  userDependents?: UserDependents;
  /**
   * The year is missing because the step reads it from the phone and adds it itself.
   */
  limits: Omit<ChildrenLimits, 'year'>;
  /** Nobody can come in addition. */
  isSessionFull?: boolean;
  /**
   * Ids, compared with dependentId.
   */
  chosen: string[];
  isVerified: boolean;
  /**
   * Carries just the field that changed. A parent that replaced its state with it would lose the
   * other one.
   */
  onChange: (change: {children?: string[]; isVerified?: boolean}) => void;
  screenName: string;
}

/** "Who's coming with you?" */
export function ChildrenStep(props: ChildrenStepProps) {
  const {userDependents, limits, isSessionFull, chosen, isVerified, onChange, screenName} = props;
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const navigation = useScreenNavigation();
  // The number in the heading is also the ceiling in childChoice. With 2 here and two ids chosen,
  // a third card is disabled, while being chosen keeps the first two from being blocked by the
  // limit, so one can be swapped.
  const count = limits.most;
  // childChoice subtracts the year of birth from this: with 2026, a limit of 12 lets in a child
  // born in 2014 and keeps out one born in 2013.
  const year = phoneYear();
  return (
    <View style={styles.step}>
      <Header3 text={t('EventDetails-Modal-WhosComing-Title')} weight={FontWeight.ExtraBold} />
      <ParaMed
        text={
          isSessionFull
            ? `${t('EventDetails-Modal-WhosComing-Desc-ExactNo', {count})} ${t('EventDetails-Modal-WhosComing-Desc-OneChild')}`
            : t('EventDetails-Modal-WhosComing-Desc', {count})
        }
        weight={FontWeight.SemiBold}
        color={ColorName.LinenDark}
      />
      {userDependents?.dependents.map(child => (
        <DependentBookingCard
          key={child.dependentId}
          {...childChoice(child, chosen, {...limits, year})}
          dependent={child}
          dependentAgeLimit={userDependents.config?.maxAge}
          stateChanged={(id, isOn) => onChange({children: toggled(chosen, id, isOn)})}
          screenName={joinWithDelimiter([screenName, 'DependentsView'])}
        />
      ))}
      <CheckBoxWithText
        text={`${t('EventDetails-Modal-Checkbox-Verify')} `}
        accessibilityText="Checkbox for I verify that all participants are physically ready to participate in this event."
        checked={isVerified}
        onPress={() => onChange({isVerified: !isVerified})}
        linkText={t('Global-Link-GAQ')}
        linkOnPress={() => navigation.navigate(Navigation.GAQ)}
        appAnalyticsId={joinWithDelimiter([screenName, 'BookingPopup', 'ParticipantsPhysicallyFitCheck'])}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: {gap: defaultSpacing(SpacingType.Small), paddingBottom: defaultSpacing(SpacingType.Large)},
});
