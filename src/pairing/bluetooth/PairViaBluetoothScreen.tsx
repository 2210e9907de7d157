/*
 * Lets the user pick the model of the tracker to pair, from a two-column grid of pictures and
 * names. The models come from the tracker API through an effect that the list can also run again
 * on refresh. A tap goes to the scan page, or first to a reminder page when the user is eligible
 * for sleep and the model does not pass the PDR6 check. The whole model object travels along as a
 * route parameter, because the scan page needs more of it than its name.
 */
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {needItems} from '../../api/answers';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Card} from '../../ui/cards/Card';
import {Page} from '../../ui/page/Page';
import {RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {trackerApi, type TrackerModelInfo} from '../../tracker/trackerApi';
import {checkIsPDR6Tracker, trackerModelToImageMap} from '../../tracker/trackerModels';
import {InstructionsHeader} from './instructions';

const SCREEN_NAME = 'PairViaBluetoothScreen';

/**
 * A model that the image map does not know gets the pairFailed picture, so a new model from the
 * API still has something to show.
 */
export const getTrackerImage = (model: string) =>
  trackerModelToImageMap[model] ?? AppAssets.images.trackers.pairFailed;

/**
 * Stands outside the hook, so it is the same function on every render and can be handed to the
 * effect as it is.
 */
const fetchModels = () => trackerApi.fetchTrackerModels().then(needItems('trackerModel'));

/**
 * Keeps fetching and routing out of the layout below, which receives the models, the effect to
 * refresh them and the handler for a tap.
 */
function usePairViaBluetooth() {
  const navigation = useScreenNavigation();
  const isSleepEligible = useAppState('isSleepEligible');
  const [data, fetch] = useGetApiEffect(fetchModels);

  const startPair = (model: TrackerModelInfo) => {
    // Both conditions must hold for the detour: without sleep eligibility any model goes straight
    // on. The check looks the model up in the fetched list, and the empty list stands in while
    // there is no data. The two routes expect the same object under different names, tracker and
    // trackerModel.
    if (isSleepEligible && !checkIsPDR6Tracker(model.trackerModel, data ?? []))
      navigation.navigate(Navigation.NonPDR6TrackerReminderScreen, {tracker: model});
    else navigation.navigate(Navigation.SelectTrackerBluetoothFriendlyName, {trackerModel: model});
  };
  return {data, fetch, startPair};
}

/** Step 1 of 3: the model. */
export function PairViaBluetoothScreen() {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {data, fetch, startPair} = usePairViaBluetooth();
  // The index is part of the key, so two entries with the same trackerModel still get different
  // keys. The list does its own scrolling, which the page is told.
  return (
    <Page title={t('PairViaBluetooth-AppHeader')} screenName={SCREEN_NAME} hasOwnScrolling>
      <RefreshableFlatList
        apiEffect={fetch}
        data={data}
        numColumns={2}
        keyExtractor={({trackerModel}, index) => `${trackerModel}-${index}`}
        layout={styles.room}
        contentContainerStyle={styles.content}
        columnWrapperStyle={styles.row}
        ListHeaderComponent={
          <InstructionsHeader
            steps={t('PairViaBluetooth-Label-Step', {stepNo: 1, noSteps: 3})}
            title={t('PairViaBluetooth-Title-SelectTracker')}
            subtitle={t('PairViaBluetooth-Desc-SelectTracker')}
          />
        }
        renderItem={({item}) => (
          <Card
            wrapperStyle={styles.cell}
            layout={styles.card}
            appAnalyticsId={`${SCREEN_NAME}-TrackerList`}
            appAnalyticsParams={{trackerModel: item.trackerModel}}
            onPress={() => startPair(item)}
          >
            <Image
              source={getTrackerImage(item.trackerModel)}
              style={styles.picture}
              resizeMode="contain"
              accessibilityIgnoresInvertColors
            />
            <ParaMed weight={FontWeight.SemiBold} text={item.trackerName} textAlign="center" />
          </Card>
        )}
      />
    </Page>
  );
}

/**
 * The same gap separates rows, columns and the parts of a card.
 */
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {padding: defaultSpacing(SpacingType.Medium), gap: small},
  row: {gap: small},
  // A last model alone in its row keeps to its column.
  cell: {flex: 1, maxWidth: '49%'},
  card: {flex: 1, alignItems: 'center', gap: small},
  picture: {width: 96, height: 96},
});
