import {useEffect, useEffectEvent, useState} from 'react';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userService} from '../../api/userService';
import {BannerNotification} from '../../ui/overlays/banners';
import {
  adjustDateRangeConsideringCache,
  checkGAQUnfitCacheDataAvailability,
  getGAQUnfitCacheData,
  readKnownDays,
  retrieveGAQUnfitCacheDataForDuration,
  setGAQUnfitCacheDataForDuration,
  type DateRange,
} from './unfitDays';

/** The answer keeps the days it was asked for: by the time it comes, the screen may show others. */
async function fetchHistory(range: DateRange) {
  const {data} = await userService.getDailyGaqHealthDeclarationStatus(range);
  return {data: {history: data ?? {}, range}};
}

/** The unfit days of a range, from the phone where it knows them, else from the back end. */
export function useDailyGaqHealthStatusEffect(date: string, range: DateRange, isWanted = true) {
  const [gaqUnfitDays, setUnfitDays] = useState<string[]>([]);
  const [asked, setAsked] = useState(range);
  const [isLookingUp, setIsLookingUp] = useState(isWanted);
  const [isOnPhone, setIsOnPhone] = useState(false);
  const [answer, gaqFetch] = useGetApiEffect(fetchHistory, asked, {autoFetch: false});

  const lookUp = useEffectEvent(async (isCurrent: () => boolean) => {
    setIsLookingUp(true);
    try {
      const known = await readKnownDays();
      const missing = await adjustDateRangeConsideringCache(range);
      if (!isCurrent()) return;
      const isKnown = checkGAQUnfitCacheDataAvailability(known, range);
      setIsOnPhone(isKnown);
      if (known && isKnown) {
        setUnfitDays(retrieveGAQUnfitCacheDataForDuration(known.status, range));
      } else {
        setAsked(missing);
        gaqFetch.refresh();
      }
    } catch {
      BannerNotification.genericError();
    } finally {
      if (isCurrent()) setIsLookingUp(false);
    }
  });
  // Whoever comes back may have declared anew.
  const [visit, setVisit] = useState(0);
  useRefocusEffect(() => setVisit(visit + 1));
  useEffect(() => {
    let isCurrent = true;
    if (isWanted) void lookUp(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [date, isWanted, visit]);

  const take = useEffectEvent(({history, range: answered}: NonNullable<typeof answer>) => {
    // By now the screen may show other days, which the phone knew.
    if (!isOnPhone) setUnfitDays(getGAQUnfitCacheData(history));
    void setGAQUnfitCacheDataForDuration(history, answered);
  });
  useEffect(() => {
    if (answer) take(answer);
  }, [answer]);

  return {
    gaqUnfitDays,
    isGaqUnfitOnDate: gaqUnfitDays.includes(date),
    gaqFetch,
    hasGaqFailed: !isOnPhone && gaqFetch.isRefreshingError,
    isGaqLoading: isLookingUp || gaqFetch.isRefreshing,
  };
}
