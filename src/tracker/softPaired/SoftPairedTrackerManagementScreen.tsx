import React from 'react';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {TrackerManagementContent} from '../management/TrackerManagementContent';
import {useSoftPairedTrackerManagementEffect} from './useSoftPairedTracker';

export function SoftPairedTrackerManagementScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {softPairedTracker, confirmChangeTracker, fetch} = useSoftPairedTrackerManagementEffect();
  return (
    <Page
      title={t('MyNewFitnessTracker-AppHeader')}
      screenName="SoftPairedTrackerManagementScreen"
      request={fetch}
    >
      <TrackerManagementContent
        tracker={softPairedTracker}
        connected={false}
        link={{text: t('MyNewFitnessTracker-CTA-ChangeTracker'), onPress: confirmChangeTracker}}
      />
    </Page>
  );
}
