/*
 * Lists the rewards of the auto-redemption catalogue as cards, each with its price in Zestcoins.
 * Pressing one opens `CardDetails` with the reward's name and picture. Nothing is saved or
 * redeemed on this screen.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {Header2} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {CatalogueCard} from '../catalogue/CatalogueCard';
import {catalogueApi} from '../catalogue/catalogueApi';

/** Picks the reward that Zestcoins turn into before they expire. */
export function AutoRedemptionCatalogueScreen({
  navigation,
  route,
}: ScreenProps<'AutoRedemptionCatalogueScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The API function is handed over uncalled, so that the hook can run it. `fetch` carries the
  // state of the request to `Page`, and until there are items the optional call below renders no
  // cards.
  const [items, fetch] = useGetApiEffect(catalogueApi.getAutoRedemptionCatalogue);
  return (
    <Page
      title={t('AutoRedemptionCatalogue-AppHeader')}
      screenName="AutoRedemptionCatalogueScreen"
      route={route}
      request={fetch}
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('AutoRedemptionCatalogue-Header')} />
      {items?.map(({id, name, imageUrl, zestCoinsRequired}) => (
        <CatalogueCard
          key={id}
          merchantInfo={name}
          zestCoins={zestCoinsRequired}
          imageSource={{uri: imageUrl}}
          onPress={() => navigation.navigate(Navigation.CardDetails, {name, imageUrl})}
        />
      ))}
    </Page>
  );
}
