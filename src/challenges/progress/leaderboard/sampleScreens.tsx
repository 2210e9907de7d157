// Opened from the testers' list; their title is English in every language.
import React from 'react';
import {Page} from '../../../ui/page/Page';
import {barColors} from '../../barColors';
import type {LeaderboardTab} from '../progressApi';
import {LeaderboardPage} from './LeaderboardPage';
import {communitySample, corporateSample} from './samples';

/**
 * Returns a component and must be called outside of rendering. Called during a render, it would
 * make a new component type each time, and React would mount the page anew and lose the chosen
 * tab.
 */
const sampleScreen = (screenName: string, tabs: LeaderboardTab[]) =>
  function SampleScreen() {
    return (
      <Page title="Challenge Progress" screenName={screenName} hasOwnScrolling {...barColors}>
        <LeaderboardPage tabs={tabs} screenName={screenName} />
      </Page>
    );
  };

/**
 * The name given here serves the page and its content alike as screen name.
 */
export const LeaderboardVizScreen = sampleScreen('LeaderboardVizScreen', corporateSample);
export const LeaderboardCommunityVizScreen = sampleScreen('LeaderboardCommunityVizScreen', communitySample);
