/*
 * Shows one pending scan in a bottom sheet, with its time, its ID and a card for either a failed
 * or a running credit. The caller owns the selection: a transaction opens the sheet, null closes
 * it, and onClose asks the caller to go back to null. The sheet itself remembers the last
 * transaction it was given and draws its content from that, not from the prop. The failed card
 * also offers a call to customer care.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {CustomerService, handleCallCustomerCareCentre} from '../../core/customerService';
import {BIG_DATE_PLUS_TIME, convertToDateString} from '../../core/dates';
import {joinWithDelimiter} from '../../core/text';
import {ZC_TRANSACTION_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon, WarningIcon} from '../../ui/icons/marks';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {Header3, ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {ZCPendingTransaction} from './zcTransactions';

interface PendingTransactionsModalProps {
  /**
   * Null closes the sheet; there is no separate flag for it.
   */
  transaction: ZCPendingTransaction | null;
  onClose: () => void;
  screenName: string;
}

export function PendingTransactionsModal({transaction, onClose, screenName}: PendingTransactionsModalProps) {
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  // The sheet is still to be read while it sinks away.
  const [shown, setShown] = useState(transaction);
  // Setting state while rendering makes React start over before the children are drawn, so a newly
  // chosen scan never appears with the old one's details. Null is passed over, which keeps the
  // content during closing: for A, null, B the sheet holds A, A, B. The comparison is by identity
  // and ends the repetition, so the caller must pass a stable object and not a fresh copy on each
  // render.
  if (transaction && transaction !== shown) setShown(transaction);
  // `show` follows the prop while the content follows the state; before the first selection the
  // sheet is closed and empty.
  return (
    <BottomModal
      show={!!transaction}
      showCancelButton
      newContentHeight={-1}
      onCancel={onClose}
      appAnalyticsId={joinWithDelimiter([screenName, 'PendingTransactionsPopup'])}
    >
      {shown ? (
        <View style={styles.sheet}>
          <Header3
            weight={FontWeight.ExtraBold}
            text={t('TransactionHistory-Pending-Modal-Title-NTVOScan')}
            textAlign="center"
          />
          <Detail
            label={t('TransactionHistory-Pending-Modal-Label-DateTime')}
            text={convertToDateString(shown.scannedAt, BIG_DATE_PLUS_TIME)}
          />
          <Detail label={t('TransactionHistory-Pending-Modal-Label-TxnID')} text={shown.id} />
          {shown.failedTransaction ? (
            <FailedCard screenName={screenName} />
          ) : (
            <ProcessingCard screenName={screenName} />
          )}
        </View>
      ) : null}
    </BottomModal>
  );
}

const Detail = ({label, text}: {label: string; text: string}) => (
  <View style={styles.detail}>
    <ParaSmallest weight={FontWeight.SemiBold} text={label} color={defaultColor(ColorType.Base, 2)} />
    <ParaMed weight={FontWeight.SemiBold} text={text} textAlign="center" />
  </View>
);

function FailedCard({screenName}: {screenName: string}) {
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  // Kept in a constant because the link's ID is built on the card's.
  const appAnalyticsId = joinWithDelimiter([screenName, 'TxnFailedNudgeCard']);
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={t('TransactionHistory-Pending-Modal-NudgeCard-TxnFailed-Title')}
      description={t('TransactionHistory-Pending-Modal-NudgeCard-TxnFailed-Desc', {
        hotline: CustomerService.HOTLINE,
      })}
      link={{
        text: t('Global-CTA-CallNow'),
        // `void` marks the promise as not awaited, as a press handler returns nothing.
        onPress: () => void handleCallCustomerCareCentre(),
        appAnalyticsId: joinWithDelimiter([appAnalyticsId, 'CallNowLink']),
      }}
      layout={styles.card}
      appAnalyticsId={appAnalyticsId}
    />
  );
}

/**
 * Stands for any scan that isn't marked as failed, including one without the flag, though its
 * analytics ID says 'SuccessNudgeCard'.
 */
function ProcessingCard({screenName}: {screenName: string}) {
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  return (
    <NudgeCard
      icon={<InfoCircleIcon />}
      title={t('TransactionHistory-Pending-Modal-NudgeCard-Title')}
      description={t('TransactionHistory-Pending-Modal-NudgeCard-Desc', {hotline: CustomerService.HOTLINE})}
      layout={styles.card}
      appAnalyticsId={joinWithDelimiter([screenName, 'SuccessNudgeCard'])}
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The sheet centres its children, which would shrink the cards to their content; `alignSelf:
 * 'stretch'` gives them the full width.
 */
const styles = StyleSheet.create({
  sheet: {alignItems: 'center', gap: medium, paddingHorizontal: medium, paddingBottom: medium},
  detail: {alignItems: 'center', gap: 4},
  card: {alignSelf: 'stretch'},
});
