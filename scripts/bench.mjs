// npm run bench: Tavrin beside an empty app made with the same libraries. It reports and fails nothing.
import {existsSync, readdirSync, readFileSync, rmSync} from 'node:fs';
import path from 'node:path';
import {gzipSync} from 'node:zlib';
import {findChromium} from './lib/chromium.mjs';
import {installPackages, root} from './lib/install.mjs';
import {start} from './lib/processes.mjs';

const LOADS = 11;
const SLOWED_TIMES = 6;
const PLATFORMS = ['web', 'android', 'ios'];

installPackages();
process.env.CHROMIUM = findChromium();
const {chromium} = await import('playwright-core');

const apps = {
  tavrin: {folder: root, output: path.join(root, 'dist/bench'), usableWhen: 'Log in'},
  empty: {
    folder: path.join(root, 'scripts/emptyApp'),
    output: path.join(root, 'dist/empty'),
    usableWhen: 'Ready',
  },
};

function run(command, args, cwd = root) {
  return new Promise((resolve, reject) => {
    const env = {...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1'};
    const child = start(command, args, {cwd, env});
    let output = '';
    child.stdout.on('data', text => (output += text));
    child.stderr.on('data', text => (output += text));
    child.on('exit', code => (code === 0 ? resolve(output) : reject(new Error(output.slice(-4000)))));
  });
}

async function build({folder, output}) {
  rmSync(output, {recursive: true, force: true});
  for (const platform of PLATFORMS) {
    const target = path.join(output, platform);
    const expo = path.join(root, 'node_modules/expo/bin/cli');
    await run(process.execPath, [expo, 'export', '--platform', platform, '--output-dir', target], folder);
  }
}

/** The script that a start loads; on phones it holds every screen. */
function firstScript({output}, platform) {
  const folder = path.join(output, platform, '_expo/static/js', platform);
  const name = readdirSync(folder).find(file => /^index-.*\.(js|hbc)$/.test(file));
  return readFileSync(path.join(folder, name));
}

/** Where a browser finds an exported app, served by a sandbox of its own. */
function serve(output) {
  const options = ['--import', 'tsx', 'sandbox/server.ts', '--app-dir', path.join(output, 'web')];
  const sandbox = start(process.execPath, options, {cwd: root});
  return new Promise(resolve => {
    let text = '';
    sandbox.stdout.on('data', part => {
      text += part;
      if (text.includes('\n')) resolve(JSON.parse(text.slice(0, text.indexOf('\n'))).app);
    });
  });
}

async function timeToUsable(browser, address, button) {
  const visit = await browser.newContext({viewport: {width: 390, height: 844}});
  const page = await visit.newPage();
  const processor = await visit.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', {rate: SLOWED_TIMES});
  const began = performance.now();
  await page.goto(address, {waitUntil: 'commit'});
  await page.getByRole('button', {name: button}).waitFor();
  const time = performance.now() - began;
  await visit.close();
  return time;
}

/** By turns, so that a busy moment of the machine hits both. */
async function measureStarts() {
  const browser = await chromium.launch({executablePath: process.env.CHROMIUM});
  const contenders = await Promise.all(
    Object.values(apps).map(async app => ({app, address: await serve(app.output), times: []})),
  );
  for (let load = 0; load < LOADS; load++) {
    for (const {app, address, times} of contenders) {
      times.push(await timeToUsable(browser, address, app.usableWhen));
    }
  }
  await browser.close();
  const median = times => times.sort((a, b) => a - b)[Math.floor(LOADS / 2)];
  return new Map(contenders.map(({app, times}) => [app, median(times)]));
}

console.log('Building both apps for three platforms …');
for (const app of Object.values(apps)) await build(app);

const rows = [];
const compare = (measure, unit, value) => rows.push([measure, unit, value(apps.tavrin), value(apps.empty)]);
const kb = bytes => bytes.length / 1024;

compare('First script in the browser', 'KB', app => kb(firstScript(app, 'web')));
compare('The same, compressed', 'KB', app => kb(gzipSync(firstScript(app, 'web'))));

const times = await measureStarts();
compare(`First usable screen, processor slowed ${SLOWED_TIMES} times`, 'ms', app => times.get(app));

compare('Android bundle', 'KB', app => kb(firstScript(app, 'android')));
compare('iOS bundle', 'KB', app => kb(firstScript(app, 'ios')));

const line = (...cells) => cells.map((cell, i) => (i ? cell.padStart(11) : cell.padEnd(52))).join('');
console.log(`\n${line('', 'Tavrin', 'empty app', 'ratio')}`);
for (const [measure, unit, ours, theirs] of rows) {
  const figures = [ours, theirs].map(value => `${Math.round(value)} ${unit}`);
  console.log(line(measure, ...figures, (ours / theirs).toFixed(2)));
}

// Areas measure what is theirs alone: each prints one record, measure -> value.
for (const file of ['src/i18n/bench.ts', 'e2e/home.bench.ts'].filter(name =>
  existsSync(path.join(root, name)),
)) {
  console.log('');
  const output = await run(process.execPath, ['--import', 'tsx', file]);
  const measures = JSON.parse(output.slice(output.indexOf('{')));
  for (const [measure, value] of Object.entries(measures)) console.log(line(measure, String(value)));
}
process.exit(0);
