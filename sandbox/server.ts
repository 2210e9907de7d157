// The sandbox as a program: the back end and the device panel on one port, the app on another.
//   node --import tsx sandbox/server.ts --app-dir dist/web [--api-port N] [--app-port N] [--scenario NAME] [--lan]
import {once} from 'node:events';
import {parseArgs} from 'node:util';
import {scenarios, type ScenarioName} from './state/scenarios';
import {keep, type Kept} from './serve/restart';
import {startSandbox} from './serve/start';

const {values} = parseArgs({
  options: {
    'api-port': {type: 'string', default: '8090'},
    'app-port': {type: 'string', default: '8080'},
    'app-from': {type: 'string'},
    'app-dir': {type: 'string'},
    scenario: {type: 'string', default: 'demo'},
    lan: {type: 'boolean', default: false},
    /** Waits for what the sandbox before this one has kept. */
    resume: {type: 'boolean', default: false},
  },
});

if (!Object.hasOwn(scenarios, values.scenario)) {
  console.error(`There is no scenario "${values.scenario}", only ${Object.keys(scenarios).join(', ')}.`);
  process.exit(1);
}

const kept = values.resume ? ((await once(process, 'message')) as [Kept])[0] : undefined;

const sandbox = await startSandbox({
  kept,
  isOnNetwork: values.lan,
  apiPort: Number(values['api-port']),
  appPort: Number(values['app-port']),
  appFrom: values['app-from'],
  appDir: values['app-dir'],
  scenario: values.scenario as ScenarioName,
});

// The script that started it sends this when a file was edited.
process.on('message', message => {
  if (message !== 'hand over') return;
  sandbox.close();
  process.send?.(keep(sandbox.world), () => process.exit());
});

// One line for that script.
const {appUrl, panelUrl, apiUrl, world, buildConfig} = sandbox;
const people = [...world.people.values()].map(({userName, nric, mobileNumber, code, note}) => ({
  name: userName,
  nric,
  mobileNumber,
  code,
  note,
}));
console.log(JSON.stringify({app: appUrl, panel: panelUrl, api: apiUrl, people, buildConfig: buildConfig()}));
