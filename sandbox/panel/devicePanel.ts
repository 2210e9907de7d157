// The device panel: the page beside the app on which pushes, links, text messages, faults, switches and
// the clock are played, and the line to the app's simulated devices.
import {readFileSync} from 'node:fs';
import type {IncomingMessage, ServerResponse} from 'node:http';
import path from 'node:path';
import {BFFErrorCodes} from '../../src/api/errorCodes';
import {Navigation} from '../../src/core/routeNames';
import {leaveMessage} from '../areas/messages';
import {readBody} from '../calls/http';
import {HOUR_MS} from '../state/calendar';
import {scenarios, type ScenarioName} from '../state/scenarios';
import type {DeviceMessage, Fault, Report, World} from '../state/types';

interface PanelOptions {
  world: () => World;
  restart: (scenario: ScenarioName) => void;
}

type Action =
  | {do: 'tell'; message: DeviceMessage}
  /** What a push says, for the inbox of whoever logged in last. */
  | {do: 'message'; text: string}
  | {do: 'network'; isOn: boolean}
  | {do: 'fault'; fault: Fault}
  | {do: 'clear faults'}
  | {do: 'end logins'}
  | {do: 'toggle'; key: string; isOn: boolean}
  | {do: 'build'; key: string; value: string}
  /** Adds to the sandbox's clock; without hours it shows the real time again. */
  | {do: 'clock'; hours?: number}
  /** What was pressed in the part of an area. */
  | {do: 'part'; title: string; fields: Record<string, string>}
  | {do: 'restart'; scenario: ScenarioName};

const MOST_REPORTS = 100;
const files: Record<string, string> = {
  '/': 'text/html; charset=utf-8',
  '/panel.css': 'text/css',
  '/panel.js': 'text/javascript',
};

const isOffline = ({kind}: Fault) => kind === 'offline';
const partsOf = ({slots}: World) => slots.flatMap(({panel}) => panel ?? []);

export function createDevicePanel({world, restart}: PanelOptions) {
  const apps = new Set<ServerResponse>();

  const eventText = (message: DeviceMessage) => `data: ${JSON.stringify(message)}\n\n`;
  const tell = (message: DeviceMessage) => {
    for (const app of apps) app.write(eventText(message));
  };
  const networkMessage = () => ({event: 'network', online: !world().faults.some(isOffline)});
  const clockMessage = () => ({event: 'clock', ahead: world().ahead});

  const carryOut = (action: Action): void => {
    const now = world();
    switch (action.do) {
      case 'tell':
        return tell(action.message);
      case 'message': {
        const person = now.people.get([...now.sessions.values()].at(-1)?.personId ?? '');
        return person && leaveMessage({world: now, person}, action.text);
      }
      case 'network':
        now.faults = now.faults.filter(fault => !isOffline(fault));
        if (!action.isOn) now.faults.unshift({kind: 'offline'});
        return tell(networkMessage());
      case 'fault':
        return void now.faults.push(action.fault);
      case 'clear faults':
        now.faults = now.faults.filter(isOffline);
        return;
      case 'end logins':
        return now.sessions.clear();
      case 'toggle':
        now.toggles[action.key] = action.isOn;
        return tell({event: 'reload'});
      case 'build':
        now.buildConfig[action.key] = action.value;
        return tell({event: 'reload'});
      case 'clock':
        now.ahead = action.hours === undefined ? 0 : now.ahead + action.hours * HOUR_MS;
        return tell(clockMessage());
      case 'part': {
        const part = partsOf(now).find(({title}) => title === action.title);
        const message = part?.act?.(now, action.fields);
        return message && tell(message);
      }
      case 'restart':
        restart(action.scenario);
        tell(networkMessage());
        return tell({event: 'forget'});
    }
  };

  const state = () => {
    const now = world();
    const {appOrigin, textMessages, faults, toggles, buildConfig, people, scenario, reports} = now;
    return {
      appUrl: appOrigin,
      now: now.now(),
      isClockMoved: now.ahead !== 0,
      isOnline: networkMessage().online,
      textMessages: textMessages.slice(0, 8),
      faults: faults.filter(fault => !isOffline(fault)),
      toggles,
      buildConfig,
      scenario,
      scenarios: Object.keys(scenarios),
      refusalCodes: BFFErrorCodes,
      screens: Object.values(Navigation),
      people: [...people.values()],
      parts: partsOf(now).map(part => ({title: part.title, html: part.show(now)})),
      reports,
    };
  };

  const json = (response: ServerResponse, body: unknown) => {
    response.writeHead(200, {'Content-Type': 'application/json', 'Cache-Control': 'no-store'});
    response.end(JSON.stringify(body ?? {}));
  };

  const readJson = async <Body>(request: IncomingMessage) =>
    JSON.parse((await readBody(request)).toString()) as Body;

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const {pathname} = new URL(request.url ?? '/', 'http://panel');
    const type = files[pathname];
    if (request.method === 'GET' && type) {
      const file = pathname === '/' ? 'panel.html' : pathname;
      response.writeHead(200, {'Content-Type': type, 'Cache-Control': 'no-store'});
      return void response.end(readFileSync(path.join(import.meta.dirname, file)));
    }
    switch (`${request.method} ${pathname}`) {
      case 'GET /panel/state':
        return json(response, state());
      case 'POST /panel/action':
        carryOut(await readJson<Action>(request));
        return json(response, state());
      case 'GET /device/events':
        response.writeHead(200, {'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store'});
        response.write(eventText(networkMessage()) + eventText(clockMessage()));
        apps.add(response);
        return void request.on('close', () => apps.delete(response));
      case 'POST /device/report': {
        const now = world();
        now.reports = [await readJson<Report>(request), ...now.reports].slice(0, MOST_REPORTS);
        return json(response, {});
      }
    }
    const device = /^\/device\/([\w-]+)$/.exec(pathname)?.[1];
    const ask = world().slots.find(({devices}) => device && devices?.[device])?.devices?.[device!];
    if (!ask || request.method !== 'POST') return void response.writeHead(404).end('Nothing here.');
    json(response, await ask(world(), await readJson(request)));
  }

  return {
    answer: (request: IncomingMessage, response: ServerResponse) =>
      void answer(request, response).catch(error => response.writeHead(400).end(String(error))),
  };
}
