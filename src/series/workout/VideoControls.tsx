/*
 * Draws the three buttons under a workout video: rewind, play or pause, and mute or unmute. The
 * row holds no state; the parent passes the current state in and changes it in the callbacks. Icon
 * and label both tell what a press will do, not how things stand now.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Path, Text as SvgText} from 'react-native-svg';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';

interface VideoControlsProps {
  isPaused: boolean;
  isMuted: boolean;
  /**
   * Applies to the three tiles together.
   */
  disabled: boolean;
  rewind: () => void;
  togglePaused: () => void;
  toggleMuted: () => void;
}

export function VideoControls(props: VideoControlsProps) {
  const {isPaused, isMuted, disabled, rewind, togglePaused, toggleMuted} = props;
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  // A paused video therefore shows the play sign, and a muted one the speaker with waves. The
  // analytics ids stay the same in both states, so a press on "Play" and one on "Pause" are
  // recorded under one id.
  return (
    <View style={styles.row}>
      <ControlTile
        icon={<RewindIcon />}
        label={t('Workout-Control-Button-Rewind')}
        onPress={rewind}
        disabled={disabled}
        appAnalyticsId="Workout-Control-Button-Rewind"
      />
      <ControlTile
        icon={<Icon path={isPaused ? PLAY : PAUSE} isFilled />}
        label={t(isPaused ? 'Workout-Control-Button-Play' : 'Workout-Control-Button-Pause')}
        onPress={togglePaused}
        disabled={disabled}
        appAnalyticsId="Workout-Control-Button-Pause-Play"
      />
      <ControlTile
        icon={<Icon path={SPEAKER + (isMuted ? WAVES : CROSS)} />}
        label={t(isMuted ? 'Workout-Control-Button-Unmute' : 'Workout-Control-Button-Mute')}
        onPress={toggleMuted}
        disabled={disabled}
        appAnalyticsId="Workout-Control-Button-Mute-Unmute"
      />
    </View>
  );
}

interface ControlTileProps {
  icon: ReactNode;
  label: string;
  onPress: () => void;
  disabled: boolean;
  appAnalyticsId: string;
}

/**
 * What is left after icon and label (onPress, disabled and appAnalyticsId) goes to the Touchable
 * as it is, so a prop added to ControlTileProps ends up there too.
 */
const ControlTile = ({icon, label, ...press}: ControlTileProps) => (
  <Touchable {...press} style={styles.tile}>
    {icon}
    <ParaSmall weight={FontWeight.SemiBold} color={ColorName.CuriousBlue} text={label} />
  </Touchable>
);

const PLAY = 'M4 2.8v10.4c0 .8.9 1.3 1.5.8l7.6-5.2a1 1 0 0 0 0-1.6L5.5 2C4.9 1.5 4 2 4 2.8Z';
const PAUSE = 'M3.5 2h3v12h-3zM9.5 2h3v12h-3z';
/**
 * The speaker is joined with CROSS or WAVES into one path. This works because each part starts
 * with an absolute M and so doesn't depend on where the one before it ended.
 */
const SPEAKER = 'M1.5 5.8v4.4h2.7L8 13.2V2.8L4.2 5.8z';
const CROSS = 'M10.8 6l4 4M14.8 6l-4 4';
const WAVES = 'M10.5 6a3 3 0 0 1 0 4M12.5 4a6 6 0 0 1 0 8';

/**
 * Filled signs get no stroke, which would make them thicker; the others are outlines only. The
 * paths are drawn for a 16 by 16 box.
 */
const Icon = ({path, isFilled}: {path: string; isFilled?: boolean}) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill={isFilled ? ColorName.CuriousBlue : 'none'}>
    <Path d={path} stroke={ColorName.CuriousBlue} strokeWidth={isFilled ? 0 : 1.4} strokeLinejoin="round" />
  </Svg>
);

/**
 * The 10 is only drawn here. How far the video really jumps is decided by the rewind callback, so
 * the two have to be changed together.
 */
const RewindIcon = () => (
  <Svg width={18} height={16} viewBox="0 0 18 16" fill="none">
    <Path
      d="M4.5 3.2A6.5 6.5 0 1 1 2.6 9M4.8.800 4.3 3.6l2.9.400"
      stroke={ColorName.CuriousBlue}
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <SvgText x={9} y={10.6} fontSize={6.5} fontWeight="700" fill={ColorName.CuriousBlue} textAnchor="middle">
      10
    </SvgText>
  </Svg>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center', gap: defaultSpacing(SpacingType.Small)},
  tile: {
    flexBasis: 98,
    flexShrink: 1,
    alignItems: 'center',
    gap: 4,
    padding: defaultSpacing(SpacingType.Small),
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
  },
});
