/*
 * Draws the tasks as icons on a strip that slides over a progress bar, with a window of a few
 * places in view. The task statuses give the number of finished tasks and a motion with a "from"
 * and a "to" position; after a delay the view switches from one to the other, and the bar and the
 * strip follow. One icon, that of the latest task, may animate its own change and report when a
 * completion has been shown. The starting position is taken once, so a new set of statuses needs a
 * new mount, which the card brings about with its key.
 */
import React, {useEffect, useState} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useReducedMotion} from '../../native/assistance';
import {Touchable} from '../../ui/buttons/Touchable';
import {FilledBar} from '../../ui/charts/FilledBar';
import {ColorName} from '../../ui/theme/theme';
import type {SeriesProgressTask} from '../seriesApi';
import {ProgressBarTaskStatus} from '../vocabulary';
import {ICON_SIZE, TaskLook, TaskProgressIcon} from './TaskProgressIcon';
import {TaskTooltip} from './TaskTooltip';
import {
  barShare,
  getTaskStatus,
  StatusesToBeMarkedAvailable,
  timelineMotion,
  visiblePlaces,
  type TimelineMotion,
} from './timelineWindow';
import {useTooltipText} from './useTooltipText';

interface SeriesTaskTimelineProps {
  tasks: readonly SeriesProgressTask[];
  /** Else it shows what has changed. */
  hasSeen: boolean;
  /** Stands still. */
  disabled: boolean;
  /** The latest finished task has turned into a tick. */
  onCompletionShown: () => void;
  /** The task whose tooltip is open. */
  openTask: number | undefined;
  setOpenTask: (task: number) => void;
}

/** The page's and the card's padding. */
const SIDES = 64;
const BAR_HEIGHT = 12;
const SCROLL_MS = 1000;

/** Four tasks at a time on a bar that grows with them. */
export function SeriesTaskTimeline(props: SeriesTaskTimelineProps) {
  // openTask counts from the first of all tasks, not from the first visible one, so the tooltip
  // subtracts view.first. With task 3 open, view.first at 2 and slots of 80, it points at (3 - 2 +
  // 0.5) * 80 = 120.
  const {tasks, disabled, onCompletionShown, openTask, setOpenTask} = props;
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const tooltipText = useTooltipText();
  // For someone who prefers reduced motion the change counts as seen, so it isn't played. The
  // stored answer stays available in props.hasSeen, which the reporting below needs.
  const hasSeen = useReducedMotion() || props.hasSeen;
  const width = useWindowDimensions().width - SIDES;
  const places = visiblePlaces(tasks.length);
  // The strip moves by whole slots. Its interpolation runs on beyond 1, so with slots of 80 a
  // "first" of 2 shifts it by -160.
  const slot = width / places;

  const status = getTaskStatus(tasks);
  const motion = timelineMotion(status, tasks.length, {hasSeen, isStill: disabled});
  // Without a delay no timer starts, so a disabled timeline stays at the "from" position.
  const {view, hasMoved, first} = useMotion(motion, disabled ? undefined : motion.delayMs);
  const finished = tasks.length - status.pending;
  // The one icon that may animate: the open task, or else the last finished one. With 3 finished
  // it is index 3 if the next task is open and index 2 if not. With none finished and none open it
  // is -1, which matches no icon.
  const latest = status.isAvailable ? finished : finished - 1;

  // This asks props.hasSeen and not the value above: with reduced motion nothing is played, yet
  // the completion must still be reported and stored.
  const tellsCompletion = !status.isAvailable && !props.hasSeen && !disabled;

  // What lies before the last finished task counts as finished too.
  const statusOf = (index: number) =>
    index < finished ? ProgressBarTaskStatus.FINISHED : tasks[index]?.status;
  return (
    <View style={[styles.timeline, {width}]}>
      <FilledBar
        progress={barShare(view.barPlace, places)}
        height={BAR_HEIGHT}
        color={ColorName.DelightGreen}
        trackColor={ColorName.LightDelightGreen}
        isAnimated={hasMoved}
        accessibilityText={`${finished}/${tasks.length} ${t('SeriesProgress-ProgressBar-Task-Completed')}`}
      />
      <Animated.View
        style={[
          styles.strip,
          {transform: [{translateX: first.interpolate({inputRange: [0, 1], outputRange: [0, -slot]})}]},
        ]}
      >
        {tasks.map((task, index) => {
          // Icons outside the window may still be drawn while the strip slides, so they are hidden
          // from screen readers and take no touches.
          const isVisible = index >= view.first && index < view.first + places;
          // Tasks that are in view neither before, during nor after the move are left out. Going
          // from 0 to 2 with four places, tasks 0 to 5 are drawn and those from 6 on are not.
          if (index < motion.from.first || index >= motion.to.first + places) return null;
          return (
            <Animated.View
              key={index}
              style={[
                styles.slot,
                {left: index * slot, width: slot, transform: [{scale: edgeScale(first, index)}]},
              ]}
              aria-hidden={!isVisible}
              pointerEvents={isVisible ? 'auto' : 'none'}
            >
              <Touchable
                static
                appAnalyticsId="Touchable-taskIcon"
                accessibilityText={tooltipText(task, statusOf(index))}
                accessibilityState={{expanded: index === openTask}}
                onPress={() => setOpenTask(index)}
              >
                <TaskProgressIcon
                  type={task.taskType}
                  look={lookOf(statusOf(index))}
                  hasBonusPlay={!!task.hasGameOfChance}
                  isNews={index === latest && !hasSeen && !disabled}
                  isStill={disabled || index !== latest}
                  onNewsShown={index === latest && tellsCompletion ? onCompletionShown : undefined}
                />
              </Touchable>
            </Animated.View>
          );
        })}
      </Animated.View>
      {openTask === undefined || !tasks[openTask] ? null : (
        <TaskTooltip
          text={tooltipText(tasks[openTask], statusOf(openTask))}
          pointsAt={(openTask - view.first + 0.5) * slot}
          room={width}
        />
      )}
    </View>
  );
}

