// The root of everything the user sees: providers from the outside in, and above every screen the
// overlays in the order in which they cover each other.
import React, {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {coreFontFiles} from '../assets/fontFiles';
import {loadFonts, textsWaitForFonts} from '../native/fonts';
import {SystemHost} from '../native/systemHost';
import {FingerRest} from '../ui/buttons/fingerRest';
import {AppNotification} from '../ui/overlays/AppNotification';
import {BottomModalBox, BottomModalBoxComponent} from '../ui/overlays/BottomModalBox';
import {FullScreenHolder, FullScreenHolderComponent} from '../ui/overlays/FullScreenHolder';
import {FullScreenLoader, FullScreenLoaderComponent} from '../ui/overlays/FullScreenLoader';
import {useSystemButtonsHeight} from '../ui/theme/useSystemButtonsHeight';
import {AppStateContext, createAppState, LaunchOptionsContext, useAppState} from '../core/appState';
import {readCachedAppRecord} from '../core/cachedAppRecord';
import {FeatureFlagProvider} from '../core/featureFlags';
import {getActiveRouteName, logScreenNavigationForAnalytics} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {AppContainer} from './navigation/AppContainer';
import {prepareScreens} from './navigation/screens';
import {AreaBackground, AreaProviders} from './slots/AreaSlots';
import {getChildren} from './slots/sheets';
import {asksToDeferHome, useStartUp} from './startUp';

// While the rest gets ready. A first start begins at the welcome page; nearly every other one, at home.
void readCachedAppRecord()
  .then(record => prepareScreens(record ? Navigation.HomeScreen : Navigation.Welcome))
  .catch(() => undefined);

type LaunchProperties = Record<string, unknown>;

export function App(launchProperties: LaunchProperties) {
  // Keeps the properties of the first render. A later render with a new object changes neither the
  // start-up nor what the context hands down.
  const [properties] = useState(launchProperties);
  // The function form makes the state once; a plain call would build a new one at every render. It
  // reads `properties`, so it has to follow the line above.
  const [appState] = useState(() => createAppState({skipRequestsOnAppLoad: asksToDeferHome(properties)}));
  // Takes the state as an argument because this component renders the provider itself and so can't
  // read it from the context.
  useStartUp(properties, appState);

  return (
    <SafeAreaProvider>
      <AppStateContext.Provider value={appState}>
        <LaunchOptionsContext.Provider value={properties}>
          <FeatureFlags>
            <AreaProviders>
              <Fonts>
                <AboveSystemButtons>
                  <AppContainer
                    onStateChange={(prevState, currentState) => {
                      // Runs at every change of the navigation state, and stores the name of the
                      // innermost active route before the change is reported to analytics.
                      appState.setters.setCurrentScreenName(getActiveRouteName(currentState));
                      logScreenNavigationForAnalytics({prevState, currentState});
                    }}
                  />
                </AboveSystemButtons>
              </Fonts>
              <AppNotification />
              <BottomModalBoxComponent ref={BottomModalBox.setRef} getChildren={getChildren} />
              <FullScreenLoaderComponent ref={FullScreenLoader.setRef} />
              <FullScreenHolderComponent ref={FullScreenHolder.setRef} />
              <FingerRest />
              <SystemHost />
              <AreaBackground />
            </AreaProviders>
          </FeatureFlags>
        </LaunchOptionsContext.Provider>
      </AppStateContext.Provider>
    </SafeAreaProvider>
  );
}

/**
 * A component of its own because `useAppState` has to run below the `AppStateContext` provider.
 * When the toggles change, the flags follow from here without a render of `App`.
 */
const FeatureFlags = ({children}: {children: React.ReactNode}) => (
  <FeatureFlagProvider flags={useAppState('featureToggles')}>{children}</FeatureFlagProvider>
);

/**
 * Loading begins when the module is first evaluated, ahead of the first render, and happens once.
 * The `catch` turns a failure into a normal end, so the `then` in `Fonts` runs either way.
 */
const fonts = loadFonts(coreFontFiles).catch(() => undefined);

/** A font that can't be loaded must not keep the app from starting. */
function Fonts({children}: {children: React.ReactNode}) {
  // Where texts don't wait for fonts this starts as true and the screens are drawn at once.
  const [isReady, setIsReady] = useState(!textsWaitForFonts);
  // `void` makes the effect return undefined; React would take a returned promise for a faulty
  // clean-up function.
  useEffect(() => void fonts.then(() => setIsReady(true)), []);
  // Holds back only the navigation. The overlays are siblings of `Fonts`, not its children, and
  // are mounted from the start.
  return isReady ? children : null;
}

/**
 * The margin shortens the screens alone, since the overlays lie outside this view. The hook is
 * called here so that a new height renders this wrapper and not the whole of `App`.
 */
function AboveSystemButtons({children}: {children: React.ReactNode}) {
  return <View style={[styles.app, {marginBottom: useSystemButtonsHeight()}]}>{children}</View>;
}

/**
 * Fills the height that the margin leaves over.
 */
const styles = StyleSheet.create({app: {flex: 1}});
