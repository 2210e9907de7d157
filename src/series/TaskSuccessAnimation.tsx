/*
 * Plays a celebration, then fades over to the earned amount and reports completion. The end of
 * AnimationOnce sets hasPlayed, which starts both the fade and the timer for the callback. Without
 * coins there is no fade, and only the delay is waited for.
 */
import React, {useEffect, useState} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useNewest} from '../core/useNewest';
import {AppAssets} from '../assets/AppAssets';
import {AnimationOnce} from './AnimationOnce';
import {EarnedCoins} from './EarnedCoins';

interface TaskSuccessAnimationProps {
  zestCoins: number;
  onAnimationComplete?: () => void;
  /** How long the amount stands before that; milliseconds. */
  animationDelay?: number;
}

const FADE_MS = 750;
const LIMIT_MS = 5000;

/** A task is done: first the joy, then the amount. */
export function TaskSuccessAnimation({
  zestCoins,
  onAnimationComplete,
  animationDelay = 0,
}: TaskSuccessAnimationProps) {
  const isWide = useWindowDimensions().width > 600;
  const [hasPlayed, setHasPlayed] = useState(false);
  // Created lazily and kept in state, so that one animated value lasts through all renders.
  const [amount] = useState(() => new Animated.Value(0));
  const complete = useNewest(onAnimationComplete);
  const earnsCoins = zestCoins > 0;

  useEffect(() => {
    // With coins and a delay of 1000 the callback comes 2 * 750 + 1000 = 2500 ms after the
    // celebration; without coins it comes after 1000 ms.
    if (!hasPlayed) return;
    if (earnsCoins) {
      const fade = {toValue: 1, duration: 2 * FADE_MS, useNativeDriver: true};
      Animated.timing(amount, fade).start();
    }
    // By the clock: an animation that the system leaves out must hold nobody up.
    const timer = setTimeout(() => complete.current?.(), animationDelay + (earnsCoins ? 2 * FADE_MS : 0));
    // Leaving the screen early cancels the callback.
    return () => clearTimeout(timer);
  }, [hasPlayed, earnsCoins, amount, complete, animationDelay]);

  // The two layers never overlap visibly: at 0.25 the celebration is at half strength and the
  // amount still at 0, at 0.5 both are at 0, and at 0.75 the amount is at half.
  const opacity = amount.interpolate({inputRange: [0, 0.5, 1], outputRange: [1, 0, 0]});
  return (
    <View style={[styles.stage, isWide && styles.wideStage]}>
      <Animated.View style={[styles.layer, {opacity}]}>
        <AnimationOnce
          source={AppAssets.images.animations.successQuizScreen}
          limitMs={LIMIT_MS}
          onEnd={() => setHasPlayed(true)}
          style={styles.animation}
        />
      </Animated.View>
      {earnsCoins ? (
        <Animated.View
          style={[
            styles.layer,
            {opacity: amount.interpolate({inputRange: [0, 0.5, 1], outputRange: [0, 0, 1]})},
          ]}
        >
          <EarnedCoins zestCoins={zestCoins} />
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: {height: 180, alignSelf: 'stretch'},
  wideStage: {height: 402},
  layer: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  animation: {width: '100%', height: '100%'},
});
