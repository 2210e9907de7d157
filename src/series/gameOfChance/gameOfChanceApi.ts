import {needRecord} from '../../api/answers';
import {AuthorizedHttpClient} from '../../api/httpClient';

interface PlayResult {
  /** In Zestcoins. */
  reward?: {value: number};
}

const pathOf = (awardId: string) => `/game-of-chance/${encodeURIComponent(awardId)}`;

export const gameOfChanceApi = {
  playGOC: (awardId: string) =>
    new AuthorizedHttpClient('harmless').put<PlayResult>(`${pathOf(awardId)}/play`, {}).then(needRecord()),
  discardGOC: (awardId: string) =>
    new AuthorizedHttpClient('harmless').put<unknown>(`${pathOf(awardId)}/discard`, {}),
};
