// Which tasks of a long series the timeline shows: at most six, of which four can be seen at once.
import type {SeriesProgressTask} from '../seriesApi';
import {ProgressBarTaskStatus} from '../vocabulary';

/** Positions in the series, both included. */
interface Range {
  startIndex: number;
  endIndex: number;
}
export interface TaskWindow extends Range {
  /** Where the window stood before the last task was finished, when that has moved it. */
  old?: Range;
}

export interface TaskTimelineStatus {
  /** Place of the last finished task among those shown, from 1; 0 when none is finished. */
  completedIndex: number;
  /** Its place before the window moved. */
  previousIndex: number;
  /** The task after the last finished one is open. */
  isAvailable: boolean;
  /** Tasks after the last finished one. */
  pending: number;
  tasksPositions: TaskWindow;
}

const MOST_SHOWN = 6;
const VISIBLE = 4;

/** Shown as the open task. */
export const StatusesToBeMarkedAvailable: readonly ProgressBarTaskStatus[] = [
  ProgressBarTaskStatus.AVAILABLE,
  ProgressBarTaskStatus.NO_TASK,
  ProgressBarTaskStatus.EXPIRED,
];

export function getTaskStatus(tasks: readonly SeriesProgressTask[]): TaskTimelineStatus {
  const total = tasks.length;
  const finished = tasks.findLastIndex(({status}) => status === ProgressBarTaskStatus.FINISHED) + 1;
  const next = tasks[finished];
  const places = placesOfLastFinished(finished, total);
  return {
    ...places,
    pending: total - finished,
    isAvailable: !!next && StatusesToBeMarkedAvailable.includes(next.status),
    tasksPositions: windowFor(total, total - finished, places),
  };
}

type Places = Pick<TaskTimelineStatus, 'completedIndex' | 'previousIndex'>;

/** Finished tasks gather on the left; whenever a third has come, the window moves on as far as the rest allows. */
function placesOfLastFinished(finished: number, total: number): Places {
  let place = 0;
  let previousIndex = 0;
  for (let task = 1; task <= finished; task++) {
    place++;
    previousIndex = place;
    if (place === 3) place = {0: 3, 1: 3, 2: 2}[total - task] ?? 1;
  }
  return {completedIndex: place, previousIndex};
}

function windowFor(total: number, pending: number, {completedIndex, previousIndex}: Places): TaskWindow {
  const range = rangeFor(total, pending, completedIndex);
  return completedIndex === previousIndex ? range : {...range, old: rangeFor(total, pending + 1, 2)};
}

function rangeFor(total: number, pending: number, completedIndex: number): Range {
  const last = total - 1;
  if (total < VISIBLE) return {startIndex: 0, endIndex: last};
  if (pending <= 2) return {startIndex: total - VISIBLE, endIndex: last};
  if (completedIndex === 0) return {startIndex: 0, endIndex: Math.min(last, MOST_SHOWN - 1)};
  const startIndex = total - pending - (completedIndex % 2 ? 1 : 2);
  return {startIndex, endIndex: Math.min(startIndex + MOST_SHOWN - 1, last)};
}

/** What can be seen of the timeline at one moment. */
interface TimelineView {
  /** The task in the leftmost visible place. */
  first: number;
  /** Where the bar ends: 0 is empty, k the middle of the k-th visible place, one more than the last is full. */
  barPlace: number;
}

export interface TimelineMotion {
  from: TimelineView;
  to: TimelineView;
  delayMs: number;
}

export const visiblePlaces = (total: number): number => Math.min(total, VISIBLE);

/** From how the user last saw the timeline to how it now stands. */
export function timelineMotion(
  status: TaskTimelineStatus,
  total: number,
  {hasSeen, isStill}: {hasSeen: boolean; isStill: boolean},
): TimelineMotion {
  const {completedIndex, previousIndex, isAvailable, tasksPositions} = status;
  const first = tasksPositions.startIndex;
  const {old} = tasksPositions;
  if (old && !isAvailable && !hasSeen) {
    return {
      from: {first: old.startIndex, barPlace: previousIndex},
      to: {first, barPlace: completedIndex},
      delayMs: 1500,
    };
  }
  const goesOn = isAvailable || (completedIndex > 0 && completedIndex >= visiblePlaces(total));
  const to = {first, barPlace: completedIndex + (goesOn ? 1 : 0)};
  return {from: hasSeen || isStill ? to : {first, barPlace: completedIndex}, to, delayMs: 100};
}

export function barShare(place: number, places: number): number {
  if (place === 0) return 0;
  return place > places ? 1 : (place - 0.5) / places;
}
