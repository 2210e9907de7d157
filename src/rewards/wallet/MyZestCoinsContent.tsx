/*
 * Lays out the coins tab as a scrolling column of cards. All wallet data comes from
 * useMyZestcoinsEffect, already formatted, and is handed down as props; the cards fetch nothing
 * and mostly navigate. A feature flag, a build setting and the state of the transit request decide
 * which optional cards appear. Analytics ids are built from the screen name downwards, so a
 * changed prefix alters the ids of the cards below it.
 */
import React from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {AppConfig} from '../../core/appConfig';
import {useAppState} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {WarningBadge} from '../../ui/cards/badges';
import {Card} from '../../ui/cards/Card';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {EmptyViewType} from '../../ui/states/EmptyView';
import {ErrorType, ErrorView} from '../../ui/states/ErrorView';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {Header1, ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {CapExceededNudge} from '../capExceeded/CapExceededNudge';
import {TransitLinkSection} from './TransitLinkSection';
import {useMyZestcoinsEffect} from './useMyZestcoinsEffect';

const {icons} = AppAssets.images;

/** The wallet's first tab: the balance, what expires, and the ways to spend. */
export function MyZestCoinsContent({screenName}: {screenName: string}) {
  // The same flag that useWalletEffect reads for the tab bar, so both must stay on one name. With
  // three tabs the transactions have a tab of their own, so the history card goes and the cap
  // nudge is shown instead.
  const hasThreeTabs = useFeatureFlag(featureToggleNames.plenzaCappingRewardsHomeToggle);
  // Bundles two requests. Its fetch.refresh reloads both the balance and the top-ups, while
  // retryTransit repeats the top-ups alone.
  const wallet = useMyZestcoinsEffect();
  const section = joinWithDelimiter([screenName, 'WalletTab', 'MyZestCoinsContent']);
  // With nothing expiring, expiryLines is empty and joins to an empty description, so the title
  // alone carries the message. The govWallet setting is compared with the text 'true'; a boolean
  // true would not show the card. A failed transit request replaces just its own section with an
  // error card, and the rest stays usable.
  return (
    <RefreshableScrollView apiEffect={wallet.fetch} contentContainerStyle={styles.page}>
      <BalanceCard balance={wallet.balance} screenName={section} />
      <NudgeCard
        icon={<RedHeart />}
        title={wallet.expiryTitle}
        description={wallet.expiryLines.join('\n')}
        appAnalyticsId={joinWithDelimiter([screenName, 'WalletTab', 'ZestCoinsExpiringStatus', 'InfoCard'])}
      />
      {hasThreeTabs ? (
        <CapExceededNudge
          screenName={joinWithDelimiter([screenName, 'WalletTab'])}
          rewardsCategoriesSummary={wallet.rewardsCategories}
        />
      ) : null}
      {AppConfig.govWallet === 'true' ? <CreditWalletCard screenName={section} /> : null}
      {wallet.hasTransitFailed ? (
        <ErrorView
          error={ErrorType.GENERIC}
          type={EmptyViewType.CARD}
          retry={wallet.retryTransit}
          screenName={joinWithDelimiter([section, 'TransitLink'])}
        />
      ) : (
        <TransitLinkSection transitLinks={wallet.transitLinks} screenName={section} />
      )}
      {hasThreeTabs ? null : (
        <HistoryCard screenName={joinWithDelimiter([screenName, 'WalletTab', 'TransactionHistory'])} />
      )}
    </RefreshableScrollView>
  );
}

/**
 * "contain" scales a picture into the fixed box without cropping it, whatever its proportions. The
 * accessibility flag keeps its colours when iOS inverts the screen.
 */
const CardPicture = ({source}: {source: ImageSourcePropType}) => (
  <Image source={source} style={styles.picture} resizeMode="contain" accessibilityIgnoresInvertColors />
);

/**
 * Used both beside the balance and as the icon of the expiry card, so a change of size shows in
 * both places.
 */
const RedHeart = () => (
  <Image
    source={icons.challengeProgressRedHeart}
    style={styles.heart}
    resizeMode="contain"
    accessibilityIgnoresInvertColors
  />
);

/**
 * The balance arrives as text with its separators already in place, so it is for display only and
 * unfit for arithmetic. While no total is known, the hook passes a formatted 0.
 */
function BalanceCard({balance, screenName}: {balance: string; screenName: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  return (
    <Card appAnalyticsId={screenName}>
      <ParaSmall weight={FontWeight.SemiBold} text={t('Global-Label-MyZestcoins')} />
      <View style={styles.balance}>
        <Header1 weight={FontWeight.ExtraBold} text={balance} />
        <RedHeart />
      </View>
      <View style={styles.divider} />
      <LinkMedButton
        text={t('MyRewards-CTA-RedeemNow')}
        appAnalyticsId={joinWithDelimiter([screenName, 'RedeemNow'])}
        onPress={() => navigate(Navigation.Catalogue)}
      />
    </Card>
  );
}

function CreditWalletCard({screenName}: {screenName: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // The link's id below extends this one, which ties a press on the link to its card.
  const appAnalyticsId = joinWithDelimiter([screenName, 'MvlCreditWalletSectionCard']);
  return (
    <NudgeCard
      icon={<CardPicture source={AppAssets.images.rewards.mvlCreditWallet} />}
      title={t('MyRewards-Card-MVLCreditsWallet-Title')}
      description={t('MyRewards-Card-MVLCredits-Desc')}
      link={{
        text: t('Global-CTA-UseNow'),
        onPress: () => navigate(Navigation.MvlCreditWallet),
        appAnalyticsId: joinWithDelimiter([appAnalyticsId, 'UseNowLink']),
      }}
      appAnalyticsId={appAnalyticsId}
    />
  );
}

/**
 * Unlike the cards above, this one gets a screenName that is already its own full id. It is used
 * unchanged for the card and extended only for the link.
 */
function HistoryCard({screenName}: {screenName: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // Read from the shared app state. The card only displays it: the link's handler navigates and
  // leaves the value alone.
  const hasNews = useAppState('rewardStatus');
  return (
    <NudgeCard
      icon={<CardPicture source={icons.transactionHistory} />}
      title={t('MyRewards-Card-TransactionHistory-Title')}
      label={hasNews ? <WarningBadge text={t('Global-CTA-Unread')} /> : undefined}
      link={{
        text: t('Global-CTA-ViewMore'),
        onPress: () => navigate(Navigation.ZCTransactionHistory),
        appAnalyticsId: joinWithDelimiter([screenName, 'ViewMoreLink']),
      }}
      appAnalyticsId={screenName}
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * The page's gap separates only cards that are rendered, so a card left out as null leaves no
 * double space. The balance row may wrap, which moves the heart to the next line when a long
 * amount or a large font needs the width.
 */
const styles = StyleSheet.create({
  page: {padding: medium, gap: medium},
  picture: {width: 40, height: 40},
  heart: {width: 34, height: 18},
  balance: {flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap'},
  divider: {height: 1, marginVertical: medium, backgroundColor: ColorName.LinenMedium},
});
