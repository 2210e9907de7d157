import type {AppStateValues} from '../../core/appState';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';

/** The count is stored first, so that a phone that can't store it doesn't show what the next start forgets. */
export async function publishUnreadCount(
  count: number,
  {setUnreadMessagesCount}: Pick<AppStateValues, 'setUnreadMessagesCount'>,
): Promise<void> {
  try {
    await AsyncStorageUtils.setObject(StorageKeys.UNREAD_MESSAGES_COUNT, count);
    setUnreadMessagesCount(count);
  } catch {
    // The count that is shown stays.
  }
}
