// The survey about what people like. Its answers decide which events are recommended to them.
import {signedIn, type Handlers, type SignedInCall} from '../calls/calls';
import {ok, refuse} from '../calls/http';
import {perPerson} from '../state/perPerson';
import {genres} from './events/programme';
import {preferencesOf} from './events/recommendations';

const SURVEY_ID = 'interests';
const LONGEST_TEXT = 200;
/**
 * \p{M} lets through the combining marks that scripts such as Tamil need within words, and the u
 * flag is what makes \p work. An empty text passes; signs such as < or ! don't.
 */
const ALLOWED_TEXT = /^[\p{L}\p{M}\p{N}\s\-.',%()~@\\/]*$/u;

/**
 * The element names 'genres' and 'wish' are the keys that answer reads from the body, so they must
 * change together.
 */
const definition = {
  title: 'What do you like?',
  pages: [
    {
      name: 'interests',
      elements: [
        {
          type: 'checkbox',
          name: 'genres',
          title: 'Which events would you join?',
          isRequired: true,
          choices: genres.map(({id, title}) => ({value: id, text: title})),
        },
        {type: 'comment', name: 'wish', title: 'What do you miss?'},
      ],
    },
  ],
};

/** Surveys that links may lead to: one that waits, and one that is over. */
const surveys: Record<string, {status: string}> = {
  [SURVEY_ID]: {status: 'Live'},
  'last-year': {status: 'Closed'},
};

/**
 * Somebody who already has genres among their preferences counts as having answered. An empty list
 * counts too, since an array is truthy.
 */
const answeredBy = perPerson(
  (world, person) => new Set(preferencesOf({world, person}).genres ? [SURVEY_ID] : []),
);

function answer(call: SignedInCall, id: string) {
  // An unknown id has no status, so it is refused like a closed survey.
  if (surveys[id]?.status !== 'Live')
    return refuse({code: 'KTL-SURVEY-066', message: 'This survey takes no more answers'});
  const answers = (call.request.body ?? {}) as {genres?: string[]; wish?: string};
  const {wish = ''} = answers;
  if (wish.length > LONGEST_TEXT)
    return refuse({
      code: 'KTL-SURVEY-067',
      message: `Please write at most ${LONGEST_TEXT} characters for each question.`,
    });
  if (!ALLOWED_TEXT.test(wish))
    return refuse({code: 'KTL-SURVEY-068', message: 'The answers hold characters that are not allowed'});
  // Reached after all the checks, so a refused answer leaves no trace.
  answeredBy(call).add(id);
  // Replaces the earlier choice; without genres in the body an empty list is stored.
  preferencesOf(call).genres = answers.genres ?? [];
  return ok({});
}

export const surveysHandlers: Handlers = {
  'GET /surveys/default': signedIn(() => ok({id: SURVEY_ID})),
  'GET /surveys/:': signedIn(call => {
    const [id = ''] = call.parts;
    const survey = surveys[id];
    if (!survey) return refuse({message: 'There is no such survey'});
    // Every survey here shares the one definition, the closed one included.
    return ok({survey: {id, ...survey, definition}, alreadyResponded: answeredBy(call).has(id)});
  }),
  'POST /surveys/:/responses': signedIn(call => answer(call, call.parts[0] ?? '')),
};
