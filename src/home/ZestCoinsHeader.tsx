// The card with the balance. It lies over the top of the list and, as the list scrolls, grows into the
// navigation bar until only the two numbers are left.
import React, {memo, useEffect, useState, type ReactNode} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {commaSeparateDigits} from '../core/text';
import {DASHBOARD_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {HEADER_HEIGHT, STATUS_BAR_HEIGHT} from '../ui/theme/deviceMetrics';
import {BalanceHeartIcon} from '../ui/icons/marks';
import {Head2, ParaSmall} from '../ui/text/text';
import {ColorName, defaultShadow, defaultSpacing, FontWeight, Radius, SpacingType} from '../ui/theme/theme';
import {Touchable} from '../ui/buttons/Touchable';
import {GiftCardIcon} from './GiftCardIcon';

export const HEADER_CARD_HEIGHT = 74;
const BAR_HEIGHT = STATUS_BAR_HEIGHT + HEADER_HEIGHT;
const BAND_HEIGHT = 37;
/** How far the numbers rise. What is below them by then belongs to the list. */
const WAY_INTO_BAR = 51;

interface ZestCoinsHeaderProps {
  zestCoins?: number | null;
  rewardsCount?: number | null;
  /** Of the band behind the card, which continues the navigation bar. */
  backgroundColor: string;
  /** How far the list has been scrolled. */
  animatedValue: Animated.Value;
}

export const ZestCoinsHeader = memo(function ZestCoinsHeader({
  zestCoins,
  rewardsCount,
  backgroundColor,
  animatedValue,
}: ZestCoinsHeaderProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const collapse = collapseWith(animatedValue, useWindowDimensions().width);
  const hasLabels = useHasLabels(animatedValue);
  const openWallet = (defaultSelectedTab: 'wallet' | 'rewards') => () =>
    navigate(Navigation.MyWallet, {defaultSelectedTab});

  return (
    <>
      <Animated.View
        pointerEvents="none"
        style={[styles.layer, styles.band, {backgroundColor}, collapse.band]}
      />
      <Animated.View pointerEvents="none" style={[styles.layer, styles.card, collapse.card]} />
      <Animated.View pointerEvents="box-none" style={[styles.layer, styles.content, collapse.content]}>
        <Half
          amount={zestCoins}
          hasLabel={hasLabels}
          icon={<BalanceHeartIcon height={19} />}
          label={t('Home-Badge-Label-MyZestcoins')}
          labelStyle={collapse.label}
          appAnalyticsId="ZestCoinsHeader-MyWalletScreen-MyZestCoins"
          onPress={openWallet('wallet')}
        />
        <Animated.View style={[styles.divider, collapse.divider]} />
        <Half
          amount={rewardsCount}
          hasLabel={hasLabels}
          icon={<GiftCardIcon />}
          label={t('Home-Badge-Label-MyRewards')}
          labelStyle={collapse.label}
          appAnalyticsId="ZestCoinsHeader-MyWalletScreen-MyRewards"
          onPress={openWallet('rewards')}
        />
      </Animated.View>
    </>
  );
});

interface HalfProps {
  amount?: number | null;
  hasLabel: boolean;
  icon: ReactNode;
  label: string;
  labelStyle: object;
  appAnalyticsId: string;
  onPress: () => void;
}

const Half = ({amount, hasLabel, icon, label, labelStyle, ...touchable}: HalfProps) => (
  <View style={[styles.half, !hasLabel && styles.halfInBar]}>
    <Touchable {...touchable} style={styles.touch}>
      <View style={styles.amount}>
        <Head2
          weight={FontWeight.ExtraBold}
          text={commaSeparateDigits(amount ?? ' ')}
          numberOfLines={1}
          shrinksToFit
          layout={styles.number}
        />
        {icon}
      </View>
      <Animated.View style={[styles.label, labelStyle]}>
        <ParaSmall
          weight={FontWeight.SemiBold}
          text={label}
          textAlign="center"
          numberOfLines={1}
          shrinksToFit
        />
      </Animated.View>
    </Touchable>
  </View>
);

/** False once the labels have faded out, and the card is on its way into the bar. */
function useHasLabels(offset: Animated.Value): boolean {
  const [hasLabels, setHasLabels] = useState(true);
  useEffect(() => {
    const id = offset.addListener(({value}) => setHasLabels(value < BAR_HEIGHT / 2));
    return () => offset.removeListener(id);
  }, [offset]);
  return hasLabels;
}

function collapseWith(offset: Animated.Value, windowWidth: number) {
  const between = (inputRange: number[], outputRange: number[]) =>
    offset.interpolate({inputRange, outputRange, extrapolate: 'clamp'});
  const whole = [0, BAR_HEIGHT];
  return {
    band: {transform: [{translateY: between(whole, [0, -BAND_HEIGHT])}]},
    card: {
      transform: [
        {translateY: between(whole, [0, -(BAR_HEIGHT + HEADER_CARD_HEIGHT) / 2])},
        {scaleY: between(whole, [1, BAR_HEIGHT / 73])},
        {scaleX: between([0, BAR_HEIGHT / 2], [1, windowWidth / (windowWidth - 40)])},
      ],
    },
    content: {transform: [{translateY: between(whole, [0, -WAY_INTO_BAR])}]},
    label: {opacity: between([0, BAR_HEIGHT / 2, BAR_HEIGHT], [1, 0, 0])},
    divider: {transform: [{translateY: between(whole, [0, -8])}, {scaleY: between(whole, [1, 0.5])}]},
  };
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  layer: {position: 'absolute', top: BAR_HEIGHT, right: medium, left: medium, zIndex: 1},
  band: {right: 0, left: 0, height: BAND_HEIGHT},
  card: {
    ...defaultShadow,
    height: HEADER_CARD_HEIGHT,
    borderRadius: Radius.Small,
    backgroundColor: ColorName.White,
  },
  content: {height: HEADER_CARD_HEIGHT, flexDirection: 'row'},
  half: {flex: 1, height: HEADER_CARD_HEIGHT},
  halfInBar: {height: WAY_INTO_BAR, overflow: 'hidden'},
  touch: {height: HEADER_CARD_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  amount: {flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%', paddingHorizontal: 4},
  number: {flexShrink: 1},
  label: {maxWidth: '100%', paddingHorizontal: 4},
  divider: {alignSelf: 'center', width: 1, height: 37, backgroundColor: ColorName.LinenMedium},
});
