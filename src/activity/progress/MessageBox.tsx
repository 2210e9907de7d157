/*
 * Chooses the one message at the top of the overview and draws it as a card. The cases are tried
 * in order: no tracker, a prompt from the back end, a blank card while that prompt is awaited, and
 * last a default text.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AppIconCard} from '../../ui/cards/imageCards';
import {isPromptAvailable} from '../prompts';
import type {usePromptEffect} from '../usePromptEffect';

interface MessageBoxProps extends ReturnType<typeof usePromptEffect> {
  hasPrompts: boolean;
  isTrackerAbsent: boolean;
  screenName: string;
}

const {pairTracker} = AppAssets.images.trackers;
const {nudgeHealth} = AppAssets.images.activityChallengeDashboard;

/** The back end's word to the user, where it has one. */
export function MessageBox({prompt, fetch, hasPrompts, isTrackerAbsent, screenName}: MessageBoxProps) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const message = () => {
    // Comes before the prompt, so a user without a tracker reads about pairing whatever the back
    // end has sent. With prompts switched off this case is passed over.
    if (hasPrompts && isTrackerAbsent) {
      return {
        title: t('ActivityChallengeDashboard-OverViewTab-NoTracker-MessageBox-Title'),
        description: t('ActivityChallengeDashboard-OverViewTab-NoTracker-MessageBox-Desc'),
        imageSource: pairTracker,
      };
    }
    if (isPromptAvailable(prompt, fetch.isError)) {
      const {title, message: description, assetUrl} = prompt;
      // A prompt without an image address gets the standard picture.
      return {title, description, imageSource: assetUrl ? {uri: assetUrl} : nudgeHealth};
    }
    // The spaces and the transparent picture hold the card's room, so the page below doesn't jump
    // when the prompt arrives. After an error this is skipped, or the card would stay blank.
    if (hasPrompts && !fetch.isError && !prompt)
      return {title: ' ', description: ' ', imageSource: nudgeHealth, imageStyle: styles.unseen};
    return {
      title: t('ActivityChallengeDashboard-OverViewTab-Default-MessageBox-Title'),
      description: t('ActivityChallengeDashboard-OverViewTab-Default-MessageBox-Desc'),
      imageSource: nudgeHealth,
    };
  };
  return <AppIconCard {...message()} appAnalyticsId={`${screenName}-nudge`} />;
}

// Its place is kept for the message that comes.
const styles = StyleSheet.create({unseen: {opacity: 0}});