/**
 * A missing status, or one that isn't in the list of open ones, makes the task look as if it were
 * still to come.
 */
const lookOf = (status?: ProgressBarTaskStatus): TaskLook => {
  if (status === ProgressBarTaskStatus.FINISHED) return TaskLook.Finished;
  return status && StatusesToBeMarkedAvailable.includes(status) ? TaskLook.Open : TaskLook.Later;
};

/** Icons shrink away where they leave the four visible places. */
const edgeScale = (first: Animated.Value, index: number) =>
  first.interpolate({
    inputRange: [index - 4, index - 3, index + 0.2, index + 0.45],
    outputRange: [0, 1, 1, 0],
    extrapolate: 'clamp',
  });

/** Shows the timeline as it was, then as it is; without a delay it stays as it was. */
function useMotion({from, to}: TimelineMotion, delayMs: number | undefined) {
  const [hasMoved, setHasMoved] = useState(false);
  // Created once and kept over renders; a later from.first has no effect on it.
  const [first] = useState(() => new Animated.Value(from.first));
  useEffect(() => {
    if (delayMs === undefined) return;
    const timer = setTimeout(() => {
      // The view switches at once, which moves the bar's target and the touchable window, while
      // the strip takes another second to slide there.
      setHasMoved(true);
      Animated.timing(first, {toValue: to.first, duration: SCROLL_MS, useNativeDriver: true}).start();
    }, delayMs);
    // Stops a move that hasn't begun yet, when the timeline goes away or its target changes.
    return () => clearTimeout(timer);
  }, [delayMs, first, to.first]);
  return {view: hasMoved ? to : from, hasMoved, first};
}

/**
 * Slots are placed absolutely by their index, so leaving out tasks doesn't shift the others.
 */
const styles = StyleSheet.create({
  // Room for the icons, which are centred on the bar.
  timeline: {height: ICON_SIZE, justifyContent: 'center', zIndex: 1},
  strip: {position: 'absolute', top: 0, left: 0},
  slot: {position: 'absolute', alignItems: 'center'},
});
