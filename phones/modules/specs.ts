// Which modules React Native and its libraries have on a phone, and their functions. The specs from which the
// native code is generated list the functions; the native code tells which phone has the module.
import fs from 'node:fs';
import path from 'node:path';
import type {Platform} from '../types';
import {filesIn, librarySpecFiles, reactNative} from './installed';
import {blockAfter, withoutComments} from './sourceText';

export interface ModuleSpec {
  name: string;
  functions: string[];
  /** Whoever asks for it does without it. */
  isOptional: boolean;
}

const androidSources = path.join(reactNative, 'ReactAndroid/src/main/java/com/facebook/react');

/** The names of an interface's members, not those of the types within. */
function membersOf(body: string): string[] {
  let depth = 0;
  let outer = '';
  for (const letter of body) {
    if ('([{'.includes(letter) && depth++ === 0) outer += letter;
    else if (')]}'.includes(letter)) depth--;
    else if (depth === 0) outer += letter;
  }
  return [...outer.matchAll(/(?:^|[;,\n])\s*(?:readonly\s+|\+)?(\w+)\??\s*[:(]/g)].map(
    found => found[1] ?? '',
  );
}

function specIn(file: string): ModuleSpec | undefined {
  const source = withoutComments(fs.readFileSync(file, 'utf8'));
  const asked = /TurboModuleRegistry\.get(Enforcing)?(?:<\w+>)?\(\s*['"](\w+)['"]/.exec(source.text);
  const start = source.outline.search(/interface Spec extends TurboModule \{/);
  if (!asked || start < 0) return undefined;
  const open = source.outline.indexOf('{', start);
  const body = source.outline.slice(open + 1, blockAfter(source, open, '{'));
  return {name: asked[2] ?? '', functions: membersOf(body), isOptional: !asked[1]};
}

/** `NativeClipboard` -> its spec */
function reactNativeSpecs(): Map<string, ModuleSpec> {
  const files = filesIn(
    path.join(reactNative, 'src/private'),
    /specs(_DEPRECATED\/modules)?\/Native\w+\.js$/,
  );
  return new Map(
    files.flatMap(file => {
      const spec = specIn(file);
      return spec ? [[path.basename(file, '.js'), spec] as const] : [];
    }),
  );
}

const specsNamedIn = (files: string[], pattern: RegExp) =>
  files.flatMap(file => [...fs.readFileSync(file, 'utf8').matchAll(pattern)].map(found => found[1] ?? ''));

function onAndroid(): string[] {
  const packages = ['runtime/CoreReactPackage.kt', 'shell/MainReactPackage.kt'];
  const classes = specsNamedIn(
    packages.map(name => path.join(androidSources, name)),
    /(\w+)\.NAME ->/g,
  );
  const files = filesIn(androidSources, /\.kt$/).filter(file => classes.includes(path.basename(file, '.kt')));
  return specsNamedIn(files, /import com\.facebook\.fbreact\.specs\.(Native\w+)Spec\b/g);
}

function onIphones(): string[] {
  const folders = ['React/CoreModules', 'Libraries'].map(name => path.join(reactNative, name));
  const files = folders.flatMap(folder => filesIn(folder, /\.mm$/));
  return specsNamedIn(files, /make_shared<(?:[\w:]+::)?(Native\w+)SpecJSI>/g);
}

/** Written in C++, for both phones. */
const everywhere = [
  'NativeReactNativeFeatureFlags',
  'NativeMicrotasks',
  'NativeIdleCallbacks',
  'NativeDOM',
  'NativePerformance',
];

export interface PhoneSpecs {
  /** By the name by which they are asked for. */
  has: Map<string, ModuleSpec>;
  /** Those that the app may ask for in vain. */
  mayLack: Set<string>;
}

const known = new Map<Platform, PhoneSpecs>();

export function moduleSpecs(platform: Platform): PhoneSpecs {
  const earlier = known.get(platform);
  if (earlier) return earlier;
  const all = reactNativeSpecs();
  const own = [...(platform === 'android' ? onAndroid() : onIphones()), ...everywhere];
  const specs = [
    ...own.flatMap(name => all.get(name) ?? []),
    ...librarySpecFiles().flatMap(file => specIn(file) ?? []),
  ];
  const fresh = {
    has: new Map(specs.map(spec => [spec.name, spec])),
    mayLack: new Set([...all.values()].filter(spec => spec.isOptional).map(spec => spec.name)),
  };
  known.set(platform, fresh);
  return fresh;
}
