// A banner still slides away when the next press brings the same words. Whoever looked for them would find the old
// ones, and on a quick machine go on before the answer. So a banner that stood when the test last pressed or typed
// is no longer found. Only `queryBy…` still sees it, to tell when it has gone.
// Two failures may bring the same words twice: the banner is then drawn anew just after it was found.
import type * as Library from '@testing-library/react-native';

type Element = Parameters<typeof Library.fireEvent>[0];
type Query = (...question: unknown[]) => Element | Element[];

const library = jest.requireActual<typeof Library>('@testing-library/react-native');

let stood: Element[] = [];

function act(...event: Parameters<typeof Library.fireEvent>): unknown {
  const slots = library.screen.UNSAFE_queryAllByProps({role: 'status'});
  stood = slots.flatMap(slot => slot.findAll((element: Element) => (element.type as unknown) === 'Text'));
  return library.fireEvent(...event);
}
const fireEvent = Object.assign(act, {
  press: (element: Element, ...data: unknown[]) => act(element, 'press', ...data),
  changeText: (element: Element, ...data: unknown[]) => act(element, 'changeText', ...data),
  scroll: (element: Element, ...data: unknown[]) => act(element, 'scroll', ...data),
});

const fresh =
  (query: Query): Query =>
  (...question) => {
    const found = query(...question);
    if ([found].flat().every(element => stood.includes(element)))
      throw new Error(`Only a banner from before the last press says "${String(question[0])}"`);
    return found;
  };

/** What isn't drawn any more can't be looked at: the test gets what stands in its place. */
const lasting =
  (find: Query, get: Query) =>
  async (...question: unknown[]) => {
    const found = await find(...question);
    try {
      return [found].flat().every(element => element.props) && found;
    } catch {
      return get(...question);
    }
  };

const screen = new Proxy({} as Record<string, Query>, {
  get(_, name: string) {
    const all = library.screen as unknown as Record<string, Query>;
    if (name.startsWith('get') && stood.length) return fresh(all[name]!);
    if (!name.startsWith('find')) return all[name];
    const get = fresh(all[name.replace('find', 'get')]!);
    const find = (text: unknown, options?: object, wait?: object) =>
      library.waitFor(() => get(text, options), wait);
    // The library's own prints the app once at its end, not at each look.
    return lasting(stood.length ? (find as unknown as Query) : all[name]!, get);
  },
});

module.exports = Object.defineProperty({...library, fireEvent}, 'screen', {value: screen});
