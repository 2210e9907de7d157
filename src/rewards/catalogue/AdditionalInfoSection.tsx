import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {splitLines} from '../../core/text';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {BulletPara} from '../../ui/text/BulletPara';
import {ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontType, FontWeight, SpacingType} from '../../ui/theme/theme';

interface AdditionalInfoSectionProps {
  header: string;
  /** A bullet for each line. Without any, there is no section. */
  text?: string;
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
  if (!text) return null;
  const hasLink = !!catalogueItemId && (showViewMerchantsLink || showMVLCreditMerchantsLink);
  return (
    <View style={styles.section}>
      <ParaLarge weight={FontWeight.ExtraBold} text={header} accessibilityRole="heading" />
      {splitLines(text).map((line, index) => (
        <BulletPara key={index} text={line} type={FontType.ParaMed} weight={FontWeight.SemiBold} />
      ))}
      {hasLink ? (
        <LinkMedButton
          text={t(
            showMVLCreditMerchantsLink
              ? 'Rewards-CTA-MerchantsLocations'
              : 'Rewards-CTA-ParticipatingMerchants',
          )}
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

const styles = StyleSheet.create({section: {gap: defaultSpacing(SpacingType.Small)}});
