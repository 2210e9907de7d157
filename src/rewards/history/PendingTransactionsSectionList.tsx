/*
 * Lists the pending scans in sections and opens the tapped one in a sheet. The tapped scan is the
 * one piece of state here: pressing a card sets it, the modal opens because of it, and closing the
 * modal sets it back to null. Fetch state, sections and header come from the caller.
 */
import React, {useState, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {ZC_TRANSACTION_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {HistoryList, type HistorySection} from '../../ui/cards/HistoryList';
import {PlainCard} from '../../ui/cards/PlainCard';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {NoTransactions} from './NoTransactions';
import {PendingTransactionsModal} from './PendingTransactionsModal';
import type {ZCPendingTransaction} from './zcTransactions';

interface PendingTransactionsSectionListProps {
  fetch: ApiFetchState;
  sections: HistorySection<ZCPendingTransaction>[];
  screenName: string;
  header: ReactElement;
}

/** Scans that take days to be credited, each with its details in a sheet. */
export function PendingTransactionsSectionList(props: PendingTransactionsSectionListProps) {
  const {fetch, sections, screenName, header} = props;
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  // Holds the scan itself and not its place in the list, so a refetch behind the open sheet can't
  // swap the details being read.
  const [selected, select] = useState<ZCPendingTransaction | null>(null);
  // Puts the list's own elements under one prefix; the modal gets the bare screenName and appends
  // its own part.
  const analytics = (element: string) =>
    joinWithDelimiter([screenName, 'Content', 'PendingTransactionsSectionList', element]);
  // A single modal beside the list serves all rows, so it doesn't depend on a row staying mounted.
  // The cards share one title, which leaves the section titles and the sheet to tell scans apart.
  return (
    <>
      <HistoryList
        apiEffect={fetch}
        sections={sections}
        keyExtractor={({scannedAt}, index) => `${scannedAt}-${index}`}
        ListHeaderComponent={header}
        ListEmptyComponent={
          <NoTransactions
            title={t('TransactionHistory-Pending-Empty-Title')}
            description={t('TransactionHistory-Pending-Empty-Desc')}
            screenName={analytics('EmptyView')}
          />
        }
        renderItem={({item}) => (
          <View style={styles.row}>
            <PlainCard
              behaviour={{onPress: () => select(item)}}
              title={t('TransactionHistory-Pending-ListItem-NTVOScan')}
              appAnalyticsId={analytics('PendingItems')}
            />
          </View>
        )}
      />
      <PendingTransactionsModal transaction={selected} onClose={() => select(null)} screenName={screenName} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingVertical: defaultSpacing(SpacingType.Smallest),
  },
});
