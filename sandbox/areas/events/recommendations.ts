// What people like, by the survey that asks them.
import type {GenreRecommendations} from '../../../src/api/recommendationsApi';
import {signedIn, type Handlers} from '../../calls/calls';
import {ok, refuse} from '../../calls/http';
import {pictureUrl} from '../../calls/pages';
import {perPerson} from '../../state/perPerson';
import {genres} from './programme';

/** The genres that a person has chosen; null before the survey. */
export const preferencesOf = perPerson<{genres: string[] | null}>((_world, {hasHistory, id}) => ({
  genres: !hasHistory || id === 'irma' ? null : id === 'mei' ? ['dance'] : ['family', 'calm', 'dance'],
}));

export const recommendationHandlers: Handlers = {
  'GET /recommendations/genres': signedIn(call => {
    // Renamed, because `genres` here is the imported list that gets filtered below.
    const {genres: chosen} = preferencesOf(call);
    // Only null is refused. An empty choice passes and gets an answer with no genres but with the
    // template for all.
    if (!chosen) return refuse({code: 'USER_PREFERENCE_NOT_FOUND', message: 'The survey is waiting'});
    const pictureOf = (name: string) => ({imageUri: pictureUrl(call.world, name)});
    // Filtering the full list gives its order and not the order of the choice: family, calm, dance
    // goes out as calm, dance, family. A chosen id that the list lacks drops out silently, though
    // the criteria still repeat it.
    const answer: GenreRecommendations = {
      genres: genres
        .filter(({id}) => chosen.includes(id))
        .map(({picture, ...genre}) => ({...genre, ...pictureOf(picture)})),
      recommendationCriteria: {genres: chosen},
      allGenreTemplate: {
        id: 'all',
        title: 'All for you',
        description: 'Everything that suits you',
        ...pictureOf('event-strong-big'),
      },
    };
    return ok(answer);
  }),
};
