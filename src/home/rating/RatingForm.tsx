/*
 * Takes a score for an attended session and hands it to the caller, who does the sending. The
 * score is local state that drives everything else: which stars are filled, whether the question
 * or the chosen star's word is shown, and whether there is a button to submit. It lasts only as
 * long as the form is mounted, so a caller who wants it kept after a failed attempt must leave the
 * form in place meanwhile.
 */
import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {AnalyticsTouchableOpacity} from '../../ui/buttons/Touchable';
import {NormalSecondaryButton} from '../../ui/buttons/buttons';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {SessionToRate} from '../dashboardData';

/** In English in every language. */
const WORDS = ['Terrible', 'Poor', 'Alright', 'Great', 'Amazing!'];

interface RatingFormProps {
  session: SessionToRate;
  /**
   * Disables only the button, against a second press during sending. The stars don't look at it.
   */
  isSending: boolean;
  /**
   * Gets 1 to 5 and never 0, since the button isn't there before a star is pressed.
   */
  submit: (score: number) => void;
}

/** One to five stars. */
export function RatingForm({session, isSending, submit}: RatingFormProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  // 0 means that nothing is chosen yet. Pressing stars can't lead back to it, as they set 1 to 5.
  const [score, setScore] = useState(0);
  const {eventName, startTime, dateLabel: label} = session;
  // The text above the stars follows from the score: 4 reads WORDS[3], 'Great', while 0 reads
  // WORDS[-1], which is undefined and lets the translated question through.
  return (
    <View style={styles.form}>
      <ParaSmall
        text={`${eventName}, ${startTime}`}
        weight={FontWeight.SemiBold}
        color={defaultColor(ColorType.Base, 2)}
        layout={styles.title}
      />
      <ParaMed text={WORDS[score - 1] ?? t('Feedback-Rating-Text', {label})} weight={FontWeight.ExtraBold} />
      <View style={styles.row}>
        <View style={styles.stars}>
          {WORDS.map((word, index) => (
            <Star
              key={word}
              word={word}
              position={index + 1}
              selected={index < score}
              onClick={() => setScore(index + 1)}
            />
          ))}
        </View>
        {score ? (
          <NormalSecondaryButton
            text="Submit"
            disabled={isSending}
            onPress={() => submit(score)}
            appAnalyticsId="FeedbackScreen-RatingForm-Submit"
          />
        ) : null}
      </View>
    </View>
  );
}

interface StarProps {
  word: string;
  /**
   * Counts from 1 and equals the score that the star sets. The fourth is labelled '4 of 5: Great'.
   */
  position: number;
  /**
   * True up to and including the chosen star: a score of 3 selects the indexes 0, 1 and 2.
   */
  selected: boolean;
  onClick: () => void;
}

const {starRated, starUnRated} = AppAssets.images.icons;

const Star = ({word, position, selected, onClick}: StarProps) => (
  <AnalyticsTouchableOpacity
    onPress={onClick}
    accessibilityLabel={`${position} of 5: ${word}`}
    accessibilityState={{selected}}
    appAnalyticsId={`FeedbackScreen-RatingForm-Star${position}`}
    style={styles.star}
  >
    <Image source={selected ? starRated : starUnRated} />
  </AnalyticsTouchableOpacity>
);

const styles = StyleSheet.create({
  form: {gap: defaultSpacing(SpacingType.Smallest)},
  // Leaves the corner to the close button.
  title: {marginRight: defaultSpacing(SpacingType.Large)},
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  // The first star, not the room to press it, stands in line with the texts.
  stars: {flexDirection: 'row', marginLeft: -8},
  star: {width: 44, height: 46, alignItems: 'center', justifyContent: 'center'},
});
