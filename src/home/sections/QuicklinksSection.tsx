/*
 * Draws the row of quick links, which come from their own request and stored copy and not from
 * home's record. The states are tried in a fixed order: the loader, the error card, nothing, then
 * the row. A pressed tile opens the screen that its item names, with the item's own parameters.
 */
import React, {memo} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {featureToggleNames} from '../../core/featureToggles';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {useOpenBackEndRoute} from '../../api/useOpenFromBackEnd';
import {AppAssets} from '../../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Card} from '../../ui/cards/Card';
import {EmptyView, EmptyViewType} from '../../ui/states/EmptyView';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {QuicklinkItem} from './quicklinksApi';
import {SectionHeading} from './SectionHeading';
import {useQuicklinksEffect} from './useQuicklinksEffect';

export function QuicklinksSection({screenName}: {screenName: string}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {quicklinks, isFetchError, isReloading, retry} = useQuicklinksEffect();

  // Comes first so that pressing "try again" replaces the error card with the loader. A first load
  // or a return to home doesn't set this flag.
  if (isReloading) return <InlineLoader />;
  // Asked before the links are looked at, so a failed request shows this card even if stored links
  // are at hand.
  if (isFetchError) {
    return (
      <EmptyView
        type={EmptyViewType.CARD}
        title={t('QuickLinks-Empty-Title')}
        actionText={t('Global-CTA-TryAgain')}
        action={retry}
        layout={styles.inset}
        screenName={joinWithDelimiter([screenName, 'QuickLinksSection-ErrorView'])}
      />
    );
  }
  // Without links the heading would stand alone. This covers an empty answer as well as a first
  // load with nothing stored yet.
  if (!quicklinks.length) return null;
  return (
    <View style={[styles.section, styles.inset]}>
      <SectionHeading text={t('Home-Quicklinks-Heading')} />
      <View style={styles.row}>
        {quicklinks.map(item => (
          <QuicklinksCard
            key={item.id}
            quicklinksItem={item}
            screenName={joinWithDelimiter([screenName, 'QuickLinksSection'])}
          />
        ))}
      </View>
    </View>
  );
}

interface QuicklinksCardProps {
  quicklinksItem: QuicklinkItem;
  screenName: string;
}

/**
 * The memo works because the screen name compares as a text and useLocalStorageCache keeps the old
 * object for a link that says the same.
 */
const QuicklinksCard = memo(function QuicklinksCard({quicklinksItem, screenName}: QuicklinksCardProps) {
  const {title, icon, screen, navigationParams} = quicklinksItem;
  // A tile asks for the window's width / 3.4: at 374 that is 110, so three take 330 and a fourth
  // would make 440, which flexShrink then brings back into the row.
  const {width} = useWindowDimensions();
  const open = useOpenBackEndRoute(featureToggleNames.useInAppBrowserQuickLinkToggle);
  return (
    <Card
      wrapperStyle={[styles.place, {width: width / 3.4}]}
      layout={styles.tile}
      appAnalyticsId={joinWithDelimiter([screenName, pascalCase(title)])}
      onPress={() => open(screen, navigationParams)}
    >
      <RemotePicture source={{uri: icon}} placeholder={AppAssets.images.icons.viewFAQ} style={styles.icon} />
      <ParaSmall
        text={title}
        weight={FontWeight.SemiBold}
        textAlign="center"
        numberOfLines={2}
        shrinksToFit
        keepsWord
      />
    </Card>
  );
});

const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  inset: {marginHorizontal: defaultSpacing(SpacingType.Medium)},
  section: {gap: small},
  row: {flexDirection: 'row', gap: small},
  // Narrower when there are more than three, so that none is out of reach.
  place: {flexShrink: 1},
  tile: {
    flexGrow: 1,
    minHeight: 92,
    alignItems: 'center',
    justifyContent: 'center',
    gap: small,
    paddingHorizontal: 4,
    paddingVertical: 12,
  },
  icon: {width: 40, height: 40},
});
