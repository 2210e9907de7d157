import {useCallback, useEffect} from 'react';
import {NavigationService} from '../../core/navigationService';
import {useIsScreenFocused} from '../../core/screenProps';
import {useNewest} from '../../core/useNewest';
import {BackHandler} from '../../native/backButton';

/**
 * The hardware back button runs the handler while the screen is mounted, also under screens opened over
 * it. True means handled; false lets the press go on, finally to navigation.
 */
export function useHardwareBackPressEffect(handler?: () => boolean): void {
  useEffect(() => {
    if (!handler) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  }, [handler]);
}

/** The hardware back button closes the sheet that the screen has opened, instead of leaving the screen. */
export function useCloseOnBackPressEffect(isOpen: boolean, close: () => void): void {
  const isFocused = useIsScreenFocused();
  const newestClose = useNewest(close);
  const closeSheet = useCallback(() => {
    newestClose.current();
    return true;
  }, [newestClose]);
  // Under another screen the sheet stays as it is.
  useHardwareBackPressEffect(isOpen && isFocused ? closeSheet : undefined);
}

/** The hardware back button does nothing while the screen is mounted. */
export const usePreventHardwareBackPressEffect = (): void => useHardwareBackPressEffect(swallow);
const swallow = () => true;

/** Leaves the stack holding exactly the given routes, the last on top; an empty list changes nothing. */
export const useResetNavigationEffect = () => ({resetNavigation: NavigationService.resetTo});
