// The journeys' pictures (e2e/pictures.ts) from run to run.
import {cpSync, existsSync, readdirSync, rmSync} from 'node:fs';
import path from 'node:path';
import {root} from './install.mjs';

const inDist = folder => path.join(root, 'dist', folder);
const FOLDERS = ['gallery', 'screens'];
const MOST_NAMES = 12;

export function clearPictures() {
  for (const folder of [...FOLDERS, 'changed']) rmSync(inDist(folder), {recursive: true, force: true});
}

/** To compare the next runs with. What has changed stays named until somebody has accepted how it looks now. */
export function keepPictures({acceptsChanges = false} = {}) {
  for (const folder of FOLDERS.filter(name => existsSync(inDist(name)))) {
    const kept = path.join(root, '.cache/pictures', folder);
    cpSync(inDist(folder), kept, {recursive: true, force: acceptsChanges});
  }
  if (acceptsChanges) rmSync(inDist('changed'), {recursive: true, force: true});
}

/** One line for each way of looking; none after a first run. */
export function changesInPictures() {
  const names = {};
  for (const file of existsSync(inDist('changed')) ? readdirSync(inDist('changed'), {recursive: true}) : []) {
    const {dir, name, ext} = path.parse(file);
    if (ext) (names[dir] ??= []).push(name);
  }
  return Object.entries(names).map(([place, changed]) => {
    const more = changed.length > MOST_NAMES ? ` and ${changed.length - MOST_NAMES} more` : '';
    return `  ${place}: ${changed.slice(0, MOST_NAMES).join('; ')}${more}`;
  });
}
