/*
 * Lets the user choose the one Samsung Health device whose data shall count, and registers it. All
 * state and work sit in useSamsungDeviceSelectionEffect: it loads the list, keeps the chosen index
 * and sends the registration, while the code here only draws them. A press on a card changes the
 * index, the index enables the button at the bottom, and the button registers that device. A known
 * loading error appears above the list, with a link to load again where that can help.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {PlainCard} from '../../ui/cards/PlainCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {Header1, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useSamsungDeviceSelectionEffect, type SamsungError} from './useSamsungDeviceSelectionEffect';

const SCREEN_NAME = 'SamsungHealthDeviceSelectionScreen';
/**
 * The ids build on one another: the error card's starts with this one, and its link's with the
 * error card's. A change to the screen's name therefore changes all the analytics ids here.
 */
const LIST_CARD = joinWithDelimiter([SCREEN_NAME, 'FlatListCard']);
const ERROR_CARD = joinWithDelimiter([LIST_CARD, 'Header', 'NudgeCard']);

/** Samsung Health gathers from several devices. Only one of them may count. */
export function SamsungHealthDeviceSelectionScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  // The remaining values are gathered in selection: register, retry, buttonDisable and isSleepOn.
  // The hook's functions are closures, so they can be passed on as handlers without binding.
  const {deviceList, selectedIndex, setSelectedIndex, error, ...selection} =
    useSamsungDeviceSelectionEffect();
  // The key is put together at run time, so a search for the full key won't find it here. With the
  // sleep feature on it ends in Desc-Para3, otherwise in Desc-Para2, and both must exist in the
  // texts.
  const note = t(
    `PairFitnessApps-SamsungHealth-SelectDevice-Desc-${selection.isSleepOn ? 'Para3' : 'Para2'}`,
  );
  return (
    <Page
      title="Samsung Health"
      screenName={SCREEN_NAME}
      hasOwnScrolling
      bottom={
        <LargePrimaryButton
          text={t('Global-CTA-Confirm')}
          disabled={selection.buttonDisable}
          appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'ConfirmRegister'])}
          onPress={selection.register}
        />
      }
    >
      <RefreshableFlatList
        data={deviceList}
        keyExtractor={({deviceId}) => deviceId}
        extraData={selectedIndex}
        layout={styles.room}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={ItemSeparator}
        ListHeaderComponent={
          <View style={styles.header}>
            {error ? <ErrorCard error={error} retry={selection.retry} /> : null}
            <Header1
              weight={FontWeight.ExtraBold}
              text={t('PairFitnessApps-SamsungHealth-SelectDevice-Title')}
            />
            <ParaMed
              weight={FontWeight.Regular}
              text={`${t('PairFitnessApps-SamsungHealth-SelectDevice-Desc-Para1')}\n\n${note}`}
            />
          </View>
        }
        renderItem={({item: {manufacturer, model, customName, deviceId}, index}) => (
          <PlainCard
            title={joinWithDelimiter([manufacturer, model], ', ')}
            description={`${t('PairFitnessApps-SamsungHealth-SelectDevice-Label-Name', {samsungDeviceName: customName})}\nID: ${deviceId}`}
            behaviour={{
              selected: index === selectedIndex,
              // One index holds the whole choice, so choosing a card clears the one before: with 0
              // chosen, a press on the third card sets 2 and card 0 is redrawn as unselected.
              // Pressing the chosen card again sets undefined, which disables the confirm button.
              onStateChange: isSelected => setSelectedIndex(isSelected ? index : undefined),
            }}
            appAnalyticsId={LIST_CARD}
          />
        )}
      />
    </Page>
  );
}

/**
 * The link is built in any case but handed over only if the error can be retried. A missing
 * Samsung Health app, for one, gets the card without a link.
 */
function ErrorCard({error, retry}: {error: SamsungError; retry: () => void}) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const tryAgain = {
    text: t('Global-CTA-TryAgain'),
    appAnalyticsId: joinWithDelimiter([ERROR_CARD, 'TryAgainLink']),
    onPress: retry,
  };
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={error.title}
      description={error.description}
      appAnalyticsId={ERROR_CARD}
      link={error.canRetry ? tryAgain : undefined}
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {padding: medium},
  header: {gap: medium, marginBottom: medium},
});
