/*
 * Checks the rules behind the timeline: which window of tasks is shown for a number of finished
 * ones, which task counts as open, and how the stored seen state follows today's task. It also
 * covers the count of finished tasks that the API fills in, and the queue that keeps simultaneous
 * changes of the stored record from overwriting one another.
 */
import {AuthorizedHttpClient} from '../../api/httpClient';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {seriesApi} from '../seriesApi';
import {ProgressBarTaskStatus, TaskStatus, TaskType} from '../vocabulary';
import {
  hasSeenTimeline,
  noteQuizAnswered,
  seenStateFor,
  SeriesProgressBarStorageStatus as Seen,
  setSeriesProgressStorageState,
} from './seenState';
import {getTaskStatus} from './timelineWindow';

const {FINISHED, AVAILABLE, NOT_AVAILABLE, EXPIRED} = ProgressBarTaskStatus;

/**
 * Finished tasks come first, then one with the status "next", then unavailable ones. series(1, 4,
 * AVAILABLE) gives FINISHED, AVAILABLE and two NOT_AVAILABLE. When all are finished, "next" isn't
 * used.
 */
const series = (finished: number, total: number, next = NOT_AVAILABLE) =>
  Array.from({length: total}, (_, index) => ({
    taskType: TaskType.QUIZ,
    status: index < finished ? FINISHED : index === finished ? next : NOT_AVAILABLE,
  }));

// Windows include both ends. The row for 3 of 10 says that tasks 2 to 7 are shown now and 0 to 5
// were before. Without tasks the window is [0, -1], which is empty.
test.each([
  // finished, total, completed/previous place, window, window before
  [0, 10, '0/0', [0, 5]],
  [1, 10, '1/1', [0, 5]],
  [2, 10, '2/2', [0, 5]],
  [3, 10, '1/3', [2, 7], [0, 5]],
  [4, 10, '2/2', [2, 7]],
  [5, 10, '1/3', [4, 9], [2, 7]],
  [7, 10, '1/3', [6, 9], [4, 9]],
  [9, 10, '3/3', [6, 9]],
  [10, 10, '4/4', [6, 9]],
  [3, 5, '2/3', [1, 4], [0, 4]],
  [2, 3, '2/2', [0, 2]],
  [0, 0, '0/0', [0, -1]],
])('%i of %i tasks finished', (finished, total, places, window, old = undefined) => {
  const {completedIndex, previousIndex, pending, tasksPositions} = getTaskStatus(series(finished, total));
  expect(`${completedIndex}/${previousIndex}`).toBe(places);
  expect([tasksPositions.startIndex, tasksPositions.endIndex]).toEqual(window);
  // A row without a fifth entry expects undefined, so it also checks that the window has not
  // moved.
  expect(tasksPositions.old && [tasksPositions.old.startIndex, tasksPositions.old.endIndex]).toEqual(old);
  expect(pending).toBe(total - finished);
});

test('finished tasks are counted when the back end doesn’t tell their number', async () => {
  const userProgress = {startDate: '2026-12-20', endDate: '2026-12-30', tasks: series(2, 5)};
  // The null stands for a number that the back end left open. The API then counts the FINISHED
  // tasks itself, which are 2 of the 5 here.
  jest
    .spyOn(AuthorizedHttpClient.prototype, 'get')
    .mockResolvedValueOnce({data: {userProgress: {...userProgress, finishedTasks: null}}});
  const {data} = await seriesApi.getSeriesDashboard('calm');
  expect(data.userProgress?.finishedTasks).toBe(2);
});

test('the task after the last finished one is open, also when it has expired', () => {
  expect(getTaskStatus(series(1, 4, AVAILABLE)).isAvailable).toBe(true);
  expect(getTaskStatus(series(1, 4, EXPIRED)).isAvailable).toBe(true);
  expect(getTaskStatus(series(1, 4)).isAvailable).toBe(false);
  expect(getTaskStatus(series(4, 4)).isAvailable).toBe(false);
});

// A row holds today's task status, the stored state and the state expected from the two.
// INVALID_AFTER_SEEN shows that a completion not yet watched survives a day without a task.
test.each([
  [TaskStatus.YET_TO_START, Seen.SEEN_AFTER_COMPLETION, Seen.NOT_SEEN],
  [TaskStatus.IN_PROGRESS, Seen.NOT_SEEN, Seen.SEEN],
  [TaskStatus.UNDER_PREPARATION, Seen.SEEN_AFTER_COMPLETION, Seen.NOT_SEEN],
  [TaskStatus.INVALID_TASK, Seen.NOT_SEEN, Seen.SEEN],
  [TaskStatus.INVALID_AFTER_SEEN, Seen.NOT_SEEN_AFTER_COMPLETION, Seen.NOT_SEEN_AFTER_COMPLETION],
  [TaskStatus.COMPLETED, Seen.NOT_SEEN_AFTER_COMPLETION, Seen.NOT_SEEN_AFTER_COMPLETION],
  [TaskStatus.COMPLETED, undefined, undefined],
])('a task that is %s makes %s into %s', (task, stored, expected) => {
  expect(seenStateFor(task, stored)).toBe(expected);
});

test('changes of several series made at once are all kept', async () => {
  // Nothing is awaited between these calls. All series share one record, so without the queue a
  // later write could be based on an old copy and lose an earlier change.
  await Promise.all([
    setSeriesProgressStorageState('a', Seen.SEEN_AFTER_COMPLETION),
    setSeriesProgressStorageState('b', Seen.NOT_SEEN_AFTER_COMPLETION),
    noteQuizAnswered('a'),
    noteQuizAnswered('c'),
  ]);
  // An answered quiz leaves "a" alone, as its completion was already seen, while "c" had no state
  // and becomes unseen.
  expect(await AsyncStorageUtils.getObject(StorageKeys.SERIES_PROGRESS_BAR)).toEqual({
    a: Seen.SEEN_AFTER_COMPLETION,
    b: Seen.NOT_SEEN_AFTER_COMPLETION,
    c: Seen.NOT_SEEN_AFTER_COMPLETION,
  });
  expect(await hasSeenTimeline('b', TaskStatus.COMPLETED)).toBe(false);
  // A series without a stored state counts as seen: a completed task leaves it undefined, so there
  // is nothing to play.
  expect(await hasSeenTimeline('never opened', TaskStatus.COMPLETED)).toBe(true);
});
