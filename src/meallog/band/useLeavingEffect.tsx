import React, {useCallback} from 'react';
import {Keyboard} from 'react-native';
import {useIsScreenFocused, useScreenNavigation} from '../../core/screenProps';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {MealLogExitModal} from './MealLogExitModal';

/** Asks before a plate that isn't saved is left, be it for the page before or for another meal. */
export function useLeavingEffect({isChanged, screenName}: {isChanged: boolean; screenName: string}) {
  const navigation = useScreenNavigation();
  const isFocused = useIsScreenFocused();

  const ask = useCallback(
    (exitFn: () => void) =>
      BottomModalBox.setupModal({
        showModal: true,
        closeOnBackPress: true,
        appAnalyticsId: 'SearchAndAddMealScreen-UnSavedItemsPopup',
        children: <MealLogExitModal exitFn={exitFn} screenName={screenName} />,
      }),
    [screenName],
  );
  const leave = (exitFn: () => void) => {
    Keyboard.dismiss();
    if (isChanged) ask(exitFn);
    else exitFn();
  };

  // Under a photo's page the button belongs to that page. Without changes it steps back by itself.
  const askAndStay = useCallback(() => {
    ask(navigation.goBack);
    return true;
  }, [ask, navigation]);
  useHardwareBackPressEffect(isFocused && isChanged ? askAndStay : undefined);

  return {leave, goBack: () => leave(navigation.goBack)};
}
