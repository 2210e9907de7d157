/*
 * Finds out which views a phone can draw by reading the source files as text, without running
 * them. Names from React Native and its libraries pass through the filter for the platform; Expo's
 * are added as `expoOffers` gives them for that platform. The result is kept for each platform, so
 * the files are read once and callers share the same set.
 */
import fs from 'node:fs';
import path from 'node:path';
import type {Platform} from '../types';
import {filesIn, librarySpecFiles, reactNative} from './installed';
import {expoOffers} from './offers';

/** Written for one platform, which the specs don't say. */
const onlyOn: [Platform, RegExp][] = [
  ['android', /^Android/],
  ['ios', /^RCT(Single|Multi)lineTextInput/],
];

function viewsIn(file: string, platform: Platform): string[] {
  const text = fs.readFileSync(file, 'utf8');
  const plain = [...text.matchAll(/uiViewClassName: '(\w+)'/g)].map(found => found[1] ?? '');
  // The second group holds the options, up to the first closing bracket.
  const generated = /codegenNativeComponent<[^(]*>\(\s*'(\w+)'([\s\S]*?)\)/.exec(text);
  if (!generated) return plain;
  const [, name = '', options = ''] = generated;
  const excluded = /excludedPlatforms: \[([^\]]*)\]/.exec(options)?.[1] ?? '';
  // Compared in small letters, so that an excluded `iOS` matches the platform `ios`.
  if (excluded.toLowerCase().includes(platform)) return plain;
  // `paperComponentName` takes precedence over the name given to the call.
  return [...plain, /paperComponentName: '(\w+)'/.exec(options)?.[1] ?? name];
}

const known = new Map<Platform, Set<string>>();

/** The names of all views that a phone can draw. */
export function phoneViews(platform: Platform): Set<string> {
  const earlier = known.get(platform);
  if (earlier) return earlier;
  const own = ['Libraries', 'src/private'].flatMap(folder =>
    filesIn(path.join(reactNative, folder), /NativeComponent\.js$/),
  );
  // The first view of a module also answers to the module's name alone.
  const ofExpo = [...expoOffers(platform).values()].flatMap(({name, views}) =>
    views.flatMap(view => [`ViewManagerAdapter_${name}`, `ViewManagerAdapter_${name}_${view.name}`]),
  );
  const all = [...own, ...librarySpecFiles()].flatMap(file => viewsIn(file, platform));
  // A name is dropped only when a pattern of the other platform matches it; names without a
  // pattern belong to both.
  const isHere = (name: string) => !onlyOn.some(([other, names]) => other !== platform && names.test(name));
  const fresh = new Set(['RCTRawText', ...all.filter(isHere), ...ofExpo]);
  known.set(platform, fresh);
  return fresh;
}
