import type * as Areas from './areas';
import type * as Tokens from './calls/tokens';
import type * as Router from './serve/router';
import type * as WorldFile from './state/world';

// Singapore has just begun a new year, and half of the world has not.
const now = () => Date.parse('2026-12-31T17:00:00Z');
const isRandom = (name: string) => name === 'GET /users/qr';
const query = {challengeId: 'step-season-7', from: '2026-12-20', to: '2027-01-01', type: 'week', amount: '4'};

/** What the sandbox says to everything that can be asked, started on a machine in this zone. */
function answersIn(timeZone: string): Record<string, unknown> {
  takePhoneTo(timeZone);
  const answers: Record<string, unknown> = {};
  jest.isolateModules(() => {
    const {handlers} = require('./areas') as typeof Areas;
    const {handle} = require('./serve/router') as typeof Router;
    const {startSession} = require('./calls/tokens') as typeof Tokens;
    const {createWorld} = require('./state/world') as typeof WorldFile;
    for (const id of ['amara', 'mei']) {
      const world = createWorld('demo', {now});
      const {access_token} = startSession(world, world.people.get(id)!);
      const headers = {authorization: `Bearer ${access_token}`};
      for (const name of Object.keys(handlers).filter(name => name.startsWith('GET '))) {
        if (isRandom(name)) continue;
        const path = name.slice('GET '.length).replaceAll(':', '1');
        const {answer} = handle(world, {method: 'GET', path, query, headers, body: undefined});
        answers[`${id}: ${name}`] = answer;
      }
    }
  });
  return answers;
}

test('Singapore’s back end gives the same answers on machines in any time zone', () => {
  const answers = answersIn('Asia/Singapore');
  expect(JSON.stringify(answers)).toContain('1 Jan 2027');
  expect(answersIn('America/Los_Angeles')).toEqual(answers);
  expect(answersIn('Pacific/Auckland')).toEqual(answers);
});
