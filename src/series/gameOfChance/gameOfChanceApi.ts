/*
 * Sends the two requests that use up an award, to play it or to give it up.
 */
import {needRecord} from '../../api/answers';
import {harmlessly} from '../../api/httpClient';

interface PlayResult {
  /** In Zestcoins. */
  reward?: {value: number};
}

/**
 * Encoded, so that an id with a slash stays one path segment.
 */
const pathOf = (awardId: string) => `/game-of-chance/${encodeURIComponent(awardId)}`;

export const gameOfChanceApi = {
  playGOC: (awardId: string) =>
    harmlessly()
      .put<PlayResult>(`${pathOf(awardId)}/play`, {})
      .then(needRecord()),
  discardGOC: (awardId: string) => harmlessly().put<unknown>(`${pathOf(awardId)}/discard`, {}),
};
