import {useEffect, useRef, useState} from 'react';
import {useAppStateContext} from '../../core/appState';
import {useScreenParams} from '../../core/screenProps';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userApi, type Message} from '../../api/userApi';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {withReadableLink, type ShownMessage} from './messageLinks';
import {publishUnreadCount} from './unreadCount';
import {useOpenMessageLink} from './useOpenMessageLink';

declare module '../../core/screenProps' {
  interface RouteParams {
    /** A link carries the id, the inbox the message. */
    MessageDetail: {
      messageId?: string;
      message?: {messageId: string; read?: boolean};
      callback?: () => void;
    };
  }
}

/** Each sends the user's one vote on a message. */
function useVotes(messageId: string, change: (changes: Partial<Message>) => void) {
  const isVoting = useRef(false);
  const handlersFor = (useful: boolean) => ({
    didReceiveDataHandler: () => change({useful}),
    didReceiveErrorHandler() {
      isVoting.current = false;
    },
  });
  const [sendUseful] = usePostApiEffect(userApi.setMessageUsefulState, handlersFor(true));
  const [sendNotUseful] = usePostApiEffect(userApi.setMessageNotUsefulState, handlersFor(false));
  return (isUseful: boolean) => {
    if (isVoting.current) return;
    isVoting.current = true;
    void (isUseful ? sendUseful(messageId) : sendNotUseful(messageId));
  };
}

export function useMessageDetailEffect() {
  const {message, messageId = message?.messageId ?? ''} = useScreenParams<'MessageDetail'>();
  const appState = useAppStateContext();
  const [currentMessage, setCurrentMessage] = useState<Partial<ShownMessage>>();
  const change = (changes: Partial<Message>) => setCurrentMessage(shown => ({...shown, ...changes}));

  const [fetchMessage, request] = useGetApiRequestEffect(userApi.fetchMessage, {
    didReceiveDataHandler(answer) {
      const {unreadMessagesCount: unread = 0} = appState;
      // The answer calls it read when an earlier one got lost; the inbox knows better.
      const wasUnread = !answer.read || message?.read === false;
      if (answer.messageId && wasUnread && unread > 0) void publishUnreadCount(unread - 1, appState);
      setCurrentMessage({...withReadableLink(answer), read: true});
    },
  });
  useEffect(() => {
    if (messageId) void fetchMessage(messageId);
  }, [fetchMessage, messageId]);

  const openMessageLink = useOpenMessageLink();
  const reported = useRef<string>(undefined);
  const vote = useVotes(messageId, change);
  const mayVote = currentMessage?.useful === undefined;
  const isEmpty = !!currentMessage && !currentMessage.title && !currentMessage.text && !currentMessage.link;

  // Nothing about a message changes while it is read.
  const fetch: ApiFetchState = {...request, refresh: () => undefined};
  return {
    currentMessage: currentMessage ?? {},
    /** False for a link that names none, and for a record that says nothing. */
    hasMessage: !!messageId && !isEmpty,
    fetch,
    onUsefulClicked: () => mayVote && vote(true),
    onNotUsefulClicked: () => mayVote && vote(false),
    onLinkClicked() {
      if (!currentMessage) return;
      openMessageLink(currentMessage);
      if (currentMessage.clicked || reported.current === messageId) return;
      reported.current = messageId;
      // The user came for the link; a report that gets lost is none of their business.
      userApi.setMessageLinkClickedState(messageId).catch(() => undefined);
    },
  };
}
