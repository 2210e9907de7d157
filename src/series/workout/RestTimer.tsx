/*
 * Counts a rest down on a round clock and reports its end to the parent. The countdown sets isOver
 * at zero, which starts a short timeout, and only that timeout calls onEnd. In between, the clock
 * stands at 00:00 in its green colours.
 */
import React, {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {dayjs} from '../../core/dates';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Card} from '../../ui/cards/Card';
import {Head0, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useCountdown} from './useCountdown';

interface RestTimerProps {
  seconds: number;
  hint?: string;
  isPaused: boolean;
  onEnd: () => void;
}

/** Long enough to see that the time is up. */
const PAUSE_MS = 1000;

export function RestTimer({seconds, hint, isPaused, onEnd}: RestTimerProps) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  // Never goes back to false, so one mounted timer serves one rest; the next rest needs a fresh
  // mount, for instance through another key.
  const [isOver, setIsOver] = useState(false);
  const left = useCountdown(seconds, !isPaused, () => setIsOver(true));
  // Reaches the newest onEnd without being a dependency: a parent that passes a new function on
  // each render doesn't start the pause afresh.
  const end = useEffectEvent(() => onEnd());
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(() => end(), PAUSE_MS);
    // Leaving during the pause cancels it, so onEnd isn't called for a timer that is gone.
    return () => clearTimeout(timer);
  }, [isOver]);

  // The seconds are formatted as a UTC time, since a local offset could shift the minutes: 75
  // gives 01:15. An empty hint falls back to the standard text, just like a missing one.
  return (
    <Card appAnalyticsId="Workout-Rest" layout={styles.card}>
      <ParaMed weight={FontWeight.SemiBold} text={hint || t('Workout-Para-TakeBreathe')} textAlign="center" />
      <View style={[styles.clock, left === 0 && styles.clockOver]} role="timer">
        <Head0
          weight={FontWeight.ExtraBold}
          color={left === 0 ? ColorName.DelightGreen : undefined}
          text={dayjs.utc(left * 1000).format('mm:ss')}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {alignItems: 'center', gap: defaultSpacing(SpacingType.Large), paddingVertical: 32},
  clock: {
    width: 256,
    height: 256,
    borderRadius: 128,
    borderWidth: 8,
    borderColor: ColorName.LightDelightGreen,
    backgroundColor: ColorName.White,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 0 24px #BFEECF',
  },
  clockOver: {borderColor: ColorName.DelightGreen, boxShadow: '0 0 24px #79EBC2'},
});
