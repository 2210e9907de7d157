// Which changes of a series' timeline the user has watched: each is animated once.
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {TaskStatus} from '../vocabulary';

export enum SeriesProgressBarStorageStatus {
  SEEN = 'seen',
  /** A new task can be started. */
  NOT_SEEN = 'not_seen',
  SEEN_AFTER_COMPLETION = 'seen_after_completion',
  /** A task has just been finished. */
  NOT_SEEN_AFTER_COMPLETION = 'not_seen_after_completion',
}
const {SEEN, NOT_SEEN, SEEN_AFTER_COMPLETION, NOT_SEEN_AFTER_COMPLETION} = SeriesProgressBarStorageStatus;

/** By series. */
type SeriesProgressBarStore = Record<string, SeriesProgressBarStorageStatus>;

async function readStore(): Promise<SeriesProgressBarStore> {
  const store = await AsyncStorageUtils.getObject<SeriesProgressBarStore>(StorageKeys.SERIES_PROGRESS_BAR);
  return typeof store === 'object' && store ? store : {};
}

type Change = (
  status: SeriesProgressBarStorageStatus | undefined,
) => SeriesProgressBarStorageStatus | undefined;

let lastChange: Promise<unknown> = Promise.resolve();

/** All series share one record, so changes wait for one another. Never fails: at worst, something plays twice. */
function change(seriesId: string, next: Change): Promise<SeriesProgressBarStorageStatus | undefined> {
  const run = async () => {
    const store = await readStore();
    const status = next(store[seriesId]);
    if (status && status !== store[seriesId])
      await AsyncStorageUtils.setObject(StorageKeys.SERIES_PROGRESS_BAR, {...store, [seriesId]: status});
    return status;
  };
  const changed = lastChange.then(run).catch(() => undefined);
  lastChange = changed;
  return changed;
}

export const setSeriesProgressStorageState = async (
  seriesId: string,
  status: SeriesProgressBarStorageStatus,
): Promise<void> => void (await change(seriesId, () => status));

/** A quiz can be tried again after its completion has been shown. */
export const noteQuizAnswered = async (seriesId: string): Promise<void> =>
  void (await change(seriesId, status =>
    status === SEEN_AFTER_COMPLETION ? status : NOT_SEEN_AFTER_COMPLETION,
  ));

const onDayWithoutTask: Partial<SeriesProgressBarStore> = {
  [SEEN_AFTER_COMPLETION]: NOT_SEEN,
  [NOT_SEEN]: SEEN,
};

/** What today's task makes of the stored state. */
export function seenStateFor(
  taskStatus: TaskStatus,
  stored: SeriesProgressBarStorageStatus | undefined,
): SeriesProgressBarStorageStatus | undefined {
  switch (taskStatus) {
    case TaskStatus.YET_TO_START:
      return NOT_SEEN;
    case TaskStatus.IN_PROGRESS:
      return SEEN;
    case TaskStatus.UNDER_PREPARATION:
    case TaskStatus.INVALID_TASK:
    case TaskStatus.INVALID_AFTER_SEEN:
      return (stored && onDayWithoutTask[stored]) ?? stored;
    default:
      return stored;
  }
}

/** Whether the user has watched the timeline as it now stands. */
export async function hasSeenTimeline(seriesId: string, taskStatus: TaskStatus): Promise<boolean> {
  const status = await change(seriesId, stored => seenStateFor(taskStatus, stored));
  return status !== NOT_SEEN && status !== NOT_SEEN_AFTER_COMPLETION;
}
