// A small model of the systems' web views: which requests they make, what they tell the app, and the one thing
// that pages' scripts do here, which is to lead on to another address.
import vm from 'node:vm';
import type {Device, TreeNode, WebPage} from '../types';
import {later} from './answering';
import {send} from './requests';

interface Source {
  uri?: string;
  method?: string;
  headers?: {name: string; value: string}[];
  body?: string;
  html?: string;
  baseUrl?: string;
}
type PageRequest = WebPage['request'] & {url: string};

const FORM = 'application/x-www-form-urlencoded';
const MOST_REDIRECTS = 20;

/** Android's web view sends a POST as a form, and without the headers that the app gives. */
function requestOf({platform}: Device, {uri, method = 'GET', headers = [], body}: Source): PageRequest {
  const url = uri || 'about:blank';
  const named = Object.fromEntries(headers.map(({name, value}) => [name, value]));
  const isPost = method.toUpperCase() === 'POST';
  if (platform === 'android' && !isPost) return {url, method: 'GET', headers: named};
  if (platform === 'android') return {url, method, body, headers: {'Content-Type': FORM}};
  return {url, method, body, headers: named};
}

const unescape = (text: string) => text.replace(/&#(\d+);/g, (_, code) => String.fromCharCode(Number(code)));
const attribute = (tag: string, name: string) => {
  const found = new RegExp(`\\s${name}="([^"]*)"`).exec(tag)?.[1];
  return found === undefined ? undefined : unescape(found);
};
const textOf = (html: string) => unescape(html.replace(/<[^>]*>/g, '')).trim();

/** Where the page's own scripts lead as soon as they run. All else that they need is missing, and they stop. */
function addressAfter(html: string, userAgent: string): string | undefined {
  let next: string | undefined;
  const replace = (address: string) => void (next = address);
  const page: Record<string, unknown> = {navigator: {userAgent}, location: {replace, assign: replace}};
  page.window = page;
  for (const [, script = ''] of html.matchAll(/<script>([\s\S]*?)<\/script>/g)) {
    try {
      vm.runInNewContext(script, page, {timeout: 100});
    } catch {
      // A page that draws itself.
    }
  }
  return next;
}

class Page implements WebPage {
  url = 'about:blank';
  request: WebPage['request'] = {method: 'GET', headers: {}};
  status?: number;
  html = '';
  private source?: string;
  private history: string[] = [];
  private visit = 0;

  constructor(
    private readonly device: Device,
    private node: TreeNode,
    private readonly mayOpen: (tell: (lockIdentifier: number) => void) => Promise<boolean>,
  ) {}

  drawn(node: TreeNode): void {
    this.node = node;
    const source = JSON.stringify(node.props.newSource);
    if (source === this.source) return;
    this.source = source;
    void this.begin(node.props.newSource ?? {});
  }

  end(): void {
    this.visit++;
  }

  async go(address: string): Promise<boolean> {
    const url = new URL(address, this.url).href;
    return this.open({url, method: 'GET', headers: {}}, 'click');
  }

  async press(label: string): Promise<boolean> {
    for (const [link, text = ''] of this.html.matchAll(/<a\s[^>]*>([\s\S]*?)<\/a>/g))
      if (textOf(text) === label) return this.go(attribute(link, 'href') ?? '');
    for (const [form, inner = ''] of this.html.matchAll(/<form[^>]*>([\s\S]*?)<\/form>/g))
      for (const [button, text = ''] of inner.matchAll(/<button[^>]*>([\s\S]*?)<\/button>/g))
        if (textOf(text) === label) return this.submit(form, inner, button);
    throw new Error(`Neither a link nor a button "${label}" in the page ${this.url}:\n${textOf(this.html)}`);
  }

  postMessage(data: string): void {
    this.tell('topMessage', {data});
  }

  private submit(form: string, inner: string, button: string): Promise<boolean> {
    const fields = new URLSearchParams();
    for (const tag of [...(inner.match(/<input[^>]*>/g) ?? []), button]) {
      const name = attribute(tag, 'name');
      if (name) fields.append(name, attribute(tag, 'value') ?? '');
    }
    const url = new URL(attribute(form, 'action') ?? '', this.url);
    const isPost = attribute(form, 'method')?.toUpperCase() === 'POST';
    if (!isPost) url.search = fields.toString();
    const request: PageRequest = isPost
      ? {url: url.href, method: 'POST', headers: {'Content-Type': FORM}, body: fields.toString()}
      : {url: url.href, method: 'GET', headers: {}};
    return this.open(request, 'formsubmit');
  }

  private get userAgent(): string {
    const system =
      this.device.platform === 'ios' ? 'iPhone; CPU iPhone OS 17_5 like Mac OS X' : 'Linux; Android 14';
    return this.node.props.userAgent ?? `Mozilla/5.0 (${system})`;
  }

  private async begin(source: Source): Promise<void> {
    if (source.html !== undefined) {
      const visit = ++this.visit;
      this.url = source.baseUrl || 'about:blank';
      this.tell('topLoadingStart', {navigationType: 'other'});
      return this.show(visit, source.html);
    }
    const request = requestOf(this.device, source);
    // Only an iPhone asks about the first address, too.
    if (this.device.platform === 'ios') await this.open(request, 'other');
    else await this.load(request, 'other');
  }

  /** Asks the app first. */
  private async open(request: PageRequest, navigationType: string): Promise<boolean> {
    const {url} = request;
    const isAllowed = await this.mayOpen(lockIdentifier =>
      this.tell('topShouldStartLoadWithRequest', {
        url,
        navigationType,
        mainDocumentURL: url,
        isTopFrame: true,
        lockIdentifier,
      }),
    );
    if (isAllowed) await this.load(request, navigationType);
    return isAllowed;
  }

  private async load(request: PageRequest, navigationType: string, redirects = 0): Promise<void> {
    const visit = ++this.visit;
    const {url, method, headers, body} = request;
    this.request = {method, headers: {...headers, 'User-Agent': this.userAgent}, body};
    this.url = url;
    this.tell('topLoadingStart', {navigationType});
    if (url.startsWith('about:')) return this.show(visit, '');
    try {
      const sent = {...this.request, url, headers: Object.entries(this.request.headers)};
      const answer = await send(this.device, {...sent, redirect: 'manual'});
      if (visit !== this.visit) return;
      this.status = answer.status;
      const target = answer.headers.find(([name]) => name === 'location')?.[1];
      if (target && answer.status < 400 && redirects < MOST_REDIRECTS) return void (await this.go(target));
      if (answer.status >= 400)
        this.tell('topHttpError', {statusCode: answer.status, description: answer.statusText});
      this.history.push(url);
      await this.show(visit, answer.bytes.toString());
    } catch (error) {
      if (visit !== this.visit) return;
      const failure = {code: -2, domain: 'NSURLErrorDomain', description: (error as Error).message};
      if (this.device.platform === 'android') this.tell('topLoadingFinish', {});
      this.tell('topLoadingError', failure);
    }
  }

  private async show(visit: number, html: string): Promise<void> {
    this.html = html;
    await new Promise<void>(done => later(this.device, done));
    if (visit !== this.visit) return;
    this.tell('topLoadingProgress', {progress: 1});
    this.tell('topLoadingFinish', {navigationType: 'other'});
    const next = addressAfter(html, this.userAgent);
    if (next) await this.go(next);
  }

  private tell(name: string, values: object): void {
    this.device.tell(this.node.tag, name, {
      target: this.node.tag,
      url: this.url,
      loading: name !== 'topLoadingFinish',
      title: textOf(/<title>[\s\S]*?<\/title>/.exec(this.html)?.[0] ?? ''),
      canGoBack: this.history.length > 1,
      canGoForward: false,
      lockIdentifier: 0,
      ...values,
    });
  }
}

export function webPages(device: Device) {
  const pages = new Map<number, Page>();
  const questions = new Map<number, (isAllowed: boolean) => void>();
  let lastQuestion = 0;

  const mayOpen = (tell: (lockIdentifier: number) => void) =>
    new Promise<boolean>(answer => {
      const id = ++lastQuestion;
      questions.set(id, answer);
      tell(id);
    });

  return {
    module: {
      isFileUploadSupported: async () => true,
      shouldStartLoadWithLockIdentifier(isAllowed: boolean, id: number) {
        questions.get(id)?.(isAllowed);
        questions.delete(id);
      },
    },
    onDraw(views: readonly TreeNode[]): void {
      const drawn = views.filter(({viewName}) => viewName === 'RNCWebView');
      const tags = new Set(drawn.map(({tag}) => tag));
      for (const [tag, page] of pages)
        if (!tags.has(tag)) {
          page.end();
          pages.delete(tag);
        }
      for (const node of drawn) {
        const page = pages.get(node.tag) ?? new Page(device, node, mayOpen);
        pages.set(node.tag, page);
        page.drawn(node);
      }
      device.around.pages.splice(0, Infinity, ...pages.values());
    },
  };
}
