/*
 * Shows a sync button, a status line when there is something to tell, and a way to the support
 * page when the hook asks for it. The state and the sync itself live in useTrackerSyncBar; this
 * component translates, lays out and passes presses on. A sync starts by a press or, with
 * showAutoSync, once after mounting. The hook's error count travels along to the support page,
 * which orders its content by it.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {MediumDefaultButton, MediumLoadingButton} from '../../ui/buttons/buttons';
import {WarningIcon} from '../../ui/icons/marks';
import {Announced} from '../../ui/states/Announced';
import {ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useTrackerSyncBar, type TrackerSyncBarInput} from './useTrackerSyncBar';

const ANALYTICS_ID = 'ConnectSoftPairedTracker-TrackerSyncBar';

/** Syncs the user's tracker from a screen other than home. */
export function TrackerSyncBar(input: TrackerSyncBarInput) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const bar = useTrackerSyncBar(input);
  // An effect event sees the input and the bar of the latest render without being a dependency, so
  // the effect below can keep its empty list and still call the current startSync.
  const startByItself = useEffectEvent(() => {
    if (input.showAutoSync) void bar.startSync();
  });
  // Runs after mounting and not again on later renders: showAutoSync turning true afterwards
  // starts nothing. The event returns nothing, so React gets no clean-up function.
  useEffect(() => startByItself(), []);

  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        {bar.syncStatusText ? (
          <Announced isNews message={t(bar.syncStatusText)} style={styles.status}>
            <WarningIcon />
            <ParaSmall weight={FontWeight.SemiBold} text={t(bar.syncStatusText)} layout={styles.statusText} />
          </Announced>
        ) : null}
        <MediumLoadingButton
          text={bar.syncBtnText}
          loading={bar.isLoading}
          disabled={bar.isSyncCompleted}
          testID="syncButton"
          appAnalyticsId={`${ANALYTICS_ID}-Sync`}
          onPress={() => void bar.startSync()}
        />
      </View>
      {bar.showGetSupport ? (
        <MediumDefaultButton
          text={t('Global-CTA-GetSupport')}
          testID="getSupportButton"
          appAnalyticsId={`${ANALYTICS_ID}-GetSupport`}
          onPress={() => NavigationService.navigate(Navigation.TrackerSupport, {errorCount: bar.errorCount})}
        />
      ) : null}
    </View>
  );
}

/**
 * Shared by the row and the status inside it, which keeps the icon, the text and the button
 * equally far apart.
 */
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  bar: {alignItems: 'center', gap: defaultSpacing(SpacingType.Medium)},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: small},
  status: {flexDirection: 'row', alignItems: 'center', gap: small, flexShrink: 1},
  statusText: {flexShrink: 1},
});
