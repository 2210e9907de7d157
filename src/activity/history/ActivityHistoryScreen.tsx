/*
 * Shows the user's activity history as a bar chart, with tabs for the kind of activity and for the
 * grouping. useActivityHistoryEffect holds the state: the tabs report choices to it, and the chart
 * reports the index of a pressed bar. Its data then comes back down as props, to the chart or to
 * the two detail views at the bottom of the page. Without chart data, one view stands in for
 * loading, failure and emptiness alike.
 */
import React from 'react';
import {Image, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {ACTIVITY_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TavrBarChartView} from '../../ui/charts/BarChart';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {PageTab} from '../../ui/tabs/PageTab';
import {SelectionTab} from '../../ui/tabs/SelectionTab';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {SyncMessageTips} from '../SyncMessageTips';
import {BarChartDetails} from './BarChartDetails';
import {DailyHeartRateView} from './DailyHeartRateView';
import {DailySleepDurationsView} from './DailySleepDurationsView';
import {ChartType, type Grouping} from './historyCharts';
import {useActivityHistoryEffect} from './useActivityHistoryEffect';

/**
 * Merges this route into the app's shared list of routes, which lets
 * ScreenProps<'ActivityHistory'> type the parameters below.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    ActivityHistory: {initialSelectedTab?: string};
  }
}

const SCREEN_NAME = 'ActivityHistoryScreen';
/**
 * Begins the analytics names of what stands in the page's content, so changing it renames them
 * all.
 */
const CONTENT = `${SCREEN_NAME}-BarChartContent`;

/**
 * Needs an entry for each tab that the hook can offer, since the screen looks them up by value.
 * The label is handed to PageTab as a key, untranslated; accessibilityText is plain English and
 * also names the chart.
 */
const tabs = {
  [ChartType.Steps]: {label: 'Global-Label-Steps', accessibilityText: 'Steps'},
  [ChartType.Mvpa]: {label: 'Global-Label-MVPA', accessibilityText: 'M V P A'},
  [ChartType.Sleep]: {label: 'Global-Label-Sleep', accessibilityText: 'Sleep'},
  [ChartType.Calories]: {label: 'Global-Label-Calories', accessibilityText: 'Calories'},
};
/**
 * The Record type makes the compiler demand a label for each grouping. Unlike the tabs' labels,
 * these are translated before they are handed on.
 */
const groupings: Record<Grouping, string> = {
  days: 'Global-Label-Days',
  weeks: 'Global-Label-Weeks',
  months: 'Global-Label-Months',
};

/** Steps, active minutes, sleep and calories as far back as a year. */
export function ActivityHistoryScreen({route}: ScreenProps<'ActivityHistory'>) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  const {width} = useWindowDimensions();
  // The parameters may be missing, for instance when a caller navigates here with the route's name
  // alone; the hook then gets undefined as its first tab.
  const history = useActivityHistoryEffect(route.params?.initialSelectedTab);
  return (
    <Page
      title={t('ActivityHistory-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hideShadow
      hasOwnScrolling
      bottom={
        <>
          <DailyHeartRateView
            {...history.heartRates}
            closeModal={history.closeModal}
            screenName={SCREEN_NAME}
          />
          <DailySleepDurationsView
            {...history.sleep}
            closeModal={history.closeModal}
            screenName={SCREEN_NAME}
          />
        </>
      }
    >
      <PageTab
        items={history.tabs.map(value => ({value, ...tabs[value], testID: `${value}-chart-id`}))}
        selectedValue={history.tab}
        onSelected={history.changeTab}
        width={width}
        appAnalyticsId={CONTENT}
      />
      <SelectionTab
        items={history.groupings.map(value => ({value, label: t(groupings[value]), testID: `${value}-id`}))}
        selectedValue={history.grouping}
        didSelect={history.changeGrouping}
        screenName={`${CONTENT}-SubTab`}
        layout={styles.groupings}
      />
      <Chart history={history} />
    </Page>
  );
}

function Chart({history}: {history: ReturnType<typeof useActivityHistoryEffect>}) {
  // Read from the hook so that the chart's height follows a rotation: a width of 390 gives 0.75 *
  // (390 - 16) + 37 = 317.5.
  const {width} = useWindowDimensions();
  const {tab, grouping, chartData, fetch} = history;
  // Made once for both outcomes: it goes below the chart through BarChartDetails, or below the
  // empty view through NoChart.
  const syncTips = <SyncMessageTips tab={tab} screenName={`${CONTENT}-SyncMessageTips`} />;
  // Missing data doesn't yet mean an empty history. It may be loading or have failed, which
  // NoChart tells apart by the fetch state.
  if (!chartData) return <NoChart tab={tab} fetch={fetch} syncTips={syncTips} />;
  // The chart's negative side margins take back part of the padding that the scrolled content has,
  // so the bars get more width than the cards below them.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <TavrBarChartView
        // A new chart opens at its newest bars.
        key={`${tab}-${grouping}`}
        data={chartData}
        style={{height: 0.75 * (width - 16) + 37, marginHorizontal: -small}}
        accessibilityText={tabs[tab].accessibilityText}
        testId="bar-chart"
        onSelect={({nativeEvent}) => void history.selectBar(nativeEvent.index)}
      />
      <BarChartDetails
        chartType={history.chartType}
        selectedGroupItem={grouping}
        showHealthDeclarationWarning={history.showHealthDeclarationWarning}
        showDailyHeartRateTips={grouping === 'days' && tab === ChartType.Mvpa}
        syncTips={syncTips}
        screenName={`${CONTENT}-SyncMessageTips`}
      />
    </ScrollView>
  );
}

/**
 * Picked from the hook's own return type, so a change there reaches these props without a second
 * declaration.
 */
interface NoChartProps extends Pick<ReturnType<typeof useActivityHistoryEffect>, 'tab' | 'fetch'> {
  syncTips: React.ReactElement;
}

/**
 * Leaves the choice between loading, error and empty to FetchHandlerScreen, which gets the empty
 * view's details in each case. For calories those details lead to the meal log; for the other
 * charts there is no button.
 */
function NoChart({tab, fetch, syncTips}: NoChartProps) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  const {navigate} = useScreenNavigation();
  const isAboutMeals = tab === ChartType.Calories;
  // Neither loading nor failed, so the history really is empty. Sleep then still shows its sync
  // tips, which may explain why no nights are there yet; the other charts leave them out.
  const isEmpty = !fetch.isLoading && !fetch.isError;
  return (
    <>
      <FetchHandlerScreen
        fetch={fetch}
        emptyViewDetails={{
          show: true,
          icon: (
            <Image
              source={AppAssets.images.activityChallengeDashboard.emptyActivityHistory}
              accessibilityIgnoresInvertColors
            />
          ),
          title: t('ActivityHistory-Empty-Title'),
          description: isAboutMeals
            ? t('ActivityHistory-Empty-Desc-AdditionalCalorie')
            : t('ActivityHistory-Empty-Desc'),
          actionText: isAboutMeals ? t('ActivityHistory-Empty-Desc-AdditionalCalorie-Action') : undefined,
          action: isAboutMeals ? () => navigate(Navigation.MealLog) : undefined,
          screenName: `${SCREEN_NAME}-EmptyView`,
        }}
      />
      {isEmpty && tab === ChartType.Sleep ? <View style={styles.tips}>{syncTips}</View> : null}
    </>
  );
}

/**
 * These two must stand above the style sheet, which reads medium as soon as the module loads. The
 * components above may use them because they run later, when rendering.
 */
const medium = defaultSpacing(SpacingType.Medium);
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  groupings: {paddingTop: medium},
  content: {gap: medium, padding: medium},
  tips: {padding: medium},
});
