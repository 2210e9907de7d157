import {useContext, useEffect, useEffectEvent, useMemo, useState} from 'react';
import {LaunchOptionsContext, useAppState, useAppStateSetters} from '../../core/appState';
import {isToday} from '../../core/dates';
import {KTLRNLogger} from '../../core/logger';
import {refreshDashboard, refreshDashboardArcPrompt} from '../../core/refreshFlags';
import {TRACKER_STATE} from '../../core/sharedTypes';
import {isProcessing, type ActivitySummary} from '../../activity/activitySummary';
import {JobTrigger, type AfterLaunchJob} from '../../challenges/consentJobs/consentJobs';
import {useJobSchedulerEffect} from '../../challenges/consentJobs/useJobSchedulerEffect';
import {rememberLastSync, type ActiveTracker} from '../../tracker/activeTracker';
import {clearBluetoothErrorCount} from '../../tracker/bluetoothErrors';
import {useSyncsElsewhere} from '../../tracker/sync/finishedSyncs';
import type {LatestDayActivity} from '../../tracker/sync/syncTypes';
import {parseTrackerSyncingMode, TrackerSyncingMode} from '../../tracker/syncingMode';
import {isInErrorTrackerState} from '../../tracker/trackerUtils';
import {SyncStatus, TrackerType} from '../../tracker/vocabulary';
import {DashboardDataStatus, type DailyActivity, type DashboardSection} from '../dashboardData';
import {useAnswerState} from '../useAnswerState';
import {dayValuesOf, mergeDay, summaryAfterSync, type DayValues} from './dayValues';
import {useDailySync} from './useDailySync';
import {usePollingActivityEffect} from './usePollingActivityEffect';
import {useTodaysSummary} from './useTodaysSummary';

/** With one more failed connection within the hour, help is offered. */
const FAILURES_BEFORE_SUPPORT = 2;

interface ActivityWidgetInput {
  today: string;
  isRefreshing: boolean;
  isFresh: boolean;
  trackerInfo?: ActiveTracker;
  activityInfo?: DashboardSection<DailyActivity>;
  afterLaunchJobs?: AfterLaunchJob[];
}

