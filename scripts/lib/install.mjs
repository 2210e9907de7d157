// Installs the packages when the lock file has changed since the last time, so that a fresh clone
// needs no earlier step and a second run loses no time.
import {spawnSync} from 'node:child_process';
import {createHash} from 'node:crypto';
import {existsSync, readFileSync, writeFileSync} from 'node:fs';
import path from 'node:path';

export const root = path.resolve(import.meta.dirname, '../..');

const OLDEST_NODE = [20, 19, 4];

export function checkNode() {
  const have = process.versions.node.split('.').map(Number);
  const difference = OLDEST_NODE.map((wanted, i) => have[i] - wanted).find(step => step !== 0) ?? 0;
  if (difference < 0) {
    console.error(
      `Tavrin needs Node.js ${OLDEST_NODE.join('.')} or later; this is ${process.versions.node}.`,
    );
    process.exit(1);
  }
}

export function installPackages() {
  checkNode();
  const lock = readFileSync(path.join(root, 'package-lock.json'));
  const wanted = createHash('sha256').update(lock).digest('hex');
  const stamp = path.join(root, 'node_modules/.tavrin-installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;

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
  writeFileSync(stamp, wanted);
}
