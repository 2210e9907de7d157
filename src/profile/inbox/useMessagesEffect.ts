/*
 * Loads the inbox, keeps its groups as local state and publishes the unread count. The copy is
 * needed because opening a message changes it at once, ahead of any new answer; the next answer
 * replaces it.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userApi, type MessageHistory, type MessageSummary} from '../../api/userApi';
import {groupsOf, markRead, type MessageGroup} from './messageGroups';
import {publishUnreadCount} from './unreadCount';

export function useMessagesEffect() {
  const appState = useAppStateSetters();
  const {navigate} = useScreenNavigation();
  const [history, fetch] = useGetApiEffect(userApi.fetchMessageHistory);
  const [messageGroups, setMessageGroups] = useState<MessageGroup[]>();

  // An effect event reads the current appState without being a dependency, so the effect below
  // runs for a new history only. A count of 0 is published; a missing one leaves the old count.
  const show = useEffectEvent((arrived: MessageHistory) => {
    setMessageGroups(groupsOf(arrived));
    if (typeof arrived.unreadCount === 'number') void publishUnreadCount(arrived.unreadCount, appState);
  });
  useEffect(() => {
    if (history) show(history);
  }, [history]);

  return {
    fetch,
    isLoading: !messageGroups && !fetch.isError,
    messageGroups: messageGroups ?? [],
    // markRead copies the item, so the detail page still receives the message with its earlier
    // read value and can tell whether to lower the count.
    navigateToMessageDetail(message: MessageSummary) {
      setMessageGroups(groups => groups && markRead(groups, message.messageId));
      navigate(Navigation.MessageDetail, {message, messageId: undefined});
    },
  };
}
