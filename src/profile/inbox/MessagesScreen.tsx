/*
 * Shows the inbox as a list of messages in dated groups, with a loader before the first answer and
 * an empty view when there are none. All data and the step to a message come from
 * useMessagesEffect; this code decides what is shown for each state. A press on a row goes back to
 * the hook, which marks the message as read and opens it.
 */
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import type {MessageSummary} from '../../api/userApi';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CategoryBadge, WarningBadge} from '../../ui/cards/badges';
import {HistoryList} from '../../ui/cards/HistoryList';
import {HistoryRow} from '../../ui/cards/HistoryRow';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ColorName, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {categoryText} from './messageGroups';
import {useMessagesEffect} from './useMessagesEffect';

export function MessagesScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {fetch, isLoading, messageGroups, navigateToMessageDetail} = useMessagesEffect();
  // The loader stands in only before the first result. A first load that failed shows the list
  // component too, since that one receives the fetch state; a later refresh leaves the groups in
  // place. Row keys join send time and index because one message can be listed more than once, so
  // its id wouldn't be unique.
  return (
    <Page title={t('Messages-AppHeader')} screenName="MessagesScreen" hasOwnScrolling>
      {isLoading ? (
        <FullScreenWithCenterContent>
          <InlineLoader />
        </FullScreenWithCenterContent>
      ) : (
        <HistoryList
          apiEffect={fetch}
          emptyViewDetails={{
            show: messageGroups.length === 0,
            icon: <Image source={AppAssets.images.icons.emptyMessages} />,
            title: t('Messages-Empty-Title'),
            description: t('Messages-Empty-Desc'),
            screenName: 'Messages-SectionList-EmptyView',
          }}
          sections={messageGroups}
          keyExtractor={({sendDateTime}, index) => `${sendDateTime}${index}`}
          ListHeaderComponent={
            <PageHeader
              title={t('Messages-AppHeader')}
              subtitle={t('Messages-Desc')}
              appAnalyticsId="MessagesScreen"
              layout={styles.header}
            />
          }
          renderItem={({item}) => (
            <MessageListItem message={item} onPress={() => navigateToMessageDetail(item)} />
          )}
        />
      )}
    </Page>
  );
}

/**
 * One row of the inbox. Once the hook marks the message as read, the row loses its unread badge
 * and takes the paler text colour, without a new fetch.
 */
function MessageListItem({message, onPress}: {message: MessageSummary; onPress: () => void}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // A message with no read value counts as unread.
  const {sendDateTime, shortText, read} = message;
  // Undefined for a category the app doesn't know; the row then goes without that badge instead of
  // showing a raw value.
  const category = categoryText(message.category, t);
  return (
    <HistoryRow
      time={sendDateTime}
      badge={
        <>
          {category ? <CategoryBadge text={category} /> : null}
          {read ? null : <WarningBadge text={t('Global-CTA-Unread')} />}
        </>
      }
      texts={[shortText]}
      numberOfLines={2}
      color={read ? ColorName.LinenDark : ColorName.LinenDarkest}
      action={{onPress, appAnalyticsId: 'Users-Messages-HistoryItems'}}
    />
  );
}

const styles = StyleSheet.create({header: {padding: defaultSpacing(SpacingType.Medium)}});
