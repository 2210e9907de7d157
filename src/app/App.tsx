// The root of everything the user sees: providers from the outside in, and above every screen the
// overlays in the order in which they cover each other.
import React, {useEffect, useState} from 'react';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {coreFontFiles} from '../assets/fontFiles';
import {loadFonts} from '../native/fonts';
import {SystemHost} from '../native/systemHost';
import {AppNotification} from '../ui/AppNotification';
import {BottomModalBox, BottomModalBoxComponent} from '../ui/BottomModalBox';
import {FullScreenHolder, FullScreenHolderComponent} from '../ui/FullScreenHolder';
import {FullScreenLoader, FullScreenLoaderComponent} from '../ui/FullScreenLoader';
import {AppStateContext, LaunchOptionsContext, useAppStateValues} from './core/appState';
import {FeatureFlagProvider} from './core/featureFlags';
import {getActiveRouteName, logScreenNavigationForAnalytics} from './core/navigationService';
import {AppContainer} from './navigation/AppContainer';
import {asksToDeferHome, useStartUp} from './startUp';

type LaunchProperties = Record<string, unknown>;

export function App(launchProperties: LaunchProperties) {
  const [properties] = useState(launchProperties);
  const appState = useAppStateValues({skipRequestsOnAppLoad: asksToDeferHome(properties)});
  useStartUp(properties, appState);

  return (
    <SafeAreaProvider>
      <FeatureFlagProvider flags={appState.featureToggles}>
        <LaunchOptionsContext.Provider value={properties}>
          <AppStateContext.Provider value={appState}>
            <Fonts>
              <AppContainer
                onStateChange={(prevState, currentState) => {
                  appState.setCurrentScreenName(getActiveRouteName(currentState));
                  logScreenNavigationForAnalytics({prevState, currentState});
                }}
              />
            </Fonts>
            <AppNotification />
            <BottomModalBoxComponent ref={BottomModalBox.setRef} />
            <FullScreenLoaderComponent ref={FullScreenLoader.setRef} />
            <FullScreenHolderComponent ref={FullScreenHolder.setRef} />
            <SystemHost />
          </AppStateContext.Provider>
        </LaunchOptionsContext.Provider>
      </FeatureFlagProvider>
    </SafeAreaProvider>
  );
}

/** A font that can't be loaded must not keep the app from starting. */
function Fonts({children}: {children: React.ReactNode}) {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void loadFonts(coreFontFiles)
      .catch(() => undefined)
      .then(() => setIsReady(true));
  }, []);
  return isReady ? children : null;
}
