// Starts a sandbox: in the demo as a program, in browser journeys one for each test.
import http, {type IncomingMessage, type ServerResponse} from 'node:http';
import type {AddressInfo} from 'node:net';
import {networkInterfaces} from 'node:os';
import {hostApp, type AppSource} from './appHost';
import {createDevicePanel} from '../panel/devicePanel';
import {envelopeKey} from '../calls/envelope';
import {SLOW_MS} from '../calls/faults';
import {handOverPage} from './handOver';
import {parseBody, readBody, type Answer, type SandboxRequest} from '../calls/http';
import {handle, UnhandledCall} from './router';
import {restore, type Kept} from './restart';
import type {ScenarioName} from '../state/scenarios';
import {APP_VERSION} from '../state/switches';
import {createWorld, type World} from '../state/world';

const API = '/bff/v1/tavr';
const THIS_MACHINE = '127.0.0.1';

const ALLOWED_HEADERS =
  'Authorization, Accept, Accept-Language, Cache-Control, Content-Type, Expires, Pragma, X-Tavr-App-Version, idempotency-key';

export interface SandboxOptions extends AppSource {
  /** 0 for any free port; a busy port is stepped over. */
  apiPort?: number;
  appPort?: number;
  scenario?: ScenarioName;
  /** Lets other devices of the own network in, such as a phone. */
  isOnNetwork?: boolean;
  /** From the sandbox that this one stands in for. */
  kept?: Kept;
}

export interface Sandbox {
  /** Replaced when the device panel starts another scenario. */
  readonly world: World;
  appUrl: string;
  panelUrl: string;
  apiUrl: string;
  /** What the app's build is given to use this sandbox. */
  buildConfig(): object;
  close(): void;
}

export async function startSandbox(options: SandboxOptions): Promise<Sandbox> {
  const host = options.isOnNetwork ? addressOnNetwork() : THIS_MACHINE;
  let world = createWorld(options.scenario);
  if (options.kept) restore(world, options.kept);

  const panel = createDevicePanel({
    world: () => world,
    restart(scenario) {
      const {apiBase, appOrigin} = world;
      world = createWorld(scenario, {apiBase, appOrigin});
    },
  });

  const api = http.createServer((request, response) => {
    if (!admit(request, response, [world.appOrigin, apiUrl])) return;
    if (request.url?.startsWith(API)) return void answerCall(world, request, response);
    panel.answer(request, response);
  });
  const apiUrl = await listen(api, host, options.apiPort);
  world.apiBase = `${apiUrl}${API}`;

  const buildConfig = () => ({
    apiBaseUrl: `${apiUrl}${API}`,
    tokenApiBaseUrl: `${apiUrl}${API}/auth/ktl`,
    SIMULATOR_URL: `${apiUrl}/device`,
    MAP_TILE_URL: `${apiUrl}${API}/tiles/{z}/{x}/{y}`,
    API_ENCRYPTION_PUBLIC_KEY: envelopeKey(),
    APP_VERSION,
    env: 'sandbox',
    ...world.secrets,
    hasGallery: true,
    ...world.buildConfig,
  });
  const app = hostApp({
    ...options,
    host,
    ownPage: address => handOverPage(world, address),
    clockAhead: () => world.ahead,
    buildConfig,
  });
  const appUrl = await listen(app, host, options.appPort);
  world.appOrigin = appUrl;

  return {
    get world() {
      return world;
    },
    appUrl,
    apiUrl: `${apiUrl}${API}`,
    panelUrl: `${apiUrl}/`,
    buildConfig,
    close() {
      for (const server of [api, app]) {
        server.close();
        server.closeAllConnections();
      }
    },
  };
}

function addressOnNetwork(): string {
  const all = Object.values(networkInterfaces()).flatMap(addresses => addresses ?? []);
  const own = all.find(({family, internal}) => family === 'IPv4' && !internal);
  if (!own) throw new Error('This machine is on no network.');
  return own.address;
}

function listen(server: http.Server, host: string, port = 0): Promise<string> {
  return new Promise((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' && port) resolve(listen(server, host, port + 1));
      else reject(error);
    });
    server.listen(port, host, () => resolve(`http://${host}:${(server.address() as AddressInfo).port}`));
  });
}

/** Pages of other sites may not use the sandbox. Answers the browser's question whether ours may. */
function admit({headers, method, url}: IncomingMessage, response: ServerResponse, known: string[]): boolean {
  const {origin} = headers;
  // Pages that the app writes itself come from nowhere. They load libraries, pictures and maps.
  const isPublic = /^\/(libraries|pictures|tiles)\//.test(url?.slice(API.length) ?? '');
  if (isPublic) response.setHeader('Access-Control-Allow-Origin', '*');
  if (!origin || (origin === 'null' && isPublic)) return true;
  if (!known.includes(origin)) {
    response.writeHead(403).end('Only the app and the device panel may ask.');
    return false;
  }
  response.setHeader('Access-Control-Allow-Origin', origin);
  response.setHeader('Access-Control-Allow-Headers', ALLOWED_HEADERS);
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader('Vary', 'Origin');
  if (method === 'OPTIONS') response.writeHead(204).end();
  return method !== 'OPTIONS';
}

async function toSandboxRequest(request: IncomingMessage): Promise<SandboxRequest> {
  const address = new URL(request.url ?? '/', 'http://sandbox');
  return {
    method: request.method ?? 'GET',
    path: address.pathname.slice(API.length).replace(/\/{2,}/g, '/') || '/',
    query: Object.fromEntries(address.searchParams),
    headers: request.headers as Record<string, string>,
    body: parseBody(await readBody(request), request.headers['content-type']),
  };
}

async function answerCall(world: World, request: IncomingMessage, response: ServerResponse): Promise<void> {
  try {
    const {answer, isSlow} = handle(world, await toSandboxRequest(request));
    if (answer === 'drop') return void request.socket.destroy();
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
  const isReady = contentType && (typeof body === 'string' || Buffer.isBuffer(body));
  response.writeHead(status, {
    'Content-Type': contentType ?? 'application/json',
    'Cache-Control': 'no-store',
  });
  response.end(body === undefined ? undefined : isReady ? body : JSON.stringify(body));
}
