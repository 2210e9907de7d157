import {useRefocusEffect} from '../../core/useRefocusEffect';
import {GenreErrorCodes, isBusinessRejection, type ApiErrorBody} from '../../api/errorCodes';
import {recommendationsApi} from '../../api/recommendationsApi';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {BannerNotification} from '../../ui/overlays/banners';

const lacksSurvey = (refusal: unknown) =>
  (refusal as ApiErrorBody | null)?.code === GenreErrorCodes.USER_PREFERENCE_NOT_FOUND;

/** The genres that suit the user. They come from a survey, which may still be waiting. */
export function useGenresRecommendationsEffect(autoFetch = true) {
  const [answer, fetch] = useGetApiEffect(
    recommendationsApi.fetchGenreRecommendations,
    undefined,
    {autoFetch},
    failure => {
      if (isBusinessRejection(failure) && lacksSurvey(failure.error)) return;
      BannerNotification.genericError('Global-Notification-Error-Recommendation');
    },
  );
  useRefocusEffect(() => {
    // What is shown may stay meanwhile; a failure may not.
    if (autoFetch) (fetch.isError ? fetch.retry : fetch.refresh)();
  });
  const {genres = [], recommendationCriteria, allGenreTemplate} = answer ?? {};
  return {
    genres,
    recommendationCriteria,
    allGenreTemplate,
    showViewAllGenreButton: genres.length > 1,
    isSurveyFilled: !(fetch.isError && lacksSurvey(fetch.errorDetails)),
    failedToFetchGenres: fetch.isError || fetch.isRefreshingError,
    fetch,
  };
}
