import {useCallback, useContext, useEffect} from 'react';
import {NavigationContext} from '@react-navigation/native';
import {NavigationService} from '../../core/navigationService';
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

/** The hardware back button closes what the screen has opened, instead of leaving the screen. */
export function useCloseOnBackPressEffect(isOpen: boolean, close: () => void): void {
  // None around what the shell itself shows.
  const navigation = useContext(NavigationContext);
  const newestClose = useNewest(close);
  const closeIfSeen = useCallback(() => {
    // Under another screen it stays as it is.
    if (navigation && !navigation.isFocused()) return false;
    newestClose.current();
    return true;
  }, [navigation, newestClose]);
  useHardwareBackPressEffect(isOpen ? closeIfSeen : undefined);
}

const doNothing = () => undefined;
/** The hardware back button does nothing on this screen. */
export const usePreventHardwareBackPressEffect = (): void => useCloseOnBackPressEffect(true, doNothing);

/** Leaves the stack holding exactly the given routes, the last on top; an empty list changes nothing. */
export const useResetNavigationEffect = () => ({resetNavigation: NavigationService.resetTo});
