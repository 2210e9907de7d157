/*
 * Shows the cards that lead to events, programmes and, where the configuration has it switched on,
 * partners. A constant table holds the text keys, picture, route and condition of each card; the
 * screen filters it at every render, translates the keys and turns a press into a navigation to
 * the route. It keeps no state and makes no requests of its own.
 */
import React from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {AppConfig} from '../../core/appConfig';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CardWrapper} from '../../ui/cards/CardWrapper';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header3, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';

/**
 * Serves the navigation bar and the analytics ids. A card's id is this name, a hyphen and the
 * translated title, so it differs from language to language.
 */
const SCREEN_NAME = 'ExploreHomeScreen';

/**
 * The order here is the order on the screen. `as const` keeps routes and text keys as literal
 * types, which lets the compiler check them against `navigate` and `t`. The route is also the
 * React key, so two cards can't share one.
 */
const cards = [
  {
    title: 'Explore-Card-Events-Title',
    description: 'Explore-Card-Events-Desc',
    picture: AppAssets.images.icons.eventLogo,
    route: Navigation.ExploreEvents,
    // A function like the others, so that the filter can treat every card alike.
    isShown: () => true,
  },
  {
    title: 'Explore-Card-Programmes-Title',
    description: 'Explore-Card-Programmes-Desc',
    picture: AppAssets.images.icons.challengeLogo,
    route: Navigation.Programmes,
    isShown: () => true,
  },
  {
    title: 'Explore-Card-Partners-Title',
    description: 'Explore-Card-Partners-Desc',
    picture: AppAssets.images.icons.partnerLogo,
    route: Navigation.PartnerList,
    // The setting is a text, so it is compared with 'true'; a plain truth test would also show the
    // card for 'false'. It is read at each render, not when the table is made.
    isShown: () => AppConfig.ntvoEcommerce === 'true',
  },
] as const;

export function ExploreHomeScreen({navigation}: ScreenProps<typeof Navigation.ExploreHome>) {
  // The keys in the table are looked up in this namespace, so a new card's texts belong there.
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <ScreenContainer>
      <NavigationBar
        title={t('Explore-AppHeader')}
        showBackButton={false}
        backgroundColor={defaultColor(ColorType.Secondary, 0)}
        screenName={SCREEN_NAME}
      />
      <ScrollView contentContainerStyle={styles.list}>
        <ParaMed weight={FontWeight.Regular} text={t('Explore-Desc')} />
        {cards
          .filter(card => card.isShown())
          .map(card => (
            <CardWrapper
              key={card.route}
              behaviour={{onPress: () => navigation.navigate(card.route)}}
              appAnalyticsId={`${SCREEN_NAME}-${t(card.title)}`}
            >
              <Header3 weight={FontWeight.ExtraBold} text={t(card.title)} />
              <Image source={card.picture} style={styles.picture} resizeMode="cover" />
              <ParaMed
                weight={FontWeight.Regular}
                color={defaultColor(ColorType.Base, 2)}
                text={t(card.description)}
              />
            </CardWrapper>
          ))}
      </ScrollView>
    </ScreenContainer>
  );
}

/**
 * The picture takes the full width at a fixed height; with `cover` it is cropped rather than
 * distorted.
 */
const styles = StyleSheet.create({
  list: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Small)},
  picture: {
    width: '100%',
    height: 140,
    borderRadius: Radius.Small,
    marginVertical: defaultSpacing(SpacingType.Small),
  },
});
