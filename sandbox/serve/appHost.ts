// Serves the app to browsers, from a folder or from the bundler's development server, and puts the
// build configuration into its page.
import {readFileSync} from 'node:fs';
import {readFile} from 'node:fs/promises';
import http, {type IncomingMessage, type ServerResponse} from 'node:http';
import net, {type AddressInfo} from 'node:net';
import path from 'node:path';
import type {Duplex} from 'node:stream';

export interface AppSource {
  /** The development server's address; everything is passed on to it, web sockets too. */
  appFrom?: string;
  /** A folder with the exported app. */
  appDir?: string;
}

interface AppHostOptions extends AppSource {
  host: string;
  buildConfig: () => object;
  /** Pages of the sandbox's own on the app's address. */
  ownPage: (address: URL) => string | undefined;
  /** How far the page's clock is ahead of the real one; in milliseconds. */
  clockAhead: () => number;
}

const HTML = 'text/html; charset=utf-8';
const TYPES: Record<string, string> = {
  '.html': HTML,
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

const clock = readFileSync(path.join(import.meta.dirname, 'pageClock.js'), 'utf8');

function prepared(html: string, {buildConfig, clockAhead}: AppHostOptions): string {
  // "<" is written out so that no value can end the script.
  const json = JSON.stringify(buildConfig()).replace(/</g, '\\u003c');
  const script = `{${clock}}
__TAVR_MOVE_CLOCK__(${clockAhead()});
__TAVR_BUILD_CONFIG__=${json}`;
  return html.replace('<head>', head => `${head}<script>${script}</script>`);
}

export function hostApp(options: AppHostOptions): http.Server {
  const {appFrom, appDir, host, ownPage} = options;
  const ownHost = () => `${host}:${(server.address() as AddressInfo).port}`;
  const sendHtml = (response: ServerResponse, html: string, status = 200) =>
    response.writeHead(status, {'Content-Type': HTML, 'Cache-Control': 'no-store'}).end(html);
  const sendApp = (response: ServerResponse, html: string, status?: number) =>
    sendHtml(response, prepared(html, options), status);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // One address only: storage and the back end's permissions belong to it.
    if (request.headers.host !== ownHost()) {
      return void response.writeHead(302, {Location: `http://${ownHost()}${request.url}`}).end();
    }
    const address = new URL(`http://${ownHost()}${request.url}`);
    const page = ownPage(address);
    if (page) return void sendHtml(response, page);
    if (appFrom) return passOn(appFrom, request, response, sendApp);
    if (appDir) return serveFile(appDir, address, response, sendApp);
    response.writeHead(404).end('This sandbox serves no app.');
  }

  const server = http.createServer((request, response) => {
    answer(request, response).catch(error => giveUp(response, error));
  });
  if (appFrom) {
    server.on('upgrade', (request, socket, head) => {
      // The bundler trusts whoever we connect, so only the app's own page may.
      if (request.headers.origin !== `http://${ownHost()}`) return void socket.destroy();
      connectToBundler(new URL(appFrom), request, socket, head);
    });
  }
  return server;
}

type SendApp = (response: ServerResponse, html: string, status?: number) => void;

function giveUp(response: ServerResponse, reason: unknown): void {
  if (response.headersSent) response.destroy();
  else response.writeHead(502).end(String(reason));
}

function passOn(target: string, request: IncomingMessage, response: ServerResponse, sendApp: SendApp): void {
  const headers = {...request.headers, host: new URL(target).host, 'accept-encoding': 'identity'};
  delete headers.origin;
  const upstream = http.request(
    new URL(target + request.url).href,
    {method: request.method, headers},
    answer => {
      if (!answer.headers['content-type']?.includes('text/html')) {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        return void answer.pipe(response);
      }
      let html = '';
      answer.setEncoding('utf8');
      answer.on('data', part => (html += part));
      answer.on('end', () => sendApp(response, html, answer.statusCode));
    },
  );
  upstream.on('error', error => giveUp(response, `The bundler does not answer: ${error.message}`));
  response.on('close', () => upstream.destroy());
  request.pipe(upstream);
}

function connectToBundler(target: URL, request: IncomingMessage, socket: Duplex, head: Buffer): void {
  const upstream = net.connect(Number(target.port), target.hostname, () => {
    const headers = Object.entries({...request.headers, host: target.host, origin: target.origin});
    const lines = headers.map(([name, value]) => `${name}: ${String(value)}`);
    upstream.write([`GET ${request.url} HTTP/1.1`, ...lines, '', ''].join('\r\n'));
    upstream.write(head);
    upstream.pipe(socket).pipe(upstream);
  });
  upstream.on('error', () => socket.destroy());
  socket.on('error', () => upstream.destroy());
}

async function serveFile(
  folder: string,
  {pathname}: URL,
  response: ServerResponse,
  sendApp: SendApp,
): Promise<void> {
  const ending = path.extname(pathname);
  // A path without an ending is a place in the app.
  if (!ending || ending === '.html') {
    return sendApp(response, await readFile(path.join(folder, 'index.html'), 'utf8'));
  }
  // Normalised from the root, so that no path leads out of the folder.
  const file = path.join(folder, path.posix.normalize(decodeURIComponent(pathname)));
  const content = await readFile(file).catch(() => undefined);
  if (!content) return void response.writeHead(404).end();
  const type = TYPES[ending] ?? 'application/octet-stream';
  response.writeHead(200, {'Content-Type': type, 'Cache-Control': 'max-age=3600'}).end(content);
}
