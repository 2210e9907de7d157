import {needData, needRecord} from '../api/answers';
import {AuthorizedHttpClient} from '../api/httpClient';

const address = (path: string) => () => new AuthorizedHttpClient().get<string>(path).then(needData);

/** Addresses that the back end hands out, most of them as the answer itself. */
export const helpUrlsApi = {
  fetchFrequentlyAskedQuestions: address('/frequently-asked-questions'),
  fetchPDRFrequentlyAskedQuestions: address('/frequently-asked-questions-pdr'),
  fetchNTVOFrequentlyAskedQuestions: address('/frequently-asked-questions-ntvo'),
  fetchFeedbackFormUrl: address('/submit-feedback-form-url'),
  fetchFormSgUrl: () =>
    new AuthorizedHttpClient().get<{url?: string}>('/request-help/form-sg-url').then(needRecord('url')),
};
