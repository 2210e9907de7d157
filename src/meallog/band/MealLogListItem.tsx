/*
 * Draws one food of the plate as a card with star, name, trash, serving counter, energy and, where
 * there is a choice, unit chips. The food itself belongs to the parent: each change goes up
 * through a callback as a new item, and the card shows it when it comes back as a prop. The only
 * state kept here is which message to show, set when a press hits a limit and cleared by the next
 * change of serving.
 */
import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {joinWithDelimiter} from '../../core/text';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SymbolButton} from '../../ui/buttons/buttons';
import {Card} from '../../ui/cards/Card';
import {Announced} from '../../ui/states/Announced';
import {ParaMed} from '../../ui/text/text';
import {
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  Opacity,
  SpacingType,
} from '../../ui/theme/theme';
import {FavouriteStar} from '../favourites/FavouriteStar';
import type {FavouriteMeal} from '../foodApi';
import {energyOfItem, inUnit, kcalText} from '../mealItems';
import type {MealLogItem} from '../mealLogState';
import {ServingCounter} from './ServingCounter';
import {UnitChips} from './UnitChips';

interface MealLogListItemProps {
  item: MealLogItem;
  onRemove: () => void;
  onEdit: (item: MealLogItem) => void;
  /**
   * Takes the whole item, whereas removeFavorite needs no more than the food's id, which the card
   * reads from item.mealId.
   */
  markAsFavorite: (item: MealLogItem) => void;
  removeFavorite: (foodId: number) => void;
  favoriteItems: FavouriteMeal[];
  screenName: string;
  /** The last item of a saved meal stays. */
  showGreyTrashIcon: boolean;
}

/**
 * The keys are the values of the message state: 'last' for the trash of the only food left,
 * 'least' and 'most' for the two ends of the serving counter.
 */
const messages = {
  last: 'MealLog-Edit-Keep-At-Least-One-Item',
  least: 'MealLog-Edit-Minimum-Portion-Size-ErrorMsg',
  most: 'MealLog-Edit-Maximum-Portion-Size-ErrorMsg',
} as const;

/** A food on the plate: how much of it, in which unit. */
export function MealLogListItem({
  item,
  onRemove,
  onEdit,
  markAsFavorite,
  removeFavorite,
  favoriteItems,
  screenName,
  showGreyTrashIcon,
}: MealLogListItemProps) {
  const {t} = useTranslation(MEAL_LOG);
  // Decides only whether a message is drawn. With the toggle off, a grey trash icon still refuses
  // to remove the food, but silently.
  const showsMessages = useFeatureFlag(featureToggleNames.editMealLogsToggle);
  // Holds a key and not the text, so the translation is looked up at each render. Undefined means
  // there is nothing to tell.
  const [message, setMessage] = useState<keyof typeof messages>();
  // Compared by food id, not by item.id, so two cards with the same food show the same star.
  const isFavourite = favoriteItems.some(({foodId}) => foodId === item.mealId);
  // One unit leaves nothing to choose, so the portion stands as plain text beside the counter.
  // From two units on, the chips show it as the chosen one and the text is left out to avoid
  // saying it twice.
  const hasUnits = item.units.length > 1;
  return (
    <View>
      <Card appAnalyticsId="SearchAndAddMealScreen-LoggedItems-Card">
        <View style={styles.row}>
          <FavouriteStar
            isFavourite={isFavourite}
            name={item.name}
            appAnalyticsId={`LoggedItems-${isFavourite ? 'Remove' : 'Mark-As'}-Favourite-Card`}
            onPress={() => (isFavourite ? removeFavorite(item.mealId) : markAsFavorite(item))}
          />
          <ParaMed weight={FontWeight.ExtraBold} text={item.name} layout={styles.fill} />
          <SymbolButton
            accessibilityText={`Remove ${item.name}`}
            appAnalyticsId="LoggedItems-Remove-Card"
            onPress={() => (showGreyTrashIcon ? setMessage('last') : onRemove())}
          >
            <Image
              source={AppAssets.images.icons.trash}
              style={showGreyTrashIcon && styles.grey}
              accessibilityIgnoresInvertColors
            />
          </SymbolButton>
        </View>
        <View style={styles.row}>
          <ServingCounter
            servingValue={item.serving}
            screenName={joinWithDelimiter([screenName, 'MealLogListItem'])}
            onChange={serving => {
              // A serving that could change is within its limits again, so an earlier complaint
              // about the smallest or largest portion no longer holds.
              setMessage(undefined);
              // Passes a copy with the new serving, since the item is the parent's and must not be
              // changed in place. From 1 to 1.5 servings, the other fields stay as they were.
              onEdit({...item, serving});
            }}
            disabledMinusPressedHandler={() => setMessage('least')}
            disabledPlusPressedHandler={() => setMessage('most')}
          />
          {hasUnits ? null : (
            <ParaMed weight={FontWeight.SemiBold} text={item.portion} layout={styles.shrinking} />
          )}
          <ParaMed
            weight={FontWeight.SemiBold}
            text={`${kcalText(energyOfItem(item))} ${t('MealLog-Label-Kcal')}`}
            numberOfLines={2}
            textAlign="right"
            layout={styles.fill}
          />
        </View>
        {hasUnits ? (
          <UnitChips units={item.units} chosen={item.portion} onChoice={unit => onEdit(inUnit(item, unit))} />
        ) : null}
      </Card>
      {showsMessages && message ? (
        <Announced isNews message={t(messages[message])} style={styles.message}>
          <ParaMed
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Error, 0)}
            text={t(messages[message])}
          />
        </Announced>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Small), minHeight: 40},
  fill: {flex: 1},
  shrinking: {flexShrink: 1},
  grey: {opacity: Opacity.Disabled},
  message: {marginTop: 12},
});
