import {useEffect} from 'react';
import {NavigationService} from '../../core/navigationService';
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

/** The hardware back button does nothing while the screen is mounted. */
export const usePreventHardwareBackPressEffect = (): void => useHardwareBackPressEffect(swallow);
const swallow = () => true;

/** Leaves the stack holding exactly the given routes, the last on top; an empty list changes nothing. */
export const useResetNavigationEffect = () => ({resetNavigation: NavigationService.resetTo});
