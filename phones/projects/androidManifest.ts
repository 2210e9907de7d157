// What an installed Android app asks for: its own manifest, and those of its libraries.
import fs from 'node:fs';
import {createRequire} from 'node:module';
import path from 'node:path';
import {root} from './makeProjects';

const require = createRequire(import.meta.url);
const {AndroidConfig} = require('expo/config-plugins') as typeof import('expo/config-plugins');

interface Element {
  $?: Record<string, string | undefined>;
  [name: string]: Element[] | Record<string, string | undefined> | undefined;
}

const MANIFEST = 'src/main/AndroidManifest.xml';

const read = async (file: string): Promise<Element> =>
  (await AndroidConfig.Manifest.readAndroidManifestAsync(file)).manifest as unknown as Element;

const all = (element: Element, name: string) => (element[name] ?? []) as Element[];
const get = (element: Element, name: string) => element.$?.[`android:${name}`];
/** "android.permission.CAMERA" is CAMERA. */
const shortName = (element: Element) => get(element, 'name')!.split('.').at(-1)!;

function librariesManifests(): string[] {
  const folder = path.join(root, 'node_modules');
  const names = fs.readdirSync(folder).flatMap(name => {
    const scoped = () => fs.readdirSync(path.join(folder, name)).map(inner => `${name}/${inner}`);
    return name.startsWith('@') ? scoped() : [name];
  });
  return names.map(name => path.join(folder, name, 'android', MANIFEST)).filter(file => fs.existsSync(file));
}

/** As they are when the app is built: what its own manifest says of a permission wins. */
function permissionsOf(own: Element, libraries: Element[]): string[] {
  const permissions = new Map<string, Element>();
  for (const manifest of [own, ...libraries]) {
    for (const permission of all(manifest, 'uses-permission')) {
      const name = shortName(permission);
      if (!permissions.has(name)) permissions.set(name, permission);
    }
  }
  return [...permissions]
    .filter(([, permission]) => permission.$?.['tools:node'] !== 'remove')
    .map(([name, permission]) => {
      const last = get(permission, 'maxSdkVersion');
      return last ? `${name} up to ${last}` : name;
    })
    .sort();
}

/** Such as "VIEW https". */
const wordsOf = (intent: Element): string => {
  const data = all(intent, 'data').flatMap(part =>
    ['scheme', 'host', 'mimeType'].map(name => get(part, name)),
  );
  return [...all(intent, 'action').map(shortName), ...data.filter(Boolean)].join(' ');
};

export async function androidManifest(projects: string) {
  const own = await read(path.join(projects, 'android/app', MANIFEST));
  const libraries = await Promise.all(librariesManifests().map(read));
  const queries = [own, ...libraries].flatMap(manifest => all(manifest, 'queries'));
  const activities = all(own, 'application').flatMap(application => all(application, 'activity'));
  return {
    permissions: permissionsOf(own, libraries),
    queries: queries
      .flatMap(query => all(query, 'intent'))
      .map(wordsOf)
      .sort(),
    opensFor: activities
      .flatMap(activity => all(activity, 'intent-filter'))
      .map(wordsOf)
      .sort(),
  };
}
