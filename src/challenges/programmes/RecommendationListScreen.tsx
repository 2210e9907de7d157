import React, {useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import type {ScreenProps} from '../../core/screenProps';
import {pascalCase} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {RECOMMENDATION_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {PageTab} from '../../ui/tabs/PageTab';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {EmptyChallengesIllustration} from '../list/EmptyChallengesIllustration';
import {recommendationOnPressHandler} from './openProgramme';
import {programmesApi, RecommendedProgrammeType} from './programme';
import {ProgrammeListCard} from './ProgrammeListCard';

const SCREEN_NAME = 'RecommendationListScreen';

const tabs = [
  {value: 'All', label: 'JustForYou-TabLabel-All', description: 'JustForYou-All-Desc'},
  {value: 'Programmes', label: 'JustForYou-TabLabel-Programmes', description: 'JustForYou-Programmes-Desc'},
  {value: 'Resources', label: 'JustForYou-TabLabel-Resources', description: 'JustForYou-Resources-Desc'},
] as const;

/** Programmes and articles that would suit the user. */
export function RecommendationListScreen({navigation, route}: ScreenProps<'RecommendationsListScreen'>) {
  const {t} = useTranslation(RECOMMENDATION_MANAGEMENT);
  const {width} = useWindowDimensions();
  const usesBrowser = useFeatureFlag(featureToggleNames.useInAppBrowserRecommendationToggle);
  const encryptsId = useFeatureFlag(featureToggleNames.useEncryptedUserIdToggle);
  const [recommendations, fetch] = useGetApiEffect(programmesApi.fetchRecommendationData);
  const [selected, setSelected] = useState<string>('All');
  const tab = tabs.find(({value}) => value === selected)!;
  const shown = (recommendations ?? []).filter(
    ({type}) =>
      selected === 'All' || (selected === 'Resources') === (type === RecommendedProgrammeType.ARTICLE),
  );
  return (
    <Page title={t('RecommendedForYou-AppHeader')} screenName={SCREEN_NAME} route={route} hasOwnScrolling>
      <PageTab
        items={tabs.map(({value, label}) => ({value, label: t(label)}))}
        selectedValue={selected}
        onSelected={setSelected}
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

const medium = defaultSpacing(SpacingType.Medium);
const styles = StyleSheet.create({list: {padding: medium}, header: {marginBottom: medium}});
