/*
 * Asks one question in a sheet before a meal is submitted. A fixed table supplies the picture and
 * the texts, and the two props isMealLogEdited and categoryNotPresent pick its entry. The button
 * submits whichever question is shown, while the link calls onNoClicked after an edit and
 * otherwise hands the sheet no handler of its own.
 */
import React from 'react';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON, MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Category} from '../category';
import {MealSheet} from '../MealSheet';

interface AddFoodItemModalProps {
  categoryNotPresent: Category;
  isMealLogEdited: boolean;
  submitFn: () => void;
  /** Gives up the changes to what was saved before. */
  onNoClicked: () => void;
}

const {onEditMealLog, drinkItemMealLog, foodItemMealLog} = AppAssets.images.icons;

/**
 * A category that can be passed in needs its entry here, because the lookup has no fallback and
 * the picture is read straight from its result.
 */
const questions = {
  edited: {
    picture: onEditMealLog,
    title: 'MealLog-Timeband-Modal-MealLogEdited-Title',
    link: 'Global-CTA-No',
    button: 'MealLog-CTA-ProceedWithChanges',
    accessibilityText: 'Proceed with your changes',
  },
  [Category.Drink]: {
    picture: drinkItemMealLog,
    title: 'MealLog-Timeband-Modal-HadDrinkWithFood-Title',
    link: 'MealLog-CTA-YesAddDrink',
    button: 'MealLog-CTA-NoSubmitLog',
    accessibilityText: 'No, submit log',
  },
  [Category.FOOD]: {
    picture: foodItemMealLog,
    title: 'MealLog-Timeband-Modal-LogMoreItems-Title',
    link: 'MealLog-CTA-YesAddItems',
    button: 'MealLog-CTA-NoSubmitLog',
    accessibilityText: 'No, submit log',
  },
} as const;

const ANALYTICS_ID = 'SearchAndAddMealScreen-AddFoodItemModel';

/** The one question before a meal is saved. */
export function AddFoodItemModal({
  categoryNotPresent,
  isMealLogEdited,
  submitFn,
  onNoClicked,
}: AddFoodItemModalProps) {
  const {t} = useTranslation([MEAL_LOG, COMMON]);
  // An edit wins over a missing category: with isMealLogEdited true and Category.Drink missing,
  // the sheet asks about the changes and not about the drink.
  const question = questions[isMealLogEdited ? 'edited' : categoryNotPresent];
  return (
    <MealSheet
      screenName={ANALYTICS_ID}
      picture={question.picture}
      title={t(question.title)}
      link={{
        text: t(question.link),
        appAnalyticsId: `${ANALYTICS_ID}-YesAdd${categoryNotPresent}`,
        onPress: isMealLogEdited ? onNoClicked : undefined,
      }}
      button={{
        text: t(question.button),
        accessibilityText: question.accessibilityText,
        appAnalyticsId: `${ANALYTICS_ID}-SubmitLog`,
        onPress: submitFn,
      }}
    />
  );
}
