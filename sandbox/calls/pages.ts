// Web pages and pictures as answers, and the addresses under which other answers name them.
import type {World} from '../state/types';
import type {Handler} from './calls';
import {ok, page, type Answer} from './http';

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

interface PageParts {
  title: string;
  /** Ready-made HTML. */
  body: string;
  style?: string;
}

export const htmlPage = ({title, body, style = ''}: PageParts): Answer =>
  page(`<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${escapeHtml(title)}</title>
<style>body{font:16px/1.5 system-ui;margin:16px;color:#262522}h1{font-size:22px}h2{font-size:18px}
textarea{width:100%;min-height:120px;font:inherit;box-sizing:border-box}
button{min-height:48px;padding:0 24px;margin-top:12px;font:inherit}${style}</style></head><body>${body}</body></html>`);

/**
 * Where a login at another service ends: hands its link to the app. In the app's own web view through
 * `opener`, in a browser's window by going to the app's address, on a phone by the app's own scheme.
 */
export function returnPage({appOrigin}: Pick<World, 'appOrigin'>, path: string, query: string): Answer {
  const link = JSON.stringify({path, query, message_key: 'deep_link'});
  const text = (value: string) => JSON.stringify(value).replace(/</g, '\\u003c');
  // The link holds credentials, so no other page than the app's may receive it.
  const script = `const link=${text(link)};
if(window.opener)window.opener.postMessage({deepLink:link},${text(appOrigin)});
else if(/Android|iPhone|iPad|^Tavr/.test(navigator.userAgent))location.replace(${text(`tavr://${path}?${query}`)});
else location.replace(${text(`${appOrigin}/?return=`)}+encodeURIComponent(link))`;
  return htmlPage({title: 'Back to Tavrin', body: `<p>Going back to Tavrin …</p><script>${script}</script>`});
}

type Address = Pick<World, 'apiBase'>;

/** Of a page that an area lists under `pages`; every other name gives a stand-in with that heading. */
export const pageUrl = ({apiBase}: Address, name: string): string => `${apiBase}/pages/${name}`;

/** An answer whose whole body is the address of a page. */
export const pageAddress =
  (name: string): Handler =>
  ({world}) =>
    ok(pageUrl(world, name));

/** Of a picture, by its name in `sandbox/pictures` or in the app's own `src/assets/pictures`. */
export const pictureUrl = ({apiBase}: Address, name: string): string => `${apiBase}/pictures/${name}`;

/** Pictures that are there in the shape of each frame. `scripts/pictures/scenes.mjs` draws them. */
export type Scene =
  | 'badminton'
  | 'calm-park'
  | 'city'
  | 'desk'
  | 'greens'
  | 'kitchen'
  | 'night'
  | 'pool'
  | 'running-park'
  | 'stamps'
  | 'steps'
  | 'strength'
  | 'sunrise'
  | 'tidy-park'
  | 'walking-park';

/** Wide for banners and home's cards, upright for the rows of lists: another shape would be cut off there. */
export const sceneUrl = (address: Address, scene: Scene, shape: 'wide' | 'upright'): string =>
  pictureUrl(address, shape === 'wide' ? scene : `${scene}-upright`);

/** Of a web library that the sandbox serves, or of one of its files; `areas/pages.ts` lists them. */
export const libraryUrl = ({apiBase}: Address, ...names: [library: string, file?: string]): string =>
  [apiBase, 'libraries', ...names].join('/');
