import {AppRegistry} from 'react-native';
import {launchProperties} from './launchProperties';

/** A page has no native side, so it starts the app itself. */
export function startInBrowser(name: string): void {
  // Lists have their own pull-to-refresh; the browser's would reload the page.
  document.documentElement.style.overscrollBehaviorY = 'none';
  AppRegistry.runApplication(name, {
    rootTag: document.getElementById('root'),
    initialProps: launchProperties(),
  });
}
