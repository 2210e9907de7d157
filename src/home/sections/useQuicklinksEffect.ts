/*
 * Joins the request for quick links with their stored copy and a loader for the section.
 */
import {StorageKeys} from '../../core/storage';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {fetchQuicklinks, usableQuicklinks} from './quicklinksApi';
import {useIndividualLoader} from '../useIndividualLoader';
import {useLocalStorageCache} from '../useLocalStorageCache';

export function useQuicklinksEffect() {
  const [fresh, fetch] = useGetApiEffect(fetchQuicklinks);
  const quicklinks =
    useLocalStorageCache(fresh, {key: StorageKeys.QUICK_LINKS, read: usableQuicklinks}) ?? [];
  // Calls the request's own retry, not the loader's, so coming back to home fetches quietly behind
  // the links already shown.
  useRefocusEffect(fetch.retry);
  return {quicklinks, isFetchError: fetch.isError, ...useIndividualLoader(fetch)};
}
