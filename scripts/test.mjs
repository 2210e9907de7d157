// npm test: everything that we know how to check, on a fresh clone too. CI calls the same command.
// `npm test -- types journeys` runs only the steps named; `npm test -- accept` takes what the last run has named as
// changed for what it should look like.
import {mkdtempSync, readdirSync, rmSync} from 'node:fs';
import {availableParallelism, tmpdir} from 'node:os';
import path from 'node:path';
import {installPackages, root} from './lib/install.mjs';
import {end, start} from './lib/processes.mjs';
import {findChromium} from './lib/chromium.mjs';
import {changesInPictures, clearPictures, keepPictures} from './lib/pictures.mjs';
import {slowdown} from './lib/slowdown.mjs';

const chosen = process.argv.slice(2);
if (chosen.includes('accept')) {
  const accepted = changesInPictures();
  keepPictures({acceptsChanges: true});
  console.log(accepted.length ? `Accepted:\n${accepted.join('\n')}` : 'No picture has changed.');
  process.exit();
}
installPackages();

const bin = name => path.join(root, 'node_modules/.bin', name);
const offline = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', FORCE_COLOR: '0'};

const LONGEST_STEP_MS = 10 * 60_000;
const TICK_MS = 5000;

// Of this run alone: another one in the same checkout must not find its bundles gone.
const bundles = mkdtempSync(path.join(tmpdir(), 'tavrin-'));
process.on('exit', () => rmSync(bundles, {recursive: true, force: true}));

function run(command, args, env = {}) {
  return new Promise(resolve => {
    const child = start(command, args, {cwd: root, env: {...process.env, ...offline, ...env}});
    let output = '';
    child.stdout.on('data', text => (output += text));
    child.stderr.on('data', text => (output += text));
    const since = Date.now();
    let left = LONGEST_STEP_MS;
    const limit = setInterval(() => {
      left -= TICK_MS / slowdown();
      if (left > 0) return;
      clearInterval(limit);
      output += `\nStopped: not done after ${seconds(since)}.`;
      end(child);
    }, TICK_MS);
    child.on('exit', (code, signal) => {
      clearInterval(limit);
      // Some die without a word.
      if (code !== 0) output += `\nEnded with ${signal ?? code}.`;
      resolve({isGood: code === 0, output});
    });
  });
}

const single = async outcome => {
  const {isGood, output} = await outcome;
  return {passed: isGood ? 1 : 0, failed: isGood ? 0 : 1, output};
};

/** Reads the counts of a test runner; a run that fails without naming a failed test still counts as one. */
const counted = (passedPattern, failedPattern) => async outcome => {
  const {isGood, output} = await outcome;
  const count = pattern => Number(pattern.exec(output)?.[1] ?? 0);
  const [passed, failed] = [count(passedPattern), count(failedPattern)];
  return {passed, failed: isGood && passed > 0 ? failed : Math.max(failed, 1), output};
};

const MOST_DETAILS = 12_000;

/** First the names of all that failed, then how each began, and how the run ended. Of other output, the end. */
function failuresIn(output) {
  const failed = new Map();
  let file = '';
  for (const part of output.split(/^(?=(?:PASS|FAIL) | *(?:not )?ok \d|  ● )/m)) {
    file = /^(?:PASS|FAIL) .*?(\S+\/\S+)/.exec(part)?.[1] ?? file;
    const result = part.trim();
    const [title] = result.split('\n', 1);
    // The runner repeats itself at the end of a long run.
    if (/^(?:not ok|● (?!Console))/.test(result))
      failed.set(`${file} ${title}`.trim(), result.slice(title.length));
  }
  if (!failed.size) return output.trim().slice(-MOST_DETAILS);
  const details = [...failed].map(([name, rest]) => (name + rest).slice(0, MOST_DETAILS / failed.size));
  const end = output.trim().split('\n').slice(-2).join('\n');
  return [[...failed.keys()].join('\n'), ...details, end].join('\n\n');
}

const exportWeb = () =>
  single(run(bin('expo'), ['export', '--platform', 'web', '--output-dir', path.join(bundles, 'web')]));

