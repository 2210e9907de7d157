/*
 * Shows one announcement of the dashboard as a picture card with a heading and a text, plus a link
 * if its metadata has both a label and a target. The card as a whole has no press action; only the
 * link leads anywhere. Its handler comes from useOpenTarget, which picks between a route in the
 * app and a web page by the metadata's type.
 */
import React, {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {featureToggleNames} from '../../core/featureToggles';
import {sha256Hex} from '../../core/signing';
import {joinWithDelimiter} from '../../core/text';
import {useOpenBackEndRoute, useOpenWebPage} from '../../api/useOpenFromBackEnd';
import {AppAssets} from '../../assets/AppAssets';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {CardDescription, CardTitle} from '../../ui/cards/cardParts';
import {ImageCard} from '../../ui/cards/imageCards';
import type {DashboardAnnouncementItem} from '../dashboardData';

interface AnnouncementCardProps {
  announcement: DashboardAnnouncementItem;
  screenName: string;
}

/**
 * With memo, a parent's render is skipped here as long as it passes the same announcement object
 * and screenName.
 */
export const AnnouncementCard = memo(function AnnouncementCard({
  announcement,
  screenName,
}: AnnouncementCardProps) {
  // bgColor serves as the border and as the ground behind the picture, which 'contain' may leave
  // partly uncovered.
  const {announcementId, header, body, imageUrl, bgColor, metadata} = announcement;
  // Called for announcements without a link too, since a hook can't depend on a condition.
  const openTarget = useOpenTarget(announcement);
  return (
    <ImageCard
      behaviour={{onPress: undefined}}
      borderColor={bgColor}
      layout={styles.card}
      imageSource={{uri: imageUrl}}
      imageWidth={85}
      imageHeight={112}
      imageStyle={{backgroundColor: bgColor}}
      resizeMode="contain"
      placeholder={AppAssets.images.icons.announcement}
      appAnalyticsId={joinWithDelimiter([screenName, 'Announcements', 'CarouselItem'])}
    >
      <CardTitle text={header} />
      <CardDescription text={body} />
      {metadata?.ctaText && metadata.ctaLink ? (
        <View style={styles.link}>
          <LinkDefaultButton
            text={metadata.ctaText}
            appAnalyticsId={joinWithDelimiter([screenName, 'Announcements', 'AnnouncementCTALink'])}
            appAnalyticsParams={{announcementId: sha256Hex(announcementId)}}
            onPress={openTarget}
          />
        </View>
      ) : null}
    </ImageCard>
  );
});

function useOpenTarget({header, metadata}: DashboardAnnouncementItem) {
  const openRoute = useOpenBackEndRoute(featureToggleNames.useInAppBrowserAnnouncementToggle);
  const openPage = useOpenWebPage(featureToggleNames.useInAppBrowserAnnouncementToggle);
  // The defaults let the hook run for an announcement without metadata. The card draws no link for
  // one, so the handler isn't reached.
  const {type, ctaLink = '', navigationParams} = metadata ?? {};
  return () => {
    // Only this exact type opens a route, with its parameters. Any other, or none, is taken for a
    // web page, which gets the announcement's heading as its title.
    if (type === 'IN_APP_NAVIGATION') openRoute(ctaLink, navigationParams);
    else openPage({title: header, targetUrl: ctaLink});
  };
}

// A card is narrower than its page by this much in all.
const SIDE_ROOM = 28;

/**
 * Half the room goes to each side, 14 and 14: on a page of 390 the card is 362 wide.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: SIDE_ROOM / 2},
  link: {alignItems: 'flex-end'},
});
