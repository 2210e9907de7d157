/*
 * Lists the fitness apps that can be connected, marks the one that is the user's present source
 * and starts connecting the one that is pressed. The fetched models serve twice: they decide which
 * apps are listed, and useConnectFitnessApp needs them to judge whether an app covers sleep. That
 * hook also holds the error, which may stem from a press here or come back with the route. The
 * error is drawn in the list's header, so it scrolls with the list.
 */
import React, {useEffect, useRef, useState} from 'react';
import {StyleSheet, View, type FlatList} from 'react-native';
import {useIsScreenFocused, type ScreenProps} from '../../core/screenProps';
import {needItems} from '../../api/answers';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SuccessBadge} from '../../ui/cards/badges';
import {InfoType} from '../../ui/cards/CardWrapper';
import {AppIconCard} from '../../ui/cards/imageCards';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {Header1, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {readActiveTracker} from '../../tracker/activeTracker';
import {trackerApi} from '../../tracker/trackerApi';
import {TrackerModels, TrackerType} from '../../tracker/vocabulary';
import {offeredApps, type FitnessApp} from './fitnessApps';
import {useConnectFitnessApp} from './useConnectFitnessApp';

/**
 * Kept outside the component so that useGetApiEffect is handed the same function on each render.
 */
const fetchApps = () =>
  trackerApi
    .fetchTrackerModels({trackerType: TrackerType.FITNESS_APP, includeHuawei: true})
    .then(needItems('trackerModel'));

/** The model of the user's source, read anew whenever the screen comes to the front. */
function useConnectedModel(): string | undefined {
  const isFocused = useIsScreenFocused();
  const [model, setModel] = useState<string>();
  // Runs when focus is lost as well as when it is gained, because it depends on isFocused. The
  // flag starts out as isFocused, so a read begun without focus is thrown away and the last known
  // model stays.
  useEffect(() => {
    let isWanted = isFocused;
    // A failed read counts as having no tracker: the model becomes undefined and no card carries
    // the badge. The catch has to stand before the then for that.
    void readActiveTracker()
      .catch(() => null)
      .then(tracker => isWanted && setModel(tracker?.model));
    return () => {
      // Drops an answer that arrives after focus has changed or the screen has gone, so that a
      // slow old read can't overwrite a newer one.
      isWanted = false;
    };
  }, [isFocused]);
  return model;
}

/** Fitness apps that can count in place of a tracker. What fails to connect comes back here. */
export function FitnessAppsSelectionScreen({route}: ScreenProps<'FitnessAppsSelection'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const [models, fetch] = useGetApiEffect(fetchApps);
  const connected = useConnectedModel();
  const {error, connect} = useConnectFitnessApp(models);
  const list = useRef<FlatList<FitnessApp>>(null);
  useEffect(() => {
    // The effect depends on the error object, not on its text, so the same failure twice scrolls
    // up twice. Clearing the error leaves the list where it is.
    if (error) list.current?.scrollToOffset({offset: 0});
  }, [error]);

  return (
    <Page
      title={t('PairFitnessApps-AppHeader')}
      screenName="FitnessAppsSelectionScreen"
      route={route}
      hasOwnScrolling
    >
      <RefreshableFlatList
        flatListRef={list}
        apiEffect={fetch}
        data={offeredApps(models ?? [])}
        keyExtractor={({model}) => model}
        extraData={connected}
        layout={styles.room}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={ItemSeparator}
        ListHeaderComponent={
          <View style={styles.header}>
            {error ? (
              <NudgeCard
                behaviour={{status: InfoType.Error}}
                icon={<WarningIcon />}
                title={error.title}
                description={error.description}
                appAnalyticsId="FitnessAppsSelection-ConnectionError"
              />
            ) : null}
            <Header1 weight={FontWeight.ExtraBold} text={t('PairFitnessApps-Title')} />
            <ParaMed weight={FontWeight.Regular} text={t('PairFitnessApps-Desc-Para1')} />
            <ParaMed weight={FontWeight.Regular} text={t('PairFitnessApps-Desc-Para2')} />
          </View>
        }
        renderItem={({item: app}) => {
          const isConnected = app.model === connected;
          // Only a connected Apple Health loses its press. Any other connected app can be pressed
          // again and goes through connect once more.
          const hasNoPress = isConnected && app.model === TrackerModels.HEALTH_KIT;
          return (
            <AppIconCard
              behaviour={{onPress: hasNoPress ? undefined : () => void connect(app)}}
              imageSource={app.picture as number}
              title={app.title}
              badge={isConnected ? <SuccessBadge text={t('Global-StatusLabel-Connected')} /> : undefined}
              appAnalyticsId="FitnessAppsSelection"
            />
          );
        }}
      />
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {padding: medium},
  header: {gap: medium, marginBottom: medium},
});
