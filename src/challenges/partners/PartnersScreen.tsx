/*
 * Lists the partners and opens the detail page of the one that is pressed. usePartnerListEffect
 * supplies the data together with the fetch state, which the list takes for its refreshing. Each
 * row is drawn by PartnerListItem, which adds a badge for a linked partner and a last day for one
 * whose partnership is about to end or has ended.
 */
import React, {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {PARTNER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SuccessBadge} from '../../ui/cards/badges';
import {CardTitle} from '../../ui/cards/cardParts';
import {ImageCard} from '../../ui/cards/imageCards';
import {Page} from '../../ui/page/Page';
import {EmptyView} from '../../ui/states/EmptyView';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {EmptyChallengesIllustration} from '../list/EmptyChallengesIllustration';
import {lastDayOf} from './partnerRules';
import {fetchPartners, type Partner} from './partnersApi';

/**
 * Also the prefix of the analytics ids below, so a change here renames those events too.
 */
const SCREEN_NAME = 'PartnerListScreen';

export function PartnersScreen({navigation, route}: ScreenProps<'PartnerList'>) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  const {partners, fetch} = usePartnerListEffect();
  // Both names travel along with the id because linking needs them: displayName goes into the
  // messages to the user, keyName into the request for login details and the matching of return
  // links.
  const open = ({id, displayName, keyName}: Partner) =>
    navigation.navigate(Navigation.PartnerDetail, {
      partnerId: id,
      partnerDisplayName: displayName,
      partnerKeyName: keyName,
    });
  return (
    <Page
      title={t('Partners-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <RefreshableFlatList
        apiEffect={fetch}
        data={partners}
        keyExtractor={({id}) => id}
        renderItem={({item}) => <PartnerListItem partner={item} onPress={() => open(item)} />}
        ItemSeparatorComponent={ItemSeparator}
        ListHeaderComponent={
          <ParaMed weight={FontWeight.SemiBold} text={t('Partners-Desc')} layout={styles.intro} />
        }
        ListEmptyComponent={
          <EmptyView
            icon={<EmptyChallengesIllustration />}
            title={t('Partners-Empty-Title')}
            screenName={`${SCREEN_NAME}-EmptyView`}
          />
        }
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

/**
 * Loads the partners and loads them again when the screen regains focus. Without that, a partner
 * linked on a page further on would still appear here without its badge.
 */
export function usePartnerListEffect() {
  const [partners, fetch] = useGetApiEffect(fetchPartners);
  useRefocusEffect(fetch.retry);
  return {partners, fetch};
}

function PartnerListItem({partner, onPress}: {partner: Partner; onPress: () => void}) {
  const {t} = useTranslation(PARTNER_MANAGEMENT);
  // Date.now is passed uncalled, so React runs it once, at the first render. Later renders of the
  // row keep that same moment, and the last day can't change between them.
  const [now] = useState(Date.now);
  // Undefined unless the end is at most 30 days away or already past. With now at 1 December, an
  // end on 11 December gives a text, while one on 15 January, or no date at all, gives none and
  // the line is left out.
  const lastDay = lastDayOf(partner.deactivationDate, now);
  return (
    <ImageCard
      behaviour={{onPress}}
      imageSource={{uri: partner.thumbnailImageUrl}}
      imageWidth={88}
      imageHeight={110}
      cardContentStyle={styles.texts}
      appAnalyticsId={`${SCREEN_NAME}-PartnerListItem`}
      appAnalyticsParams={{partnerId: sha256Hex(partner.id)}}
    >
      {partner.isLinked ? <SuccessBadge text={t('Global-StatusLabel-Linked')} layout={styles.badge} /> : null}
      <CardTitle text={partner.name} />
      {lastDay ? (
        <ParaSmallest
          weight={FontWeight.ExtraBold}
          color={ColorName.LinenDark}
          text={`${t('Global-Label-ValidUpTo')} ${lastDay}`}
        />
      ) : null}
      {partner.tagline ? <ParaSmall weight={FontWeight.SemiBold} text={partner.tagline} /> : null}
    </ImageCard>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  list: {padding: medium},
  intro: {marginBottom: medium},
  texts: {gap: defaultSpacing(SpacingType.Smallest)},
  badge: {alignSelf: 'flex-start'},
});
