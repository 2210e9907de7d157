import {AppRegistry} from 'react-native';
import {enableScreens} from 'react-native-screens';
import {launchProperties} from './launchProperties';
import {isReturnOfLogin} from './returnLink.web';
import {measureColumn} from './windowSize.web';

/** A page has no native side, so it starts the app itself. */
export function startInBrowser(name: string): void {
  if (isReturnOfLogin()) return;
  // Lists have their own pull-to-refresh; the browser's would reload the page.
  document.documentElement.style.overscrollBehaviorY = 'none';
  // Tabs that are not shown are out of the keyboard's reach.
  enableScreens();
  const rootTag = document.getElementById('root')!;
  rootTag.setAttribute('role', 'main');
  measureColumn(rootTag);
  AppRegistry.runApplication(name, {
    rootTag,
    initialProps: launchProperties(),
  });
}
