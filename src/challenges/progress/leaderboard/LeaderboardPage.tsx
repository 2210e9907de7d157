/*
 * Draws leaderboards as tabs, each with activities, each of which has a series of cards. The
 * choice of tab is held by the page and that of the activity by ActivityView, both through
 * useKeptChoice, and the chosen activity's series goes card by card to renderVizCard. `onCrash` is
 * handed down the whole way, so whoever uses the page hears of a card that failed. Without a tab
 * the page shows NoProgressView.
 */
import React from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Navigation} from '../../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../../core/screenProps';
import {joinWithDelimiter} from '../../../core/text';
import {scrollByKey} from '../../../native/keyPress';
import {inOrder} from '../../../ui/progress/cardSettings';
import {PageTab} from '../../../ui/tabs/PageTab';
import {SelectionTab} from '../../../ui/tabs/SelectionTab';
import {ParaLarge} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import {ChallengeDetailNudgeCard} from '../cards/ChallengeDetailNudgeCard';
import {renderVizCard} from '../cards/renderVizCard';
import {NoProgressView} from '../NoProgressView';
import type {LeaderboardActivity, LeaderboardTab} from '../progressApi';
import {useKeptChoice} from '../useKeptChoice';

interface LeaderboardPageProps {
  tabs: LeaderboardTab[];
  /** Of the activity to begin with. */
  initActivity?: string;
  /** A card couldn't be drawn, and was left out. */
  onCrash?: () => void;
  screenName: string;
  testID?: string;
}

export function LeaderboardPage({tabs, initActivity, onCrash, screenName, testID}: LeaderboardPageProps) {
  const [tab, choose] = useKeptChoice(tabs);
  if (!tab) return <NoProgressView screenName={screenName} />;
  // `value` is also the key of the ScrollView below. Another tab therefore mounts a new one, which
  // starts at the top and with a new ActivityView, instead of keeping the old scroll position.
  const {value, label, title, activities} = tab;
  return (
    <View style={styles.page}>
      {tabs.length > 1 ? (
        <PageTab
          items={tabs.map(({value, label}) => ({value, label}))}
          selectedValue={value}
          onSelected={choose}
          backgroundColor={ColorName.White}
          appAnalyticsId={screenName}
        />
      ) : null}
      <ScrollView
        key={value}
        contentContainerStyle={styles.content}
        {...scrollByKey(title ?? label)}
        testID={testID}
      >
        <ParaLarge weight={FontWeight.ExtraBold} text={title} textAlign="center" layout={styles.title} />
        {activities.length ? <ActivityView {...{activities, initActivity, onCrash, screenName}} /> : null}
      </ScrollView>
    </View>
  );
}

/**
 * Takes the page's props except the tabs, since it sees the activities of the chosen tab alone.
 */
interface ActivityViewProps extends Omit<LeaderboardPageProps, 'tabs' | 'testID'> {
  activities: LeaderboardActivity[];
}

function ActivityView({activities, initActivity, onCrash, screenName}: ActivityViewProps) {
  const navigation = useScreenNavigation();
  const {challengeId} = useScreenParams<'ChallengeProgressV2'>();
  // `initActivity` is a wish for the beginning; afterwards `choose` takes the value picked in the
  // selection.
  const [activity, choose] = useKeptChoice(activities, initActivity);
  if (!activity) return null;
  // The selected value; inside the `map` below, the same name means that of the item at hand.
  const {value, series} = activity;
  // The cards are sorted before they are numbered, so the index in their keys is the place on
  // screen. The key on the View remounts them all when the activity changes; otherwise a TableCard
  // at the same place would carry its folded tables, or its failure, over to the other activity.
  // The 0 is `maxWidth`, which matters to a ProgressCard alone, and `undefined` means that links
  // run without a page request.
  return (
    <>
      <SelectionTab
        items={activities.map(({value, label}) => ({value, label}))}
        selectedValue={value}
        didSelect={choose}
        screenName={joinWithDelimiter([screenName, 'ActivityView'])}
      />
      <View key={value}>
        {inOrder(series).map((card, index) =>
          renderVizCard(card, index, 0, 'LeaderboardActivityView', undefined, onCrash),
        )}
      </View>
      <ChallengeDetailNudgeCard
        descriptionKey={value}
        action={() => navigation.navigate(Navigation.ChallengeDetail, {challengeId})}
        layout={styles.about}
        screenName="LeaderboardScreen"
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1},
  content: {
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingBottom: defaultSpacing(SpacingType.Base),
  },
  title: {
    marginTop: defaultSpacing(SpacingType.Base),
    marginBottom: defaultSpacing(SpacingType.Medium),
  },
  about: {marginTop: defaultSpacing(SpacingType.Small)},
});
