/*
 * Lists the partner outlets of one challenge and offers the way to the user's scans there. The
 * challenge's id from the route serves both: the hook fetches the outlets with it, and the button
 * in the list's header passes it on to the scan history. The hook's fetch drives the list's
 * loading and is asked again when the page regains focus. Each outlet is a card that shows where
 * it is.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CardTitle} from '../../ui/cards/cardParts';
import {ImageCard} from '../../ui/cards/imageCards';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {EmptyView} from '../../ui/states/EmptyView';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {EmptyChallengesIllustration} from '../list/EmptyChallengesIllustration';
import {fetchActivePartnerOutlets, type PartnerOutlet} from './outletsApi';

declare module '../../core/screenProps' {
  interface RouteParams {
    PdrPartnerOutletsScreen: {challengeId?: string};
  }
}

const SCREEN_NAME = 'PdrPartnerOutletsScreen';

export function PdrPartnerOutletsScreen({navigation, route}: ScreenProps<'PdrPartnerOutletsScreen'>) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  // The hook needs a string, so a missing id becomes an empty one. The scan history gets the same
  // value and leaves an empty id out of its query.
  const {challengeId = ''} = route.params ?? {};
  const {outlets, fetch} = usePdrPartnerOutletsEffect(challengeId);
  // The keys join name and index because outlets may share a name: two called Kiosk in the first
  // and third place become Kiosk-0 and Kiosk-2. The header is part of the list and scrolls with
  // it.
  return (
    <Page
      title={t('PdrPartnerOutlets-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hideShadow
      hasOwnScrolling
      {...barColors}
    >
      <RefreshableFlatList
        apiEffect={fetch}
        data={outlets}
        keyExtractor={({name}, index) => `${name}-${index}`}
        renderItem={({item}) => <PartnerOutletListItem {...item} />}
        ItemSeparatorComponent={ItemSeparator}
        ListHeaderComponent={
          <PageHeader
            title={t('Global-Label-Locations')}
            subtitle={t('PdrPartnerOutlets-Subtitle')}
            button={t('PdrPartnerOutlets-Button-ViewScanHistory')}
            action={() => navigation.navigate(Navigation.PDRScanHistoryScreen, {challengeId})}
            layout={styles.header}
            appAnalyticsId={`${SCREEN_NAME}-PartnerOutletListHeader-Location`}
          />
        }
        ListEmptyComponent={
          <EmptyView
            icon={<EmptyChallengesIllustration />}
            title={t('Partners-Empty-Title')}
            screenName={`${SCREEN_NAME}-EmptyView`}
          />
        }
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

/**
 * The outlets have no value before the first answer and are handed to the list like that, not as
 * an empty array.
 */
export function usePdrPartnerOutletsEffect(challengeId: string) {
  const [outlets, fetch] = useGetApiEffect(fetchActivePartnerOutlets, challengeId);
  // The page stays mounted beneath the scan history, so coming back doesn't mount it anew; without
  // this the outlets from the first visit would remain.
  useRefocusEffect(fetch.retry);
  return {outlets, fetch};
}

/**
 * Analytics gets the outlet's id as a SHA-256 hash, not in the clear; a missing id is hashed as an
 * empty text, since the function needs a string. Address and postal code are joined by a space,
 * and a missing one leaves no gap: Block 5 and 560005 give "Block 5 560005", the code alone just
 * "560005".
 */
const PartnerOutletListItem = ({id, name, thumbnailImageUrl = '', address, postalCode}: PartnerOutlet) => (
  <ImageCard
    imageSource={{uri: thumbnailImageUrl}}
    imageWidth={88}
    imageHeight={110}
    cardContentStyle={styles.texts}
    appAnalyticsId={`${SCREEN_NAME}-ScanSuccess-PartnerOutletListItem`}
    appAnalyticsParams={{outletId: sha256Hex(id ?? '')}}
  >
    <CardTitle text={name} />
    <ParaSmall weight={FontWeight.SemiBold} text={[address, postalCode].filter(Boolean).join(' ')} />
  </ImageCard>
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  list: {padding: medium},
  header: {marginBottom: medium},
  texts: {gap: defaultSpacing(SpacingType.Smallest)},
});
