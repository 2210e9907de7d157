// Starts a sandbox: in the demo as a program, in browser journeys one for each test.
import {generateKeyPairSync} from 'node:crypto';
import http, {type IncomingMessage, type ServerResponse} from 'node:http';
import type {AddressInfo} from 'node:net';
import {hostApp, type AppSource} from './appHost';
import {createDevicePanel} from './devicePanel';
import {SLOW_MS} from './faults';
import {readBody, type Answer, type SandboxRequest} from './http';
import {handle, UnhandledCall} from './router';
import type {ScenarioName} from './scenarios';
import {createWorld, type World} from './world';

/**
 * Requests whose URL starts with this go to the handlers, the others to the device panel. Its
 * length is also what toSandboxRequest cuts from the path.
 */
const API = '/bff/v1/tavr';
const HOST = '127.0.0.1';

const ALLOWED_HEADERS =
  'Authorization, Accept, Accept-Language, Cache-Control, Content-Type, Expires, Pragma, X-Tavr-App-Version, idempotency-key';

export interface SandboxOptions extends AppSource {
  /** 0 for any free port; a busy port is stepped over. */
  apiPort?: number;
  appPort?: number;
  scenario?: ScenarioName;
}

export interface Sandbox {
  /** Replaced when the device panel starts another scenario. */
  readonly world: World;
  appUrl: string;
  panelUrl: string;
  /**
   * Includes the API prefix, whereas panelUrl is the root of the same server.
   */
  apiUrl: string;
  close(): void;
}

/**
 * The API server has to listen first, because its real port goes into the world and into the app's
 * settings. Callbacks above the two listen calls may name apiUrl and appUrl, since they read them
 * only when they run.
 */
export async function startSandbox(options: SandboxOptions): Promise<Sandbox> {
  let world = createWorld(options.scenario);
  const signing = generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: {type: 'spki', format: 'pem'},
    privateKeyEncoding: {type: 'pkcs8', format: 'pem'},
  });

  const panel = createDevicePanel({
    world: () => world,
    restart(scenario) {
      // The servers keep running through a restart, so the new world takes over the address of the
      // old one. Everything else starts afresh.
      world = createWorld(scenario, {apiBase: world.apiBase});
    },
    appUrl: () => appUrl,
  });

  const api = http.createServer((request, response) => {
    // Comes before the branches, so that preflights, API answers and panel pages alike carry the
    // headers.
    allowApp(request, response, new Set([appUrl, apiUrl]));
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
    if (request.url?.startsWith(API)) return void answerCall(world, request, response);
    panel.answer(request, response);
  });
  const apiUrl = await listen(api, options.apiPort ?? 0);
  world.apiBase = `${apiUrl}${API}`;

  // A function, so that a call after a restart reads the new world. buildConfig is spread last and
  // wins over the values above it.
  const app = hostApp(options, () => ({
    apiBaseUrl: `${apiUrl}${API}`,
    tokenApiBaseUrl: `${apiUrl}${API}/auth/ktl`,
    SIMULATOR_URL: `${apiUrl}/device`,
    API_ENCRYPTION_PUBLIC_KEY: signing.publicKey,
    APP_VERSION: '1.0.0',
    ...world.buildConfig,
  }));
  const appUrl = await listen(app, options.appPort ?? 0);

  return {
    // A getter, because a plain property would keep the first world after a restart.
    get world() {
      return world;
    },
    appUrl,
    apiUrl: `${apiUrl}${API}`,
    panelUrl: `${apiUrl}/`,
    close() {
      for (const server of [api, app]) {
        server.close();
        // Ends connections that are still open, such as a call left hanging, which would otherwise
        // keep the server from closing.
        server.closeAllConnections();
      }
    },
  };
}

/**
 * Resolves with the address really in use. If 4000 is busy, the same server tries 4001, then 4002,
 * and the first promise follows the last attempt. With port 0 there is nothing to step over, so
 * any error rejects.
 */
function listen(server: http.Server, port: number): Promise<string> {
  return new Promise((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' && port) resolve(listen(server, port + 1));
      else reject(error);
    });
    server.listen(port, HOST, () => resolve(`http://${HOST}:${(server.address() as AddressInfo).port}`));
  });
}

/** Pages of other sites may not use the sandbox; the app's private frames say "null". */
function allowApp({headers}: IncomingMessage, response: ServerResponse, known: Set<string>): void {
  const {origin} = headers;
  if (!origin || (origin !== 'null' && !known.has(origin))) return;
  response.setHeader('Access-Control-Allow-Origin', origin);
  response.setHeader('Access-Control-Allow-Headers', ALLOWED_HEADERS);
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE');
  // The allowed origin differs by request, so a cache must not reuse one origin's answer for
  // another.
  response.setHeader('Vary', 'Origin');
}

function parseBody(text: string, contentType = ''): unknown {
  if (!text) return undefined;
  if (contentType.includes('form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  try {
    // JSON is tried whatever the content type says; text that doesn't parse is handed on as it
    // came. An empty body has already become undefined.
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function toSandboxRequest(request: IncomingMessage): Promise<SandboxRequest> {
  const address = new URL(request.url ?? '/', `http://${HOST}`);
  // "/bff/v1/tavr//users" becomes "/users", and the bare prefix becomes "/". Of a query field
  // given twice, the last value stays.
  return {
    method: request.method ?? 'GET',
    path: address.pathname.slice(API.length).replace(/\/{2,}/g, '/') || '/',
    query: Object.fromEntries(address.searchParams),
    headers: request.headers as Record<string, string>,
    body: parseBody(await readBody(request), request.headers['content-type']),
  };
}

/**
 * The server doesn't wait for this promise, so failures are caught here and become an answer: 501
 * for a call without a handler, 500 for the rest.
 */
async function answerCall(world: World, request: IncomingMessage, response: ServerResponse): Promise<void> {
  try {
    const {answer, isSlow} = handle(world, await toSandboxRequest(request));
    if (answer === 'drop') return void request.socket.destroy();
    // The response stays open without an answer until the client gives up or the sandbox closes.
    if (answer === 'hang') return;
    if (isSlow) await new Promise(resolve => setTimeout(resolve, SLOW_MS));
    send(response, answer);
  } catch (error) {
    const isUnhandled = error instanceof UnhandledCall;
    console.error(isUnhandled ? error.message : error);
    send(response, {status: isUnhandled ? 501 : 500, body: {message: String(error)}});
  }
}

function send(response: ServerResponse, {status, body, contentType}: Answer): void {
  // A string goes out raw only with a content type of its own; without one it is JSON, so ok is
  // sent with its quotes.
  const isText = typeof body === 'string' && contentType;
  response.writeHead(status, {
    'Content-Type': contentType ?? 'application/json',
    'Cache-Control': 'no-store',
  });
  response.end(body === undefined ? undefined : isText ? body : JSON.stringify(body));
}
