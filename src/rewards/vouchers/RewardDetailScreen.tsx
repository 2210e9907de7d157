/*
 * Shows one voucher taken from the route: a summary card and text sections in the page body, and a
 * wizard for using it in the page's bottom slot. The screen hands the same reward to both parts.
 * VoucherDetails only displays it, while UseVoucher passes it to useVoucherStages and connects the
 * result to the wizard. Without a reward the body shows an error view and the bottom slot stays
 * empty.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoCard} from '../../ui/cards/Card';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {BottomModalWizard} from '../../ui/overlays/BottomModalWizard';
import {Page} from '../../ui/page/Page';
import {EmptyView} from '../../ui/states/EmptyView';
import {ParaLarge, ParaMed, ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import {AdditionalInfoSection} from '../catalogue/AdditionalInfoSection';
import type {WalletReward} from '../walletApi';
import {useVoucherStages} from './useVoucherStages';

/**
 * Declaration merging adds this route's parameters to the shared interface, next to the screen
 * that reads them. The reward is optional, so a reader has to handle its absence.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    RewardDetail: {reward?: WalletReward};
  }
}

const SCREEN_NAME = 'RewardDetailScreen';

/** A voucher that the user holds, and the way to use it. */
export function RewardDetailScreen({route}: ScreenProps<'RewardDetail'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The params object may be missing as well as the reward in it. Both cases give undefined here.
  const reward = route.params?.reward;
  return (
    <Page
      title={t('VoucherDetails-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hideShadow
      keepsBarInReach
      bottom={reward ? <UseVoucher reward={reward} /> : null}
    >
      {reward ? <VoucherDetails reward={reward} /> : <EmptyView title={t('Global-Label-SthWentWrong')} />}
    </Page>
  );
}

function VoucherDetails({reward}: {reward: WalletReward}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The expiry date is printed as it comes, without formatting. When it is empty, its divider and
  // label go too.
  const {name, imageUrl, expiryDate, highlights, termsOfUse, howToUse, hasMerchants, catalogueId} = reward;
  const color = defaultColor(ColorType.Accent, 0);
  return (
    <>
      <InfoCard layout={styles.summary} appAnalyticsId={`${SCREEN_NAME}-RewardSummaryCard`}>
        <RemotePicture
          source={{uri: imageUrl}}
          placeholder={AppAssets.images.icons.rewardsCataloguePlaceHolder}
          resizeMode="contain"
          style={styles.picture}
        />
        <ParaLarge weight={FontWeight.ExtraBold} text={name} textAlign="center" />
        {expiryDate ? (
          <>
            <View style={styles.divider} />
            <ParaMed weight={FontWeight.ExtraBold} text={expiryDate} color={color} textAlign="center" />
            <ParaSmall weight={FontWeight.SemiBold} text={t('Rewards-Label-ExpiryDate')} color={color} />
          </>
        ) : null}
      </InfoCard>
      <AdditionalInfoSection
        header={t('Rewards-Heading-Highlights')}
        text={highlights}
        catalogueItemId={catalogueId}
        showViewMerchantsLink={hasMerchants}
      />
      <AdditionalInfoSection header={t('Rewards-Heading-TermsOfUse')} text={termsOfUse} />
      <AdditionalInfoSection header={t('Rewards-Heading-HowToUse')} text={howToUse} />
    </>
  );
}

/**
 * A component of its own, because useVoucherStages needs a definite reward and a hook can't be
 * called conditionally inside the screen.
 */
function UseVoucher({reward}: {reward: WalletReward}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The ref has to reach this wizard: the PIN stage submits through it, and with an empty ref it
  // would act as if the user had left.
  const {stages, wizard} = useVoucherStages(reward, SCREEN_NAME);
  return (
    <BottomModalWizard
      ref={wizard}
      initialLabel={t('Global-CTA-UseNow')}
      stages={stages}
      appAnalyticsId={SCREEN_NAME}
    />
  );
}

const styles = StyleSheet.create({
  summary: {alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  picture: {width: 150, height: 100},
  divider: {alignSelf: 'stretch', height: 1, backgroundColor: ColorName.LinenMedium},
});
