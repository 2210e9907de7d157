/*
 * Renders the earned or used transactions as a sectioned list under the caller's header. The fetch
 * state and the prepared sections go straight to HistoryList. The list type picks the text for an
 * empty list and travels on to the rows, where it sets the heart's colour and helps to choose the
 * sign. Records over the cap take a branch of their own, with a star and a title in place of the
 * amount.
 */
import React, {type ReactElement} from 'react';
import {Image} from 'react-native';
import {commaSeparateDigits} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT, ZC_TRANSACTION_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {HistoryList, type HistorySection} from '../../ui/cards/HistoryList';
import {HistoryRow} from '../../ui/cards/HistoryRow';
import {HeartIcon} from '../../ui/icons/marks';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import {
  ZCHistoryType,
  ZestCoinTransactionType,
  zcTransactionTypeHelper,
  type ZCTransactionRecord,
} from './zcTransactions';
import {NoTransactions} from './NoTransactions';

interface CompletedTransactionsSectionListProps {
  fetch: ApiFetchState;
  /** Earned or used. */
  type: string;
  sections: HistorySection<ZCTransactionRecord>[];
  /** Scrolls away with the list. */
  header: ReactElement;
}

export function CompletedTransactionsSectionList(props: CompletedTransactionsSectionListProps) {
  const {fetch, type, sections, header} = props;
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  // The index is part of the key because two records may share one happenedAt.
  return (
    <HistoryList
      apiEffect={fetch}
      sections={sections}
      keyExtractor={({happenedAt}, index) => `${happenedAt}-${index}`}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <NoTransactions
          title={t('TransactionHistory-Completed-Empty-Title')}
          description={t(
            type === ZCHistoryType.Used
              ? 'TransactionHistory-Empty-Desc-2'
              : 'TransactionHistory-Empty-Desc-1',
          )}
          screenName="TransactionHistory-Completed-Empty-Title"
        />
      }
      renderItem={({item}) => <TransactionRow record={item} list={type} />}
    />
  );
}

function TransactionRow({record, list}: {record: ZCTransactionRecord; list: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // completedSections drops amounts of 0 or less, so with its sections a capped record gets this
  // far just when it carries a positive amount.
  const {reason, type, zestCoins = 0} = record;
  if (type === ZestCoinTransactionType.CAP_EXCEEDED) {
    const star = (
      <Image
        source={AppAssets.images.icons.capExceeded}
        style={{width: 12, height: 12}}
        accessibilityIgnoresInvertColors
      />
    );
    // By itself the star tells nobody why there is no amount.
    return <HistoryRow texts={[reason, t('MyRewards-Card-CapExceeded-Title')]} icon={star} />;
  }
  // Used coins get a grey heart; for earned ones undefined leaves the colour to HeartIcon.
  const grey = list === ZCHistoryType.Used ? defaultColor(ColorType.Base, 2) : undefined;
  // The sign comes from the type first and from the list second: 5 'expired' coins show as -5 in
  // either list.
  return (
    <HistoryRow
      texts={[reason]}
      amount={`${zcTransactionTypeHelper.getTransactionTypeDesc(type, list)}${commaSeparateDigits(zestCoins)}`}
      icon={<HeartIcon color={grey} />}
    />
  );
}
