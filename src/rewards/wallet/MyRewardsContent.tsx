/*
 * One request feeds the whole view: its answer is split into an expiring and an active group, and
 * each group that has entries becomes a section of the list. The request's handle goes to the list
 * for its refresh and loading states, and its retry also runs on refocus and on voucher news. The
 * section, not the voucher, tells a card which badge colour to use. A press on a card hands the
 * complete reward to the detail route, while the header leads to the history.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ErrorBadge, SuccessBadge} from '../../ui/cards/badges';
import {LogoCard} from '../../ui/cards/imageCards';
import {PageHeader} from '../../ui/page/PageHeader';
import {ItemSeparator, RefreshableSectionList} from '../../ui/states/RefreshableLists';
import {ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {walletApi, type WalletReward} from '../walletApi';
import {useVoucherReload} from './voucherList';

/** The vouchers that the user holds, those that expire soon first. */
export function MyRewardsContent({screenName}: {screenName: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const [rewards, fetch] = useGetApiEffect(walletApi.getActiveRewards);
  useRefocusEffect(fetch.retry);
  // Refocus can't catch a change that happens while this list stays in front, so the news triggers
  // the same retry.
  useVoucherReload(fetch.retry);

  // The fallbacks turn a missing answer into two empty lists. So isEmpty is also true before any
  // answer has come, and means only that there is nothing to list, not that the user holds no
  // voucher.
  const {expiringSoon = [], active = []} = rewards ?? {};
  const isEmpty = !expiringSoon.length && !active.length;
  // Array order is display order. The filter drops an empty group so that no heading with a count
  // of 0 appears: with 0 expiring and 3 active, only the active section is left, with count 3.
  const sections = [
    {
      title: t('MyRewards-Rewards-Heading-Expiring', {count: expiringSoon.length}),
      data: expiringSoon,
      isExpiring: true,
    },
    {title: t('MyRewards-Rewards-Heading-Active', {count: active.length}), data: active, isExpiring: false},
  ].filter(({data}) => data.length > 0);

  // Title and subtitle give way when the list is empty, because the empty view brings its own
  // texts, but the history button stays. The key joins id and index, so an id that occurs twice in
  // a section still gives two keys, such as "a-0" and "a-1".
  return (
    <View style={styles.tab}>
      <PageHeader
        title={isEmpty ? '' : t('MyRewards-Rewards-Title')}
        subtitle={isEmpty ? undefined : t('MyRewards-Rewards-Desc')}
        button={t('MyRewards-CTA-ViewHistory')}
        action={() => navigate(Navigation.RewardsHistory)}
        appAnalyticsId={joinWithDelimiter([screenName, 'RewardsTab'])}
        layout={styles.header}
      />
      <RefreshableSectionList
        apiEffect={fetch}
        emptyViewDetails={{
          show: isEmpty,
          icon: <Image source={AppAssets.images.rewards.emptyRewards} accessibilityIgnoresInvertColors />,
          title: t('MyRewards-Rewards-Empty-Title'),
          description: t('MyRewards-Rewards-Empty-Desc'),
          screenName: joinWithDelimiter([screenName, 'MyRewardsContent', 'EmptyView']),
        }}
        sections={sections}
        keyExtractor={({id}, index) => `${id}-${index}`}
        stickySectionHeadersEnabled={false}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        renderSectionHeader={({section}) => (
          <ParaLarge
            weight={FontWeight.ExtraBold}
            text={section.title}
            layout={styles.heading}
            accessibilityRole="heading"
          />
        )}
        renderItem={({item, section}) => (
          <VoucherCard
            reward={item}
            isExpiring={section.isExpiring}
            appAnalyticsId={joinWithDelimiter([screenName, 'MyRewardsContent', 'SectionList', 'LogoCard'])}
          />
        )}
      />
    </View>
  );
}

interface VoucherCardProps {
  reward: WalletReward;
  /**
   * Comes from the group that the back end put the voucher in. It isn't worked out from
   * expiryDate, which is display text and not meant for comparing.
   */
  isExpiring: boolean;
  appAnalyticsId: string;
}

function VoucherCard({reward, isExpiring, appAnalyticsId}: VoucherCardProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const {name, imageUrl, expiryDate, status} = reward;
  // Holds a component, not an element. The capital letter matters, since JSX would take a
  // lower-case name for a built-in tag.
  const StatusBadge = isExpiring ? ErrorBadge : SuccessBadge;
  // The wallet API checks vouchers for id and name only, so status can be missing in spite of its
  // type. The badge and the expiry line are each left out when their text is missing or empty.
  return (
    <LogoCard
      behaviour={{onPress: () => navigate(Navigation.RewardDetail, {reward})}}
      imageSource={{uri: imageUrl}}
      resizeMode="contain"
      badge={status ? <StatusBadge text={status} /> : undefined}
      title={name}
      description={expiryDate ? t('MyRewards-Rewards-Card-Label-Expiry', {date: expiryDate}) : undefined}
      appAnalyticsId={appAnalyticsId}
    />
  );
}

/**
 * Has to stand above the styles, which read it as soon as the module loads.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  tab: {flex: 1},
  header: {paddingHorizontal: medium, paddingTop: medium},
  list: {paddingHorizontal: medium},
  heading: {paddingVertical: defaultSpacing(SpacingType.Small)},
});
