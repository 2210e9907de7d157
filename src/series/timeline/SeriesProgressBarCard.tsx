/*
 * Shows how far the user has come in a series: its dates, the timeline of its tasks and the number
 * of finished ones. The timeline waits until the phone's storage has told whether its present
 * state was already watched, because that decides whether a change is played. Asking also updates
 * the stored state, from today's task status. When the timeline reports that a completion has been
 * shown, the card stores this, so that it isn't played again.
 */
import React, {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {convertToDateString} from '../../core/dates';
import {joinWithDelimiter} from '../../core/text';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoCard} from '../../ui/cards/Card';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import type {SeriesUserProgress} from '../seriesApi';
import type {TaskStatus} from '../vocabulary';
import {hasSeenTimeline, SeriesProgressBarStorageStatus, setSeriesProgressStorageState} from './seenState';
import {SeriesTaskTimeline} from './SeriesTaskTimeline';

interface SeriesProgressBarCardProps {
  seriesId: string;
  userProgress: SeriesUserProgress;
  /**
   * Decides what becomes of the stored state: YET_TO_START makes it unseen, IN_PROGRESS makes it
   * seen, and COMPLETED leaves it as it was.
   */
  currentTaskStatus: TaskStatus;
  /**
   * Stops the timeline only together with a seen state, so the completion of the last task can
   * still be played once.
   */
  isSeriesCompleted: boolean;
  disabled: boolean;
  /**
   * An index into the tasks, or undefined while no tooltip is open. The parent owns it; the card
   * gathers it with its setter in "tooltip" and hands both on.
   */
  openTask: number | undefined;
  setOpenTask: (task: number) => void;
}

const DAY = 'DD MMM YYYY';

export function SeriesProgressBarCard({
  seriesId,
  userProgress,
  currentTaskStatus,
  isSeriesCompleted,
  disabled,
  ...tooltip
}: SeriesProgressBarCardProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  // While this is undefined the timeline isn't mounted. It fixes its starting position at its
  // first render, so an answer that came later could no longer change where the strip begins.
  const hasSeen = useHasSeen(seriesId, currentTaskStatus);
  const {startDate, endDate, finishedTasks, tasks} = userProgress;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <ParaMed weight={FontWeight.ExtraBold} text={t('SeriesProgress-ProgressBar-Title')} />
        <ParaSmall
          weight={FontWeight.Regular}
          color={ColorName.LinenDark}
          text={joinWithDelimiter(
            [startDate, endDate].map(date => date && convertToDateString(date, DAY)),
            ' - ',
          )}
        />
      </View>
      <InfoCard static borderRadius={Radius.Medium} appAnalyticsId="Series-ProgressBar-Card">
        {tasks.length ? (
          <View style={styles.timeline}>
            {hasSeen === undefined ? null : (
              <SeriesTaskTimeline
                // Another state of the tasks is another story to tell.
                key={tasks.map(({status}) => status).join()}
                tasks={tasks}
                hasSeen={hasSeen}
                disabled={disabled || (isSeriesCompleted && hasSeen)}
                onCompletionShown={() =>
                  void setSeriesProgressStorageState(
                    seriesId,
                    SeriesProgressBarStorageStatus.SEEN_AFTER_COMPLETION,
                  )
                }
                {...tooltip}
              />
            )}
          </View>
        ) : null}
        <ParaSmall
          weight={FontWeight.Regular}
          color={ColorName.LinenDark}
          text={`${finishedTasks} ${t('SeriesProgress-ProgressBar-Task-Completed')}`}
        />
      </InfoCard>
    </View>
  );
}

/** Undefined until the phone has told. */
function useHasSeen(seriesId: string, taskStatus: TaskStatus): boolean | undefined {
  const [hasSeen, setHasSeen] = useState<boolean>();
  useEffect(() => {
    // Storage answers later. The clean-up lowers this flag, so an answer for an earlier series or
    // status, or for a card that has gone, is dropped.
    let isWanted = true;
    // This writes as well as reads: with YET_TO_START it stores NOT_SEEN and answers false.
    // Failures of storage are caught inside, so no catch is needed here.
    void hasSeenTimeline(seriesId, taskStatus).then(answer => isWanted && setHasSeen(answer));
    return () => {
      isWanted = false;
    };
  }, [seriesId, taskStatus]);
  return hasSeen;
}

/**
 * The minimum height equals the icons' size, which keeps the card from jumping when the timeline
 * appears. The zIndex lifts the tooltip, which hangs below the timeline, above the text that
 * follows.
 */
const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small), zIndex: 1},
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: 4,
  },
  timeline: {minHeight: 50, marginBottom: defaultSpacing(SpacingType.Small), zIndex: 1},
});
