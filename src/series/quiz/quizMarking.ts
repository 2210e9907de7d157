// Marks a quiz on the phone, for the list of right answers. Whether it is passed is for the back end to say.
import {isDeepEqual} from '../../core/equality';
import type {QuizAnswers, QuizDefinition, QuizQuestion} from './quizApi';

export interface QuizQuestionResult {
  question: string;
  tipText?: string;
  attempted: boolean;
  correct: boolean;
  /** As the user reads it; empty for a question that nobody can mark. */
  correctAnswer: string[];
}

export const evaluate = (definition: QuizDefinition, answers: QuizAnswers): QuizQuestionResult[] =>
  questionsOf(definition).map(question => {
    const answer = answers[question.name] ?? null;
    return {
      question: question.name,
      tipText: question.tipText,
      attempted: answer !== null,
      correct: isAnswerCorrect(question.correctAnswer, answer),
      correctAnswer: getCorrectAnswerForResult(question),
    };
  });

/** Of two questions with one name, which share their answer, the later one counts. */
function questionsOf({pages}: QuizDefinition): QuizQuestion[] {
  const questions = (pages ?? []).flatMap(page => page?.elements ?? []).filter(element => element?.name);
  return [...new Map(questions.map(question => [question.name, question])).values()];
}

/** The order of choices doesn't matter. */
export const isAnswerCorrect = (correctAnswer: unknown, answer: unknown): boolean =>
  Array.isArray(correctAnswer) && Array.isArray(answer)
    ? isDeepEqual(inOrder(correctAnswer), inOrder(answer))
    : isDeepEqual(correctAnswer, answer);

const inOrder = (choices: unknown[]) =>
  [...choices].sort((a, b) =>
    typeof a === 'number' && typeof b === 'number' ? a - b : String(a) < String(b) ? -1 : 1,
  );

function getCorrectAnswerForResult({type, correctAnswer, labelTrue, labelFalse}: QuizQuestion): string[] {
  if (correctAnswer === undefined || correctAnswer === null) return [];
  if (type === 'boolean') return [correctAnswer === true ? (labelTrue ?? 'Yes') : (labelFalse ?? 'No')];
  if (Array.isArray(correctAnswer)) return correctAnswer.map(String);
  return typeof correctAnswer === 'object'
    ? Object.values(correctAnswer).map(String)
    : [String(correctAnswer)];
}
