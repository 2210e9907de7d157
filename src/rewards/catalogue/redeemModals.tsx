// The contents of the sheet in which the user says how much to redeem.
import React from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {commaSeparateDigits, roundDownTwoDecimalPlaces} from '../../core/text';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {HorizontalSlider} from '../../ui/inputs/HorizontalSlider';
import {NumberInput} from '../../ui/inputs/NumberInput';
import {Announced} from '../../ui/states/Announced';
import {Header3, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {RewardType} from '../vocabulary';
import {MAXIMUM_ALLOWED_PURCHASE_BATCH_SIZE, mostVouchers, sliderLimits} from './amounts';
import type {CatalogueItem} from './catalogueApi';

/**
 * `selectedQuantity` counts vouchers in the sheet with the number field, but is an amount to spend
 * in the sheet with the slider. The caller owns the value in both: the sheets only start from it
 * and report changes through the callback.
 */
interface RedeemModalProps {
  totalZestCoins: number;
  catalogueItem: CatalogueItem;
  selectedQuantity: number;
  onSelectedQuantityChanged: (quantity: number) => void;
}

/**
 * Picks a whole number of vouchers, from 1 up to what `mostVouchers` allows for this item and
 * balance. The line under the field stays blank until the selection reaches that limit, and then
 * tells which limit it is: the batch size if `max` has reached it, otherwise the lower number that
 * `mostVouchers` gave.
 */
export function RedeemCatalogueItemModalContent(props: RedeemModalProps) {
  const {totalZestCoins, catalogueItem, selectedQuantity, onSelectedQuantityChanged} = props;
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const max = mostVouchers(catalogueItem, totalZestCoins);
  // Compared with `>=` because the limit depends on the balance and may drop below what is already
  // selected. With a limit of 3, a selection of 3 or 4 shows the reason, and 2 leaves the line
  // blank.
  const isMost = selectedQuantity >= max;
  // The word is English in every language.
  const reason =
    max >= MAXIMUM_ALLOWED_PURCHASE_BATCH_SIZE
      ? t('RewardDetails-Modal-Error-RedeemUpToAtOneTime', {total: `${max} vouchers`})
      : t('RewardDetails-Modal-Error-RedeemUpTo', {total: `${max} voucher${max === 1 ? '' : 's'}`});
  return (
    <View style={styles.centred}>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('RewardDetails-Modal-Title-SelectQty')}
        textAlign="center"
      />
      <NumberInput min={1} max={max} initialValue={selectedQuantity} onChanged={onSelectedQuantityChanged} />
      <Announced message={isMost ? reason : undefined}>
        <ParaSmallest
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Accent, 0)}
          // A line of its own in any case, so that the sheet keeps its height.
          text={isMost ? reason : '\n'}
          textAlign="center"
        />
      </Announced>
    </View>
  );
}

/**
 * Picks an amount along a slider, for points, STAR$ or money. What the label shows while sliding
 * and what is reported at the end both go through `shownAmount`, so the two must keep sharing it:
 * otherwise the user could read one amount and spend another.
 */
export function RedeemCatalogueCardModalContent(props: RedeemModalProps) {
  const {totalZestCoins, catalogueItem, selectedQuantity, onSelectedQuantityChanged} = props;
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Takes one large spacing off each side of the window. The same width goes to the container and
  // to the slider, and follows the window when it is resized or turned.
  const width = useWindowDimensions().width - 2 * defaultSpacing(SpacingType.Large);
  const {min, max, step} = sliderLimits(catalogueItem, totalZestCoins);
  const {rewardType} = catalogueItem;
  const isStar = rewardType === RewardType.CAPITA_STAR;
  // Both of these types are amounts of money: they get a "$" before the maximum and a label of
  // their own.
  const isMoney = rewardType === RewardType.TRANSIT_LINK || rewardType === RewardType.MVL_CREDIT$;

  // The ends stand for all that may be spent, and for the least: they need not be whole.
  const shownAmount = (value: number) => (value === max || value === min ? value : Math.floor(value));
  // With limits of 10 and 1234.56, a value of 57.8 is floored to 57, while 1234.56 equals the
  // upper end and keeps its cents. Flooring that one as well would leave 0.56 that could never be
  // selected.
  const redeeming = (value: number) => {
    const amount = commaSeparateDigits(roundDownTwoDecimalPlaces(shownAmount(value)));
    if (isMoney) return t('RewardDetails-Modal-Label-Redeeming', {value: amount});
    if (isStar) return t('RewardDetails-Modal-Label-RedeemingStar', {value: amount});
    return t('RewardDetails-Modal-Label-Redeem', {value: `${amount} point${value > 1 ? 's' : ''}`});
  };
  return (
    <View style={[styles.slider, {width}]}>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t(
          isStar
            ? 'RewardDetails-Modal-Title-SlideToSelectStar$'
            : 'RewardDetails-Modal-Title-SlideToSelectPoints',
        )}
      />
      <HorizontalSlider
        width={width}
        min={min}
        max={max}
        stepValue={step}
        initialValue={Math.max(min, selectedQuantity)}
        outputFormatter={redeeming}
        onSlidingComplete={value => onSelectedQuantityChanged(shownAmount(value))}
        onDisableInteraction={() => onSelectedQuantityChanged(max)}
      >
        <ParaSmall
          weight={FontWeight.Regular}
          color={defaultColor(ColorType.Base, 2)}
          text={`/ ${isMoney ? '$' : ''}${commaSeparateDigits(max)}${isStar ? ' STAR$®' : ''}`}
        />
      </HorizontalSlider>
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  centred: {alignItems: 'center', gap: medium, paddingHorizontal: medium},
  slider: {alignSelf: 'center', gap: medium, paddingBottom: medium},
});
