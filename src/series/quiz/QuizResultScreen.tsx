import React, {useEffect} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AnimationPlayer} from '../../native/animationPlayer';
import {useReducedMotion} from '../../native/assistance';
import {LinkLargeButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {Header1, Header3, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {ClosingPage, useWayOn, WayOnButton} from '../ClosingPage';
import {useSeriesContext} from '../SeriesContext';
import {TaskSuccessAnimation} from '../TaskSuccessAnimation';
import {noteQuizAnswered} from '../timeline/seenState';
import {TaskCompletionStatus} from '../vocabulary';
import type {QuizQuestionResult} from './quizMarking';

declare module '../../core/screenProps' {
  interface RouteParams {
    QuizResultScreen: {
      rewards?: number;
      status: TaskCompletionStatus;
      gocAward?: string;
      result: QuizQuestionResult[];
    };
  }
}

/** Whether the quiz was right, and what would have been. */
export function QuizResultScreen({navigation, route}: ScreenProps<'QuizResultScreen'>) {
  const {rewards = 0, status, gocAward, result = []} = route.params ?? {};
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const isRight = status === TaskCompletionStatus.SUCCESS;
  const wayOn = useWayOn(isRight ? gocAward : undefined);
  const seriesId = useSeriesContext().seriesDetails?.seriesId;
  useEffect(() => {
    if (seriesId) void noteQuizAnswered(seriesId);
  }, [seriesId]);

  return (
    <ClosingPage wayOn={wayOn} screenName="QuizResultScreen">
      <Header1
        weight={FontWeight.ExtraBold}
        text={t(isRight ? 'QuizResult-Header-Awesome' : 'QuizResult-Header-GoodTry')}
        textAlign="center"
      />
      {isRight ? <TaskSuccessAnimation zestCoins={rewards} /> : <GoodTryAnimation />}
      <Header3
        weight={FontWeight.ExtraBold}
        color={isRight ? ColorName.DelightGreen : ColorName.HotCinnamon}
        text={t(isRight ? 'QuizResult-Header-Correct' : 'QuizResult-Header-Incorrect')}
        textAlign="center"
      />
      {result
        .filter(({attempted}) => attempted)
        .map(answer => (
          <RightAnswer key={answer.question} {...answer} />
        ))}
      {isRight ? (
        <WayOnButton wayOn={wayOn} appAnalyticsId="Quiz-Results-BackToMyProgressButton" />
      ) : (
        <>
          <NormalPrimaryButton
            text={t('Global-CTA-TryAgain')}
            onPress={navigation.goBack}
            layout={styles.wide}
            appAnalyticsId="Quiz-Results-TryAgainButton"
          />
          <LinkLargeButton
            text={t('Global-CTA-BackToMyProgress')}
            onPress={wayOn.backToProgress}
            appAnalyticsId="Quiz-Results-BackToMyProgressButton"
          />
        </>
      )}
    </ClosingPage>
  );
}

function GoodTryAnimation() {
  const isWide = useWindowDimensions().width > 600;
  return (
    <AnimationPlayer
      source={AppAssets.images.animations.failQuizScreen}
      loop={!useReducedMotion()}
      style={[styles.animation, isWide && styles.wideAnimation]}
    />
  );
}

function RightAnswer({correct, correctAnswer, tipText}: QuizQuestionResult) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <View style={[styles.wide, styles.answer]}>
      {correct || !correctAnswer.length ? null : (
        <ParaMed weight={FontWeight.ExtraBold} text={`${t('QuizResult-Heading-CorrectAnswer')}:`} />
      )}
      {correctAnswer.map((text, index) => (
        <ParaMed key={index} weight={FontWeight.SemiBold} color={ColorName.LinenDark} text={`•  ${text}`} />
      ))}
      {tipText ? (
        <ParaMed weight={FontWeight.SemiBold} text={`${t('QuizResult-Text-Tip')}: ${tipText}`} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  animation: {width: '100%', height: 180},
  wideAnimation: {height: 300},
  wide: {alignSelf: 'stretch'},
  answer: {gap: defaultSpacing(SpacingType.Smallest)},
});
