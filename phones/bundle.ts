// The phones' bundles, made as a phone's build makes them: `export:embed`, without shrinking the names.
//   node --import tsx phones/bundle.ts android /some/folder
import {execFile} from 'node:child_process';
import {existsSync, readdirSync, statSync} from 'node:fs';
import path from 'node:path';
import {promisify} from 'node:util';
import type {Platform} from './types';

const run = promisify(execFile);
const repository = path.join(import.meta.dirname, '..');
const made = path.join(repository, 'dist/phones');
const [SCRIPT, ENTRY] = ['bundle.js', 'index.ts'];

const hermesFolders: Partial<Record<NodeJS.Platform, string>> = {darwin: 'osx-bin', win32: 'win64-bin'};

/** Below `folder`, in a folder of the platform's name. Fails with Metro's own words. */
export async function makeBundle(platform: Platform, folder: string): Promise<string> {
  const target = path.join(folder, platform);
  const script = path.join(target, SCRIPT);
  const options = {
    platform,
    dev: 'false',
    minify: 'false',
    'entry-file': ENTRY,
    'bundle-output': script,
    'assets-dest': target,
  };
  const given = Object.entries(options).flatMap(([name, value]) => [`--${name}`, value]);
  const env = {...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1'};
  await run(
    process.execPath,
    [path.join(repository, 'node_modules/expo/bin/cli'), 'export:embed', ...given],
    {
      cwd: repository,
      env,
    },
  );
  return script;
}

/** Phones don't read the script itself. What their engine's compiler refuses, no phone can start. */
export async function compile(script: string): Promise<void> {
  const folder = path.join(repository, 'node_modules/hermes-compiler/hermesc');
  const compiler = path.join(folder, hermesFolders[process.platform] ?? 'linux64-bin', 'hermesc');
  await run(compiler, ['-emit-binary', '-O0', '-w', '-out', `${script}.hbc`, script]);
}

const found = new Map<Platform, Promise<string>>();

/**
 * The bundle of `npm test`, or one of our own that is as new as the sources. All phones of a run have the same,
 * those in other processes too, whatever is edited meanwhile.
 */
export function bundleFor(platform: Platform): Promise<string> {
  const known = found.get(platform) ?? find(platform);
  found.set(platform, known);
  return known;
}

async function find(platform: Platform): Promise<string> {
  const {TAVRIN_PHONES: given} = process.env;
  if (given) return path.join(given, platform, SCRIPT);
  const name = `TAVRIN_PHONES_${platform}`;
  const script = process.env[name] ?? path.join(made, platform, SCRIPT);
  const isGood = process.env[name] ?? (existsSync(script) && statSync(script).mtimeMs > newestSource());
  if (!isGood) {
    console.error(`Making the ${platform} bundle …`);
    await makeBundle(platform, made);
  }
  process.env[name] = script;
  return script;
}

function newestSource(): number {
  const files = readdirSync(path.join(repository, 'src'), {recursive: true, encoding: 'utf8'});
  const all = [ENTRY, 'package-lock.json', 'metro.config.js', ...files.map(file => path.join('src', file))];
  return Math.max(...all.map(file => statSync(path.join(repository, file)).mtimeMs));
}

if (process.argv[1] === import.meta.filename) {
  const [platform = '', folder = made] = process.argv.slice(2);
  await compile(await makeBundle(platform as Platform, folder));
}
