// Serves the app to browsers, from a folder or from the bundler's development server, and puts the
// build configuration into its page.
import {createReadStream, readFileSync, statSync} from 'node:fs';
import http, {type IncomingMessage, type ServerResponse} from 'node:http';
import net from 'node:net';
import path from 'node:path';

/**
 * When both are given, appFrom wins; with neither, each request gets a 404.
 */
export interface AppSource {
  /** The development server's address; everything is passed on to it, web sockets too. */
  appFrom?: string;
  /** A folder with the exported app. */
  appDir?: string;
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

const withConfig = (html: string, config: object) => {
  // "<" is written out so that no value can end the script.
  const json = JSON.stringify(config).replace(/</g, '\\u003c');
  // Put first in the head, so that the configuration is there before any later script of the page
  // runs. Only the exact text <head> is found; a page without it goes out unchanged.
  return html.replace('<head>', `<head><script>window.__TAVR_BUILD_CONFIG__=${json}</script>`);
};

/**
 * The configuration is a function and is called for each page, so a change shows on the next load.
 * The page is marked no-store for the same reason.
 */
export function hostApp({appFrom, appDir}: AppSource, buildConfig: () => object): http.Server {
  const sendPage = (response: ServerResponse, html: string) => {
    response.writeHead(200, {'Content-Type': TYPES['.html'], 'Cache-Control': 'no-store'});
    response.end(withConfig(html, buildConfig()));
  };

  const server = http.createServer((request, response) => {
    if (appFrom) passOn(appFrom, request, response, sendPage);
    else if (appDir) serveFile(appDir, request, response, sendPage);
    else response.writeHead(404).end('This sandbox serves no app.');
  });
  if (appFrom) {
    const target = new URL(appFrom);
    server.on('upgrade', (request, socket, head) => {
      const upstream = net.connect(Number(target.port), target.hostname, () => {
        const headers = Object.entries({...request.headers, host: target.host, origin: target.origin});
        const lines = headers.map(([name, value]) => `${name}: ${String(value)}`);
        // The two empty strings at the end make the blank line that closes the request's head.
        upstream.write([`GET ${request.url} HTTP/1.1`, ...lines, '', ''].join('\r\n'));
        // These bytes arrived together with the upgrade, so they go out before the pipe carries
        // what follows.
        upstream.write(head);
        upstream.pipe(socket).pipe(upstream);
      });
      // When either side fails, the other is closed too, or it would stay open with nobody to talk
      // to.
      upstream.on('error', () => socket.destroy());
      socket.on('error', () => upstream.destroy());
    });
  }
  return server;
}

function passOn(
  target: string,
  request: IncomingMessage,
  response: ServerResponse,
  sendPage: (response: ServerResponse, html: string) => void,
): void {
  // The answer must come uncompressed, because the configuration is inserted into the HTML as
  // text.
  const headers = {...request.headers, host: new URL(target).host, 'accept-encoding': 'identity'};
  delete headers.origin;
  const upstream = http.request(
    new URL(request.url ?? '/', target).href,
    {method: request.method, headers},
    answer => {
      if (!answer.headers['content-type']?.includes('text/html')) {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
        return;
      }
      // A page is gathered whole, since <head> may be split between two parts. It is sent with new
      // headers, as the bundler's content length would no longer fit.
      let html = '';
      answer.setEncoding('utf8');
      answer.on('data', part => (html += part));
      answer.on('end', () => sendPage(response, html));
    },
  );
  upstream.on('error', () => response.writeHead(502).end('The bundler does not answer.'));
  request.pipe(upstream);
}

function serveFile(
  folder: string,
  request: IncomingMessage,
  response: ServerResponse,
  sendPage: (response: ServerResponse, html: string) => void,
): void {
  const {pathname} = new URL(request.url ?? '/', 'http://app');
  // Normalised from the root, so that no path leads out of the folder.
  const file = path.join(folder, path.posix.normalize(decodeURIComponent(pathname)));
  const isFile = statSync(file, {throwIfNoEntry: false})?.isFile();
  // A missing path with an extension is a missing file: /logo.png gives 404. One without, such as
  // /users/profile, is a route of the app and gets index.html.
  if (!isFile && path.extname(pathname)) return void response.writeHead(404).end();
  // The index goes through sendPage even when asked for by name, or it would lack the
  // configuration.
  if (!isFile || file.endsWith('index.html')) {
    return sendPage(response, readFileSync(path.join(folder, 'index.html'), 'utf8'));
  }
  const type = TYPES[path.extname(file)] ?? 'application/octet-stream';
  response.writeHead(200, {'Content-Type': type, 'Cache-Control': 'max-age=3600'});
  createReadStream(file).pipe(response);
}
