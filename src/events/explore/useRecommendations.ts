import {useState} from 'react';
import type {RecommendationCriteria} from '../../api/recommendationsApi';
import {useGenresRecommendationsEffect} from '../recommendations/useGenresRecommendationsEffect';

export interface Recommendations {
  isSurveyFilled: boolean;
  failedToFetchGenres: boolean;
  /** By what sessions are recommended; undefined until it is known. */
  criteria?: RecommendationCriteria;
  retry: () => void;
}

interface KnownRecommendations {
  isSurveyFilled?: boolean;
  failedToFetchGenres?: boolean;
  recommendationCriteria?: RecommendationCriteria;
}

/** Asks for what suits the user, unless whoever opened the page knew it. */
export function useRecommendations(known: KnownRecommendations): Recommendations {
  const [isAsking, setIsAsking] = useState(!known.recommendationCriteria);
  const {fetch, ...answer} = useGenresRecommendationsEffect(isAsking);
  // Once is enough, with or without an answer. Coming back to the page asks no more.
  if (isAsking && !fetch.isLoading) setIsAsking(false);

  const fetched = answer.recommendationCriteria ?? {};
  const criteria = Object.keys(fetched).length ? fetched : (known.recommendationCriteria ?? {});
  return {
    isSurveyFilled: (known.isSurveyFilled ?? true) && answer.isSurveyFilled,
    failedToFetchGenres: !!known.failedToFetchGenres || answer.failedToFetchGenres,
    criteria: fetch.isLoading ? undefined : criteria,
    retry: fetch.retry,
  };
}
