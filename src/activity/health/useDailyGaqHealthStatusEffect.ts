import {useEffect, useEffectEvent, useState} from 'react';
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
  const [isLookingUp, setIsLookingUp] = useState(false);
  const [answer, gaqFetch] = useGetApiEffect(fetchHistory, asked, {autoFetch: false});

  const lookUp = useEffectEvent(async (isCurrent: () => boolean) => {
    setIsLookingUp(true);
    try {
      const known = await readKnownDays();
      const missing = await adjustDateRangeConsideringCache(range);
      if (!isCurrent()) return;
      if (known && checkGAQUnfitCacheDataAvailability(known, range)) {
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
  useEffect(() => {
    let isCurrent = true;
    if (isWanted) void lookUp(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [date, isWanted]);

  useEffect(() => {
    if (!answer) return;
    setUnfitDays(getGAQUnfitCacheData(answer.history));
    void setGAQUnfitCacheDataForDuration(answer.history, answer.range);
  }, [answer]);

  return {
    gaqUnfitDays,
    isGaqUnfitOnDate: gaqUnfitDays.includes(date),
    gaqFetch,
    isGaqLoading: isLookingUp || gaqFetch.isRefreshing,
  };
}
