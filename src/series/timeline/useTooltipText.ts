/*
 * Turns a task and its status on the timeline into one translated sentence. The hook only fetches
 * the translator; the function it returns picks the text on each call, so one hook call serves a
 * whole row of icons.
 */
import {pascalCase} from '../../core/text';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import type {SeriesProgressTask} from '../seriesApi';
import {ProgressBarTaskStatus} from '../vocabulary';

const keys = {
  [ProgressBarTaskStatus.FINISHED]: 'SeriesProgress-Tooltip-Task-Finished',
  [ProgressBarTaskStatus.AVAILABLE]: 'SeriesProgress-Tooltip-Task-Available',
  [ProgressBarTaskStatus.UNDER_PREPARATION]: 'SeriesProgress-Tooltip-Task-Under-Preparation',
  [ProgressBarTaskStatus.NO_TASK]: 'SeriesProgress-Tooltip-Task-No-Task',
  [ProgressBarTaskStatus.EXPIRED]: 'SeriesProgress-Tooltip-Task-Expired',
} as const;

/** Says what an icon of the timeline stands for. */
export function useTooltipText() {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return ({taskType, hasGameOfChance}: SeriesProgressTask, status?: ProgressBarTaskStatus) => {
    // NOT_AVAILABLE has no entry in keys, so it ends up below just like a missing status, in a
    // text that names the kind of task.
    if (status && status in keys) return t(keys[status as keyof typeof keys]);
    const taskName = pascalCase(taskType);
    return hasGameOfChance
      ? t('SeriesProgress-Tooltip-Task-Not-Available-With-Bonus-Play', {taskName})
      : t('SeriesProgress-Tooltip-Task-Not-Available', {taskName});
  };
}
