import {AppRegistry} from 'react-native';
import {launchProperties} from './launchProperties';

/** A page has no native side, so it starts the app itself. */
export function startInBrowser(name: string): void {
  AppRegistry.runApplication(name, {
    rootTag: document.getElementById('root'),
    initialProps: launchProperties(),
  });
}
