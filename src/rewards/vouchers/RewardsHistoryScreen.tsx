/*
 * Lists the rewards that the wallet API reports as redeemed and opens a bottom modal with the
 * details of the one tapped. A tap stores the item and turns the modal on; cancelling only turns
 * it off. The modal content then chooses its lines by the reward's type and by whether there is a
 * serial number.
 */
import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {joinWithDelimiter} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoBadge} from '../../ui/cards/badges';
import {LogoCard} from '../../ui/cards/imageCards';
import {HeartIcon} from '../../ui/icons/marks';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {Page} from '../../ui/page/Page';
import {PageHeader} from '../../ui/page/PageHeader';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {Header3, ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {RewardsType} from '../vocabulary';
import {walletApi, type RewardHistoryItem} from '../walletApi';

const SCREEN_NAME = 'RewardsHistoryScreen';
/**
 * Common prefix for the analytics ids of the list's header and its items.
 */
const LIST = joinWithDelimiter([SCREEN_NAME, 'RewardsHistoryList']);

/** What the user has redeemed, with the details of each. */
export function RewardsHistoryScreen({route}: ScreenProps<'RewardsHistory'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Without data, transactions is undefined. The list then gets an empty array, and the empty
  // view's show flag is true just as it is for a history with no entries.
  const [transactions, fetch] = useGetApiEffect(walletApi.getRewardsHistory);
  const [selected, setSelected] = useState<RewardHistoryItem>();
  // Visibility is kept apart from the selection. Cancelling leaves the selected item in place, so
  // the modal's content doesn't turn to null at the moment it is dismissed.
  const [isShown, setIsShown] = useState(false);
  // A reward may lack a serial number, so the index is part of the list key: two such rewards get
  // "undefined-1" and "undefined-4" instead of clashing. The analytics receive a hash of the
  // serial number, or of "0" when there is none.
  return (
    <Page
      title={t('RewardsHistory-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      bottom={
        <BottomModal
          show={isShown}
          showCancelButton
          onCancel={() => setIsShown(false)}
          appAnalyticsId="RewardsHistoryScreenPopup"
        >
          {selected ? <RewardsHistoryModalContent transaction={selected} /> : null}
        </BottomModal>
      }
    >
      <RefreshableFlatList
        apiEffect={fetch}
        data={transactions ?? []}
        keyExtractor={({serialNumber}, index) => `${serialNumber}-${index}`}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        emptyViewDetails={{
          show: !transactions?.length,
          icon: <Image source={AppAssets.images.rewards.emptyRewards} accessibilityIgnoresInvertColors />,
          title: t('RewardsHistory-Empty-Title'),
          description: t('RewardsHistory-Empty-Desc'),
          screenName: SCREEN_NAME,
        }}
        ListHeaderComponent={
          <PageHeader
            title={t('RewardsHistory-AppHeader')}
            subtitle={t('RewardsHistory-Title')}
            appAnalyticsId={joinWithDelimiter([LIST, 'ListHeader'])}
            layout={styles.header}
          />
        }
        renderItem={({item}) => (
          <LogoCard
            behaviour={{
              onPress: () => {
                // The item is set before the modal is shown, so it can't open on the reward viewed
                // before.
                setSelected(item);
                setIsShown(true);
              },
            }}
            imageSource={{uri: item.imageUrl}}
            resizeMode="contain"
            badge={item.status ? <InfoBadge text={item.status} /> : undefined}
            title={item.name}
            description={item.redemptionDate}
            appAnalyticsId={joinWithDelimiter([LIST, 'Item'])}
            appAnalyticsParams={{serialNumber: sha256Hex(item.serialNumber || '0')}}
          />
        )}
      />
    </Page>
  );
}

/**
 * Third-party rewards show the coins spent, even if they have a serial number. Others show the
 * serial number, and when that is missing or empty, just the name and transaction id remain.
 */
function RewardsHistoryModalContent({transaction}: {transaction: RewardHistoryItem}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Zero coins are a real amount and appear as "0", since only null or undefined turns into an
  // empty text.
  const {name, transactionId, type, zestCoinsUsed, serialNumber} = transaction;
  return (
    <View style={styles.details}>
      <Header3 weight={FontWeight.ExtraBold} text={name} textAlign="center" />
      <Label text={t('Rewards-Label-TransactionID')} />
      <ParaMed weight={FontWeight.SemiBold} text={transactionId} />
      {type === RewardsType.THIRD_PARTY ? (
        <>
          <Label text={t('Rewards-Label-ZestcoinsRedeemed')} />
          <View style={styles.amount}>
            <ParaMed weight={FontWeight.SemiBold} text={String(zestCoinsUsed ?? '')} />
            <HeartIcon verticalAlignWith="ParaMed" />
          </View>
        </>
      ) : serialNumber ? (
        <>
          <Label text={t('Rewards-Label-SerialNumber')} />
          <ParaMed weight={FontWeight.SemiBold} text={serialNumber} />
        </>
      ) : null}
    </View>
  );
}

const Label = ({text}: {text: string}) => (
  <ParaSmallest
    weight={FontWeight.Regular}
    text={text}
    color={defaultColor(ColorType.Base, 2)}
    layout={styles.label}
  />
);

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  list: {padding: medium},
  header: {marginBottom: medium},
  details: {alignItems: 'center', padding: medium, paddingBottom: defaultSpacing(SpacingType.Largest)},
  label: {marginTop: medium, marginBottom: defaultSpacing(SpacingType.Small)},
  amount: {flexDirection: 'row', alignItems: 'center', gap: 4},
});
