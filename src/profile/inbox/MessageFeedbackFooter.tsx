/*
 * Asks the user to rate a message with one of two thumbs and thanks them once they have. It keeps
 * no state: the vote comes in as a prop and presses go out through the callbacks, so the look
 * changes only when the parent passes a new value.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Touchable} from '../../ui/buttons/Touchable';
import {Announced} from '../../ui/states/Announced';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useHomeLineHeight} from '../../ui/theme/useSystemButtonsHeight';
import {ThumbsDownIcon, ThumbsDownSelectedIcon, ThumbsUpIcon, ThumbsUpSelectedIcon} from './voteIcons';

interface MessageFeedbackFooterProps {
  /** Missing until the user has voted. */
  useful?: boolean;
  /**
   * Called on each press of an enabled thumb. The chosen thumb stays enabled after the vote, so
   * the caller has to ignore repeated presses.
   */
  onUsefulClicked: () => void;
  onNotUsefulClicked: () => void;
}

export function MessageFeedbackFooter({
  useful,
  onUsefulClicked,
  onNotUsefulClicked,
}: MessageFeedbackFooterProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // False is a vote too, so a plain truth test would take a thumbs-down for no vote. With useful
  // false the hint gives thanks, the lower thumb is selected and the upper one is disabled; with
  // undefined both are open.
  const hasVoted = useful !== undefined;
  const hint = t(hasVoted ? 'MessageDetail-Text-FeedbackProvided' : 'MessageDetail-Text-RateThisMessage');
  // Added as padding inside the strip, so that its white background reaches down behind the home
  // line while the thumbs stay above it.
  const homeLine = useHomeLineHeight();
  return (
    <View>
      <Announced message={hint} style={styles.hint}>
        <ParaMed weight={FontWeight.SemiBold} textAlign="center" text={hint} />
      </Announced>
      <View style={[styles.strip, {paddingBottom: homeLine}]}>
        <Touchable
          style={styles.vote}
          appAnalyticsId="Users-MessageDetailFeedback-NotUseful"
          accessibilityText="not-useful-button"
          accessibilityState={{selected: useful === false}}
          disabled={useful === true}
          onPress={onNotUsefulClicked}
        >
          {useful === false ? <ThumbsDownSelectedIcon /> : <ThumbsDownIcon />}
        </Touchable>
        <Touchable
          style={styles.vote}
          appAnalyticsId="Users-MessageDetailFeedback-Useful"
          accessibilityText="useful-button"
          accessibilityState={{selected: useful === true}}
          disabled={useful === false}
          onPress={onUsefulClicked}
        >
          {useful === true ? <ThumbsUpSelectedIcon /> : <ThumbsUpIcon />}
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {padding: defaultSpacing(SpacingType.Small)},
  strip: {flexDirection: 'row', backgroundColor: ColorName.White},
  vote: {flex: 1, alignItems: 'center', padding: defaultSpacing(SpacingType.Medium)},
});
