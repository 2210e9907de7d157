/*
 * Shows earned, used and pending transactions as three equal choices within the wallet screen. The
 * header with the cap nudge, the tabs and a description is built once and handed to whichever list
 * is showing. Selection and data come from useZCTransactionHistoryEffect, while the wallet's
 * zcType parameter can ask for a list from outside, both at the start and later.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {ZC_TRANSACTION_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SelectionTab} from '../../ui/tabs/SelectionTab';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {CapExceededNudge} from '../capExceeded/CapExceededNudge';
import {CompletedTransactionsSectionList} from './CompletedTransactionsSectionList';
import {PendingTransactionsSectionList} from './PendingTransactionsSectionList';
import {useZCTransactionHistoryEffect} from './useZCTransactionHistoryEffect';
import {ZCHistoryType} from './zcTransactions';

/**
 * The same value as on the separate page, so the analytics IDs of both begin alike.
 */
const SCREEN_NAME = 'ZCTransactionHistoryScreen';

/** The wallet's own tab of transactions. */
export function ZCTransactionHistoryScreenV2() {
  const {t} = useTranslation(ZC_TRANSACTION_HISTORY);
  const {zcType} = useScreenParams<'MyWallet'>();
  const {setParams} = useScreenNavigation();
  // Passing zcType here too lets the first render show the wanted list, before the effect below
  // has run.
  const history = useZCTransactionHistoryEffect({zcType});
  // The tab may stand already when somebody asks for a list. The wish counts once.
  const follow = useEffectEvent((wanted: string) => {
    history.selectCompletedHistoryType(wanted);
    // Clearing makes the same wish a change again: after 'used' and a tap on Earned, another
    // 'used' would otherwise leave zcType equal and the effect asleep.
    setParams({zcType: undefined});
  });
  // The run that follows the clearing finds no zcType and does nothing.
  useEffect(() => {
    if (zcType) follow(zcType);
  }, [zcType]);
  // Pending counts as a completed type here, so the hook's currentType isn't needed.
  const type = history.currentCompletedType;
  const isPending = type === ZCHistoryType.Pending;

  const header = (
    <View style={styles.header}>
      <CapExceededNudge
        screenName={SCREEN_NAME}
        rewardsCategoriesSummary={history.rewardsCategoriesSummary}
      />
      <SelectionTab
        items={[
          {value: ZCHistoryType.Earned, label: t('TransactionHistory-SubtabLabel-Earned-V2')},
          {value: ZCHistoryType.Used, label: t('TransactionHistory-SubtabLabel-Used-V2')},
          {value: ZCHistoryType.Pending, label: t('TransactionHistory-SubtabLabel-Pending')},
        ]}
        selectedValue={type}
        didSelect={history.selectCompletedHistoryType}
        isStreched
        screenName={SCREEN_NAME}
      />
      <ParaMed
        weight={FontWeight.SemiBold}
        color={ColorName.LinenDark}
        text={t(isPending ? 'TransactionHistory-Desc-Pending' : 'TransactionHistory-Desc-Completed')}
      />
    </View>
  );
  // Earned and used share one mounted list; going to or from pending swaps the component.
  return isPending ? (
    <PendingTransactionsSectionList
      fetch={history.fetch}
      sections={history.dataPending}
      screenName={SCREEN_NAME}
      header={header}
    />
  ) : (
    <CompletedTransactionsSectionList
      fetch={history.fetch}
      type={type}
      sections={history.data}
      header={header}
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({header: {paddingHorizontal: medium, paddingTop: medium, gap: medium}});
