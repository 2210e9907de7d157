import {needRecord} from '../../api/answers';
import {AuthorizedHttpClient} from '../../api/httpClient';
import {drawableSurvey} from '../../api/surveyDefinition';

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
  fetchDefaultSurveyId: () => client().get<{id: string}>('/surveys/default').then(needRecord('id')),
  async fetchSurveyDefinition(id: string) {
    const {data} = await client().get<SurveyDetail>(pathOf(id)).then(needRecord('survey'));
    const {survey} = data;
    return {data: {...data, survey: {...survey, definition: drawableSurvey(survey.definition ?? {})}}};
  },
  postSurveyResponse: ({id, answers}: {id: string; answers: SurveyAnswers}) =>
    client().post<unknown>(`${pathOf(id)}/responses`, answers),
};
