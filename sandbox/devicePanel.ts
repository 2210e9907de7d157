// The device panel: the page beside the app on which pushes, links, text messages, faults and
// switches are played, and the line to the app's simulated devices.
import {readFileSync} from 'node:fs';
import type {IncomingMessage, ServerResponse} from 'node:http';
import path from 'node:path';
import type {Fault} from './faults';
import {readBody} from './http';
import {scenarios, type ScenarioName} from './scenarios';
import type {World} from './world';

interface PanelOptions {
  world: () => World;
  restart: (scenario: ScenarioName) => void;
  appUrl: () => string;
}

type Action =
  | {do: 'tell'; message: object}
  | {do: 'fault'; fault: Fault}
  | {do: 'clear faults'}
  | {do: 'toggle'; key: string; isOn: boolean}
  | {do: 'build'; key: string; value: string}
  | {do: 'restart'; scenario: ScenarioName};

const MOST_REPORTS = 60;

export function createDevicePanel({world, restart, appUrl}: PanelOptions) {
  const apps = new Set<ServerResponse>();
  let reports: object[] = [];

  const tell = (message: object) => {
    for (const app of apps) app.write(`data: ${JSON.stringify(message)}\n\n`);
  };

  const carryOut = (action: Action): void => {
    const now = world();
    switch (action.do) {
      case 'tell':
        return tell(action.message);
      case 'fault':
        return void now.faults.push(action.fault);
      case 'clear faults':
        return void (now.faults.length = 0);
      case 'toggle':
        now.toggles[action.key] = action.isOn;
        return tell({event: 'reload'});
      case 'build':
        now.buildConfig[action.key] = action.value;
        return tell({event: 'reload'});
      case 'restart':
        restart(action.scenario);
        return tell({event: 'reload'});
    }
  };

  const state = () => {
    const {textMessages, faults, toggles, buildConfig, people, scenario} = world();
    return {
      appUrl: appUrl(),
      textMessages: textMessages.slice(0, 8),
      faults,
      toggles,
      buildConfig,
      scenario,
      scenarios: Object.keys(scenarios),
      people: [...people.values()].map(({userName, nric, mobileNumber, code, note}) => ({
        userName,
        nric,
        mobileNumber,
        code,
        note,
      })),
      reports,
    };
  };

  const json = (response: ServerResponse, body: object) => {
    response.writeHead(200, {'Content-Type': 'application/json', 'Cache-Control': 'no-store'});
    response.end(JSON.stringify(body));
  };

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const {pathname} = new URL(request.url ?? '/', 'http://panel');
    switch (`${request.method} ${pathname}`) {
      case 'GET /':
        response.writeHead(200, {'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store'});
        return void response.end(readFileSync(path.join(import.meta.dirname, 'panel/panel.html')));
      case 'GET /panel/state':
        return json(response, state());
      case 'POST /panel/action':
        carryOut(JSON.parse(await readBody(request)) as Action);
        return json(response, state());
      case 'GET /device/events':
        response.writeHead(200, {'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store'});
        response.write(': connected\n\n');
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
