import {dayjs} from '../../core/dates';
import type {SeriesUserProgress} from '../seriesApi';
import type {TodayTask} from '../seriesState';
import {TaskStatus} from '../vocabulary';

/** A series without an end, or whose end isn't known yet, goes on. */
export const hasPassed = (date: string | undefined, now: number): boolean =>
  !!date && now >= dayjs(date).valueOf();

/** A last quiz that can still be put right isn't finished. */
export const hasFinishedAll = (progress: SeriesUserProgress | null, task: TodayTask | null): boolean =>
  !!progress &&
  progress.totalTasks > 0 &&
  progress.finishedTasks >= progress.totalTasks &&
  (!task || task.taskStatus === TaskStatus.COMPLETED);
