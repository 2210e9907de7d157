import {AuthorizedHttpClient} from '../../api/httpClient';
import {progressApi} from './progressApi';

const {fetchChallengeProgressV2, fetchChallengeProgressHistory, fetchChallengeProgressNtvo} = progressApi;

const card = {type: 'InfoCard', config: {title: 'A'}};
const cards = {value: 'a', series: [null, card, {config: {}}]};
const cardsLeft = {value: 'a', label: '', series: [card]};

test.each<[string, (challengeId: string) => Promise<object>, answer: object, left: object]>([
  [
    'a page of cards',
    fetchChallengeProgressV2,
    {visualization: {tabs: [null, cards, {value: 'b'}]}},
    {visualization: {tabs: [cardsLeft, {value: 'b', label: '', series: []}]}},
  ],
  [
    'a leaderboard',
    fetchChallengeProgressV2,
    {visualization: {type: 'Leaderboard', tabs: [{value: 't', activities: [null, cards]}, {value: 'u'}]}},
    {
      visualization: {
        type: 'Leaderboard',
        tabs: [
          {value: 't', label: '', activities: [cardsLeft]},
          {value: 'u', label: '', activities: []},
        ],
      },
    },
  ],
  ['a history', fetchChallengeProgressHistory, {tabs: [cards]}, {tabs: [cardsLeft]}],
  [
    'a passport',
    fetchChallengeProgressNtvo,
    {metric: {food: null, drink: {total: 1, stampsData: [null, {number: 2}]}, grocery: {total: 0}}},
    {metric: {drink: {total: 1, stampsData: [{number: 2}]}, grocery: {total: 0, stampsData: []}}},
  ],
])('what is odd in %s costs itself', async (_page, fetch, answer, left) => {
  jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValue({data: answer});
  expect(await fetch('c')).toEqual({data: left});
});
