/*
 * Draws cards supplied by the back end, with a tab bar when there is more than one tab. The outer
 * component settles which tab is chosen and what the page is about; the inner one draws that tab
 * as a scrolling column of title, sync tips, cards and a closing card. The fetch state is only
 * passed through, to pulling to refresh and to the cards. Since both the progress and the history
 * screen use this page, a change here affects the two of them.
 */
import React from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {scrollByKey} from '../../native/keyPress';
import {SyncMessageTips} from '../../activity/SyncMessageTips';
import {inOrder} from '../../ui/progress/cardSettings';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {PageTab} from '../../ui/tabs/PageTab';
import {ParaLarge} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {ChallengeDetailNudgeCard} from './cards/ChallengeDetailNudgeCard';
import {renderVizCard} from './cards/renderVizCard';
import {NoProgressView} from './NoProgressView';
import {typeWordOfOnlyTab} from './progressTabs';
import type {ProgressCardTab} from './progressApi';
import {useKeptChoice} from './useKeptChoice';

/**
 * The caller owns the data and the fetch state; this page keeps nothing but the choice of tab.
 */
interface ProgressCardPageProps {
  tabs: ProgressCardTab[];
  initialTab?: string;
  apiEffect: ApiFetchState;
  screenName: string;
  testID?: string;
}

/** Cards that the back end describes, on one tab or several. */
export function ProgressCardPage({tabs, initialTab, ...page}: ProgressCardPageProps) {
  // The hook gives back the tab itself, not just its value, and nothing when there is none to
  // choose, such as for an empty list. That case ends here, so the code below can rely on a tab.
  const [tab, choose] = useKeptChoice(tabs, initialTab);
  if (!tab) return <NoProgressView screenName={page.screenName} />;
  // A single tab needs no bar, but then its label isn't shown as a tab either, and the subject is
  // worked out from it by typeWordOfOnlyTab. With several tabs the label serves as it is.
  const isOnly = tabs.length === 1;
  return (
    <View style={styles.page}>
      {isOnly ? null : (
        <PageTab
          items={tabs.map(({value, label}) => ({value, label}))}
          selectedValue={tab.value}
          onSelected={choose}
          backgroundColor={ColorName.White}
          appAnalyticsId={page.screenName}
        />
      )}
      <CardView
        key={tab.value}
        {...page}
        tab={tab}
        typeWord={isOnly ? typeWordOfOnlyTab(tab.label) : tab.label}
      />
    </View>
  );
}

/**
 * Drops the list and the initial tab, as this view gets the one chosen tab instead.
 */
interface CardViewProps extends Omit<ProgressCardPageProps, 'tabs' | 'initialTab'> {
  tab: ProgressCardTab;
  /** What the page is about, as the tips and the closing card need it. */
  typeWord: string;
}

/**
 * Keyed by the tab's value, so switching tabs mounts a new scroll view that starts at the top
 * instead of keeping the last tab's position.
 */
function CardView({tab, typeWord, apiEffect, screenName, testID}: CardViewProps) {
  const navigation = useScreenNavigation();
  // Typed by one route, though the history screen shows this view too. That works because both
  // routes name their parameter challengeId; renaming it in one would break the closing card's
  // link there.
  const {challengeId} = useScreenParams<'ChallengeProgressV2'>();
  // Read through the hook, so turning or resizing the window renders the cards again with the new
  // width. They are given the window less the padding on both sides: with a padding of 16, a
  // window of 360 leaves 328.
  const {width} = useWindowDimensions();
  const hidesTips = useFeatureFlag(featureToggleNames.hideTrackerSyncNudgeInChallengeProgressToggle);
  return (
    <RefreshableScrollView
      apiEffect={apiEffect}
      contentContainerStyle={styles.content}
      {...scrollByKey(tab.title ?? tab.label)}
      testID={testID}
    >
      {tab.title ? (
        <ParaLarge weight={FontWeight.ExtraBold} text={tab.title} textAlign="center" layout={styles.title} />
      ) : null}
      {hidesTips ? null : (
        <SyncMessageTips
          tab={typeWord}
          asyncTrackerNudge={tab.asyncTrackerNudge}
          layout={styles.card}
          screenName={joinWithDelimiter([screenName, 'SyncMessageTips'])}
        />
      )}
      {inOrder(tab.series).map((card, index) =>
        renderVizCard(card, index, width - 2 * SIDE, joinWithDelimiter([screenName, typeWord]), apiEffect),
      )}
      <ChallengeDetailNudgeCard
        descriptionKey={typeWord}
        action={() => navigation.navigate(Navigation.ChallengeDetail, {challengeId})}
        layout={styles.card}
        screenName={screenName}
      />
    </RefreshableScrollView>
  );
}

/**
 * Used for the padding and for the card width alike; the two must agree, or the cards would be
 * wider or narrower than the column.
 */
const SIDE = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  page: {flex: 1},
  content: {paddingHorizontal: SIDE, paddingVertical: defaultSpacing(SpacingType.Base)},
  title: {marginBottom: defaultSpacing(SpacingType.Medium)},
  card: {marginTop: defaultSpacing(SpacingType.Small)},
});
