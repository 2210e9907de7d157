/*
 * Shows the finished transactions of the credit wallet by day, with a tab for added and one for
 * used credit. One request brings both lists, and the selected tab only chooses between them, so
 * switching needs no further request. The tab also decides the text for an empty list and is
 * handed to the rows, where it settles the sign of transactions whose type is unknown.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {BIG_DATE, convertToDefaultZoneWithFormat, TWELVE_HOUR_TIME_FORMAT} from '../../core/dates';
import type {ScreenProps} from '../../core/screenProps';
import {commaSeparateDigits, joinWithDelimiter} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {HistoryList} from '../../ui/cards/HistoryList';
import {HistoryRow} from '../../ui/cards/HistoryRow';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {SelectionTab} from '../../ui/tabs/SelectionTab';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {NoTransactions} from '../history/NoTransactions';
import {MvlCreditTransactionTypes} from '../vocabulary';
import {creditApi, type MvlCreditTransaction} from './creditApi';

const SCREEN_NAME = 'MvlCreditTransactionHistoryScreen';
const CONTENT = joinWithDelimiter([SCREEN_NAME, 'Content']);
const {AddedCredit, UsedCredit} = MvlCreditTransactionTypes;

/**
 * The sign comes from the type and not from the amount, whose own sign is dropped by `Math.abs`.
 * An unknown type in the used list with an amount of -12.5 finds no entry here, falls back to the
 * list and reads "- $12.50". Both lists need an entry, since they are the last fallback.
 */
const signs: Record<string, string> = {[AddedCredit]: '+', [UsedCredit]: '-'};

/** "+ $1,234.50". A type that this version doesn't know takes the sign of its list. */
const getCurrencyFormat = (type: string, list: string, amount: number): string =>
  `${signs[type] ?? signs[list]} $${commaSeparateDigits(Math.abs(amount).toFixed(2))}`;

/** What came into the credit wallet, and what was paid from it. */
export function MvlCreditTransactionHistoryScreen({route}: ScreenProps<'MvlCreditTransactionHistoryScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const [history, fetch] = useGetApiEffect(creditApi.getMvlCreditTxnHistory);
  // Typed as a plain string so that the tab's callback can set it directly. The value doubles as
  // the key of the list in `signs`, so the tabs must keep using the transaction types as their
  // values.
  const [type, setType] = useState<string>(AddedCredit);
  const isUsed = type !== AddedCredit;
  // Falls back to no days while the history hasn't arrived, or when the chosen list is absent.
  const days = (isUsed ? history?.used : history?.added) ?? [];
  return (
    <Page
      title={t('MVLCreditsWallet-TransactionHistory-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
    >
      <HistoryList
        apiEffect={fetch}
        sections={days.map(({dateLabel, data}) => ({
          title: convertToDefaultZoneWithFormat(dateLabel, BIG_DATE),
          data,
        }))}
        keyExtractor={({dateTime}, index) => `${dateTime}-${index}`}
        ListHeaderComponent={
          <View style={styles.header}>
            <PageHeader
              title={t('TransactionHistory-Heading-Completed')}
              subtitle={t('TransactionHistory-Desc-Completed')}
              appAnalyticsId={joinWithDelimiter([CONTENT, 'Header', 'CompletedTransactions'])}
            />
            <SelectionTab
              items={[
                {value: AddedCredit, label: t('MVLCreditsWallet-Label-AddedCredits')},
                {value: UsedCredit, label: t('MVLCreditsWallet-Label-UsedCredits')},
              ]}
              selectedValue={type}
              didSelect={setType}
              isStreched
              screenName={joinWithDelimiter([CONTENT, 'SelectionTab', 'MvlCreditTransactionHistoryTypes'])}
            />
          </View>
        }
        ListEmptyComponent={
          <NoTransactions
            title={t('MVLCreditsWallet-TransactionHistory-Empty-Title')}
            description={
              isUsed
                ? t('MVLCreditsWallet-TransactionHistory-Desc-StartUsing')
                : t('MVLCreditsWallet-TransactionHistory-Empty-Desc-TopUp')
            }
            screenName={SCREEN_NAME}
          />
        }
        renderItem={({item}) => <Transaction {...item} list={type} />}
      />
    </Page>
  );
}

/**
 * One row. A missing time is left out rather than formatted, and "Ref: " is put only before a
 * reference that exists, so that the prefix never stands alone. `list` is the selected tab, not a
 * part of the transaction.
 */
const Transaction = ({
  dateTime,
  creditSource,
  merchantName,
  paymentReferenceText: reference,
  transactionType,
  amount,
  list,
}: MvlCreditTransaction & {list: string}) => (
  <HistoryRow
    time={dateTime ? convertToDefaultZoneWithFormat(dateTime, TWELVE_HOUR_TIME_FORMAT) : undefined}
    texts={[creditSource, merchantName, reference && `Ref: ${reference}`]}
    amount={getCurrencyFormat(transactionType, list, amount)}
  />
);

const medium = defaultSpacing(SpacingType.Medium);
const styles = StyleSheet.create({header: {paddingHorizontal: medium, paddingTop: medium, gap: medium}});
