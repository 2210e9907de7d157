// What opens or leads on by itself asks first: what is on top now, and whose login is it? Whoever remembers a
// screen's name, or leaves the question to a component that may be gone, breaks into what the user does next.
import {NavigationService} from '../core/navigationService';
import type {RouteName} from '../core/routeNames';
import {isAnySheetInSight} from '../ui/overlays/BottomModal';
import {numberOfLogin} from './personalData';

/** This screen is on top, and no sheet lies over it. */
export const isOnTop = (screen: RouteName): boolean =>
  NavigationService.currentRoute()?.name === screen && !isAnySheetInSight();

/** Notes where the user is and whose login it is. What it gives tells later whether both still hold. */
export function notePlace(): () => boolean {
  const screen = NavigationService.currentRoute()?.key;
  const login = numberOfLogin();
  return () => NavigationService.currentRoute()?.key === screen && numberOfLogin() === login;
}
