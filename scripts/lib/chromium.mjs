// Finds the browser for the journeys: a setting, the PATH, or Debian's package where that can be installed.
import {spawnSync} from 'node:child_process';
import {accessSync, constants, existsSync} from 'node:fs';
import path from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

const canRun = file => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

function onPath() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return [...NAMES.flatMap(name => folders.map(folder => path.join(folder, name))), MAC].find(canRun);
}

function installFromDebian() {
  if (!existsSync('/usr/bin/apt-get') || process.getuid?.() !== 0) return;
  console.log('Installing Chromium from Debian’s packages …');
  const quiet = {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
  };
  spawnSync('apt-get', ['update', '-qq'], quiet);
  spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], quiet);
}

export function findChromium() {
  const {CHROMIUM} = process.env;
  if (CHROMIUM) {
    if (canRun(CHROMIUM)) return CHROMIUM;
    throw new Error(`CHROMIUM is set to ${CHROMIUM}, which is not a program that can be run.`);
  }
  const found = onPath();
  if (found) return found;
  installFromDebian();
  const installed = onPath();
  if (installed) return installed;
  throw new Error(
    'The browser journeys need Chromium or Chrome. Install it (Debian and Ubuntu: "sudo apt-get install chromium"), or set CHROMIUM to its full path.',
  );
}
