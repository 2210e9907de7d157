import {needRecord} from '../../api/answers';
import {isBusinessRejection, SurveyErrorCodes} from '../../api/errorCodes';
import {client, harmlessly} from '../../api/httpClient';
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

const pathOf = (id: string) => `/surveys/${encodeURIComponent(id)}`;

export const surveysApi = {
  fetchDefaultSurveyId: () => client().get<{id: string}>('/surveys/default').then(needRecord('id')),
  async fetchSurveyDefinition(id: string) {
    const {data} = await client().get<SurveyDetail>(pathOf(id)).then(needRecord('survey'));
    const {survey} = data;
    return {data: {...data, survey: {...survey, definition: drawableSurvey(survey.definition ?? {})}}};
  },
  postSurveyResponse: ({id, answers}: {id: string; answers: SurveyAnswers}) =>
    harmlessly().post<unknown>(`${pathOf(id)}/responses`, answers),
};

const explained: readonly unknown[] = Object.values(SurveyErrorCodes);

/** Gives whether earlier answers stand, and not these: a survey may take them only once. */
export async function answerSurvey(response: {id: string; answers: SurveyAnswers}) {
  try {
    await surveysApi.postSurveyResponse(response);
    return {data: {hadAnswered: false}};
  } catch (failure) {
    if (!isBusinessRejection(failure) || explained.includes(failure.error.code)) throw failure;
    const {data} = await surveysApi.fetchSurveyDefinition(response.id);
    if (!data.alreadyResponded) throw failure;
    return {data: {hadAnswered: true}};
  }
}
