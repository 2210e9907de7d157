// npm run bench: Tavrin beside an empty app made with the same libraries. It reports and fails nothing.
import {readdirSync, readFileSync, rmSync} from 'node:fs';
import path from 'node:path';
import {gzipSync} from 'node:zlib';
import {findChromium} from './lib/chromium.mjs';
import {installPackages, root} from './lib/install.mjs';
import {start} from './lib/processes.mjs';

const PLATFORMS = ['web', 'android', 'ios'];

installPackages();
process.env.CHROMIUM = findChromium();

const apps = {
  tavrin: {folder: root, output: path.join(root, 'dist/bench')},
  empty: {
    folder: path.join(root, 'scripts/emptyApp'),
    output: path.join(root, 'dist/empty'),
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

/** What a start loads; on phones it holds every screen. */
function firstScript({output}, platform) {
  const folder = path.join(output, platform);
  if (platform === 'web') {
    const page = readFileSync(path.join(folder, 'index.html'), 'utf8');
    const scripts = [...page.matchAll(/<script[^>]* src="([^"]+)"/g)];
    return Buffer.concat(scripts.map(([, source]) => readFileSync(path.join(folder, source))));
  }
  const bundles = path.join(folder, '_expo/static/js', platform);
  const name = readdirSync(bundles).find(file => /^index-.*\.hbc$/.test(file));
  return readFileSync(path.join(bundles, name));
}

/** A measure of its own prints one line of JSON. */
async function measure(file, ...args) {
  const output = await run(process.execPath, ['--import', 'tsx', file, ...args]);
  return JSON.parse(output.slice(output.search(/^[[{]/m)));
}

console.log('Building both apps for three platforms …');
for (const app of Object.values(apps)) await build(app);

const rows = [];
const compare = (measure, unit, value) => rows.push([measure, unit, value(apps.tavrin), value(apps.empty)]);
const kb = bytes => bytes.length / 1024;

compare('First scripts in the browser', 'KB', app => kb(firstScript(app, 'web')));
compare('The same, compressed', 'KB', app => kb(gzipSync(firstScript(app, 'web'))));

const starts = await measure(
  'e2e/start.bench.ts',
  ...Object.values(apps).map(({output}) => path.join(output, 'web')),
);
compare(
  'First usable screen, processor slowed six times',
  'ms',
  app => starts[Object.values(apps).indexOf(app)],
);

compare('Android bundle', 'KB', app => kb(firstScript(app, 'android')));
compare('iOS bundle', 'KB', app => kb(firstScript(app, 'ios')));

const line = (...cells) => cells.map((cell, i) => (i ? cell.padStart(11) : cell.padEnd(52))).join('');
console.log(`\n${line('', 'Tavrin', 'empty app', 'ratio')}`);
for (const [measure, unit, ours, theirs] of rows) {
  const figures = [ours, theirs].map(value => `${Math.round(value)} ${unit}`);
  console.log(line(measure, ...figures, (ours / theirs).toFixed(2)));
}

// What is an area's alone: measure -> value.
for (const file of [
  'e2e/texts.bench.ts',
  'e2e/home.bench.ts',
  'e2e/smooth.bench.ts',
  'phones/light.bench.ts',
]) {
  const figures = Object.entries(await measure(file));
  const longest = Math.max(...figures.map(([name]) => name.length));
  console.log('');
  for (const [name, value] of figures) console.log(`${name.padEnd(longest)}  ${value}`);
}
process.exit(0);
