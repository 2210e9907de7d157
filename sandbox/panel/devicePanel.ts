// The device panel: the page beside the app on which pushes, links, text messages, faults and
// switches are played, and the line to the app's simulated devices.
import {readFileSync} from 'node:fs';
import type {IncomingMessage, ServerResponse} from 'node:http';
import path from 'node:path';
import {BFFErrorCodes} from '../../src/api/errorCodes';
import type {Fault} from '../calls/faults';
import {readBody} from '../calls/http';
import {scenarios, type ScenarioName} from '../state/scenarios';
import type {World} from '../state/world';

interface PanelOptions {
  world: () => World;
  restart: (scenario: ScenarioName) => void;
}

type Action =
  | {do: 'tell'; message: object}
  | {do: 'network'; isOn: boolean}
  | {do: 'fault'; fault: Fault}
  | {do: 'clear faults'}
  | {do: 'end logins'}
  | {do: 'toggle'; key: string; isOn: boolean}
  | {do: 'build'; key: string; value: string}
  | {do: 'restart'; scenario: ScenarioName};

const MOST_REPORTS = 100;
const files: Record<string, string> = {
  '/': 'text/html; charset=utf-8',
  '/panel.css': 'text/css',
  '/panel.js': 'text/javascript',
};

const isOffline = ({kind}: Fault) => kind === 'offline';

export function createDevicePanel({world, restart}: PanelOptions) {
  const apps = new Set<ServerResponse>();
  let reports: object[] = [];

  const eventText = (message: object) => `data: ${JSON.stringify(message)}\n\n`;
  const tell = (message: object) => {
    for (const app of apps) app.write(eventText(message));
  };
  const networkMessage = () => ({event: 'network', online: !world().faults.some(isOffline)});

  const carryOut = (action: Action): void => {
    const now = world();
    switch (action.do) {
      case 'tell':
        return tell(action.message);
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
      case 'restart':
        restart(action.scenario);
        tell(networkMessage());
        return tell({event: 'forget'});
    }
  };

  const state = () => {
    const {appOrigin, textMessages, faults, toggles, buildConfig, people, scenario} = world();
    return {
      appUrl: appOrigin,
      isOnline: networkMessage().online,
      textMessages: textMessages.slice(0, 8),
      faults: faults.filter(fault => !isOffline(fault)),
      toggles,
      buildConfig,
      scenario,
      scenarios: Object.keys(scenarios),
      refusalCodes: BFFErrorCodes,
      people: [...people.values()],
      reports,
    };
  };

  const json = (response: ServerResponse, body: object) => {
    response.writeHead(200, {'Content-Type': 'application/json', 'Cache-Control': 'no-store'});
    response.end(JSON.stringify(body));
  };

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
        carryOut(JSON.parse(await readBody(request)) as Action);
        return json(response, state());
      case 'GET /device/events':
        response.writeHead(200, {'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store'});
        response.write(eventText(networkMessage()));
        apps.add(response);
        return void request.on('close', () => apps.delete(response));
      case 'POST /device/report':
        reports = [JSON.parse(await readBody(request)) as object, ...reports].slice(0, MOST_REPORTS);
        return json(response, {});
      default:
        return void response.writeHead(404).end('Nothing here.');
    }
  }

  return {
    answer: (request: IncomingMessage, response: ServerResponse) =>
      void answer(request, response).catch(error => response.writeHead(400).end(String(error))),
  };
}
