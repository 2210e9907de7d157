// Installs the packages when they aren't those of the lock file, so that a fresh clone needs no earlier step and a
// second run loses no time.
import './node.mjs';
import {spawnSync} from 'node:child_process';
import {existsSync, lstatSync, readFileSync} from 'node:fs';
import path from 'node:path';

export const root = path.resolve(import.meta.dirname, '../..');

const packagesOf = file => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;

/** By npm's own list of what it has put there, which it writes last. */
function isInstalled() {
  const {'': _project, ...wanted} = packagesOf('package-lock.json');
  const list = 'node_modules/.package-lock.json';
  const installed = existsSync(path.join(root, list)) ? packagesOf(list) : {};
  // What other systems need is left out.
  const isRight = name =>
    installed[name] ? installed[name].integrity === wanted[name]?.integrity : wanted[name].optional;
  return Object.keys({...wanted, ...installed}).every(isRight);
}

export function installPackages() {
  if (isInstalled()) return;
  if (lstatSync(path.join(root, 'node_modules'), {throwIfNoEntry: false})?.isSymbolicLink()) {
    console.warn('node_modules is a link, and doesn’t lead to what package-lock.json asks for.');
    return;
  }

  console.log('Installing packages (about half a minute) …');
  const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';
  const {status} = spawnSync(npm, ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  if (status !== 0) {
    console.error(
      'The packages could not be installed. See the lines above; then run the same command again.',
    );
    process.exit(1);
  }
}
