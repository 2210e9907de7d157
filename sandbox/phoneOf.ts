// For tests: the phone of one of the people, in a world of its own.
import type {Answer} from './calls/http';
import {startSession} from './calls/tokens';
import {handle} from './serve/router';
import {createWorld} from './state/world';

interface Phone {
  /** With its offset. */
  startsAt: string;
  language?: string;
}

export function phoneOf(id: string, {startsAt, language = 'en'}: Phone) {
  const world = createWorld('demo', {now: () => Date.parse(startsAt)});
  const person = world.people.get(id)!;
  /** A refusal's body, too. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- any call's answer
  const call = (name: string, body?: object, query: Record<string, string> = {}): any => {
    const [method = '', path = ''] = name.split(/ (.*)/);
    const headers = {
      authorization: `Bearer ${startSession(world, person).access_token}`,
      'accept-language': language,
    };
    return (handle(world, {method, path, query, headers, body}).answer as Answer).body;
  };
  return {world, person, call};
}
