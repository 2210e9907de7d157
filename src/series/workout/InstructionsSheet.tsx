/*
 * Lays a looping exercise video with its title in a bottom sheet. The sheet keeps no state: the
 * parent opens it through show, and both the cancel control and the button at the bottom only call
 * close, after which the parent has to set show to false.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {Header3} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {WorkoutVideoPlayer} from './WorkoutVideoPlayer';

interface InstructionsSheetProps {
  show: boolean;
  title: string;
  videoUrl: string;
  videoBufferTimeout: number;
  /**
   * Holds the video even while the sheet is open. Playing takes both: show is true and this is
   * false.
   */
  isPaused: boolean;
  /**
   * Must lead to show becoming false, as nothing in here hides the sheet by itself.
   */
  close: () => void;
}

/** Shows how an exercise is done, over and over. */
export function InstructionsSheet(props: InstructionsSheetProps) {
  const {show, title, videoUrl, videoBufferTimeout, isPaused, close} = props;
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  return (
    <BottomModal
      show={show}
      showCancelButton
      onCancel={close}
      appAnalyticsId="Workout-Exercise-ViewInstructionModal"
    >
      <View style={styles.content}>
        <Header3 weight={FontWeight.ExtraBold} text={title} textAlign="center" />
        <WorkoutVideoPlayer
          videoURL={videoUrl}
          videoBufferTimeout={videoBufferTimeout}
          // Also while the sheet goes down.
          isPaused={isPaused || !show}
          loop
        />
        <NormalPrimaryButton
          text={t('Workout-Button-BackToWorkout')}
          onPress={close}
          appAnalyticsId="Workout-Exercise-BackToWorkoutButton"
        />
      </View>
    </BottomModal>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({content: {padding: medium, gap: medium}});
