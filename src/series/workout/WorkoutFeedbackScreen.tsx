/*
 * Asks how hard the workout was and sends the answer. The options are fetched from the back end
 * and drawn as a row of tiles; tapping one keeps it as the choice, which unlocks the submit
 * button. A successful submit replaces this screen with the acknowledgement, handing over the
 * choice, the award from the route and what the back end said about the user's position. If the
 * fetch fails or brings no options, a button leads on without an answer.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoCard} from '../../ui/cards/Card';
import {BannerNotification} from '../../ui/overlays/banners';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {Header2, ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {ClosingPage, useWayOn, WayOnButton} from '../ClosingPage';
import {seriesApi, type FeedbackOption} from '../seriesApi';
import {useSeriesContext} from '../SeriesContext';
import {faces} from './faces';

declare module '../../core/screenProps' {
  interface RouteParams {
    WorkoutFeedbackScreen: {gocAward?: string};
  }
}

/** How hard the workout was: the next ones follow. */
export function WorkoutFeedbackScreen({navigation, route}: ScreenProps<'WorkoutFeedbackScreen'>) {
  const gocAward = route.params?.gocAward;
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  // State takes its initial value on the first render only, so the answer goes to the task that
  // was today's when the screen opened, even if the context has changed by the time of submitting.
  const [taskId] = useState(useSeriesContext().todayTask?.userTaskId ?? '');
  const [options, fetch] = useGetApiEffect(seriesApi.getFeedbackOptions);
  // The whole option is kept because two parts of it are needed: the id is submitted and marks the
  // chosen tile, the value goes on to the acknowledgement.
  const [chosen, setChosen] = useState<FeedbackOption>();
  const wayOn = useWayOn(gocAward);
  const [submit] = usePostApiEffect(seriesApi.submitFeedback, {
    showsLoader: true,
    // Replacing takes this screen out of the history, so going back from the acknowledgement
    // doesn't lead to a form that was already sent.
    didReceiveDataHandler: result =>
      navigation.replace(Navigation.WorkoutFeedbackAcknowledgementScreen, {
        feedbackType: chosen?.value,
        gocAward,
        userBlockPosition: result?.userBlockPosition,
        showHardFeedbackModal: result?.consecutiveFeedbackHard,
      }),
    didReceiveBusinessErrorHandler: ({message}) => BannerNotification.genericError(message),
  });

  // While the options are undefined the comparison gives false, so loading or a failed fetch
  // doesn't count as an empty list.
  const hasNoOptions = options?.length === 0;
  // Called as a plain function rather than rendered, so that its result can be tested: null or
  // undefined lets the tiles through. It has to run on every render, before the return, in case it
  // uses hooks.
  const stateView = FetchHandlerScreen({
    fetch,
    emptyViewDetails: {show: hasNoOptions, title: t('Workout-Completion-Title')},
  });
  return (
    <ClosingPage wayOn={wayOn} screenName="WorkoutFeedbackScreen">
      {stateView ?? (
        <>
          <Header2 weight={FontWeight.ExtraBold} text={t('Workout-Feedback-Title')} textAlign="center" />
          <ParaMed weight={FontWeight.Regular} text={t('Workout-Feedback-Description')} textAlign="center" />
          <View style={styles.options}>
            {options?.map(option => (
              <FeedbackTile
                key={option.id}
                option={option}
                isChosen={option.id === chosen?.id}
                choose={() => setChosen(option)}
              />
            ))}
          </View>
        </>
      )}
      {options?.length ? (
        <NormalPrimaryButton
          text={t('Global-CTA-Submit')}
          disabled={!chosen}
          onPress={() => chosen && void submit({taskId, feedbackOptionId: chosen.id})}
          layout={styles.button}
          appAnalyticsId="Workout-Feedback-SubmitButton"
        />
      ) : null}
      {fetch.isError || hasNoOptions ? (
        <WayOnButton wayOn={wayOn} appAnalyticsId="Workout-Feedback-BackToMyProgressButton" />
      ) : null}
    </ClosingPage>
  );
}

interface FeedbackTileProps {
  option: FeedbackOption;
  isChosen: boolean;
  choose: () => void;
}

function FeedbackTile({option: {value, label}, isChosen, choose}: FeedbackTileProps) {
  // An answer that this version doesn't know has no face, but can be given.
  const Face = faces[value]?.[isChosen ? 'chosen' : 'resting'];
  return (
    <InfoCard
      onPress={choose}
      accessibilityState={{selected: isChosen}}
      borderColor={isChosen ? ColorName.DelightGreen : ColorName.LinenMedium}
      backgroundColor={isChosen ? ColorName.LightDelightGreen : ColorName.White}
      layout={styles.tile}
      appAnalyticsId="WorkoutFeedbackScreen-SelectFeedbackButton"
    >
      {Face ? <Face /> : null}
      <ParaSmall weight={FontWeight.SemiBold} text={label} textAlign="center" keepsWord />
    </InfoCard>
  );
}

const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  options: {flexDirection: 'row', alignSelf: 'stretch', gap: small},
  tile: {flex: 1, minHeight: 108, alignItems: 'center', justifyContent: 'center', gap: small, padding: small},
  button: {alignSelf: 'stretch', marginTop: defaultSpacing(SpacingType.Medium)},
});
