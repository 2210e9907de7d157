// A page as the systems' browsers load it. Of its scripts only one thing counts: whether they lead on.
import vm from 'node:vm';
import type {Device, WebPage} from '../types';
import {later} from './answering';
import {choose, requestBehind, textOf, type PageRequest} from './pageForms';
import {send} from './requests';

/** What a page stands in. */
export interface PageFrame {
  userAgent: string;
  /**
   * Asked before a page is opened, also for redirects and for addresses that scripts lead to;
   * false keeps the present page.
   */
  mayOpen(url: string, navigationType: string): Promise<boolean>;
  /** "LoadingStart", "LoadingProgress", "LoadingFinish", "LoadingError", "HttpError", "Message" */
  tell(event: string, values: object): void;
}

/**
 * Keeps pages that redirect to each other from going on for ever.
 */
const MOST_REDIRECTS = 20;

export const systemUserAgent = ({platform}: Device): string =>
  `Mozilla/5.0 (${platform === 'ios' ? 'iPhone; CPU iPhone OS 17_5 like Mac OS X' : 'Linux; Android 14'})`;

/** Where scripts go as soon as they run. All else that they need is missing, and they stop. */
function addressAfter(html: string, userAgent: string): string | undefined {
  let next: string | undefined;
  // Only remembers the address; when scripts call it repeatedly, the last one counts.
  const replace = (address: string) => void (next = address);
  const page: Record<string, unknown> = {navigator: {userAgent}, location: {replace, assign: replace}};
  // Lets scripts write `window.location` as well as `location`.
  page.window = page;
  for (const [, script = ''] of html.matchAll(/<script>([\s\S]*?)<\/script>/g)) {
    try {
      // The scripts share one object, so later ones see what earlier ones set. The time limit ends
      // a script that would loop for ever, and an error in one doesn't keep the next from running.
      vm.runInNewContext(script, page, {timeout: 100});
    } catch {
      // A page that draws itself.
    }
  }
  return next;
}

/**
 * Holds the page being shown and loads the next one. `load`, `write` and `end` each raise `visit`;
 * work that has waited compares its own number with it and gives up when they differ.
 */
export class Page implements WebPage {
  url = 'about:blank';
  request: WebPage['request'] = {method: 'GET', headers: {}};
  status?: number;
  html = '';
  /** What comes late belongs to an earlier visit. */
  private visit = 0;

  constructor(
    private readonly device: Device,
    private readonly frame: PageFrame,
  ) {}

  get title(): string {
    return textOf(/<title>[\s\S]*?<\/title>/.exec(this.html)?.[0] ?? '');
  }

  /**
   * A relative address is resolved against the current page, so it throws while that is
   * `about:blank`.
   */
  go(address: string): Promise<boolean> {
    return this.open({url: new URL(address, this.url).href, method: 'GET', headers: {}}, 'click');
  }

  async press(label: string): Promise<boolean> {
    // A choice is looked for before links and buttons. Making one only changes the HTML: nothing
    // is sent, and the frame isn't asked.
    const chosen = choose(this.html, label);
    if (chosen === undefined) return this.open(requestBehind(this, label), 'click');
    this.html = chosen;
    return true;
  }

  postMessage(data: string): void {
    this.frame.tell('Message', {data});
  }

  end(): void {
    // Answers still under way now belong to an earlier visit and are ignored.
    this.visit++;
  }

  /** Asks first. */
  async open(request: PageRequest, navigationType: string, redirects = 0): Promise<boolean> {
    const isAllowed = await this.frame.mayOpen(request.url, navigationType);
    if (isAllowed) await this.load(request, navigationType, redirects);
    // Tells whether the frame agreed, not whether loading worked; a failed request is told to the
    // frame by `load`.
    return isAllowed;
  }

  async load(request: PageRequest, navigationType: string, redirects = 0): Promise<void> {
    const visit = ++this.visit;
    const {device, frame} = this;
    const {url, method, body} = request;
    this.request = {method, headers: {...request.headers, 'User-Agent': frame.userAgent}, body};
    this.begin(url, navigationType);
    // These addresses have nothing to fetch and show an empty page.
    if (url.startsWith('about:')) return this.show(visit, '');
    try {
      const headers = Object.entries(this.request.headers);
      // Redirects are not followed by `fetch` but below, so that `mayOpen` is asked about each
      // step.
      const answer = await send(device, {method, url, body, headers, redirect: 'manual'});
      if (visit !== this.visit) return;
      const {status, statusText: description, bytes} = answer;
      this.status = status;
      const target = answer.headers.find(([name]) => name === 'location')?.[1];
      // The count starts at 0, so 20 redirects are followed; the answer after that is shown as a
      // page even if it redirects again.
      if (target && status < 400 && redirects < MOST_REDIRECTS) {
        const next = {url: new URL(target, url).href, method: 'GET', headers: {}};
        return void (await this.open(next, 'other', redirects + 1));
      }
      // The server's error page is still shown after this event.
      if (status >= 400) frame.tell('HttpError', {statusCode: status, description});
      await this.show(visit, bytes.toString());
    } catch (error) {
      if (visit !== this.visit) return;
      // Android tells that loading has finished before it tells the error; an iPhone tells the
      // error alone.
      if (device.platform === 'android') frame.tell('LoadingFinish', {});
      frame.tell('LoadingError', {code: -2, description: (error as Error).message});
    }
  }

  /** A page that the app has written itself. */
  async write(html: string, address = 'about:blank'): Promise<void> {
    // Counts as a visit like any other, so an earlier load can't overwrite it, but neither
    // `mayOpen` nor the network is involved.
    const visit = ++this.visit;
    this.begin(address, 'other');
    await this.show(visit, html);
  }

  private begin(url: string, navigationType: string): void {
    this.url = url;
    this.frame.tell('LoadingStart', {navigationType});
  }

  private async show(visit: number, html: string): Promise<void> {
    this.html = html;
    // The page may be left during this pause, hence the check after it: no finish is told and no
    // script runs for a page that is gone.
    await new Promise<void>(done => later(this.device, done));
    if (visit !== this.visit) return;
    this.frame.tell('LoadingProgress', {progress: 1});
    this.frame.tell('LoadingFinish', {navigationType: 'other'});
    const next = addressAfter(html, this.frame.userAgent);
    // Goes through `open`, so the frame can refuse where a script leads.
    if (next) await this.go(next);
  }
}
