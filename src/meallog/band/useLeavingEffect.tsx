import React, {useCallback} from 'react';
import {Keyboard} from 'react-native';
import {useIsScreenFocused, useScreenNavigation} from '../../core/screenProps';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {MealLogExitModal} from './MealLogExitModal';

interface Leaving {
  isChanged: boolean;
  screenName: string;
}

/** Asks before a plate that isn't saved is left, be it for the page before or for another meal. */
export function useLeavingEffect({isChanged, screenName}: Leaving) {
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

  const exit = useCallback(() => navigation.goBack(), [navigation]);

  // Under a photo's page the button belongs to that page. Without changes it steps back by itself.
  const askAndStay = useCallback(() => {
    ask(exit);
    return true;
  }, [ask, exit]);
  useHardwareBackPressEffect(isFocused && isChanged ? askAndStay : undefined);

  return {leave, goBack: () => leave(exit)};
}
