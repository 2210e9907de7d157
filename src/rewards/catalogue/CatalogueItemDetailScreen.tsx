/*
 * Shows one catalogue item in full and lets the user redeem it from a bottom sheet. The item
 * arrives whole in the route's params, so this screen makes no request for it; without one, the
 * page shows an error text and no sheet. The sheet exists only for an item that isForSale accepts,
 * and takes balance, cost, selection and submission from useCatalogueItemDetailEffect. A selection
 * made in the sheet goes back to that hook, whose cost the banner subtracts from the balance while
 * the sheet is open.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {commaSeparateDigits} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoCard} from '../../ui/cards/Card';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {HeartIcon} from '../../ui/icons/marks';
import {BottomModalWithActionButton} from '../../ui/overlays/BottomModalWithActionButton';
import {Page} from '../../ui/page/Page';
import {EmptyView} from '../../ui/states/EmptyView';
import {ParaLarge, ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import {RewardType} from '../vocabulary';
import {AdditionalInfoSection} from './AdditionalInfoSection';
import {isForSale, isSliderItem, obstacleTo} from './amounts';
import type {CatalogueItem} from './catalogueApi';
import {RedeemCatalogueCardModalContent, RedeemCatalogueItemModalContent} from './redeemModals';
import {useCatalogueItemDetailEffect} from './useCatalogueItemDetailEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    /**
     * Optional, so the screen has a branch for opening without an item.
     */
    CatalogueItemDetail: {catalogueItem?: CatalogueItem};
  }
}

const SCREEN_NAME = 'CatalogueItemDetailScreen';

export function CatalogueItemDetailScreen({route}: ScreenProps<'CatalogueItemDetail'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const item = route.params?.catalogueItem;
  return (
    <Page
      title={t('RewardDetails-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hideShadow
      bottom={item && isForSale(item) ? <RedeemSheet item={item} /> : null}
    >
      {item ? <ItemDetails item={item} /> : <EmptyView title={t('Global-Label-SthWentWrong')} />}
    </Page>
  );
}

/**
 * A price of 0 is shown, as only undefined hides it. The merchants link can appear under the
 * highlights alone, because the other two sections get no item id; an item without highlights
 * therefore has no link either.
 */
function ItemDetails({item}: {item: CatalogueItem}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {name, imageUrl, zestCoinsRequired, rewardType} = item;
  return (
    <>
      <InfoCard layout={styles.summary} appAnalyticsId={`${SCREEN_NAME}-InfoCard`}>
        <RemotePicture
          source={{uri: imageUrl}}
          placeholder={AppAssets.images.icons.rewardsCataloguePlaceHolder}
          resizeMode="contain"
          style={styles.picture}
        />
        <ParaLarge weight={FontWeight.ExtraBold} text={name} textAlign="center" />
        {zestCoinsRequired === undefined ? null : (
          <>
            <View style={styles.divider} />
            <View style={styles.amount}>
              <ParaLarge weight={FontWeight.ExtraBold} text={String(zestCoinsRequired)} />
              <HeartIcon verticalAlignWith="ParaLarge" />
            </View>
            <ParaSmallest weight={FontWeight.SemiBold} text={t('Global-Label-Zestcoins')} />
          </>
        )}
      </InfoCard>
      <AdditionalInfoSection
        header={t('Rewards-Heading-Highlights')}
        text={item.highlights}
        catalogueItemId={item.id}
        showViewMerchantsLink={item.hasMerchants}
        showMVLCreditMerchantsLink={rewardType === RewardType.MVL_CREDIT$}
      />
      <AdditionalInfoSection header={t('Rewards-Heading-TermsOfUse')} text={item.termsOfUse} />
      <AdditionalInfoSection header={t('Rewards-Heading-HowToUse')} text={item.howToUse} />
    </>
  );
}

/**
 * The keys are the results of obstacleTo. A new obstacle needs an entry here, or the banner has no
 * text to look up.
 */
const obstacleTexts = {
  'out of stock': 'RewardDetails-Error-OutOfStock',
  'not enough': 'RewardDetails-BannerError-NotEnoughZestcoins',
} as const;

/**
 * Kept apart from the screen so that its hooks run only when there is an item for sale; the hook
 * below can then rely on getting one.
 */
function RedeemSheet({item}: {item: CatalogueItem}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Switches the banner between two amounts. With a balance of 1000 and a cost of 300, it shows
  // 1000 as available while closed and 700 as the balance while open, and it doesn't go below 0.
  const [isOpen, setIsOpen] = useState(false);
  const redemption = useCatalogueItemDetailEffect(item);
  const {userZestcoinsBalance: balance, cost, selectedQuantity, setSelectedQuantity} = redemption;
  // False until the balance is known, so no one is told that they have too little while it loads.
  // The button checks isBalanceKnown for itself, as a missing obstacle alone would enable it.
  const obstacle = redemption.isBalanceKnown && obstacleTo(item, balance);
  const isSlider = isSliderItem(item);
  // Both contents get the same four props, so a change to one's props concerns the other. The
  // capital letter matters: JSX would take a lowercase name for a built-in element.
  const Content = isSlider ? RedeemCatalogueCardModalContent : RedeemCatalogueItemModalContent;
  return (
    <BottomModalWithActionButton
      appAnalyticsId={SCREEN_NAME}
      buttonText={{
        initial: t('Global-CTA-Redeem'),
        active: [{text: isSlider ? t('Global-CTA-Next') : t('Global-CTA-Confirm')}],
      }}
      isDisabled={!redemption.isBalanceKnown || !!obstacle}
      onSubmit={[redemption.submit]}
      onShowModal={() => setIsOpen(true)}
      onHideModal={() => {
        setIsOpen(false);
        // The selection is held by the hook, outside the sheet's content, so closing the sheet has
        // to reset it explicitly.
        redemption.resetSelection();
      }}
      content={
        <Content
          totalZestCoins={balance}
          catalogueItem={item}
          selectedQuantity={selectedQuantity}
          onSelectedQuantityChanged={setSelectedQuantity}
        />
      }
      accessibleBanner={
        <View style={styles.banner}>
          <View style={styles.amount}>
            <ParaMed
              weight={FontWeight.ExtraBold}
              text={commaSeparateDigits(isOpen ? Math.max(0, balance - cost) : balance)}
            />
            <HeartIcon verticalAlignWith="ParaMed" />
            <ParaMed
              weight={FontWeight.SemiBold}
              text={t(isOpen ? 'Rewards-Label-Balance' : 'Rewards-Label-Available')}
            />
          </View>
          {obstacle ? (
            <ParaSmall
              weight={FontWeight.SemiBold}
              color={defaultColor(ColorType.Accent, 0)}
              text={t(obstacleTexts[obstacle])}
              textAlign="center"
            />
          ) : null}
        </View>
      }
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  summary: {alignItems: 'center', gap: defaultSpacing(SpacingType.Small), padding: medium},
  picture: {width: 150, height: 100},
  divider: {alignSelf: 'stretch', height: 1, backgroundColor: ColorName.LinenMedium},
  amount: {flexDirection: 'row', alignItems: 'center', gap: 4},
  banner: {
    alignItems: 'center',
    gap: 4,
    padding: defaultSpacing(SpacingType.Small),
    backgroundColor: ColorName.White,
  },
});
