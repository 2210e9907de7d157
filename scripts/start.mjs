// npm start: the app in the browser against a living back end, on a fresh clone too.
// npm start -- --lan lets a phone on the same network use them.
import {installPackages, root} from './lib/install.mjs';
import {endAll, freePort, start, waitUntilItAnswers} from './lib/processes.mjs';
import {runSandbox} from './lib/sandbox.mjs';

installPackages();

// Well apart from the sandbox's ports, which step on from 8080 and 8090 at the same moment.
const metroPort = await freePort(8181);
const metroUrl = `http://127.0.0.1:${metroPort}`;
const offline = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none'};

const log = [];
const note = text => {
  log.push(text);
  if (isReady) process.stderr.write(text);
};
let isReady = false;

function stop(reason) {
  console.error(`${log.join('').slice(-4000)}\n${reason}`);
  endAll();
  process.exit(1);
}

console.log('Starting Tavrin …');
const isOnNetwork = process.argv.includes('--lan');
const sandbox = runSandbox(['--app-from', metroUrl, ...process.argv.slice(2)], note).catch(error =>
  stop(error.message),
);
// A page gets the sandbox's addresses from its host; the app on a phone has them from its bundler.
const settings = isOnNetwork && {EXPO_PUBLIC_TAVRIN_BUILD: JSON.stringify((await sandbox).buildConfig)};
const metro = start(
  process.execPath,
  ['node_modules/expo/bin/cli', 'start', isOnNetwork ? '--lan' : '--localhost', '--port', metroPort],
  {cwd: root, env: {...process.env, ...offline, ...settings}},
);
metro.stderr.on('data', note);
metro.on('exit', code => stop(`The app's bundler ended by itself (exit code ${code}).`));
metro.stdout.on('data', text => {
  log.push(text);
  // The bundler's own lines matter once somebody changes the code: errors and the time of a rebuild.
  if (isReady && !/^\s*$/.test(text)) process.stdout.write(text);
});

const [ready] = await Promise.all([
  sandbox,
  waitUntilItAnswers(metroUrl, {child: metro, seconds: 120}).catch(error => stop(error.message)),
]);

// The first visitor should not wait for the bundler.
const page = await fetch(metroUrl).then(answer => answer.text());
const script = /<script src="([^"]+\.bundle[^"]*)"/.exec(page)?.[1];
if (script)
  await fetch(new URL(script.replaceAll('&amp;', '&'), metroUrl)).then(answer => answer.arrayBuffer());

isReady = true;
const column = (text, width) => String(text).padEnd(width);
console.log(`
  Tavrin is running.

  Open as Amara  ${ready.app}/sandbox/log-in?person=amara
  App            ${ready.app}   (nobody is logged in)
  Device panel   ${ready.panel}   (the app in a phone's frame, beside its simulated devices)
${isOnNetwork ? `  For a phone    port ${metroPort} of this machine; see "On a phone" in the README\n` : ''}
  Log in as        ${column('NRIC', 12)}${column('Mobile', 11)}${column('Code', 7)}
${ready.people
  .map(
    p =>
      `  ${column(p.name, 17)}${column(p.nric, 12)}${column(p.mobileNumber, 11)}${column(p.code, 7)}${p.note}`,
  )
  .join('\n')}

  Ctrl-C ends everything.
`);
