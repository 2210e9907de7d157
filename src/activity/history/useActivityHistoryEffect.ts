/*
 * Holds the state of the activity history and returns what is needed to draw it: tabs, groupings,
 * chart data, a health warning and the content of two sheets. Tab and grouping sit in one object,
 * which is also the query the history is fetched with. A pressed bar goes through `selectBar`,
 * which finds its date and opens the heart rates, or asks for the sleep sessions and opens their
 * sheet when they arrive. `closeModal` hides both sheets.
 */
import {useState} from 'react';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {AsyncStorageUtils} from '../../core/storage';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {userService} from '../../api/userService';
import {ACTIVITY_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ACTIVITY_WIDGET_KEYS} from '../../tracker/vocabulary';
import {HealthDeclaration} from '../health/healthDeclaration';
import {Validity} from '../ValidityEllipse';
import {historyApi, type SleepSessionEntry} from './historyApi';
import {
  chartDataOf,
  ChartType,
  kindOf,
  queryFor,
  shouldEnableBarHighlight,
  type Grouping,
} from './historyCharts';

/**
 * Needs an entry for each chart type, or `fetchHistory` would have nothing to call for that tab.
 */
const services = {
  [ChartType.Steps]: historyApi.fetchStepHistory,
  [ChartType.Mvpa]: historyApi.fetchMVPAHistory,
  [ChartType.Sleep]: historyApi.fetchSleepHistory,
  [ChartType.Calories]: historyApi.fetchCaloriesHistory,
};

/**
 * Stands outside the hook so that it is the same function at each render; what varies comes in
 * through the query.
 */
const fetchHistory = ({tab, grouping}: {tab: ChartType; grouping: Grouping}) =>
  services[tab](queryFor(tab, grouping));

/**
 * Case counts: "sleep" passes and "Sleep" does not. Whether the user is offered the tab is not
 * checked here.
 */
const isChartType = (tab: string): tab is ChartType => Object.values<string>(ChartType).includes(tab);

export function useActivityHistoryEffect(initialTab = '') {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // The initial tab is read once, and a later change of the argument does not move the selection.
  // An unknown or empty name starts on steps.
  const [selection, setSelection] = useState<{tab: ChartType; grouping: Grouping}>({
    tab: isChartType(initialTab) ? initialTab : ChartType.Steps,
    grouping: 'days',
  });
  const {tab, grouping} = selection;
  const isSleepEligible = useAppState('isSleepEligible');
  const hasCalories = useFeatureFlag(featureToggleNames.activityHistoryCaloriesTabToggle);
  const hasPersonalGoals = useFeatureFlag(featureToggleNames.personalisedUserGoalsToggle);
  const [entries, fetch] = useGetApiEffect(fetchHistory, selection);
  useNewDayEffect(fetch.retry);
  const [health] = useGetApiEffect(userService.fetchUserHealthStatus);

  // The age of 30 only fills the field until `selectBar` sets it together with a date.
  const [heartRates, setHeartRates] = useState({date: '', age: 30, show: false});
  const [sleep, setSleep] = useState<{durations: SleepSessionEntry[]; show: boolean}>({
    durations: [],
    show: false,
  });
  const [fetchSleepDurations] = useGetApiRequestEffect(historyApi.fetchSleepDurations, {
    showsLoader: true,
    // The sheet opens here and not in `selectBar`, so it waits for its sessions. List and flag
    // change in one update, which keeps it from opening on another day's list.
    didReceiveDataHandler: durations => setSleep({durations, show: true}),
  });

  // Mvpa bars have two parts and need two labels, in the order of `valuesOf`. The other tabs have
  // one, with a key made from the tab: "steps" gives "Global-Label-Steps".
  const labels =
    tab === ChartType.Mvpa
      ? [t('ActivityHistory-Label-Moderate'), t('ActivityHistory-Label-Vigorous')]
      : [t(`Global-Label-${tab.charAt(0).toUpperCase()}${tab.slice(1)}`)];
  // Entries alone are not enough, as they may belong to an earlier request while a new one loads
  // or after it failed.
  const isShown = !fetch.isLoading && !fetch.isError && !!entries;

  return {
    tab,
    grouping,
    // The sleep tab comes with the answer to whether somebody may have it.
    tabs: [
      ChartType.Steps,
      ChartType.Mvpa,
      ...(isSleepEligible ? [ChartType.Sleep] : []),
      ...(hasCalories ? [ChartType.Calories] : []),
    ],
    groupings: (tab === ChartType.Sleep ? ['days', 'weeks'] : ['days', 'weeks', 'months']) as Grouping[],
    changeTab: (next: string) => {
      if (!isChartType(next)) return;
      // Sleep has no months, so coming from months it falls back to days, while weeks are kept.
      // Both parts are set in one call, so sleep by month is never selected on the way.
      const isTooLong = next === ChartType.Sleep && grouping === 'months';
      setSelection({tab: next, grouping: isTooLong ? 'days' : grouping});
    },
    // The cast checks nothing: `next` must be one of the groupings offered above.
    changeGrouping: (next: string) => setSelection({tab, grouping: next as Grouping}),
    fetch,
    chartType: kindOf(entries ?? []),
    chartData: isShown ? chartDataOf(entries, {tab, grouping, hasPersonalGoals, labels}) : undefined,
    showHealthDeclarationWarning:
      health?.status === HealthDeclaration.unfit &&
      (health.validity === Validity.valid || health.validity === Validity.expiring),
    async selectBar(index: number) {
      // A bar's position is also its entry's, because the chart maps entries one to one. Without
      // an entry there, the press does nothing.
      const date = entries?.[index]?.date;
      if (!date || !shouldEnableBarHighlight(grouping, tab)) return;
      if (tab === ChartType.Sleep) {
        // While the sheet is open, a further press asks for nothing.
        if (!sleep.show) await fetchSleepDurations({date});
        return;
      }
      // Without the user's age every zone would be wrong.
      const age = Number.parseInt((await AsyncStorageUtils.getText(ACTIVITY_WIDGET_KEYS.AGE)) ?? '', 10);
      // A missing or unreadable age parses to NaN, which stops here as 0 does, and the sheet stays
      // closed.
      if (age) setHeartRates({date, age, show: true});
    },
    heartRates,
    sleep,
    closeModal() {
      // Only the flag changes. Date, age and sessions stay, so the content does not vanish from a
      // sheet that is closing.
      setHeartRates(now => ({...now, show: false}));
      setSleep(now => ({...now, show: false}));
    },
  };
}
