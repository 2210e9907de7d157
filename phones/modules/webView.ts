// The web views of both systems: which request they make of what the app gives them, and what they ask it.
import type {Device, TreeNode} from '../types';
import {FORM, type PageRequest} from './pageForms';
import {Page, systemUserAgent} from './webPage';

interface Source {
  uri?: string;
  method?: string;
  headers?: {name: string; value: string}[];
  body?: string;
  html?: string;
  baseUrl?: string;
}

/** Android sends a POST as a form, and without the headers that the app gives. */
function requestOf({platform}: Device, {uri, method = 'GET', headers = [], body}: Source): PageRequest {
  const url = uri || 'about:blank';
  const named = Object.fromEntries(headers.map(({name, value}) => [name, value]));
  if (platform === 'ios') return {url, method, body, headers: named};
  const isPost = method.toUpperCase() === 'POST';
  return isPost ? {url, method, body, headers: {'Content-Type': FORM}} : {url, method: 'GET', headers: named};
}

type Ask = (tell: (lockIdentifier: number) => void) => Promise<boolean>;

class WebView {
  readonly page: Page;
  private source?: string;

  constructor(
    private readonly device: Device,
    private node: TreeNode,
    ask: Ask,
  ) {
    const userAgent = () => this.node.props.userAgent ?? systemUserAgent(device);
    this.page = new Page(device, {
      get userAgent() {
        return userAgent();
      },
      mayOpen: (url, navigationType) =>
        ask(lockIdentifier => {
          const values = {url, navigationType, mainDocumentURL: url, isTopFrame: true, lockIdentifier};
          this.tell('ShouldStartLoadWithRequest', values);
        }),
      tell: (event, values) => this.tell(event, values),
    });
  }

  drawn(node: TreeNode): void {
    this.node = node;
    const source: Source = node.props.newSource ?? {};
    const text = JSON.stringify(source);
    if (text === this.source) return;
    this.source = text;
    const request = requestOf(this.device, source);
    if (source.html !== undefined) void this.page.write(source.html, source.baseUrl || undefined);
    // Only an iPhone asks about the first address, too.
    else if (this.device.platform === 'ios') void this.page.open(request, 'other');
    else void this.page.load(request, 'other');
  }

  private tell(event: string, values: object): void {
    const {url, title} = this.page;
    const state = {url, title, loading: event === 'LoadingStart', canGoBack: false, canGoForward: false};
    this.device.tell(this.node.tag, `top${event}`, {target: this.node.tag, ...state, ...values});
  }
}

export function webViews(device: Device) {
  const views = new Map<number, WebView>();
  const questions = new Map<number, (isAllowed: boolean) => void>();
  let lastQuestion = 0;

  const ask: Ask = tell =>
    new Promise(answer => {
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
    onDraw(drawn: readonly TreeNode[]): void {
      const nodes = drawn.filter(({viewName}) => viewName === 'RNCWebView');
      const tags = new Set(nodes.map(({tag}) => tag));
      for (const [tag, {page}] of views) {
        if (tags.has(tag)) continue;
        page.end();
        views.delete(tag);
      }
      for (const node of nodes) {
        const view = views.get(node.tag) ?? new WebView(device, node, ask);
        views.set(node.tag, view);
        view.drawn(node);
      }
      device.around.pages.splice(0, Infinity, ...[...views.values()].map(({page}) => page));
    },
  };
}
