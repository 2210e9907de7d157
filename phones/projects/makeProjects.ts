import {execFileSync} from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';

export const root = path.join(import.meta.dirname, '../..');

const READ_ONLY = ['app.json', 'app.config.js', 'plugins', 'src', 'node_modules'];

/** Makes `android` and `ios` in a folder of their own, which is gone when this process ends. Needs no network. */
export function makeProjects(linksHost: string): string {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'tavrin-projects-'));
  process.on('exit', () => fs.rmSync(folder, {recursive: true, force: true}));
  for (const name of READ_ONLY) fs.symlinkSync(path.join(root, name), path.join(folder, name));
  fs.copyFileSync(path.join(root, 'package.json'), path.join(folder, 'package.json'));

  const template = path.join(root, 'node_modules/expo/template.tgz');
  execFileSync(
    path.join(root, 'node_modules/.bin/expo'),
    ['prebuild', '--no-install', '--template', template],
    {
      cwd: folder,
      env: {...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', TAVRIN_LINKS_HOST: linksHost},
      stdio: 'pipe',
    },
  );
  return folder;
}
