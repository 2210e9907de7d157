/*
 * Lists the challenges on offer and opens the one that is pressed. The list comes from
 * challengeService through useGetApiEffect, whose second value goes to the list for its loading
 * and refreshing and also supplies the retry for a new day. Each item is drawn by ChallengeItem,
 * which knows nothing of navigation: the press comes back to open, where the next page is chosen.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BadgeType, GeneralBadge} from '../../ui/cards/badges';
import {CardDescription, CardTitle} from '../../ui/cards/cardParts';
import {ImageCard} from '../../ui/cards/imageCards';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {isActiveMember, type ChallengeListItem} from '../challenge';
import {challengeService} from '../challengeService';
import {EmptyChallengesIllustration} from './EmptyChallengesIllustration';

/**
 * The keys are status texts as the back end sends them, and they also end the translation keys:
 * JOINED gives Global-StatusLabel-JOINED. A new badge therefore needs an entry here and a text.
 */
const badges = {
  JOINED: BadgeType.Success,
  PENDING: BadgeType.Warning,
  WITHDRAWN: BadgeType.Error,
  ENDED: BadgeType.Info,
};
/**
 * A type guard: past it, a plain string may be used to look up a badge. A status without an entry
 * gives false, and the card then goes without a badge.
 */
const hasBadge = (status: string): status is keyof typeof badges => status in badges;

/** What the user can join. */
export function ChallengesScreen({navigation, route}: ScreenProps<'Challenges'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const [challenges, fetch] = useGetApiEffect(challengeService.fetchChallengesData);
  // With alsoOnReturn the list is also loaded when the user comes back, so a challenge joined
  // meanwhile can show its new status.
  useNewDayEffect(fetch.retry, {alsoOnReturn: true});

  const open = (challenge: ChallengeListItem) => {
    // The code is asked of those who aren't active members yet. With entryCodeRequired set, a
    // newcomer goes to the code page while a member goes straight to the details; without it
    // everyone goes to the details.
    const needsCode = challenge.entryCodeRequired && !isActiveMember(challenge);
    navigation.navigate(needsCode ? Navigation.ChallengeEntryCode : Navigation.ChallengeDetail, {
      challengeId: challenge.id,
    });
  };
  // Before the first answer there are no challenges, so the list gets an empty array and show is
  // already true. The list has the fetch as well, by which it can tell loading from an empty
  // answer.
  return (
    <Page
      title={t('Challenges-AppHeader')}
      screenName="ChallengesScreen"
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <RefreshableFlatList
        apiEffect={fetch}
        data={challenges ?? []}
        keyExtractor={({id}) => id}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        emptyViewDetails={{
          show: !challenges?.length,
          icon: <EmptyChallengesIllustration />,
          title: t('Global-Empty-NoEligibleChallenges'),
          screenName: 'ChallengesScreen',
        }}
        ListHeaderComponent={
          <ParaMed weight={FontWeight.SemiBold} text={t('Challenges-Desc')} layout={styles.header} />
        }
        renderItem={({item}) => <ChallengeItem challenge={item} onPress={() => open(item)} />}
      />
    </Page>
  );
}

/**
 * Name and picture frame are there for each challenge, the rest depends on the data: a missing
 * date range or tagline takes up no room, missing images become an empty source, and a missing
 * status counts as one without a badge.
 */
function ChallengeItem({challenge, onPress}: {challenge: ChallengeListItem; onPress: () => void}) {
  const {name, dateRange, tagline, statusText = '', fullThumbnailImageUrls} = challenge;
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <ImageCard
      behaviour={{onPress}}
      imageSource={fullThumbnailImageUrls ?? {}}
      imageWidth={88}
      imageHeight={110}
      appAnalyticsId="Challenges-Image-Card"
    >
      {hasBadge(statusText) ? (
        <View style={styles.badge}>
          <GeneralBadge type={badges[statusText]} text={t(`Global-StatusLabel-${statusText}`)} />
        </View>
      ) : null}
      <CardTitle text={name} />
      {dateRange ? (
        <ParaSmallest
          weight={FontWeight.ExtraBold}
          text={dateRange}
          color={defaultColor(ColorType.Base, 2)}
        />
      ) : null}
      {tagline ? <CardDescription text={tagline} /> : null}
    </ImageCard>
  );
}

const medium = defaultSpacing(SpacingType.Medium);
const styles = StyleSheet.create({
  list: {padding: medium},
  header: {marginBottom: medium},
  badge: {flexDirection: 'row'},
});