const phoneBundle = platform => () =>
  single(run(process.execPath, ['--import', 'tsx', 'phones/bundle.ts', platform, bundles]));

/** The tests of a folder, in the runner that Node.js brings along. */
async function nodeTests(folder, env) {
  const all = readdirSync(path.join(root, folder)).filter(file => file.endsWith('.test.ts'));
  const files = process.env.SCREENS ? ['screens.test.ts'] : all;
  const sideBySide = `--test-concurrency=${Math.max(3, Math.ceil(availableParallelism() / 2))}`;
  const options = ['--import', './src/testing/node.mjs', '--test', '--test-reporter=tap', sideBySide];
  const outcome = run(process.execPath, [...options, ...files.map(file => `${folder}/${file}`)], env);
  return counted(/^# pass (\d+)/m, /^# fail (\d+)/m)(outcome);
}

async function journeys() {
  let chromium;
  try {
    chromium = findChromium();
  } catch (error) {
    return {passed: 0, failed: 1, output: error.message};
  }
  clearPictures();
  const result = await nodeTests('e2e', {CHROMIUM: chromium, TAVRIN_WEB: path.join(bundles, 'web')});
  if (!result.failed && !process.env.CLOCK) keepPictures();
  return result;
}

// Steps of one group run side by side; the groups follow one another.
const groups = [
  {
    types: {check: () => single(run(bin('tsc'), ['--noEmit'])), advice: 'npx tsc --noEmit'},
    lint: {
      check: () => single(run(bin('eslint'), ['.', '--cache', '--cache-location', '.cache/eslint'])),
      advice: 'npx eslint . --fix',
    },
    format: {
      check: () => single(run(bin('prettier'), ['--check', '.', '--log-level=warn'])),
      advice: 'npx prettier --write .',
    },
  },
  {
    tests: {
      check: () => counted(/^Tests:.*?(\d+) passed/m, /^Tests:.*?(\d+) failed/m)(run(bin('jest'), ['--ci'])),
      advice: 'npx jest --watch',
    },
  },
  {
    'web bundle': {check: exportWeb, advice: 'npx expo export --platform web'},
    'android bundle': {check: phoneBundle('android'), advice: 'node --import tsx phones/bundle.ts android'},
    'ios bundle': {check: phoneBundle('ios'), advice: 'node --import tsx phones/bundle.ts ios'},
  },
  {journeys: {check: journeys, advice: 'npm test -- journeys'}},
  {phones: {check: () => nodeTests('phones', {TAVRIN_PHONES: bundles}), advice: 'npm test -- phones'}},
];

if (chosen.includes('journeys')) chosen.push('web bundle');
if (chosen.includes('phones')) chosen.push('android bundle', 'ios bundle');
const known = groups.flatMap(Object.keys);
const unknown = chosen.filter(name => !known.includes(name));
if (unknown.length) {
  console.error(`No such step: ${unknown.join(', ')}. Steps: ${known.join(', ')}.`);
  process.exit(2);
}

let passed = 0;
let failed = 0;
const seconds = since => `${((Date.now() - since) / 1000).toFixed(1)} s`;
const began = Date.now();

for (const group of groups) {
  const steps = Object.entries(group).filter(([name]) => !chosen.length || chosen.includes(name));
  await Promise.all(
    steps.map(async ([name, {check, advice}]) => {
      const since = Date.now();
      const result = await check();
      passed += result.passed;
      failed += result.failed;
      const counts =
        result.passed + result.failed > 1 ? `, ${result.passed} passed, ${result.failed} failed` : '';
      console.log(`${result.failed ? '✗' : '✓'} ${name} (${seconds(since)}${counts})`);
      if (result.failed) console.log(`\n${failuresIn(result.output)}\n\nTo work on it: ${advice}\n`);
    }),
  );
}

const changes = chosen.length && !chosen.includes('journeys') ? [] : changesInPictures();
if (changes.length) {
  console.log('\nLook different from before (before and after: dist/changed):');
  console.log(changes.join('\n'));
  if (!failed) console.log('If that is how they should look: npm test -- accept');
}
console.log(`\nChecked in ${seconds(began)}.`);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
