/*
 * Draws the heading above the meals of the day, with a small button that opens an explanation in a
 * bottom sheet. The sheet isn't part of the heading's own tree: a press hands it to the shared
 * modal box, so no open or closed state is kept here.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter} from '../../core/text';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SymbolButton} from '../../ui/buttons/buttons';
import {InfoIcon} from '../../ui/icons/marks';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {SheetMessage} from '../../ui/overlays/SheetMessage';
import {ParaMed, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';

/**
 * `screenName` only goes into the analytics ids of the button and of the popup, so another screen
 * can use the heading under its own name.
 */
export function MealBandListHeader({screenName}: {screenName: string}) {
  const {t} = useTranslation(MEAL_LOG);
  return (
    <View style={styles.row}>
      <ParaSmall
        weight={FontWeight.SemiBold}
        color={defaultColor(ColorType.Base, 2)}
        text={t('MealLog-Label-WhatIHaveConsumed')}
        layout={styles.text}
      />
      <SymbolButton
        accessibilityText="About logging meals"
        appAnalyticsId={joinWithDelimiter([screenName, 'FoodInfoTooltip'])}
        onPress={() =>
          BottomModalBox.setupModal({
            showModal: true,
            closeOnBackPress: true,
            appAnalyticsId: joinWithDelimiter([screenName, 'FoodLogInfoPopup']),
            children: <MealLogInfoModal />,
          })
        }
      >
        <InfoIcon width={12} height={12} />
      </SymbolButton>
    </View>
  );
}

/**
 * A component of its own because it is handed over as an element and calls the translation hook
 * itself. It takes nothing from the heading that opened it.
 */
function MealLogInfoModal() {
  const {t} = useTranslation(MEAL_LOG);
  return (
    <SheetMessage
      picture={AppAssets.images.icons.qqh}
      title={t('MealLog-Modal-Info-Title')}
      text={t('MealLog-Modal-Info-Desc-Para1')}
      screenName="MealLogInfoModal"
    >
      <ParaMed weight={FontWeight.SemiBold} text={t('MealLog-Modal-Info-Desc-Para2')} textAlign="center" />
    </SheetMessage>
  );
}

/**
 * The negative margin takes 8 off the space that the parent's gap leaves below the heading, which
 * brings it closer to the first card.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', marginBottom: -8},
  text: {flexShrink: 1},
});
