/*
 * Shows one message with its title, text and link, and a footer for votes on nudges. The outer
 * component only picks a key from the route; the inner one takes the message and its handlers from
 * useMessageDetailEffect and lays them out. Vote handlers go to the footer, the link handler to
 * the button, and the request state to the page.
 */
import React from 'react';
import {Image, StyleSheet} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {ElementList} from '../../ui/cards/ElementList';
import {Header2, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {MessageFeedbackFooter} from './MessageFeedbackFooter';
import {categoryText} from './messageGroups';
import {useMessageDetailEffect} from './useMessageDetailEffect';

const SCREEN_NAME = 'MessageDetailScreen';

/**
 * "PROMOTION" becomes "Promotion"; an empty text stays empty.
 */
const sentenceCase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** A link may bring another message to the open page: that one starts afresh. */
export const MessageDetailScreen = (props: ScreenProps<'MessageDetail'>) => {
  // The inbox passes messageId as undefined along with a message, a link passes the id alone, so
  // the key falls back to the message's own id. A changed key discards the inner component's
  // state: the shown message, its vote and the note that its link was reported.
  const {messageId, message} = props.route.params ?? {};
  return <OneMessage key={messageId ?? message?.messageId} {...props} />;
};

function OneMessage({route}: ScreenProps<'MessageDetail'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // What is left in votes are the two click handlers, named just as the footer's props. A further
  // value returned by the hook would land there too, unless it is taken out here.
  const {currentMessage, hasMessage, fetch, onLinkClicked, ...votes} = useMessageDetailEffect();
  // All of these are undefined until the message arrives, so each part is rendered on condition.
  // Analytics receives a hash of the id rather than the id itself.
  const {messageId, category, type, title, text, link, useful} = currentMessage;
  return (
    <Page
      title={sentenceCase(categoryText(category, t) ?? '')}
      screenName={SCREEN_NAME}
      route={route}
      request={fetch}
      empty={{
        show: !hasMessage,
        icon: <Image source={AppAssets.images.icons.emptyMessages} />,
        title: t('Messages-Empty-Title'),
        screenName: SCREEN_NAME,
      }}
      bottom={
        type === 'SAM_NUDGE' && !fetch.isError ? <MessageFeedbackFooter useful={useful} {...votes} /> : null
      }
    >
      <ElementList
        style={styles.parts}
        items={[
          title && <Header2 weight={FontWeight.ExtraBold} text={title} />,
          text && <ParaMed weight={FontWeight.SemiBold} text={text} color={ColorName.LinenDarkest} />,
          link && (
            <LinkDefaultButton
              text={link}
              layout={styles.link}
              onPress={onLinkClicked}
              appAnalyticsId="Users-MessageDetailScreen"
              appAnalyticsParams={{messageId: sha256Hex(messageId)}}
            />
          ),
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  parts: {gap: defaultSpacing(SpacingType.Small)},
  link: {justifyContent: 'flex-start'},
});
