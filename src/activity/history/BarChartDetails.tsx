// What stands below a history's chart: how to read it, and advice.
import React, {type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {ACTIVITY_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {CollapsibleCard} from './CollapsibleCard';
import {ChartType, historyColors, type Grouping} from './historyCharts';

/**
 * The screen passes the state of the history on as props. BarChartDetails uses up chartType and
 * syncTips itself, and hands the rest to the notes of the chart.
 */
interface BarChartDetailsProps {
  chartType: ChartType;
  selectedGroupItem: Grouping;
  /** The user has declared to be unfit. */
  showHealthDeclarationWarning: boolean;
  /**
   * The screen sets it for active minutes grouped by days, where pressing a bar opens the heart
   * rates of that day. For weeks and months the hint would promise something else.
   */
  showDailyHeartRateTips: boolean;
  /** What has to be said of the newest upload. */
  syncTips: ReactElement;
  /**
   * The start of the analytics names below; the chart type and the name of the section are joined
   * to it.
   */
  screenName: string;
}

/**
 * Picks the notes by chart type. syncTips comes ready made from the screen, so this component
 * decides where it stands, or whether it is shown at all, but not what it says.
 */
export function BarChartDetails({chartType, syncTips, ...details}: BarChartDetailsProps) {
  const name = joinWithDelimiter([details.screenName, chartType]);
  // There is no default branch: a chart type without a case would return undefined and leave the
  // space below the chart blank.
  switch (chartType) {
    case ChartType.Steps:
      return syncTips;
    // From top to bottom: what the two colours mean, the state of the newest upload, then the
    // notes. The notes' screenName has to follow the spread, because details carries one of its
    // own that would otherwise win.
    case ChartType.Mvpa:
      return (
        <>
          <Legend
            items={[
              {color: historyColors.MvpaMins, label: 'ActivityHistory-Label-Moderate'},
              {color: historyColors.MvpaVigorousMins, label: 'ActivityHistory-Label-Vigorous'},
            ]}
          />
          {syncTips}
          <MvpaNotes {...details} screenName={joinWithDelimiter([name, 'MVPADetails'])} />
        </>
      );
    case ChartType.Sleep:
      return (
        <>
          {syncTips}
          <SleepTips screenName={joinWithDelimiter([name, 'SleepDetails'])} />
        </>
      );
    // The one case that leaves syncTips out.
    case ChartType.Calories:
      return <CalorieNotes {...details} screenName={joinWithDelimiter([name, 'CalorieDetails'])} />;
  }
}

interface LegendProps {
  /**
   * The label is a text key of the ACTIVITY_HISTORY namespace and also the React key of its entry,
   * so a legend must not name the same label twice.
   */
  items: {color: string; label: string}[];
  /**
   * Draws a strip of 16 by 3 instead of a square of 10 by 10, for a colour that stands for a line.
   * Squares are used when it is left out.
   */
  isLine?: boolean;
}

/** What the colours of a chart mean. */
export function Legend({items, isLine}: LegendProps) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  return (
    <View style={styles.legend}>
      {items.map(({color, label}) => (
        <View key={label} style={styles.item}>
          <View style={[isLine ? styles.line : styles.square, {backgroundColor: color}]} />
          <ParaSmallest weight={FontWeight.SemiBold} text={t(label)} />
        </View>
      ))}
    </View>
  );
}

/**
 * What is left of the props once BarChartDetails has taken out chartType and syncTips. A new prop
 * that the notes need has to be added here as well.
 */
type Notes = Pick<
  BarChartDetailsProps,
  'selectedGroupItem' | 'showHealthDeclarationWarning' | 'showDailyHeartRateTips' | 'screenName'
>;

/**
 * The warning and the explanation of total active minutes exclude each other: a user who has
 * declared to be unfit sees the warning in its place. The hint about pressing the chart doesn't
 * depend on that and can follow either.
 */
function MvpaNotes({showHealthDeclarationWarning, showDailyHeartRateTips, screenName}: Notes) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // Chooses the title and the description together. With the flag on they are Title1 and the
  // global text, with it off Title2 and Desc2, so both text keys have to exist for each state.
  const hasPersonalGoals = useFeatureFlag(featureToggleNames.personalisedUserGoalsToggle);
  return (
    <>
      {showHealthDeclarationWarning ? (
        <NudgeCard
          behaviour={{status: InfoType.Warning}}
          icon={<WarningIcon />}
          title={t(`ActivityHistory-NudgeCard-MVPAWarning-Title${hasPersonalGoals ? 1 : 2}`)}
          description={
            hasPersonalGoals ? t('Global-MVPAWarning-Desc') : t('ActivityHistory-NudgeCard-MVPAWarning-Desc2')
          }
          appAnalyticsId={joinWithDelimiter([screenName, 'HealthDeclarationWarning'])}
        />
      ) : (
        <CollapsibleCard
          headerText={t('ActivityHistory-NudgeCard-TotalMVPA-Title')}
          screenName={joinWithDelimiter([screenName, 'TotalMVPA'])}
        >
          <ParaMed weight={FontWeight.Regular} text={t('ActivityHistory-NudgeCard-TotalMVPA-Desc')} />
        </CollapsibleCard>
      )}
      {showDailyHeartRateTips ? (
        <CollapsibleCard
          headerText={t('ActivityHistory-NudgeCard-TapChart-Title')}
          screenName={joinWithDelimiter([screenName, 'MVPATips'])}
        />
      ) : null}
    </>
  );
}

