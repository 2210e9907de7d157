/*
 * Renders one titled block of bullets about a catalogue item, with an optional link to the
 * merchants that take it. The text decides whether there is a block at all, so a caller can pass
 * an item's optional field as it is. The link needs an item id and one of the two flags, and hands
 * that id to the screen it opens.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {BulletLines} from '../../ui/text/BulletLines';
import {ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

interface AdditionalInfoSectionProps {
  header: string;
  /** A bullet for each line. Without any, there is no section. */
  text?: string;
  /**
   * Needed for the link alone; a section without it still shows its bullets.
   */
  catalogueItemId?: string;
  showViewMerchantsLink?: boolean;
  /** The merchants of the credit wallet, by region. */
  showMVLCreditMerchantsLink?: boolean;
}

export function AdditionalInfoSection({
  header,
  text,
  catalogueItemId,
  showViewMerchantsLink,
  showMVLCreditMerchantsLink,
}: AdditionalInfoSectionProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // Has to stay below the hooks, which must run in the same order on every render. An empty string
  // ends here as well as undefined.
  if (!text) return null;
  // If both flags are set, the credit merchants win, since the label, the analytics id and the
  // route all test that flag first.
  const hasLink = !!catalogueItemId && (showViewMerchantsLink || showMVLCreditMerchantsLink);
  return (
    <View style={styles.section}>
      <ParaLarge weight={FontWeight.ExtraBold} text={header} accessibilityRole="heading" />
      <BulletLines text={text} />
      {hasLink ? (
        <LinkMedButton
          text={t(
            showMVLCreditMerchantsLink
              ? 'Rewards-CTA-MerchantsLocations'
              : 'Rewards-CTA-ParticipatingMerchants',
          )}
          layout={styles.link}
          appAnalyticsId={`MyWalletScreen-AdditionalInfo-${showMVLCreditMerchantsLink ? 'MerchantsLocations' : 'ParticipatingMerchants'}`}
          onPress={() =>
            navigate(
              showMVLCreditMerchantsLink ? Navigation.MvlCreditMerchants : Navigation.CatalogueItemMerchants,
              {catalogueItemId},
            )
          }
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small)},
  link: {alignSelf: 'flex-start'},
});
