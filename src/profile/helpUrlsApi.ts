import {needData, needRecord} from '../api/answers';
import {client} from '../api/httpClient';

const address = (path: string) => () => client().get<string>(path).then(needData);

/** Addresses that the back end hands out, most of them as the answer itself. */
export const helpUrlsApi = {
  fetchFrequentlyAskedQuestions: address('/frequently-asked-questions'),
  fetchPDRFrequentlyAskedQuestions: address('/frequently-asked-questions-pdr'),
  fetchNTVOFrequentlyAskedQuestions: address('/frequently-asked-questions-ntvo'),
  fetchFeedbackFormUrl: address('/submit-feedback-form-url'),
  fetchFormSgUrl: () => client().get<{url?: string}>('/request-help/form-sg-url').then(needRecord('url')),
};
