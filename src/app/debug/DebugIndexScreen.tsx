// For testers, behind a remote switch; its texts are English in every language.
import React, {useEffect, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {DeviceEvents} from '../../native/deviceEvents';
import {InfoCard} from '../../ui/cards/Card';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {KTLRNLogger} from '../../core/logger';
import type {ScreenProps} from '../../core/screenProps';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {
  backdateUserConsent,
  connectForFirmwareUpdate,
  readFirmwareVersion,
  silenceUserConsent,
} from './probes';

/**
 * Draws one card for each entry. A press starts its work and doesn't wait for it; the probes log
 * their own failures, so no promise is left to handle here.
 */
export function DebugIndexScreen({navigation}: ScreenProps<'DebugIndexScreen'>) {
  // Empty until a read succeeds. After a read of 1.2.3 the card says "FW Version 1.2.3".
  const [firmwareVersion, setFirmwareVersion] = useState('');

  useEffect(() => {
    // The events of an update go to the log only; nothing on this screen changes with them.
    const subscription = DeviceEvents.addListener('FirmwareUpdateProgress', event =>
      KTLRNLogger.info('Brisko', event),
    );
    // Without the removal every visit would leave a listener behind, and each event would be
    // logged once per visit.
    return () => subscription.remove();
  }, []);

  // Handed to `connectForFirmwareUpdate`, which calls it only when no tracker is paired. The page
  // then opens with made-up parameters.
  const openSampleUpdate = () =>
    navigation.navigate('FirmwareUpdateProgressPage', {
      activeTracker: {},
      trackerFirmware: {checksum: ''},
      currentVersion: '1.0.0',
    });

  // The list is built anew at each render, which is how a new version gets into its label. The
  // second item serves as React key as well as analytics id, so it must be unique and must not
  // depend on the label. A read that fails or finds no tracker yields undefined, and the `version
  // &&` test then leaves the last known version standing.
  const entries: [label: string, appAnalyticsId: string, onPress: () => void][] = [
    ['LeaderBoard Viz', 'LeaderBoardVizScreen', () => navigation.navigate('LeaderBoardVizScreen')],
    [
      'LeaderBoard Community Viz',
      'LeaderBoardCommunityVizScreen',
      () => navigation.navigate('LeaderBoardCommunityVizScreen'),
    ],
    [
      'Clear LeaderBoard Cache',
      'Clear-LeaderBoardCache',
      () => void AsyncStorageUtils.removeObject(StorageKeys.LEADERBOARD_CHALLENGE_PROGRESS),
    ],
    ['Backdate Userconsent seen date', 'Backdate-User-Consent-Seen-Date', () => void backdateUserConsent()],
    [
      'Force Userconsent Do Not Show Again',
      'Force-Userconsent-Do-Not-Show-Again',
      () => void silenceUserConsent(),
    ],
    [
      `FW Version ${firmwareVersion}`,
      'FW-Version',
      () => void readFirmwareVersion().then(version => version && setFirmwareVersion(version)),
    ],
    [
      'Upgrade Firmware Sample(Need to update the code first)',
      'Upgrade-Firmware-Sample',
      () => void connectForFirmwareUpdate(openSampleUpdate),
    ],
  ];

  // Nothing here knows a particular card: a new one needs only another entry above.
  return (
    <ScreenContainer>
      <NavigationBar title="Debug" showBackButton screenName="DebugView" />
      <ScrollView contentContainerStyle={styles.list}>
        {entries.map(([label, appAnalyticsId, onPress]) => (
          <InfoCard key={appAnalyticsId} appAnalyticsId={appAnalyticsId} onPress={onPress}>
            <ParaMed weight={FontWeight.SemiBold} text={label} />
          </InfoCard>
        ))}
      </ScrollView>
    </ScreenContainer>
  );
}

/**
 * The margin surrounds the list as a whole; the gap separates the cards, so they need no margins
 * of their own.
 */
const styles = StyleSheet.create({
  list: {margin: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Small)},
});
