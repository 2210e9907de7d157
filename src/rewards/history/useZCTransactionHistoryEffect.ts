/*
 * Holds the history's reply and the chosen tabs for both history screens, and derives their
 * sections anew on each render. It hands the request's retry to the refocus effect and clears the
 * reward news once a reply is there and the screen has focus.
 */
import {useEffect, useState} from 'react';
import {useAppState, useAppStateSetters} from '../../core/appState';
import {useIsScreenFocused} from '../../core/screenProps';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {completedSections, pendingSections, ZCHistoryType, zcTransactionsApi} from './zcTransactions';

const {Completed, Earned, Pending, Used} = ZCHistoryType;

interface FirstTabs {
  initialTab?: string;
  zcType?: string | null;
}

export function useZCTransactionHistoryEffect({initialTab, zcType}: FirstTabs) {
  const [reply, fetch] = useGetApiEffect(zcTransactionsApi.getZCTransactionHistory);
  // Both parameters count for the first render only; later changes go through the two select
  // functions.
  const [currentType, setCurrentType] = useState(initialTab === Pending ? Pending : Completed);
  const [currentCompletedType, setCompletedType] = useState(() => subTabOf(zcType ?? Earned));
  useRefocusEffect(fetch.retry);

  // Only a history in sight takes the news away.
  const isFocused = useIsScreenFocused();
  const hasNews = useAppState('rewardStatus');
  const {setRewardStatus} = useAppStateSetters();
  // Without a reply the news stays, as nothing has been shown yet.
  useEffect(() => {
    if (reply && isFocused && hasNews) setRewardStatus(false);
  }, [reply, isFocused, hasNews, setRewardStatus]);

  return {
    fetch,
    currentType,
    // Anything but 'completed' selects pending.
    selectHistoryType: (type: string) => setCurrentType(type === Completed ? Completed : Pending),
    currentCompletedType,
    selectCompletedHistoryType: (type: string) => setCompletedType(subTabOf(type)),
    data: completedSections(reply, currentCompletedType),
    dataPending: pendingSections(reply),
    rewardsCategoriesSummary: reply?.rewardsCategoriesSummary ?? [],
  };
}

/**
 * Unknown types, 'completed' among them, end up as used.
 */
const subTabOf = (type: string) => (type === Pending ? Pending : type === Earned ? Earned : Used);
