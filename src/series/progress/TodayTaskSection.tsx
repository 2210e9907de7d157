/*
 * Shows today's task in a titled card and opens it when it can be started. The status of the task
 * picks the card inside, and its type picks the screen that opens. The outer card is pressable
 * only when the status, the type and the caller all allow it; otherwise the frame is static. The
 * progress view also uses the frame alone, for cards that have no task behind them.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoCard} from '../../ui/cards/Card';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import type {TodayTask} from '../seriesState';
import {TaskStatus, TaskType} from '../vocabulary';
import {
  InvalidTaskCard,
  NoLongerAvailableTaskCard,
  TaskAttemptedCard,
  TaskCard,
  TaskUnderPreparationCard,
} from './taskCards';

/** What the section holds when there is no task to start, too. */
export function TodayTaskFrame({
  appAnalyticsId,
  onPress,
  children,
}: {
  appAnalyticsId: string;
  /**
   * Leaving it out makes the card static.
   */
  onPress?: () => void;
  children: ReactNode;
}) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <View style={styles.section}>
      <ParaMed weight={FontWeight.ExtraBold} text={t('SeriesProgress-InfoCard-Heading-TodayTask')} />
      <InfoCard
        static={!onPress}
        onPress={onPress}
        borderRadius={Radius.Medium}
        appAnalyticsId={appAnalyticsId}
      >
        {children}
      </InfoCard>
    </View>
  );
}

interface TodayTaskSectionProps {
  task: TodayTask;
  /**
   * Takes away both ways into the task, the press on the card and the link to try again.
   */
  disabled: boolean;
  /** Runs beside the task that opens. */
  onOpen: () => void;
}

export function TodayTaskSection({task, disabled, onOpen}: TodayTaskSectionProps) {
  const openTask = useOpenTask(task);
  // Trying again goes straight to the task; onOpen belongs to the first start alone.
  const tryAgain = disabled ? undefined : openTask;
  // An attempted quiz isn't among these, so its card can't be pressed and only the link inside it
  // leads back to the quiz.
  const canStart = task.taskStatus === TaskStatus.YET_TO_START || task.taskStatus === TaskStatus.IN_PROGRESS;
  // The check is started first and not waited for, so the task opens without delay.
  const start = () => {
    onOpen();
    openTask?.();
  };
  return (
    <TodayTaskFrame
      onPress={canStart && openTask && !disabled ? start : undefined}
      appAnalyticsId="SeriesDashBoard-TaskOfTheDay-TaskCard"
    >
      <TodayTaskContent task={task} onTryAgain={tryAgain} />
    </TodayTaskFrame>
  );
}

/** Nothing for a kind of task that this version doesn't know. */
function useOpenTask({type, sourceTaskId = '', userTaskId = ''}: TodayTask): (() => void) | undefined {
  // Called before the branches, since a hook has to run on every render whatever the type is.
  const navigation = useScreenNavigation();
  if (type === TaskType.QUIZ) {
    // A quiz needs the user's own task id beside the id of the quiz; a workout is found by its
    // source id alone.
    const params = {quizId: sourceTaskId, taskId: userTaskId};
    return () => navigation.navigate(Navigation.QuizQuestionnaireScreen, params);
  }
  if (type === TaskType.WORKOUT) {
    return () => navigation.navigate(Navigation.WorkoutDetailsScreen, {intensityLevelId: sourceTaskId});
  }
  return undefined;
}

function TodayTaskContent({task, onTryAgain}: {task: TodayTask; onTryAgain?: () => void}) {
  // A task yet to start whose type is neither quiz nor workout leaves the switch without a return
  // and gets the preparation card. useOpenTask gives nothing for it either, so the card looks
  // closed and is closed.
  switch (task.taskStatus) {
    case TaskStatus.ATTEMPTED:
    case TaskStatus.COMPLETED:
      return (
        <TaskAttemptedCard
          isCompleted={task.taskStatus === TaskStatus.COMPLETED}
          sourceTaskType={task.type}
          onTryAgain={onTryAgain}
        />
      );
    case TaskStatus.INVALID_TASK:
      return <InvalidTaskCard />;
    case TaskStatus.INVALID_AFTER_SEEN:
      return <NoLongerAvailableTaskCard />;
    case TaskStatus.YET_TO_START:
    case TaskStatus.IN_PROGRESS:
      if (task.type === TaskType.QUIZ || task.type === TaskType.WORKOUT) return <TaskToStart task={task} />;
  }
  // Of a kind that this version doesn't know, too: nobody should tap it in vain.
  return <TaskUnderPreparationCard />;
}

/**
 * The type decides where the picture comes from: workouts keep it in their general info, quizzes
 * in a thumbnail. Either may be missing, and the card is then drawn without an address.
 */
const TaskToStart = ({task}: {task: TodayTask}) => (
  <TaskCard
    imageUrl={
      task.type === TaskType.WORKOUT
        ? task.details.generalInfo?.bannerImageUrl
        : task.details?.thumbnailImageUrl
    }
    taskName={task.sourceTaskName}
    taskType={task.type}
    zestCoins={task.rewardZestCoins}
  />
);

const styles = StyleSheet.create({section: {gap: defaultSpacing(SpacingType.Small)}});
