/*
 * Shows a tabbed, refreshable list of what is recommended to the user and opens an item on tap.
 * The whole list is fetched once through useGetApiEffect; the chosen tab is local state that
 * filters it in memory, so changing tabs sends no request. A tab object carries its label, its
 * heading and the item types it lets through, which keeps the bar, the header and the filter in
 * step. A tap goes to recommendationOnPressHandler together with two feature flags read here,
 * since a plain function can't call hooks.
 */
import React, {useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import type {ScreenProps} from '../../core/screenProps';
import {pascalCase} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {RECOMMENDATION_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {PageTab} from '../../ui/tabs/PageTab';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {EmptyChallengesIllustration} from '../list/EmptyChallengesIllustration';
import {recommendationOnPressHandler} from './openProgramme';
import {programmesApi} from './programme';
import {ProgrammeListCard} from './ProgrammeListCard';
import {ProgrammeType, RecommendedProgrammeType} from './vocabulary';

/**
 * Serves both as the page's screen name and as the analytics id of the tab bar.
 */
const SCREEN_NAME = 'RecommendationListScreen';

/**
 * The label and description are translation keys, not texts: the list of tabs is built once at
 * module load, and t only exists while the component renders.
 */
interface RecommendationTab {
  value: string;
  label: TextKey<typeof RECOMMENDATION_MANAGEMENT>;
  description: TextKey<typeof RECOMMENDATION_MANAGEMENT>;
  /** Everything without them. */
  types?: string[];
}
/**
 * Kept apart from the list below because it is also the initial tab and the fallback when a chosen
 * value matches no tab.
 */
const everything: RecommendationTab = {
  value: 'AllRecommendations',
  label: 'JustForYou-TabLabel-All',
  description: 'JustForYou-All-Desc',
};
/**
 * The types must be spelled as the back end sends them, since the filter compares exact strings.
 * An item of type "Article" is listed under the first and the last tab, one of type "SERIES" under
 * the first two. A type that neither list names still shows under the first tab.
 */
const tabs: RecommendationTab[] = [
  everything,
  {
    value: 'Programmes',
    label: 'JustForYou-TabLabel-Programmes',
    description: 'JustForYou-Programmes-Desc',
    types: Object.values(ProgrammeType),
  },
  {
    value: 'Resources',
    label: 'JustForYou-TabLabel-Resources',
    description: 'JustForYou-Resources-Desc',
    types: [RecommendedProgrammeType.ARTICLE],
  },
];

/** Programmes and articles that would suit the user. */
export function RecommendationListScreen({navigation, route}: ScreenProps<'RecommendationsListScreen'>) {
  const {t} = useTranslation(RECOMMENDATION_MANAGEMENT);
  const {width} = useWindowDimensions();
  const usesBrowser = useFeatureFlag(featureToggleNames.useInAppBrowserRecommendationToggle);
  const encryptsId = useFeatureFlag(featureToggleNames.useEncryptedUserIdToggle);
  // The bare function is handed over, so its reference is the same on each render. The second
  // value is the fetch state that the list below uses for pulling to refresh.
  const [recommendations, fetch] = useGetApiEffect(programmesApi.fetchRecommendationData);
  const [tab, setTab] = useState(everything);
  // Before the first answer the data is nullish and becomes an empty list, so the filter and the
  // length check below need no guard. The result is derived on each render rather than stored, so
  // it can't lag behind a new answer or another tab.
  const shown = (recommendations ?? []).filter(({type}) => !tab.types || tab.types.includes(type));
  return (
    <Page
      title={t('RecommendedForYou-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <PageTab
        items={tabs.map(({value, label}) => ({value, label: t(label)}))}
        selectedValue={tab.value}
        onSelected={chosen => setTab(tabs.find(({value}) => value === chosen) ?? everything)}
        width={width}
        backgroundColor={ColorName.White}
        appAnalyticsId={SCREEN_NAME}
      />
      <RefreshableFlatList
        apiEffect={fetch}
        data={shown}
        keyExtractor={({id}, index) => `${id}-${index}`}
        ItemSeparatorComponent={ItemSeparator}
        contentContainerStyle={styles.list}
        emptyViewDetails={{
          show: !shown.length,
          icon: <EmptyChallengesIllustration />,
          title: t('JustForYou-Empty-Title'),
          screenName: 'RecommendationList-EmptyRecommendation',
        }}
        ListHeaderComponent={
          <ParaMed weight={FontWeight.SemiBold} text={t(tab.description)} layout={styles.header} />
        }
        renderItem={({item}) => (
          <ProgrammeListCard
            item={item}
            onPress={() => recommendationOnPressHandler(item, navigation.navigate, usesBrowser, encryptsId)}
            appAnalyticsId="RecommendationList-RecommendationItem"
            appAnalyticsParams={{
              recommendedProgrammeId: item.id,
              type: pascalCase(item.type),
              partnerProgrammeType: item.partnerProgrammeType,
            }}
          />
        )}
      />
    </Page>
  );
}

/**
 * Declared after the component, which is fine as it is read only when the component renders, after
 * the module has loaded.
 */
const medium = defaultSpacing(SpacingType.Medium);
const styles = StyleSheet.create({list: {padding: medium}, header: {marginBottom: medium}});