function SleepTips({screenName}: {screenName: string}) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  const {navigate} = useScreenNavigation();
  // The address comes from the app's external configuration, not from this code. The selector
  // picks that single value out of the app state.
  const targetUrl = useAppState(({externalConfigs}) => externalConfigs.TAVR_APP_SLEEP_TIPS);
  // Used twice, as the header of the card and as the title of the web page that the link opens, so
  // that the two agree.
  const title = t('ActivityHistory-NudgeCard-SleepTips-Title');
  return (
    <CollapsibleCard headerText={title} screenName={joinWithDelimiter([screenName, 'SleepTips'])}>
      <ParaMed weight={FontWeight.Regular} text={t('ActivityHistory-NudgeCard-SleepTips-Desc-Para1')} />
      <ParaMed weight={FontWeight.Regular} text={t('ActivityHistory-NudgeCard-SleepTips-Desc-Para2')} />
      <LinkMedButton
        text={t('ActivityHistory-NudgeCard-SleepTips-CTA')}
        testID="sleep-tips"
        appAnalyticsId={`${screenName}-BarChartDetails-SleepTips`}
        layout={styles.link}
        onPress={() =>
          navigate(Navigation.WebPage, {
            targetUrl,
            title,
            style: {backgroundColor: defaultColor(ColorType.Primary, 0)},
          })
        }
      />
    </CollapsibleCard>
  );
}

/**
 * Takes the same props as MvpaNotes but uses two of them; neither the health declaration nor the
 * heart rate hint plays a part for calories.
 */
function CalorieNotes({selectedGroupItem: timeGroup, screenName}: Notes) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // The first text is filled with the raw grouping value, such as "weeks". The texts serve as
  // React keys below, so no two of them may be the same.
  const texts = [
    // The grouping is named in English in every language.
    t('ActivityHistory-NudgeCard-AvgCaloriesConsumed-Desc-Para1', {timeGroup}),
    t('ActivityHistory-NudgeCard-AvgCaloriesConsumed-Desc-Para2'),
    t('ActivityHistory-NudgeCard-AvgCaloriesConsumed-Desc-Para3'),
  ];
  return (
    <CollapsibleCard
      headerText={t('ActivityHistory-NudgeCard-AvgCaloriesConsumed-Title')}
      screenName={screenName}
    >
      {texts.map(text => (
        <ParaMed key={text} weight={FontWeight.Regular} text={text} />
      ))}
    </CollapsibleCard>
  );
}

/**
 * The square and the line have fixed sizes and no colour; Legend adds the colour of the entry as a
 * second style.
 */
const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Medium),
  },
  item: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  square: {width: 10, height: 10},
  line: {width: 16, height: 3},
  link: {alignSelf: 'flex-start'},
});
