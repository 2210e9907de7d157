import {useEffect, useEffectEvent} from 'react';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {useJobSchedulerEffect} from '../../challenges/consentJobs/useJobSchedulerEffect';
import type {DashboardData} from '../dashboardData';
import {readDashboard} from '../readDashboard';
import type {ModalEntryProps} from './modalEntry';

/** Members of challenges who haven't agreed to the terms yet are asked for it, after the other greetings. */
export function ConsentJobsHandler({nextModal}: ModalEntryProps): null {
  const runSequentialJobs = useJobSchedulerEffect();
  const run = useEffectEvent(async () => {
    // By now home's newest record is stored.
    const record = await AsyncStorageUtils.getObject<DashboardData>(StorageKeys.DASHBOARD_DATA);
    await runSequentialJobs(record ? readDashboard(record).afterLaunchJobs : undefined);
  });
  const handOver = useEffectEvent(nextModal);
  useEffect(() => {
    void run()
      .catch(() => undefined)
      .finally(() => handOver());
  }, []);
  return null;
}
