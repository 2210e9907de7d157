import {evaluate} from './quizMarking';

const quizWith = (...elements: object[]) => ({pages: [{elements: elements as never}]});

test.each([
  ['choices in another order', ['a', 'b', 'c'], ['c', 'a', 'b'], true, ['a', 'b', 'c']],
  ['a choice too many', ['a', 'b'], ['a', 'b', 'c'], false, ['a', 'b']],
  ['a repeated choice', ['a', 'b', 'b'], ['a', 'a', 'b'], false, ['a', 'b', 'b']],
  ['numbers sorted by value', [9, 10], [10, 9], true, ['9', '10']],
  ['a text for a number', 3, '3', false, ['3']],
  ['a text in other letters', 'Sleep', 'sleep', false, ['Sleep']],
  ['a matrix, rows in another order', {x: '1', y: '2'}, {y: '2', x: '1'}, true, ['1', '2']],
  ['a question that nobody can mark', undefined, 'a', false, []],
])('%s', (_, correctAnswer, answer, correct, shown) => {
  const quiz = quizWith({name: 'q', type: 'any', correctAnswer});
  expect(evaluate(quiz, {q: answer})).toMatchObject([{attempted: true, correct, correctAnswer: shown}]);
});

test('yes and no are told in the words of the question; what was left out is not attempted', () => {
  const quiz = quizWith(
    {name: 'plain', type: 'boolean', correctAnswer: true},
    {name: 'named', type: 'boolean', correctAnswer: false, labelFalse: 'Never'},
  );
  expect(evaluate(quiz, {plain: false, named: null})).toMatchObject([
    {question: 'plain', attempted: true, correct: false, correctAnswer: ['Yes']},
    {question: 'named', attempted: false, correctAnswer: ['Never']},
  ]);
  expect(evaluate({}, {})).toEqual([]);
});
