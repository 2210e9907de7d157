/*
 * Slides a sheet up from the bottom that asks about one attended session: with a prompt if the
 * session has a survey, with stars if not. A rating goes through rateOnce and is thanked for in
 * the same sheet, the survey opens on a screen of its own, and closing stores the session's id.
 * All three end in slide.leave, which calls hide only when the sheet has gone down, so the owner
 * must keep it mounted until then.
 */
import React, {memo} from 'react';
import {Animated, Image, StyleSheet, useWindowDimensions, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {remember} from '../../core/storage';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {SymbolButton} from '../../ui/buttons/buttons';
import {CloseIcon} from '../../ui/icons/CloseIcon';
import {BannerNotification} from '../../ui/overlays/banners';
import {Announced} from '../../ui/states/Announced';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ParaMed} from '../../ui/text/text';
import {
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import type {SessionToRate} from '../dashboardData';
import {DISMISSED_SESSION_KEY} from '../dashboardReactions';
import {RatingForm} from './RatingForm';
import {rateOnce, sessionFeedbackApi} from './sessionFeedbackApi';
import {SurveyPrompt} from './SurveyPrompt';
import {useSlide} from './useSlide';

interface RatingSheetProps {
  session: SessionToRate;
  /**
   * Comes as soon as a rating is known to count, while the thanks are still on show; hide follows
   * later.
   */
  onRated: (session: SessionToRate) => void;
  /** The session is done with. */
  hide: () => void;
  /**
   * Reports the measured height at each layout, so a change from the form to the thanks reaches
   * the owner too.
   */
  onHeight: (height: number) => void;
}

/** In English in every language. */
const THANKS = 'Thank you for your feedback!';
/**
 * The pause before the sheet goes down. With a slide of 800 ms, hide comes about 2000 ms after the
 * answer; with reduced motion, after about 1200.
 */
const THANKS_MS = 1200;

/** Asks how an attended session was. Each session needs a sheet of its own: its `key` is the session's id. */
export const RatingSheet = memo(function RatingSheet({session, onRated, hide, onHeight}: RatingSheetProps) {
  const navigation = useScreenNavigation();
  // The sheet travels the window's whole height, which puts it out of sight without its own height
  // being known beforehand.
  const {height} = useWindowDimensions();
  const slide = useSlide(height);
  const {eventId, sessionId, surveyUrl} = session;

  const [rate, rating] = usePostApiEffect(rateOnce, {
    didReceiveDataHandler(answer) {
      // An answer can arrive and still not record the rating. The form then stays with its score
      // for another try, and neither onRated nor the slide is started.
      if (!answer?.data) return BannerNotification.genericError();
      onRated(session);
      slide.leave(hide, THANKS_MS);
    },
  });
  // The outer data is the answer, the inner one its word that the rating was recorded. This is the
  // same condition as in the handler above, so thanks are never shown for a rating that got the
  // error banner.
  const isThanked = !rating.isLoading && !rating.isError && !!rating.data?.data;

  // The slide, the report and the change of screen start together, and none waits for another. The
  // empty catch keeps a failed report from becoming an unhandled rejection.
  const giveFeedback = () => {
    slide.leave(hide);
    // Should it get lost, home asks once more. Nobody is disturbed at the survey for that.
    void sessionFeedbackApi.submitSessionSurveyFeedback({eventId, sessionId}).catch(() => undefined);
    navigation.navigate(Navigation.Feedback, {surveyUrl});
  };
  // The sheet doesn't wait for the storage. The id is turned into text because it is read back as
  // text.
  const dismiss = () => {
    slide.leave(hide);
    void remember(DISMISSED_SESSION_KEY, String(session.id));
  };

  // During sending, the loader lies over the form instead of replacing it, as unmounting the form
  // would lose the score. The close button gives way to the loader, so the sheet can't be
  // dismissed halfway through.
  return (
    <Animated.View
      onLayout={({nativeEvent}) => onHeight(nativeEvent.layout.height)}
      style={[styles.sheet, slide.style]}
    >
      <Announced message={isThanked ? THANKS : undefined} style={isThanked && styles.thanks}>
        {isThanked ? (
          <>
            <Image source={AppAssets.images.icons.thankYouHeart} style={styles.heart} />
            <ParaMed text={THANKS} weight={FontWeight.SemiBold} />
          </>
        ) : null}
      </Announced>
      {isThanked ? null : (
        <>
          <View style={styles.content}>
            {surveyUrl ? <SurveyPrompt session={session} giveFeedback={giveFeedback} /> : null}
            {/* Stays while it is sent, and so does the score. */}
            {surveyUrl ? null : (
              <RatingForm
                session={session}
                isSending={rating.isLoading}
                submit={ratingScore => void rate({session, ratingScore})}
              />
            )}
          </View>
          {rating.isLoading ? (
            <View style={styles.loader}>
              <InlineLoader />
            </View>
          ) : (
            <SymbolButton
              onPress={dismiss}
              accessibilityText="Close"
              appAnalyticsId={`FeedbackScreen-${surveyUrl ? 'SurveyContent' : 'RatingForm'}-Cancel`}
              layout={styles.close}
            >
              <CloseIcon />
            </SymbolButton>
          )}
        </>
      )}
    </Animated.View>
  );
});

const medium = defaultSpacing(SpacingType.Medium);
/**
 * Shared by the sheet and the loader, so the loader covers the form without showing as a patch.
 */
const white = defaultColor(ColorType.Base, 5);

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    minHeight: 120,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: white,
    ...defaultShadow,
  },
  content: {padding: medium},
  thanks: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: medium, padding: medium},
  heart: {width: 72, height: 72},
  loader: {...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: white},
  close: {position: 'absolute', top: 8, right: 8},
});
