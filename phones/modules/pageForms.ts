// What people find and press in a page's HTML, as plainly written as the sandbox's.
import type {WebPage} from '../types';

export type PageRequest = WebPage['request'] & {url: string};
export const FORM = 'application/x-www-form-urlencoded';

/**
 * Only decimal references are resolved, so `&#39;` becomes an apostrophe, while named ones stay as
 * they are.
 */
const plain = (text: string) => text.replace(/&#(\d+);/g, (_, code) => String.fromCharCode(Number(code)));
export const textOf = (html: string) =>
  plain(html.replace(/<(style|script)[\s\S]*?<\/\1>|<[^>]*>/g, ' ')).trim();
/**
 * The space before the name keeps `name` from matching within `data-name`. An attribute that is
 * missing gives undefined, an empty one gives an empty text, and callers treat the two
 * differently.
 */
const attribute = (tag: string, name: string) => {
  const found = new RegExp(`\\s${name}="([^"]*)"`).exec(tag)?.[1];
  return found === undefined ? undefined : plain(found);
};
/**
 * `tag` is the whole element with its content, not just its opening tag. An element ends at the
 * first closing tag of its name, so elements of one name must not lie within each other.
 */
const elements = (html: string, name: string) =>
  [...html.matchAll(new RegExp(`<${name}\\b[^>]*>([\\s\\S]*?)</${name}>`, 'g'))].map(([tag, inner = '']) => ({
    tag,
    inner,
  }));

/** The page with one of its choices made, by the beginning of its label; nothing when there is none. */
export function choose(html: string, label: string): string | undefined {
  const choice = elements(html, 'label').find(
    ({tag, inner}) => /type="radio"/.test(tag) && textOf(inner).startsWith(label),
  );
  if (!choice) return undefined;
  const name = attribute(/<input[^>]*>/.exec(choice.tag)?.[0] ?? '', 'name');
  // Radio buttons of one name form a group. The pattern expects `type` directly before `name`, and
  // its first part is put back, so only the mark is dropped.
  const others = new RegExp(`(<input type="radio" name="${name}"[^>]*?)\\s*checked`, 'g');
  return html
    .replace(others, '$1')
    .replace(choice.tag, choice.tag.replace('type="radio"', 'type="radio" checked'));
}

/**
 * `button` is the opening tag of the pressed button alone: other buttons of the form send nothing.
 * Fields without a name are left out.
 */
function fieldsOf(form: string, button: string): URLSearchParams {
  const fields = new URLSearchParams();
  for (const tag of [...(form.match(/<input[^>]*>/g) ?? []), button]) {
    const name = attribute(tag, 'name');
    // As in a browser, a radio button or checkbox that isn't checked sends nothing at all, not an
    // empty value.
    const isOff = /type="(radio|checkbox)"/.test(tag) && !/\schecked\b/.test(tag);
    if (name && !isOff) fields.append(name, attribute(tag, 'value') ?? '');
  }
  for (const {tag, inner} of elements(form, 'select')) {
    // A select sends its first option, by its `value` or else by its text; one without options
    // sends nothing.
    const [first] = elements(inner, 'option');
    if (first)
      fields.append(attribute(tag, 'name') ?? '', attribute(first.tag, 'value') ?? textOf(first.inner));
  }
  return fields;
}

/** What pressing a link or a button asks for. */
export function requestBehind({html, url}: WebPage, label: string): PageRequest {
  // The whole text must match here, whereas `choose` accepts the beginning of a label. Links are
  // tried before buttons.
  const isWanted = ({inner}: {inner: string}) => textOf(inner) === label;
  const link = elements(html, 'a').find(isWanted);
  if (link) return {url: new URL(attribute(link.tag, 'href') ?? '', url).href, method: 'GET', headers: {}};
  for (const form of elements(html, 'form')) {
    const button = elements(form.inner, 'button').find(isWanted);
    if (!button) continue;
    // A form without an action leads to the address of the page itself.
    const address = new URL(attribute(form.tag, 'action') ?? '', url);
    const fields = fieldsOf(form.inner, /^<[^>]*>/.exec(button.tag)?.[0] ?? '').toString();
    if (attribute(form.tag, 'method')?.toUpperCase() === 'POST')
      return {url: address.href, method: 'POST', headers: {'Content-Type': FORM}, body: fields};
    // With GET the fields replace whatever query the action had, as browsers do.
    address.search = fields;
    return {url: address.href, method: 'GET', headers: {}};
  }
  throw new Error(`Neither a link nor a button "${label}" in the page ${url}:\n${textOf(html)}`);
}
