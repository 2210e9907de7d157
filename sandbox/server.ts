// The sandbox as a program: the back end and the device panel on one port, the app on another.
//   node --import tsx sandbox/server.ts --app-dir dist/web [--api-port N] [--app-port N] [--scenario NAME]
import {parseArgs} from 'node:util';
import {scenarios, type ScenarioName} from './state/scenarios';
import {startSandbox} from './serve/start';

const {values} = parseArgs({
  options: {
    'api-port': {type: 'string', default: '8090'},
    'app-port': {type: 'string', default: '8080'},
    'app-from': {type: 'string'},
    'app-dir': {type: 'string'},
    scenario: {type: 'string', default: 'demo'},
  },
});

if (!Object.hasOwn(scenarios, values.scenario)) {
  console.error(`There is no scenario "${values.scenario}", only ${Object.keys(scenarios).join(', ')}.`);
  process.exit(1);
}

const sandbox = await startSandbox({
  apiPort: Number(values['api-port']),
  appPort: Number(values['app-port']),
  appFrom: values['app-from'],
  appDir: values['app-dir'],
  scenario: values.scenario as ScenarioName,
});

// One line for the script that started it.
const {appUrl, panelUrl, apiUrl, world} = sandbox;
const people = [...world.people.values()].map(({userName, nric, mobileNumber, code, note}) => ({
  name: userName,
  nric,
  mobileNumber,
  code,
  note,
}));
console.log(JSON.stringify({app: appUrl, panel: panelUrl, api: apiUrl, people}));
