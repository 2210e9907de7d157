// npm start: the app in the browser against a living back end, on a fresh clone too.
import {checkNode, installPackages, root} from './lib/install.mjs';
import {endAll, freePort, start, waitUntilItAnswers} from './lib/processes.mjs';

checkNode();
installPackages();

// Well apart from the sandbox's ports, which step on from 8080 and 8090 at the same moment.
const metroPort = await freePort(8181);
const metroUrl = `http://127.0.0.1:${metroPort}`;
const offline = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none'};

const metro = start(
  process.execPath,
  ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', metroPort],
  {
    cwd: root,
    env: {...process.env, ...offline},
  },
);
const sandbox = start(
  process.execPath,
  ['--import', 'tsx', 'sandbox/server.ts', '--app-from', metroUrl, ...process.argv.slice(2)],
  {cwd: root},
);

const log = [];
for (const [name, child] of Object.entries({app: metro, sandbox})) {
  child.stderr.on('data', text => {
    log.push(text);
    if (isReady) process.stderr.write(text);
  });
  child.on('exit', code => stop(`The ${name} ended by itself (exit code ${code}).`));
}
metro.stdout.on('data', text => {
  log.push(text);
  // The bundler's own lines matter once somebody changes the code: errors and the time of a rebuild.
  if (isReady && !/^\s*$/.test(text)) process.stdout.write(text);
});

let isReady = false;

function stop(reason) {
  console.error(`${log.join('').slice(-4000)}\n${reason}`);
  endAll();
  process.exit(1);
}

console.log('Starting Tavrin …');
const ready = await Promise.all([
  firstLineOf(sandbox),
  waitUntilItAnswers(metroUrl, {child: metro, seconds: 120}),
])
  .then(([line]) => JSON.parse(line))
  .catch(error => stop(error.message));

// The first visitor should not wait for the bundler.
const page = await fetch(ready.app).then(answer => answer.text());
const script = /<script src="([^"]+\.bundle[^"]*)"/.exec(page)?.[1];
if (script)
  await fetch(new URL(script.replaceAll('&amp;', '&'), ready.app)).then(answer => answer.arrayBuffer());

isReady = true;
const column = (text, width) => String(text).padEnd(width);
console.log(`
  Tavrin is running.

  App            ${ready.app}
  Device panel   ${ready.panel}   (the app in a phone's frame, beside its simulated devices)

  Log in as        ${column('NRIC', 12)}${column('Mobile', 11)}${column('Code', 7)}
${ready.people
  .map(
    p =>
      `  ${column(p.name, 17)}${column(p.nric, 12)}${column(p.mobileNumber, 11)}${column(p.code, 7)}${p.note}`,
  )
  .join('\n')}

  Ctrl-C ends everything.
`);

function firstLineOf(child) {
  return new Promise((resolve, reject) => {
    let text = '';
    child.stdout.on('data', part => {
      text += part;
      if (text.includes('\n')) resolve(text.slice(0, text.indexOf('\n')));
    });
    child.on('exit', () => reject(new Error('The sandbox did not start.')));
  });
}
