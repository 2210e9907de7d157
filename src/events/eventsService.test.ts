/*
 * Feeds damaged answers through the API modules with the HTTP methods replaced, and checks that
 * null items are dropped and missing lists become empty, while a session without its core records
 * is refused.
 */
import {AuthorizedHttpClient} from '../api/httpClient';
import {recommendationsApi} from '../api/recommendationsApi';
import {eventsApi} from './eventsService';

/**
 * Patching the prototype reaches whichever instance a call uses. A later call replaces the earlier
 * answer, for both methods at once.
 */
const answerWith = (data: unknown) => {
  jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValue({data});
  jest.spyOn(AuthorizedHttpClient.prototype, 'post').mockResolvedValue({data});
};
const fetchDetail = async () =>
  (await eventsApi.fetchEventSessionDetailInfo({eventId: 'swim', sessionId: '1'})).data;

test('missing lists and odd items cost neither the page of a session nor the result of a booking', async () => {
  // `event` and `programme` have to be there, or the whole answer is refused.
  const eventSessionDetail = {id: '1', event: {id: 'swim'}, programme: {name: 'Family'}};
  const kit = {dependentId: '1'};
  answerWith({
    eventSessionDetail: {...eventSessionDetail, dependentsWithConflictExcludingRegistered: null},
    userDependents: {dependents: [null, kit]},
    dependentRegistrations: null,
    upcomingSessions: [null, {id: '1', dependentsWithConflict: null}],
  });
  expect(await fetchDetail()).toEqual({
    eventSessionDetail: {...eventSessionDetail, dependentsWithConflictExcludingRegistered: []},
    userDependents: {dependents: [kit]},
    dependentRegistrations: [],
    upcomingSessions: [{id: '1', dependentsWithConflict: []}],
  });
  // Lists can be mended, but a detail without `event` and `programme` leaves nothing to show, so
  // the call rejects.
  answerWith({eventSessionDetail: {id: '1'}});
  await expect(fetchDetail()).rejects.toThrow();

  answerWith({allSessionsBooked: true, results: [null, {id: '1'}]});
  const booking = {eventId: 'swim', sessionIds: ['1'], dependentIds: [], source: 'tavr'};
  expect((await eventsApi.registerSessions(booking)).data.results).toEqual([{id: '1'}]);

  // The recommendations get the same treatment: the null goes, the sound genre stays untouched.
  const calm = {id: 'calm', title: 'Calm and supple'};
  answerWith({genres: [null, calm]});
  expect((await recommendationsApi.fetchGenreRecommendations()).data?.genres).toEqual([calm]);
});
