/*
 * Shows the web page whose address comes in the route's params, or an empty view with an error
 * title when no address was given. The caller may also pass a function of its own for going back,
 * which is handed to the page.
 */
import React from 'react';
import type {ScreenProps} from '../core/screenProps';
import {ACTIVITY_HISTORY} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {Page} from '../ui/page/Page';
import {EmptyView} from '../ui/states/EmptyView';
import {ColorType, defaultColor} from '../ui/theme/theme';
import {WebBrowser} from '../ui/web/WebBrowser';

/**
 * Merged into the shared RouteParams, which lets ScreenProps know this route by its name.
 */
declare module '../core/screenProps' {
  interface RouteParams {
    CalorieCalculator: {url?: string; backButtonAction?: () => void};
  }
}

export function CalorieCalculatorScreen({route}: ScreenProps<'CalorieCalculator'>) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // The params may be missing altogether; both values are then undefined and the error view
  // appears.
  const {url, backButtonAction} = route.params ?? {};
  return (
    <Page
      title={t('CalorieCalculator-AppHeader')}
      screenName="CalorieCalculatorScreen"
      route={route}
      onBack={typeof backButtonAction === 'function' ? backButtonAction : undefined}
      hideShadow
      backgroundColor={defaultColor(ColorType.Primary, 0)}
      hasOwnScrolling
    >
      {url ? (
        <WebBrowser startUrl={url} disableToolbar />
      ) : (
        <EmptyView title={t('Global-Label-SthWentWrong')} />
      )}
    </Page>
  );
}
