/*
 * Holds the page title and two tabs, of which just the selected one is rendered. A backFrom
 * parameter on the route tells the overview to open its goal editing; once that has happened the
 * overview calls back and the parameter is cleared, so that the editing doesn't open a second
 * time.
 */
import React, {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {PageTab} from '../../ui/tabs/PageTab';
import {ChallengeTab} from './ChallengeTab';
import {OverviewTab} from './OverviewTab';

/**
 * Merges this screen's parameters into the shared RouteParams, which is how ScreenProps and
 * setParams know the type of backFrom.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    /** The page that the user comes back from. */
    ActivityChallengeProgressScreen: {backFrom?: string};
  }
}

const SCREEN_NAME = 'ActivityChallengeProgressScreen';

/**
 * These values are the tab state itself, compared with the selected one below.
 */
export const MyActivityChallengeProgressTabTypes = {Overview: 'overview', Challenges: 'challenges'} as const;

/** The user's days against their goals, and the week's challenges. */
export function ActivityChallengeProgressScreen({
  navigation,
  route,
}: ScreenProps<'ActivityChallengeProgressScreen'>) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {width} = useWindowDimensions();
  const {Overview, Challenges} = MyActivityChallengeProgressTabTypes;
  // Kept in the screen because the tabs replace each other: leaving one unmounts it, and what it
  // held in its own state is lost.
  const [tab, setTab] = useState<string>(Overview);
  return (
    <Page
      title={t('ActivityChallengeDashboard-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hideShadow
      hasOwnScrolling
    >
      <PageTab
        items={[
          {
            value: Overview,
            label: t('ActivityChallengeDashboard-MyProgress-OverviewTab'),
            testID: 'activity-challenge-overview',
          },
          {
            value: Challenges,
            label: t('ActivityChallengeDashboard-MyProgress-ChallengesTab'),
            testID: 'activity-challenges',
          },
        ]}
        selectedValue={tab}
        onSelected={setTab}
        width={width}
        appAnalyticsId={SCREEN_NAME}
      />
      {tab === Overview ? (
        <OverviewTab
          isEditingGoals={!!route.params?.backFrom}
          onGoalsOpened={() => navigation.setParams({backFrom: undefined})}
        />
      ) : (
        <ChallengeTab />
      )}
    </Page>
  );
}
