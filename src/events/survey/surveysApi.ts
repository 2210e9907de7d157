import {needData} from '../../api/answers';
import {InternalServerError} from '../../api/errors';
import {AuthorizedHttpClient} from '../../api/httpClient';

export interface SurveyDetail {
  survey: {
    id: string;
    /** "Live" while it takes answers. */
    status: string;
    /** As SurveyJS wants it. */
    definition: object;
  };
  alreadyResponded?: boolean;
}

/** What was answered, by the questions' names. */
export type SurveyAnswers = Record<string, unknown>;

const client = () => new AuthorizedHttpClient();
const pathOf = (id: string) => `/surveys/${encodeURIComponent(id)}`;

export const surveysApi = {
  fetchDefaultSurveyId: () => client().get<{id: string}>('/surveys/default').then(needData),
  async fetchSurveyDefinition(id: string) {
    const answer = await client().get<SurveyDetail>(pathOf(id)).then(needData);
    if (!answer.data.survey) throw new InternalServerError('The answer holds no survey');
    return answer;
  },
  postSurveyResponse: ({id, answers}: {id: string; answers: SurveyAnswers}) =>
    client().post<unknown>(`${pathOf(id)}/responses`, answers),
};
