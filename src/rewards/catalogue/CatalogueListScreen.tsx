/*
 * Lists the catalogue's items under a header that leads to entering a voucher code. One request
 * fills the list, and each entry becomes a CatalogueCard. Pressing a card opens the detail screen
 * with the whole item in the route's params, so that screen can draw it without loading it again.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {CatalogueCard} from './CatalogueCard';
import {catalogueApi} from './catalogueApi';

/** What Zestcoins can buy. */
export function CatalogueListScreen({navigation, route}: ScreenProps<'Catalogue'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Until there are items, the list gets an empty array and the effect object along with it. Ids
  // serve as keys, so they must be unique within the answer.
  const [items, fetch] = useGetApiEffect(catalogueApi.getRewardsCatalogueList);
  return (
    <Page title={t('Catalogue-Title')} screenName="CatalogueListScreen" route={route} hasOwnScrolling>
      <RefreshableFlatList
        apiEffect={fetch}
        data={items ?? []}
        keyExtractor={({id}) => id}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <PageHeader
            title={t('Catalogue-Title')}
            subtitle={t('Catalogue-Desc')}
            button={t('Catalogue-CTA-EnterVoucherCode')}
            action={() => navigation.navigate(Navigation.VoucherClaim)}
            appAnalyticsId="CatalogueListScreen-Catalogue"
            layout={styles.header}
          />
        }
        renderItem={({item}) => (
          <CatalogueCard
            merchantInfo={item.name}
            zestCoins={item.zestCoinsRequired}
            imageSource={{uri: item.imageUrl}}
            onPress={() => navigation.navigate(Navigation.CatalogueItemDetail, {catalogueItem: item})}
          />
        )}
      />
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The header's margin separates it from the first card, as ItemSeparator stands only between
 * items.
 */
const styles = StyleSheet.create({list: {padding: medium}, header: {marginBottom: medium}});
