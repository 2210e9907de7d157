// What the back end recommends to the user, going by the survey about their likes.
import {itemsWith} from './answers';
import {client} from './httpClient';

export interface EventGenre {
  id: string;
  title: string;
  description: string;
  imageUri: string;
}

export interface RecommendationCriteria {
  /** Ids. */
  genres?: string[];
  [criterion: string]: unknown;
}

export interface GenreRecommendations {
  genres?: EventGenre[];
  /** Handed back with a search as it is. */
  recommendationCriteria?: RecommendationCriteria;
  /** Stands for all of the genres together. */
  allGenreTemplate?: EventGenre;
}

export const recommendationsApi = {
  async fetchGenreRecommendations() {
    const {data} = await client().get<GenreRecommendations | null>('recommendations/genres');
    return {data: data && {...data, genres: itemsWith(data.genres, 'id', 'title')}};
  },
};
