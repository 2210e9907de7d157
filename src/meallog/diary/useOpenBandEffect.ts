/*
 * Lets a meal open at once while its record is current, and otherwise fetches the week up to its
 * day first. The caller gets the fetched records to keep before the meal is opened from them.
 */
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {BannerNotification} from '../../ui/overlays/banners';
import type {MealBand} from '../foodApi';
import {fetchWeekUntil, isOutdated, type DayRecord} from './dayRecords';

interface OpenBand {
  onRecords?: (records: DayRecord[]) => void;
  onOpen: (record: DayRecord, band: MealBand) => void;
}

/** Opens a meal with its newest record, which may have to be fetched first. */
export function useOpenBandEffect({onRecords, onOpen}: OpenBand) {
  const [openWithNewRecord] = useGetApiRequestEffect(
    async ({date, bandId}: {date: string; bandId: number}) => {
      // Only the date and the id travel with the request, as the band that was pressed is out of
      // date and has to be found again.
      const {data: records} = await fetchWeekUntil(date);
      return {data: {date, bandId, records}};
    },
    {
      showsLoader: true,
      didReceiveDataHandler({date, bandId, records}) {
        onRecords?.(records);
        const record = records.find(one => one.date === date);
        const band = record?.mealBands.find(({id}) => id === bandId);
        // If the day or the meal is missing from the answer, nothing opens: going on with the old
        // band could lose saved food.
        if (record && band) onOpen(record, band);
        else BannerNotification.genericError();
      },
    },
  );
  return (record: DayRecord, band: MealBand) =>
    isOutdated(record) ? void openWithNewRecord({date: record.date, bandId: band.id}) : onOpen(record, band);
}
