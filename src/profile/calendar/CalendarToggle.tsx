/*
 * Shows the calendar preference as a list row that acts as a switch. The hook owns the state and
 * the consequences of a press; the row passes presses on and reports the state to screen readers,
 * and the drawn track follows the same value.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ListRow} from '../../ui/cards/ListRow';
import {ColorName} from '../../ui/theme/theme';
import {useCalendarSwitch} from './useCalendarSwitch';

export function CalendarToggle() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {isOn, flip} = useCalendarSwitch();
  return (
    <ListRow
      text={t('Settings-ListItem-SyncCalendar')}
      description={t('Settings-ListItem-SyncCalendar-Desc')}
      accessibilityText={t('Settings-ListItem-SyncCalendar')}
      accessibilityRole="switch"
      accessibilityState={{checked: isOn}}
      appAnalyticsId="SettingsScreen-SyncCalendar"
      end={<Track isOn={isOn} />}
      onPress={flip}
    />
  );
}

/** The row is the switch; this only shows its state. */
const Track = ({isOn}: {isOn: boolean}) => (
  <View style={[styles.track, isOn && styles.on]}>
    <View style={styles.knob} />
  </View>
);

/**
 * The padding leaves 42 by 22 inside the track, so the 22-wide knob fills the height and has 20 to
 * travel. It moves by alignment alone, from flex-start to flex-end. Each radius is half its
 * height, which makes the ends round; change the sizes together.
 */
const styles = StyleSheet.create({
  track: {
    width: 48,
    height: 28,
    borderRadius: 14,
    padding: 3,
    alignItems: 'flex-start',
    backgroundColor: ColorName.LinenDark,
  },
  on: {alignItems: 'flex-end', backgroundColor: ColorName.DelightGreen},
  knob: {width: 22, height: 22, borderRadius: 11, backgroundColor: ColorName.White},
});
