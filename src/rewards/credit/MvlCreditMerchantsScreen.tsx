/*
 * Lists the merchants that take the credit, grouped under region headings, for the catalogue item
 * named in the route. One request delivers the sections; until it has, the list gets none and
 * shows its state through `apiEffect`. Region names are translated where a translation is known.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {HistoryList} from '../../ui/cards/HistoryList';
import {HistoryRow} from '../../ui/cards/HistoryRow';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {creditApi} from './creditApi';

/**
 * Adds this screen's parameters to the shared route types, which is what lets `ScreenProps` check
 * them by name.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    MvlCreditMerchantsScreen: {catalogueItemId?: string};
  }
}

const SCREEN_NAME = 'MvlCreditMerchantsScreen';
/**
 * `as const` keeps the names as literal types, so that the translation keys built from them can be
 * checked.
 */
const regions = ['Central', 'East', 'North', 'NorthEast', 'West'] as const;

/** Who takes the credit, by region. */
export function MvlCreditMerchantsScreen({route}: ScreenProps<'MvlCreditMerchantsScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const [sections, fetch] = useGetApiEffect(
    creditApi.getMvlCreditMerchants,
    route.params?.catalogueItemId ?? '',
  );
  // "East" becomes the key "Global-Label-East". A region outside the list is shown just as the
  // back end sent it, so a new one still gets a heading. Using `find` yields the narrow literal
  // type that the key needs, which `includes` would not.
  const nameOf = (region: string) => {
    const known = regions.find(one => one === region);
    return known ? t(`Global-Label-${known}`) : region;
  };
  const title = t('Global-Label-Locations');
  return (
    <Page
      title={t('MVLCredit$-ParticipatingMerchants-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
    >
      <HistoryList
        apiEffect={fetch}
        sections={(sections ?? []).map(({region, data}) => ({title: nameOf(region), data}))}
        keyExtractor={({merchantName}, index) => `${merchantName}-${index}`}
        ListHeaderComponent={
          <View style={styles.header}>
            <PageHeader
              title={title}
              subtitle={t('MVLCredit$-ParticipatingMerchants-Desc')}
              appAnalyticsId={joinWithDelimiter([SCREEN_NAME, 'PageHeader', pascalCase(title)])}
            />
          </View>
        }
        renderItem={({item}) => <HistoryRow texts={[item.merchantName, item.address, item.postalCode]} />}
      />
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);
const styles = StyleSheet.create({header: {paddingHorizontal: medium, paddingTop: medium}});
