import {needRecord} from '../../api/answers';
import {client} from '../../api/httpClient';
import {drawableSurvey} from '../../api/surveyDefinition';

/** A question of SurveyJS, with the fields that quizzes add. */
export interface QuizQuestion {
  name: string;
  type?: string;
  title?: string;
  isRequired?: boolean;
  /** One value, a list, or for a matrix the column of each row. */
  correctAnswer?: unknown;
  tipText?: string;
  labelTrue?: string;
  labelFalse?: string;
  [field: string]: unknown;
}

/** Goes to SurveyJS as it stands. */
export interface QuizDefinition {
  pages?: {elements?: QuizQuestion[]; [field: string]: unknown}[];
  [field: string]: unknown;
}

/** The answers by the questions' names; those not answered are missing. */
export type QuizAnswers = Record<string, unknown>;

export interface Quiz {
  definition: QuizDefinition;
}

/** What the dashboard tells of a quiz. */
export interface QuizRecord {
  thumbnailImageUrl?: string;
}

export const quizApi = {
  async getQuiz(quizId: string) {
    const path = `/quizzes/${encodeURIComponent(quizId)}/live`;
    const {data} = await client().get<Quiz>(path).then(needRecord('definition'));
    return {data: {...data, definition: drawableSurvey(data.definition)}};
  },
};