/** The day's values, and the sync that brings in new ones. */
export function useActivityWidgetEffect({
  today,
  isRefreshing,
  isFresh,
  trackerInfo,
  activityInfo,
  afterLaunchJobs,
}: ActivityWidgetInput) {
  const runSequentialJobs = useJobSchedulerEffect();
  const setters = useAppStateSetters();
  const [synced, setSynced] = useState<{values: DayValues; of: unknown; at: string | number}>();
  const [activeTracker, setActiveTracker] = useAnswerState(trackerInfo);
  useEffect(() => setActiveTracker(trackerInfo), [trackerInfo, setActiveTracker]);

  // What a sync has brought in stands until home has a newer record. On a new day, that may say the same as the old.
  const isSyncedNewest = !!synced && synced.of === activityInfo && isToday(synced.at);
  const counted = useMemo(() => dayValuesOf(activityInfo?.data), [activityInfo]);
  const values = isSyncedNewest ? synced.values : counted;
  const hasFailed = activityInfo?.status === DashboardDataStatus.ERROR;

  const {summary, keepSummary} = useTodaysSummary();
  const [syncsMade, setSyncsMade] = useState(0);
  function show(latestDay: LatestDayActivity): void {
    const {steps, lastSyncedAt} = latestDay;
    const isEmpty = steps === undefined;
    // The summary from before the sync would hide what it has brought in. An empty answer has brought nothing.
    const before = isEmpty ? summary : {message: summary?.message};
    keepSummary({...before, status: SyncStatus.PROCESSING, enableSyncButton: true});
    const newest = mergeDay(counted, latestDay, trackerInfo?.lastSyncedAt);
    if (!isEmpty) setSynced({values: newest, of: activityInfo, at: lastSyncedAt ?? Date.now()});
    if (trackerInfo && lastSyncedAt) setActiveTracker({...trackerInfo, lastSyncedAt});
  }
  async function takeOver(latestDay: LatestDayActivity): Promise<void> {
    refreshDashboardArcPrompt(setters);
    show(latestDay);
    setSyncsMade(count => count + 1);
    const {lastSyncedAt} = latestDay;
    if (trackerInfo && lastSyncedAt) await rememberLastSync(trackerInfo, lastSyncedAt);
    await clearBluetoothErrorCount();
    if (latestDay.forceRefreshDashboard) refreshDashboard(setters);
    void runSequentialJobs(afterLaunchJobs?.filter(isPendingConsent), JobTrigger.POSTSYNC);
  }
  const {state, bluetoothErrorCount, sync} = useDailySync({
    tracker: activeTracker,
    onCompleted: latestDay =>
      void takeOver(latestDay).catch(error =>
        KTLRNLogger.error('Brisko', {message: 'After a sync, something could not be stored', error}),
      ),
  });

  const [syncCount, setSyncCount] = useState(0);
  usePollingActivityEffect(
    (answer: ActivitySummary | undefined) => {
      keepSummary(answer);
      // One without a tracker says nothing about it.
      if (answer?.activeTracker?.lastSyncedAt) setActiveTracker(answer.activeTracker);
    },
    // Pulling home down asks here as well.
    `${today} ${syncCount} ${isRefreshing}`,
  );
  const pollAgain = () => setSyncCount(count => count + 1);
  const syncAndPoll = async () => {
    await sync();
    pollAgain();
  };
  useSyncsElsewhere(latestDay => {
    show(latestDay);
    pollAgain();
  });
  useAutoSync({
    trackerInfo,
    isReady: isFresh && !!activityInfo?.data && !!summary && !isProcessing(summary),
    sync: syncAndPoll,
  });

  const isError = isInErrorTrackerState(state);
  return {
    isFetchError: hasFailed,
    showActivityData: !!activityInfo?.data && !!trackerInfo,
    showGetSupport:
      isError &&
      activeTracker?.type === TrackerType.MVL_TRACKER &&
      bluetoothErrorCount > FAILURES_BEFORE_SUPPORT,
    bluetoothErrorCount,
    summary: isSyncedNewest ? summaryAfterSync(summary, synced.values) : summary,
    activeTracker,
    values,
    trackerState: state,
    /** How often the user's tracker has been synced from here. */
    syncsMade,
    isSyncing: state === TRACKER_STATE.SYNCING,
    isError,
    sync: syncAndPoll,
  };
}

/** The terms of a challenge, to which the user hasn't agreed. */
const isPendingConsent = ({type, meta}: AfterLaunchJob) =>
  type === 'USER_CONSENT' && meta.schemaVersion === 'v2';

interface AutoSync {
  trackerInfo?: ActiveTracker;
  /** Home's record has come, not yesterday's with the tracker of then, and the back end has nothing left to process. */
  isReady: boolean;
  sync: () => Promise<void>;
}

/** Once in each run of the app, when the phone has asked for it. */
function useAutoSync({trackerInfo, isReady, sync}: AutoSync): void {
  const launchOptions = useContext(LaunchOptionsContext);
  const hasAutoSynced = useAppState('hasAutoSynced');
  const {setHasAutoSynced} = useAppStateSetters();
  const isDue = !hasAutoSynced && launchOptions.tracker_auto_sync === true && !!trackerInfo && isReady;

  useEffect(
    () => KTLRNLogger.info('Launch Options', launchOptions),
    [launchOptions, hasAutoSynced, trackerInfo, isReady],
  );
  const begin = useEffectEvent(() => {
    setHasAutoSynced(true);
    const mode = trackerInfo && parseTrackerSyncingMode(trackerInfo);
    // A first sync is the user's own to start.
    if (mode === TrackerSyncingMode.READY_FOR_FIRST_TRACKER_INITIAL_SYNC) return;
    KTLRNLogger.info('Brisko', 'Starting Auto-Sync');
    void sync();
  });
  useEffect(() => {
    if (isDue) begin();
  }, [isDue]);
}
