/*
 * Shows the user's scans in sections, one for each day. The hook fetches the history for the query
 * in the route and has scansByDay turn its flat list into sections, which HistoryList draws row by
 * row with ScanRow. The same fetch goes to the list and decides whether the header is shown.
 */
import React, {useMemo} from 'react';
import {Image, StyleSheet} from 'react-native';
import {convertToDateString} from '../../core/dates';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {HistoryList} from '../../ui/cards/HistoryList';
import {HistoryRow} from '../../ui/cards/HistoryRow';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {fetchPdrScanHistory, type PdrScan, type ScanHistoryQuery} from './outletsApi';
import {scansByDay} from './scanSections';

declare module '../../core/screenProps' {
  interface RouteParams {
    PDRScanHistoryScreen: ScanHistoryQuery;
  }
}

const SCREEN_NAME = 'PDRScanHistoryScreen';

export function PDRScanHistoryScreen({route}: ScreenProps<'PDRScanHistoryScreen'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // Without params neither filter is set, and the request goes out without them.
  const {fetch, data} = usePdrScanHistoryEffect(route.params ?? {});
  // The header stays away while the loader, its retry or a refresh is showing. The row's key joins
  // id and index, so two scans with the same id in one day don't clash: id 7 gives 70 in the first
  // place and 71 in the second.
  return (
    <Page
      title={t('PDRScanHistory-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      {fetch.showLoaderWithRetry || fetch.isRefreshing ? null : (
        <PageHeader
          title={t('PDRScanHistory-Header-Title')}
          subtitle={t('PDRScanHistory-Header-Subtitle')}
          layout={styles.header}
          appAnalyticsId={`${SCREEN_NAME}-HeaderView-CompletedScans`}
        />
      )}
      <HistoryList
        apiEffect={fetch}
        emptyViewDetails={{
          show: data.length === 0,
          icon: (
            <Image
              source={AppAssets.images.activities.emptyActivityHistory}
              accessibilityIgnoresInvertColors
            />
          ),
          title: t('PDRScanHistory-Empty-Title'),
          description: t('PDRScanHistory-Empty-Desc'),
          screenName: `${SCREEN_NAME}-EmptyView`,
        }}
        sections={data}
        keyExtractor={({id}, index) => `${id}${index}`}
        renderItem={({item}) => <ScanRow {...item} />}
      />
    </Page>
  );
}

/**
 * Until the first answer comes, data is an empty array and challengeName an empty text, so callers
 * needn't check for a missing history.
 */
export function usePdrScanHistoryEffect({challengeId, startDate}: ScanHistoryQuery) {
  const [history, fetch] = useGetApiEffect(fetchPdrScanHistory, {challengeId, startDate});
  // Grouped anew when another history arrives, not on each render, so the sections stay the same
  // objects in between.
  const data = useMemo(() => scansByDay(history?.items ?? []), [history]);
  return {fetch, challengeName: history?.challengeName ?? '', data};
}

/**
 * Missing names drop out together with the colon: Walk and Kiosk give "Walk: Kiosk", Kiosk alone
 * stays "Kiosk". An amount of 2 reads "+2 Scan", while 0 or none shows nothing.
 */
const ScanRow = ({createdAt, challengeName, outletName, scanAmount}: PdrScan) => (
  <HistoryRow
    time={createdAt && convertToDateString(createdAt, 'h:mm A')}
    texts={[[challengeName, outletName].filter(Boolean).join(': ')]}
    amount={scanAmount ? `+${scanAmount} Scan` : undefined}
  />
);

const styles = StyleSheet.create({
  header: {padding: defaultSpacing(SpacingType.Medium)},
});
