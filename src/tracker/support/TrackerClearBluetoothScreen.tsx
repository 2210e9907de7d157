import React from 'react';
import {useAppState} from '../../core/appState';
import {ExternalConfigs} from '../../core/externalConfigs';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {WebBrowser} from '../../ui/web/WebBrowser';

/** The phone maker's own help page. */
export function TrackerClearBluetoothScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {TAVR_APP_BLUETOOTH_CLEAR_CACHE: address = ExternalConfigs.TAVR_APP_BLUETOOTH_CLEAR_CACHE} =
    useAppState('externalConfigs');
  return (
    <Page
      title={t('TrackerSupport-ListItem-ClearBluetoothCache')}
      screenName="TrackerClearBluetoothScreen"
      hasOwnScrolling
    >
      <WebBrowser startUrl={address} />
    </Page>
  );
}
