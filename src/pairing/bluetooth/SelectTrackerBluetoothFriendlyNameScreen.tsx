/*
 * Shows the trackers found nearby and lets the user choose one by its Bluetooth name. The hook
 * scans, keeps the selection and sends a passcode to the chosen tracker on confirmation; this code
 * only maps its state to a list with a header, a footer and a button. Two errors are kept apart:
 * one from scanning, shown below the list with a link to scan again, and one from pairing, shown
 * at the top without a link.
 */
import React, {useEffect, useRef} from 'react';
import {StyleSheet, View, type FlatList} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {SupportedLanguages} from '../../i18n/i18n';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {PlainCard} from '../../ui/cards/PlainCard';
import {Page} from '../../ui/page/Page';
import {Announced} from '../../ui/states/Announced';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {Header3} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {BluetoothErrorCard} from './errorCards';
import {InstructionsHeader, TrackerImage} from './instructions';
import {useSelectBFNEffect} from './useSelectBFNEffect';

const SCREEN_NAME = 'SelectTrackerBluetoothFriendlyNameScreen';
/**
 * Puts the screen's name before the given parts, so each identifier on this page starts alike.
 */
const idOf = (...parts: string[]) => joinWithDelimiter([SCREEN_NAME, ...parts]);

/** Step 2 of 3: which of the trackers around is the user's? */
export function SelectTrackerBluetoothFriendlyNameScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const pairing = useSelectBFNEffect();
  // The selection is an index into trackers, or undefined when nothing is chosen. Index 0 is a
  // valid choice, so test it against undefined and not for truth.
  const {trackers, error, topError, selectedTrackerIndex} = pairing;
  const list = useRef<FlatList<string>>(null);
  // The card for topError sits in the list's header, which may be scrolled out of sight when the
  // user confirms a tracker far down. The hook clears the error before each attempt and then sets
  // a new object, so a second refusal scrolls up again. Clearing it moves nothing.
  useEffect(() => {
    if (topError) list.current?.scrollToOffset({offset: 0});
  }, [topError]);

  // The button at the bottom stays away while a scan has neither found anything nor failed. After
  // a failed scan it is there but disabled, since the failure empties the list and with it the
  // selection. The footer shows one thing at a time: the error first, then the loader, then the
  // link to search again. extraData is needed because the selection is not part of the data, and
  // the list would otherwise not redraw its rows when it changes.
  return (
    <Page
      title={t('PairViaBluetooth-AppHeader')}
      screenName={SCREEN_NAME}
      hasOwnScrolling
      bottom={
        error || trackers.length ? (
          <LargePrimaryButton
            text={t('Global-CTA-Confirm')}
            accessibilityText={t('Global-CTA-Confirm', {lng: SupportedLanguages.EN})}
            disabled={selectedTrackerIndex === undefined}
            appAnalyticsId={idOf('PairTrackerByPasscode', 'Confirm')}
            onPress={() => void pairing.confirm()}
          />
        ) : null
      }
    >
      <RefreshableFlatList
        flatListRef={list}
        data={trackers}
        keyExtractor={bfn => bfn}
        extraData={selectedTrackerIndex}
        layout={styles.room}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={ItemSeparator}
        ListHeaderComponent={
          <View style={styles.header}>
            {topError ? (
              <BluetoothErrorCard error={topError} appAnalyticsId={idOf('Header', 'ErrorCard')} />
            ) : null}
            <InstructionsHeader
              steps={t('PairViaBluetooth-Label-Step', {stepNo: 2, noSteps: 3})}
              title={t('PairViaBluetooth-Title-SelectTrackerID')}
              subtitle={t('PairViaBluetooth-Desc-SelectTrackerID')}
            >
              <TrackerImage text={`${pairing.trackerBFNPrefix}XXXX`} />
            </InstructionsHeader>
            {trackers.length ? (
              <Announced isNews message={t('PairViaBluetooth-Heading-TrackersFound')}>
                <Header3 weight={FontWeight.ExtraBold} text={t('PairViaBluetooth-Heading-TrackersFound')} />
              </Announced>
            ) : null}
          </View>
        }
        renderItem={({item: bfn, index}) => (
          <PlainCard
            title={bfn}
            behaviour={{
              selected: index === selectedTrackerIndex,
              // Tapping the selected card again clears the choice, which disables the button.
              onStateChange: isSelected => pairing.setSelectedTrackerIndex(isSelected ? index : undefined),
            }}
            appAnalyticsId={idOf(`TrackerCard${index}`)}
          />
        )}
        ListFooterComponent={
          <View style={styles.footer}>
            {error ? (
              <BluetoothErrorCard
                error={error}
                appAnalyticsId={idOf('ErrorCard')}
                onPress={pairing.batchScanByModel}
              />
            ) : pairing.isScanning ? (
              <InlineLoader />
            ) : (
              <LinkMedButton
                text={t('Global-CTA-SearchAgain')}
                appAnalyticsId={idOf('SearchAgain')}
                onPress={pairing.batchScanByModel}
              />
            )}
          </View>
        }
      />
    </Page>
  );
}

/**
 * One measure for the padding, the gaps in the header and the distances around the rows.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {padding: medium},
  header: {gap: medium, marginBottom: medium},
  footer: {marginTop: medium},
});
