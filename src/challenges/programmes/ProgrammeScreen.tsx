/*
 * Lists programmes under three tabs and opens the one that is pressed. A single request fetches
 * them all, and programmesOf picks out those for the chosen tab, so switching tabs needs no
 * further call. The list is fetched again on a new day, and on return to the screen if the press
 * handler has marked it as outdated in the meantime.
 */
import React, {useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import type {ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {GeneralBadge} from '../../ui/cards/badges';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {PageTab} from '../../ui/tabs/PageTab';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {EmptyChallengesIllustration} from '../list/EmptyChallengesIllustration';
import {programmeOnPressHandler} from './openProgramme';
import {
  programmesApi,
  programmesOf,
  programStatusBadgeMap,
  ProgrammeTabs,
  statusOf,
  type ProgrammeTab,
} from './programme';
import {ProgrammeListCard} from './ProgrammeListCard';
import {ProgrammeType} from './vocabulary';

declare module '../../core/screenProps' {
  interface RouteParams {
    Programmes: {defaultSelectedTab?: string};
  }
}

const SCREEN_NAME = 'ProgrammeScreen';
/**
 * Asks for programmes that aren't recommended as well, which the tab for all of them needs. It is
 * defined outside the component, so each render passes the same object.
 */
const everything = {includeNotRecommended: 'true'} as const;

const {AllProgrammes, Joined, Recommended} = ProgrammeTabs;
/**
 * Translation keys for each tab. The first entry of empty is the title of the empty view and the
 * second, where there is one, its description. Being constant, they keep their exact key names as
 * types for t.
 */
const texts = {
  [AllProgrammes]: {
    label: 'Global-StatusLabel-All',
    description: 'Programmes-All-Desc',
    empty: ['Global-Empty-NoResultFound'],
  },
  [Joined]: {
    label: 'Global-StatusLabel-Joined',
    description: 'Programmes-Joined-Desc',
    empty: ['Global-Empty-NoJoinedProgrammes-Title', 'Global-Empty-NoEligibleProgrammes-Desc'],
  },
  [Recommended]: {
    label: 'Global-StatusLabel-Recommended',
    description: 'Programmes-Recommended-Desc',
    empty: ['Global-Empty-NoEligibleProgrammes-Title', 'Global-Empty-NoEligibleProgrammes-Desc'],
  },
} as const;
const tabs = [AllProgrammes, Joined, Recommended];
/**
 * Narrows a plain string to a tab. Both the route parameter and the tab bar's value arrive as
 * strings and pass through here, so an unknown one can't become the selected tab and leave texts
 * without an entry.
 */
const isTab = (tab?: string): tab is ProgrammeTab => tabs.some(known => known === tab);

/** All programmes, the user's own, and what would suit them. */
export function ProgrammeScreen({navigation, route}: ScreenProps<'Programmes'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {width} = useWindowDimensions();
  const usesBrowser = useFeatureFlag(featureToggleNames.useInAppBrowserRecommendationToggle);
  const wanted = route.params?.defaultSelectedTab;
  // The parameter counts at the first render alone. A later change to it doesn't move the user to
  // another tab, and an unknown or missing value opens the tab with all programmes.
  const [tab, setTab] = useState<ProgrammeTab>(isTab(wanted) ? wanted : AllProgrammes);
  const [programmes, fetch] = useGetApiEffect(programmesApi.fetchAllProgrammes, everything);

  // A ref and not state, because setting the mark changes nothing on the screen and shouldn't
  // cause a render.
  const isOutdated = useRef(false);
  // Given to programmeOnPressHandler, which can call it when what the user does makes this list
  // stale. It merely sets the mark; the request waits until the screen is in focus again.
  const refreshProgrammes = () => {
    isOutdated.current = true;
  };
  // Fetches again if the mark is set and then clears it, so one mark leads to one request. Coming
  // back without a mark keeps the list as it is.
  useRefocusEffect(() => {
    if (isOutdated.current) fetch.retry();
    isOutdated.current = false;
  });
  // This one doesn't depend on the mark: a new day is reason enough to fetch.
  useNewDayEffect(fetch.retry);

  const {description, empty} = texts[tab];
  // Empty until the first answer too, as missing data is treated as no programmes. The list below
  // adds the index to each key, so two entries with the same id still get different ones.
  const shown = programmesOf(tab, programmes ?? []);
  return (
    <Page
      title={t('Programmes-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <PageTab
        items={tabs.map(value => ({value, label: t(texts[value].label)}))}
        selectedValue={tab}
        onSelected={value => isTab(value) && setTab(value)}
        width={width}
        backgroundColor={ColorName.White}
        appAnalyticsId={SCREEN_NAME}
      />
      <RefreshableFlatList
        // Each tab begins at its top.
        key={tab}
        apiEffect={fetch}
        data={shown}
        keyExtractor={({id}, index) => `${id}-${index}`}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        emptyViewDetails={{
          show: !shown.length,
          icon: <EmptyChallengesIllustration />,
          title: t(empty[0]),
          description: empty[1] && t(empty[1]),
          screenName: 'ProgrammesScreen-EmptyProgramme',
        }}
        ListHeaderComponent={
          <ParaMed weight={FontWeight.SemiBold} text={t(description)} layout={styles.header} />
        }
        renderItem={({item}) => {
          // The status depends on the tab as well as on the programme. Without one, the card has
          // no badge.
          const status = statusOf(item, tab);
          // Part of the analytics id, which has just two forms: a programme of type CHALLENGES
          // ends in Challenge, and any other type in ExternalContent.
          const kind = item.type === ProgrammeType.CHALLENGES ? 'Challenge' : 'ExternalContent';
          return (
            <ProgrammeListCard
              item={item}
              badge={
                status ? (
                  <GeneralBadge
                    type={programStatusBadgeMap[status]}
                    text={t(`Global-StatusLabel-${status}`)}
                  />
                ) : null
              }
              onPress={() =>
                programmeOnPressHandler(item, navigation.navigate, usesBrowser, refreshProgrammes)
              }
              appAnalyticsId={`${SCREEN_NAME}-ProgramItem-${kind}`}
              appAnalyticsParams={{programmeId: item.id}}
            />
          );
        }}
      />
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);
const styles = StyleSheet.create({list: {padding: medium}, header: {marginBottom: medium}});
