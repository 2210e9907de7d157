/*
 * Shows the credit wallet: balance, credit that expires, how to use it, and ways to the history,
 * the merchants and the terms. One request for the account feeds the whole page and is repeated
 * when the screen gets the focus back. The button for paying stands outside the scrolling part and
 * is enabled by that same account, whose balance it hands to the scanner. Nothing of the account
 * is drawn before it has arrived.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {BIG_DATE, convertToDefaultZoneWithFormat} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {currencyFormat, joinWithDelimiter, pascalCase} from '../../core/text';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, LinkMedButton} from '../../ui/buttons/buttons';
import {InfoCard} from '../../ui/cards/Card';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {BulletLines} from '../../ui/text/BulletLines';
import {Header1, ParaLarge, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {creditApi, type MvlCreditAccount} from './creditApi';

const SCREEN_NAME = 'MvlCreditWalletScreen';
const CONTENT = joinWithDelimiter([SCREEN_NAME, 'MVLCreditContent']);

/**
 * An empty date gives an empty text and is never handed to the formatter.
 */
const shownDate = (date: string) => (date ? convertToDefaultZoneWithFormat(date, BIG_DATE) : '');

export function MvlCreditWalletScreen({navigation, route}: ScreenProps<'MvlCreditWallet'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const [account, fetch] = useGetApiEffect(creditApi.getMvlCreditAccountDetails);
  // A payment, or a top-up, may lie in between.
  useRefocusEffect(fetch.retry);
  // All conditions must hold: no request is running, the account is there and activated, and
  // something is left to spend. An activated wallet with a balance of 5 can pay, but not while it
  // is being loaded again, when that 5 may be out of date; with a balance of 0 it can't pay at
  // all.
  const canPay = !fetch.isLoading && !!account?.isActivated && account.balance > 0;
  return (
    <Page
      title={t('MyRewards-Card-MVLCreditsWallet-Title')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
    >
      <RefreshableScrollView apiEffect={fetch} layout={styles.room} contentContainerStyle={styles.content}>
        {account ? <Account account={account} navigate={navigation.navigate} /> : null}
      </RefreshableScrollView>
      {/* Also while the wallet can't be had: it is what people have come for. */}
      <LargePrimaryButton
        text={t('MvlCreditWallet-Button-ScanQrCodeToPay')}
        accessibilityText="Scan QR code to pay"
        appAnalyticsId={`${SCREEN_NAME}-ScanQRToPay`}
        disabled={!canPay}
        onPress={() => navigation.navigate(Navigation.ScanGovWalletQRScreen, {balance: account?.balance})}
      />
    </Page>
  );
}

/**
 * Takes the type of `navigate` from the screen's own props, so that route names and parameters
 * stay checked in here too.
 */
interface AccountProps {
  account: MvlCreditAccount;
  navigate: ScreenProps<'MvlCreditWallet'>['navigation']['navigate'];
}

/**
 * A wallet that isn't activated shows "-" in place of a balance, no date of its last update and no
 * card about expiring credit, since figures would suggest that there is credit to use. The
 * history, the instructions and the terms stay within reach either way. The link to the merchants
 * appears only with a `catalogueId`, because their list is requested by it; the id is made a
 * string to fit that route's parameter.
 */
function Account({account, navigate}: AccountProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {isActivated, catalogueId, howToUse, termsOfUse} = account;
  return (
    <>
      <PageHeader
        title={account.name}
        subtitle={account.highlights}
        appAnalyticsId={joinWithDelimiter([CONTENT, 'PageHeader'])}
      />
      <InfoCard appAnalyticsId={joinWithDelimiter([CONTENT, 'AvailableBalanceCard'])} layout={styles.balance}>
        <ParaLarge
          weight={FontWeight.ExtraBold}
          text={t('MvlCreditWallet-Label-AvailableBalance')}
          textAlign="center"
        />
        <Header1
          weight={FontWeight.ExtraBold}
          text={isActivated ? currencyFormat(account.balance) : '-'}
          textAlign="center"
        />
        <ParaMed
          weight={FontWeight.SemiBold}
          color={ColorName.LinenDark}
          textAlign="center"
          text={`${t('MvlCreditWallet-Label-LastUpdateOn')}${isActivated ? shownDate(account.dateModified) : ''}`}
        />
        <View style={styles.line} />
        <LinkMedButton
          text={t('MvlCreditWallet-Label-ViewTransactionHistory')}
          appAnalyticsId={joinWithDelimiter([CONTENT, 'TransactionHistory', 'View'])}
          onPress={() => navigate(Navigation.MvlCreditTransactionHistory)}
        />
      </InfoCard>
      {isActivated ? <ExpiringCredit account={account} /> : null}
      <ParaLarge
        weight={FontWeight.ExtraBold}
        text={t('Rewards-Heading-HowToUse')}
        accessibilityRole="heading"
      />
      <BulletLines
        text={howToUse ?? ''}
        afterFirst={
          catalogueId ? (
            <LinkMedButton
              text={t('MvlCreditWallet-Label-ViewParticipatingMerchantsLocations')}
              appAnalyticsId={`${SCREEN_NAME}-ParticipantMerchantsLocations-View`}
              layout={styles.link}
              onPress={() => navigate(Navigation.MvlCreditMerchants, {catalogueItemId: String(catalogueId)})}
            />
          ) : null
        }
      />
      <LinkMedButton
        text={t('MvlCreditWallet-Label-ViewTermsAndConditions')}
        appAnalyticsId={`${SCREEN_NAME}-TNC-View`}
        layout={styles.link}
        onPress={() => navigate(Navigation.MvlCreditTermsScreen, {termsOfUse})}
      />
    </>
  );
}

/**
 * The title gives the sum of what expires, and the description one line for each entry with its
 * own amount and date. Without a list the title says that nothing expires yet, and the description
 * is empty.
 */
function ExpiringCredit({account: {expiringCredits}}: {account: MvlCreditAccount}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // A missing amount counts as 0, since adding undefined would turn the whole sum into NaN.
  // Entries of 5, none and 2.5 make 7.5.
  const total = (expiringCredits ?? []).reduce((sum, {amount = 0}) => sum + amount, 0);
  const title = expiringCredits
    ? t('MvlCreditWallet-Label-ExpiringSoon', {amount: currencyFormat(total)})
    : t('MvlCreditWallet-Label-NoCredit$ExpiringYet');
  // Uses the same default as the sum, so that the amounts on the lines add up to the one in the
  // title.
  const lines = (expiringCredits ?? []).map(({amount = 0, expiryDate}) =>
    t('MvlCreditWallet-Label-ExpiringOn', {amount: currencyFormat(amount), date: shownDate(expiryDate)}),
  );
  return (
    <NudgeCard
      icon={
        <Image
          source={AppAssets.images.rewards.mvlCreditWallet}
          style={styles.picture}
          resizeMode="contain"
          accessibilityIgnoresInvertColors
        />
      }
      title={title}
      description={lines.join('\n')}
      appAnalyticsId={joinWithDelimiter([CONTENT, pascalCase(title), 'Card'])}
    />
  );
}

/**
 * Worked out once when the module loads, and shared by the padding and the gap of the scrolling
 * content.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {flex: 1},
  content: {flexGrow: 1, padding: medium, gap: medium},
  balance: {alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  line: {alignSelf: 'stretch', height: 1, backgroundColor: ColorName.LinenMedium},
  link: {alignSelf: 'flex-start'},
  picture: {width: 40, height: 40},
});
