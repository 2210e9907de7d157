/*
 * Shows a user's progress through a series, with its messages and today's task. Loading the
 * dashboard yields the banner message and an award, while tasks and progress are read from the
 * series context. Two derived flags steer the content: all tasks done, and the series being over
 * for that or for its date. The view writes the second back to the context and clears the progress
 * when it unmounts. The bonus play lies over the content and opens when there is an award.
 */
import React, {useEffect, useState} from 'react';
import {Image, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {InfoCard} from '../../ui/cards/Card';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import {GAQInEligibleAlertCard, SeriesCompletedAlertBanner} from '../dashboard/notices';
import {PlayGOCModal} from '../gameOfChance/PlayGOCModal';
import type {SeriesBannerMessage, SeriesDetailsData} from '../seriesApi';
import {useSeriesContext} from '../SeriesContext';
import {SeriesProgressBarCard} from '../timeline/SeriesProgressBarCard';
import {TaskStatus} from '../vocabulary';
import {hasFinishedAll, hasPassed} from './seriesOver';
import {SeriesCompletedCard, TaskUnderPreparationCard} from './taskCards';
import {TodayTaskFrame, TodayTaskSection} from './TodayTaskSection';
import {useSeriesDashboardEffect} from './useSeriesDashboardEffect';
import {useWithdrawnCheck} from './useWithdrawnCheck';
import {scrollByKey} from '../../native/keyPress';

interface SeriesProgressViewProps {
  seriesId: string;
  seriesName: string;
  /** Missing while they load. */
  details: SeriesDetailsData | null;
  /** The user's health declaration bars the series. */
  needsDeclaration: boolean;
}

/** "My Progress": how far the user has come, and the task of the day. */
export function SeriesProgressView({
  seriesId,
  seriesName,
  details,
  needsDeclaration,
}: SeriesProgressViewProps) {
  const {todayTask, userProgress, isTaskUnderPreparation, dispatch} = useSeriesContext();
  const {dashboard, fetch, award, showsAward, closeAward} = useSeriesDashboardEffect(
    seriesId,
    needsDeclaration,
  );
  const checkWithdrawn = useWithdrawnCheck(seriesId);
  // Held here and not in the progress bar, because a touch anywhere on the screen has to close the
  // open task.
  const [openTask, setOpenTask] = useState<number>();

  // With 10 of 10 tasks finished this is still false while today's task is only attempted, because
  // that quiz can be tried again.
  const isAllDone = hasFinishedAll(userProgress, todayTask);
  // Passing the end date is enough, even with tasks left. The clock is read on each render and no
  // timer waits for the end, so an open screen changes over at its next render.
  const isOver = isAllDone || hasPassed(details?.seriesEndDate, Date.now());
  useEffect(() => dispatch({type: 'SET_SERIES_COMPLETED', payload: isOver}), [isOver, dispatch]);
  // The effect itself does nothing; the function it returns runs on unmount. Without it the
  // progress of this series would stay in the context for whatever reads it next.
  useEffect(() => () => dispatch({type: 'CLEAR_USER_PROGRESS'}), [dispatch]);

  const message = dashboard?.bannerMessage;
  // An empty object counts as no message, otherwise a card without a title would show.
  const hasMessage = !!message && Object.keys(message).length > 0;
  // The end of the series takes precedence: it hides the banner message, today's task and the
  // preparation card. The completed card needs all tasks done, so a series that merely ran out
  // shows only the completed banner. A missing declaration dims the tasks and blocks touches on
  // them, but its notice stands outside that block and its link still works.
  const content = (
    <ScrollView showsVerticalScrollIndicator={false} {...scrollByKey(seriesName)}>
      {hasMessage || isOver ? <MessagesPicture uri={details?.messageBannerImgUrl} /> : null}
      <View style={styles.content}>
        {isOver ? <SeriesCompletedAlertBanner seriesName={seriesName} /> : null}
        {hasMessage && !isOver ? <SeriesBannerMessageCard {...message} /> : null}
        {needsDeclaration ? (
          <GAQInEligibleAlertCard seriesName={seriesName} appAnalyticsIdPrefix="Series-Progress" />
        ) : null}
        <View style={[styles.tasks, needsDeclaration && styles.barred]}>
          {userProgress && userProgress.totalTasks > 0 ? (
            <SeriesProgressBarCard
              seriesId={seriesId}
              userProgress={userProgress}
              currentTaskStatus={todayTask?.taskStatus ?? TaskStatus.UNDER_PREPARATION}
              isSeriesCompleted={isOver}
              disabled={needsDeclaration}
              openTask={openTask}
              setOpenTask={setOpenTask}
            />
          ) : null}
          {isAllDone ? (
            <TodayTaskFrame appAnalyticsId="Series-Completed-Card">
              <SeriesCompletedCard seriesName={seriesName} />
            </TodayTaskFrame>
          ) : null}
          {todayTask && !isOver ? (
            <TodayTaskSection task={todayTask} disabled={needsDeclaration} onOpen={checkWithdrawn} />
          ) : null}
          {isTaskUnderPreparation && !isOver ? (
            <TodayTaskFrame appAnalyticsId="SeriesDashBoard-TaskOfTheDay-TaskUnderPreparation">
              <TaskUnderPreparationCard />
            </TodayTaskFrame>
          ) : null}
        </View>
      </View>
    </ScrollView>
  );
  // FetchHandlerScreen is called as a function, because its empty result is what lets the content
  // through; an element would never be null. The modal stands beside the content, so a reload that
  // replaces the content doesn't unmount a play in progress.
  return (
    <View
      style={styles.room}
      // Not on the scroll view, which puts its own in its place.
      onStartShouldSetResponderCapture={() => {
        // The touch goes on to its target.
        setOpenTask(undefined);
        // The capture phase reaches this view before the cards inside it. Returning true would
        // claim the touch, and no card could be pressed.
        return false;
      }}
    >
      {FetchHandlerScreen({fetch}) ?? content}
      {award ? (
        <PlayGOCModal
          show={showsAward}
          closeModal={closeAward}
          screenName="SeriesProgressView"
          awardId={award.id}
        />
      ) : null}
    </View>
  );
}

/** The blocks below overlap it. */
function MessagesPicture({uri}: {uri?: string}) {
  // A remote image has no size of its own, so both sides are worked out from the window.
  const {width} = useWindowDimensions();
  const [hasFailed, setHasFailed] = useState(false);
  // Leaving out the whole image also leaves out its negative margin, so the blocks below don't
  // slide up over nothing.
  if (!uri || hasFailed) return null;
  // A window 375 wide gives a height of 100 and a margin of -62.5: the blocks below move up over
  // the picture and leave 37.5 of it above them.
  const height = Math.round(width / 3.75);
  return (
    <Image
      source={{uri}}
      onError={() => setHasFailed(true)}
      style={{width, height, marginBottom: -height / 1.6}}
      accessibilityIgnoresInvertColors
    />
  );
}

/**
 * The title is expected, the message may be missing.
 */
const SeriesBannerMessageCard = ({title, message}: SeriesBannerMessage) => (
  <InfoCard static borderRadius={Radius.Medium} appAnalyticsId="Series-BannerMessage">
    <ParaMed weight={FontWeight.ExtraBold} text={title} />
    {message ? <ParaSmall weight={FontWeight.Regular} text={message} /> : null}
  </InfoCard>
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {padding: medium, gap: medium},
  tasks: {gap: medium},
  barred: {opacity: 0.5, pointerEvents: 'none'},
});
