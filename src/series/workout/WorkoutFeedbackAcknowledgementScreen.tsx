/*
 * Thanks the user for rating a workout, with a title, text and picture that fit the answer.
 * acknowledgementOf turns the answer and the position in the block into a key, and contents holds
 * what to show for it. When the route asks for it, a sheet about workouts that are too hard lies
 * on top. The page's button and the sheet's button share one wayOn, so both lead to the same
 * place.
 */
import React, {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AnimationPlayer} from '../../native/animationPlayer';
import type {AnimationSource} from '../../native/animationSource';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {Header2, Header3, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {ClosingPage, useWayOn, WayOnButton} from '../ClosingPage';
import type {FeedbackResult} from '../seriesApi';
import {TaskFeedbackOptions} from '../vocabulary';
import {acknowledgementOf} from './acknowledgements';
import {CryingFaceEmoji, SmilingFaceEmoji, SmilingFaceEyesClosedEmoji} from './faces';

declare module '../../core/screenProps' {
  interface RouteParams {
    WorkoutFeedbackAcknowledgementScreen: {
      feedbackType?: TaskFeedbackOptions;
      gocAward?: string;
      userBlockPosition?: FeedbackResult['userBlockPosition'];
      /** The user has found several workouts in a row too hard. */
      showHardFeedbackModal?: boolean;
    };
  }
}

const SCREEN_NAME = 'WorkoutFeedbackAcknowledgementScreen';

/** Says what becomes of the user's answer. */
export function WorkoutFeedbackAcknowledgementScreen({
  route,
}: ScreenProps<'WorkoutFeedbackAcknowledgementScreen'>) {
  // Each parameter may be missing: without showHardFeedbackModal the sheet stays closed.
  const {feedbackType, gocAward, userBlockPosition, showHardFeedbackModal = false} = route.params ?? {};
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  const wayOn = useWayOn(gocAward);
  // The parameter only gives the starting value. Once closed, the sheet stays closed for as long
  // as this screen is mounted, whatever the parameter says.
  const [asksForHealth, setAsksForHealth] = useState(showHardFeedbackModal);
  const key = acknowledgementOf(feedbackType, userBlockPosition);
  // Without a key, or with one that has no entry, the plain thanks are shown: a title with neither
  // text nor picture.
  const {title, text, picture} = (key && contents[key]) ?? thanks;
  return (
    <ClosingPage
      wayOn={wayOn}
      screenName={SCREEN_NAME}
      sheet={
        <WorkoutFeedbackModal
          show={asksForHealth}
          closeModal={() => setAsksForHealth(false)}
          handleButtonPress={() => {
            // Closes the sheet as well as going on. The cancel control, in contrast, only closes
            // it and leaves the user on the page, where the other button still offers the way on.
            setAsksForHealth(false);
            wayOn.goOn();
          }}
        />
      }
    >
      <Header2 weight={FontWeight.ExtraBold} text={t(title)} textAlign="center" />
      {picture}
      {text ? <ParaMed weight={FontWeight.SemiBold} text={t(text)} textAlign="center" /> : null}
      <WayOnButton wayOn={wayOn} appAnalyticsId="Workout-Feedback-Acknowledgement-BackToMyProgressButton" />
    </ClosingPage>
  );
}

interface WorkoutFeedbackModalProps {
  show: boolean;
  closeModal: () => void;
  handleButtonPress: () => void;
}

/**
 * Has no state of its own; the screen decides through show whether it is open, and both callbacks
 * have to set that to false.
 */
function WorkoutFeedbackModal({show, closeModal, handleButtonPress}: WorkoutFeedbackModalProps) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  // Shared beginning of the analytics ids, so that the sheet and its button can be told apart but
  // still belong together.
  const id = `${SCREEN_NAME}-hardFeedbackPopup`;
  // The description is one sentence in three translations, the middle one bold. JSX drops the line
  // breaks between them, so any space around the bold words has to be part of the translations.
  return (
    <BottomModal show={show} showCancelButton onCancel={closeModal} appAnalyticsId={id}>
      <View style={styles.sheet}>
        <Header3
          weight={FontWeight.ExtraBold}
          text={t('Workout-Feedback-Hard-Modal-Header')}
          textAlign="center"
        />
        <ParaMed weight={FontWeight.Regular} textAlign="center">
          {t('Workout-Feedback-Hard-Modal-Description1')}
          <ParaMed weight={FontWeight.ExtraBold} text={t('Workout-Feedback-Hard-Modal-Description-bold')} />
          {t('Workout-Feedback-Hard-Modal-Description2')}
        </ParaMed>
        <NormalPrimaryButton
          text={t('Global-CTA-BackToMyProgress')}
          onPress={handleButtonPress}
          appAnalyticsId={`${id}-BackToMyProgress`}
        />
      </View>
    </BottomModal>
  );
}

/**
 * One size for the three faces, so that the page keeps its layout whichever answer was given.
 */
const large = {width: 120, height: 120};
/**
 * Plays once and then stops, unlike the looping instruction video.
 */
const Cheer = ({source}: {source: AnimationSource}) => (
  <AnimationPlayer source={source} loop={false} style={styles.cheer} />
);
const {armFlex, thumbsUp} = AppAssets.images.animations;

/**
 * Serves twice: as the fallback for the whole page and as the source of the title that the three
 * plain answers share.
 */
const thanks = {title: 'Workout-Feedback-Acknowledgement-Title', text: undefined, picture: null} as const;
/**
 * Keyed by what acknowledgementOf returns: the three answers, plus two special cases with a title
 * and an animation of their own. "as const" keeps the translation keys as literal types, while
 * "satisfies" checks the shape of each entry without widening them. The pictures are elements made
 * once, when the module loads.
 */
const contents = {
  [TaskFeedbackOptions.TOO_EASY]: {
    title: thanks.title,
    text: 'Workout-Feedback-Acknowledgement-TooEasy',
    picture: <SmilingFaceEmoji {...large} />,
  },
  [TaskFeedbackOptions.JUST_RIGHT]: {
    title: thanks.title,
    text: 'Workout-Feedback-Acknowledgement-JustRight',
    picture: <SmilingFaceEyesClosedEmoji {...large} />,
  },
  [TaskFeedbackOptions.TOO_HARD]: {
    title: thanks.title,
    text: 'Workout-Feedback-Acknowledgement-TooHard',
    picture: <CryingFaceEmoji {...large} />,
  },
  EASIEST_WORKOUT: {
    title: 'Workout-Feedback-Acknowledgement-EasiestWorkout-Title',
    text: 'Workout-Feedback-Acknowledgement-EasiestWorkout-Description',
    picture: <Cheer source={armFlex} />,
  },
  TOUGHEST_WORKOUT: {
    title: 'Workout-Feedback-Acknowledgement-ToughestWorkout-Title',
    text: 'Workout-Feedback-Acknowledgement-ToughestWorkout-Description',
    picture: <Cheer source={thumbsUp} />,
  },
} as const satisfies Record<string, {title: string; text: string; picture: ReactNode}>;

const styles = StyleSheet.create({
  sheet: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Medium)},
  cheer: {width: '100%', height: 180},
});
