/*
 * Shows recommended genres as cards or, when there are none, says why and offers a way on.
 * `useGenresRecommendationsEffect` supplies the genres, the criteria and the state of the survey
 * and the fetch. The view is chosen in a fixed order: loading, then genres, then one of three
 * empty messages. Cards and the button below them both go through `explore` to the events screen.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import type {EventGenre, RecommendationCriteria} from '../../api/recommendationsApi';
import {AppAssets} from '../../assets/AppAssets';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {GenreCard} from '../../events/recommendations/GenreCard';
import {useGenresRecommendationsEffect} from '../../events/recommendations/useGenresRecommendationsEffect';
import {navigateToDefaultSurvey} from '../../events/survey/navigateToDefaultSurvey';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {MediumDefaultButton} from '../../ui/buttons/buttons';
import {EmptyView, EmptyViewType, type EmptyViewDetails} from '../../ui/states/EmptyView';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

/** The kinds of events that suit the user. */
export function RecommendedGenres({screenName}: {screenName: string}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {genres, recommendationCriteria, allGenreTemplate, ...recommendations} =
    useGenresRecommendationsEffect();
  const {fetch, isSurveyFilled, failedToFetchGenres} = recommendations;

  // The criteria are a parameter because the callers differ. A card replaces the list of genres
  // with its own, so a genre with the id 7 sends `genres: ['7']`, whereas the button for all
  // passes the criteria whole. The two flags tell the events screen how the recommendations came
  // about.
  const explore = (genre: EventGenre | undefined, criteria: RecommendationCriteria | undefined) =>
    navigation.navigate(Navigation.ExploreEvents, {
      genre,
      isSurveyFilled,
      failedToFetchGenres,
      recommendationCriteria: criteria,
    });

  if (fetch.isLoading)
    return (
      <View style={styles.loader}>
        <InlineLoader />
      </View>
    );
  // Genres at hand win over an unfilled survey and a failed fetch; those matter only when the list
  // is empty.
  if (genres.length) {
    return (
      <View style={styles.genres}>
        {genres.map((genre, index) => (
          <GenreCard
            key={genre.id}
            genre={genre}
            position={index}
            screenName={screenName}
            onPress={() => explore(genre, {...recommendationCriteria, genres: [String(genre.id)]})}
          />
        ))}
        {recommendations.showViewAllGenreButton ? (
          <MediumDefaultButton
            text={t('Home-Events-Tab-Recommended-ViewAll')}
            onPress={() => explore(allGenreTemplate, recommendationCriteria)}
            appAnalyticsId={`${screenName}-ViewAllRecommendedEvents`}
          />
        ) : null}
      </View>
    );
  }
  // Finds the reason for the empty list; the first that applies counts.
  const nothing = (): EmptyViewDetails => {
    // The survey goes before the error: if it isn't filled in and the fetch failed as well, the
    // user is asked for the survey and gets no retry.
    if (!isSurveyFilled) {
      return {
        title: t('Home-Events-Tab-NoSurvey-Title'),
        description: t('Home-Events-Tab-NoSurvey-Desc'),
        actionText: t('Home-Events-Tab-NoSurvey-ActionText'),
        action: () => void navigateToDefaultSurvey(),
      };
    }
    if (fetch.isError) {
      return {
        title: t('Home-Events-Tab-Generic-Title'),
        actionText: t('Home-Events-Tab-Generic-ActionText'),
        action: fetch.retry,
      };
    }
    // The survey is filled in and no error is known, so there is simply nothing to recommend. The
    // events screen gets the criteria alone, without a genre or the flags that `explore` adds.
    return {
      title: t('Home-Events-Tab-Empty-Title'),
      actionText: t('Home-Events-Tab-Empty-ActionText'),
      action: () => navigation.navigate(Navigation.ExploreEvents, {recommendationCriteria}),
    };
  };
  // The details are spread first, so the props after them would win over any of the same name.
  // Only the survey's message has a description.
  return (
    <EmptyView
      {...nothing()}
      type={EmptyViewType.SECTION}
      icon={<Image source={AppAssets.images.event.emptyRecommendation} style={styles.picture} />}
      descLayout={{weight: FontWeight.Regular}}
      screenName={`${screenName}-EmptyView`}
    />
  );
}

const styles = StyleSheet.create({
  loader: {minHeight: 120, justifyContent: 'center'},
  genres: {gap: defaultSpacing(SpacingType.Small), marginTop: defaultSpacing(SpacingType.Medium)},
  picture: {width: 120, height: 120},
});
