/*
 * Plays one of four machine animations and fades in the coins that were won. The amount is known
 * before the animation starts, so nothing here decides the result. The end of the animation sets
 * one flag, which shows the prize if it isn't open yet, takes the machine away after a win and
 * enables the button.
 */
import React, {useEffect, useState} from 'react';
import {Animated, Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {GAME_OF_CHANCE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {AnimationOnce} from '../AnimationOnce';
import {EarnedCoins} from '../EarnedCoins';

const {pinkGachapon, greenGachapon, purpleGachapon, yellowGachapon} = AppAssets.images.animations;
const machines = [pinkGachapon, greenGachapon, purpleGachapon, yellowGachapon];

/**
 * Both the side of the square animation and the height of the stage, so the button keeps its place
 * when the machine goes.
 */
const HEIGHT = 450;
/** The capsule opens then; the animation goes on. */
const OPENS_AFTER_MS = 8000;
const FADE_MS = 500;
/** Longer than the longest of the animations. */
const LIMIT_MS = 12_000;

interface GachaponRevealProps {
  zestCoins: number;
  closeModal: () => void;
  screenName: string;
}

/** The machine turns, and the capsule shows what has been won. */
export function GachaponReveal({zestCoins, closeModal, screenName}: GachaponRevealProps) {
  const {t} = useTranslation(GAME_OF_CHANCE_MANAGEMENT);
  // The initialiser runs once, so a new render doesn't swap the machine halfway. A random 0.6
  // gives index 2, the purple one.
  const [machine] = useState(() => machines[Math.floor(Math.random() * machines.length)] ?? pinkGachapon);
  const [hasStopped, setHasStopped] = useState(false);
  const wins = zestCoins > 0;
  const [opacity] = useState(() => new Animated.Value(0));

  // When the animation ends before the 8 seconds are up, the cleanup cancels the waiting timer and
  // the effect runs again with no delay. If the prize is already open, the second fade goes from 1
  // to 1 and changes nothing.
  useEffect(() => {
    const open = () =>
      Animated.timing(opacity, {toValue: 1, duration: FADE_MS, useNativeDriver: true}).start();
    const timer = setTimeout(open, hasStopped ? 0 : OPENS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [hasStopped, opacity]);

  // Without a win the machine stays on the stage after it stops, as there is no prize to take its
  // place.
  return (
    <>
      <View style={styles.stage}>
        {hasStopped && wins ? null : (
          <AnimationOnce
            source={machine}
            limitMs={LIMIT_MS}
            onEnd={() => setHasStopped(true)}
            style={styles.machine}
          />
        )}
        {wins ? (
          <Animated.View style={[styles.prize, {opacity}]} pointerEvents="none">
            <Image source={AppAssets.images.gifs.stars} style={styles.stars} />
            <EarnedCoins zestCoins={zestCoins} />
          </Animated.View>
        ) : null}
      </View>
      <NormalPrimaryButton
        text={t(hasStopped ? 'Global-CTA-BackToMyProgress' : 'GameOfChance-CTA-Play-now')}
        disabled={!hasStopped}
        onPress={closeModal}
        layout={styles.button}
        appAnalyticsId={screenName}
      />
    </>
  );
}

const styles = StyleSheet.create({
  stage: {height: HEIGHT, alignItems: 'center'},
  machine: {width: HEIGHT, height: HEIGHT},
  prize: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
  stars: {position: 'absolute', top: '20%'},
  // Where "Play now" stood.
  button: {
    marginHorizontal: defaultSpacing(SpacingType.Medium),
    marginBottom: defaultSpacing(SpacingType.Large),
  },
});
