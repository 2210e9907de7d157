import {StorageKeys} from '../../core/storage';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useRefocusEffect} from '../../api/useRefocusEffect';
import {fetchQuicklinks} from './quicklinksApi';
import {useIndividualLoader} from '../useIndividualLoader';
import {useLocalStorageCache} from '../useLocalStorageCache';

export function useQuicklinksEffect() {
  const [fresh, fetch] = useGetApiEffect(fetchQuicklinks);
  const quicklinks = useLocalStorageCache(fresh, {key: StorageKeys.QUICK_LINKS}) ?? [];
  useRefocusEffect(fetch.retry);
  return {quicklinks, isFetchError: fetch.isError, ...useIndividualLoader(fetch)};
}
