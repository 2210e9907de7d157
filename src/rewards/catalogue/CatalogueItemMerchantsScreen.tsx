/*
 * Lists the merchants where one catalogue item can be used. The item's id comes from the route and
 * goes into the request, whose result fills a refreshable list of logo cards. The list also gets
 * the request's effect object, while the page is told that its content scrolls by itself.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LogoCard} from '../../ui/cards/imageCards';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {catalogueApi} from './catalogueApi';

declare module '../../core/screenProps' {
  interface RouteParams {
    CatalogueItemMerchants: {catalogueItemId?: string};
  }
}

/** Where an item of the catalogue can be used. */
export function CatalogueItemMerchantsScreen({route}: ScreenProps<'CatalogueItemMerchants'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Covers both missing params and a missing id; the request is then made with an empty id.
  const {catalogueItemId = ''} = route.params ?? {};
  // Undefined merchants become an empty list below. Merchants have no id, and two may share a
  // name, so each key joins the name with the position.
  const [merchants, fetch] = useGetApiEffect(catalogueApi.getCatalogueItemMerchantsList, {catalogueItemId});
  return (
    <Page
      title={t('ParticipatingMerchants-AppHeader')}
      screenName="CatalogueItemMerchantsScreen"
      route={route}
      hideShadow
      hasOwnScrolling
    >
      <RefreshableFlatList
        apiEffect={fetch}
        data={merchants ?? []}
        keyExtractor={({name}, index) => `${name}-${index}`}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        renderItem={({item}) => (
          <LogoCard
            imageSource={{uri: item.imageUrl}}
            resizeMode="contain"
            title={item.name}
            description={item.description}
            appAnalyticsId="CatalogueItemMerchant-Card"
          />
        )}
      />
    </Page>
  );
}

const styles = StyleSheet.create({list: {padding: defaultSpacing(SpacingType.Medium)}});
