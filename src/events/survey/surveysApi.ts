import {needRecord} from '../../api/answers';
import {tryOnce} from '../../api/attempts';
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

/** Nobody answers a survey twice: when the back end's word got lost, the survey itself knows. */
export const answerSurvey = (response: {id: string; answers: SurveyAnswers}) =>
  tryOnce<unknown>({
    wish: `answer survey ${response.id}`,
    send: () => surveysApi.postSurveyResponse(response),
    async findOut() {
      const {data} = await surveysApi.fetchSurveyDefinition(response.id);
      return data.alreadyResponded ? {data: null} : undefined;
    },
  });
