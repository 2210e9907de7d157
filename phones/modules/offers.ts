// What Expo's modules offer on a phone, read from their Kotlin and Swift sources, which say it all in one
// place: `Name("ExpoAsset")`, `AsyncFunction("downloadAsync") { … }`, `Class(…) { … }`, `View(…) { … }`. Newer ones
// are a class, `@ExpoModule("ExpoCrypto")`, whose members for scripts are marked with `@JS`.
import fs from 'node:fs';
import path from 'node:path';
import type {Platform} from '../types';
import {filesIn, nodeModules, readJson} from './installed';
import {blockAfter, quotedIn, withoutComments, type Source} from './sourceText';

export interface Offer {
  name: string;
  functions: string[];
  asyncFunctions: string[];
  /** Constants and properties. */
  values: string[];
  /** Further constants come from elsewhere: `Constants { … }`, `Constant(it.key) { … }`. */
  isOpen: boolean;
  props: string[];
  events: string[];
  classes: Offer[];
  views: Offer[];
}

const MARKED_MODULE = /@ExpoModule\("(\w+)"\)/;

/** The files of those modules that the package's own list hands to the phone's build, and of those it finds itself. */
function moduleFiles(packageName: string, platform: Platform): string[] {
  const folder = path.join(nodeModules, packageName);
  const sources = platform === 'android' ? 'android/src/main/java' : 'ios';
  const marked = filesIn(path.join(folder, sources), /Module\.(kt|swift)$/).filter(file =>
    MARKED_MODULE.test(fs.readFileSync(file, 'utf8')),
  );
  return [...new Set([...listedFiles(folder, platform), ...marked])];
}

function listedFiles(folder: string, platform: Platform): string[] {
  const config = readJson(path.join(folder, 'expo-module.config.json'));
  if (platform === 'android') {
    const sources = path.join(folder, 'android/src/main/java');
    const classes: string[] = config.android?.modules ?? [];
    return classes.map(name => path.join(sources, `${name.replaceAll('.', '/')}.kt`));
  }
  const classes: string[] = (config.apple ?? config.ios)?.modules ?? [];
  const sources = filesIn(path.join(folder, 'ios'), /\.swift$/);
  return classes.flatMap(name => sources.find(file => path.basename(file) === `${name}.swift`) ?? []);
}

const DEFINITION =
  /\b(Name|(?:Static)?(?:Async)?Function|Constant|Property|Prop|Events|Class|View)(?:<([^(>{]*)>)?(?:\(| \{)/g;

interface Definition {
  kind: string;
  /** `"name"`, `VideoPlayer::class`, or the name of a constant. */
  argument: string;
  type: string;
  /** The block behind it. */
  from: number;
  to: number;
}

/** Those of one level: blocks are left out. */
function* definitionsIn(source: Source, from: number, to: number): Generator<Definition> {
  const {outline, text} = source;
  for (let at = from; ;) {
    DEFINITION.lastIndex = at;
    const found = DEFINITION.exec(outline);
    if (!found || found.index >= to) return;
    const [all, kind = '', type = ''] = found;
    const open = found.index + all.length - 1;
    const hasArgument = outline[open] === '(';
    const close = hasArgument ? blockAfter(source, open, '(') : open;
    const lead = /^\)?\s*(Coroutine\s*)?/.exec(outline.slice(close, close + 50))?.[0] ?? '';
    const body = close + lead.length;
    at = outline[body] === '{' ? blockAfter(source, body, '{') : close;
    yield {kind, type, argument: hasArgument ? text.slice(open + 1, close) : '', from: body, to: at};
  }
}

function textsOf({argument}: Definition, {text}: Source): string[] {
  const quoted = quotedIn(argument);
  if (quoted.length) return quoted;
  return argument.split(',').flatMap(name => {
    const value = new RegExp(`\\b${name.trim()}\\b[^=\\n]*=\\s*((?:arrayOf\\(|\\[)[^)\\]]*|"[^"]*")`).exec(
      text,
    );
    return quotedIn(value?.[1] ?? '');
  });
}

function read(source: Source, from: number, to: number, ownName = ''): Offer {
  const all = [...definitionsIn(source, from, to)];
  const named = (...kinds: string[]) =>
    all.filter(({kind}) => kinds.includes(kind)).flatMap(definition => textsOf(definition, source));
  const within = (wanted: string) =>
    all
      .filter(({kind}) => kind === wanted)
      .map(({argument, type, ...body}) => {
        const name = quotedIn(argument)[0] ?? (/^\w+/.exec(argument.trim())?.[0] || type);
        return withShared(read(source, body.from, body.to, name), source, body);
      });
  return {
    name: named('Name')[0] ?? ownName,
    functions: named('Function'),
    asyncFunctions: named('AsyncFunction'),
    values: named('Constant', 'Property'),
    isOpen: /\bConstants \{|\bConstant\(\w/.test(source.outline.slice(from, to)),
    props: named('Prop'),
    events: named('Events'),
    classes: within('Class'),
    views: within('View'),
  };
}

/** Two views of one module may share their definitions in a function of their own. */
function withShared(offer: Offer, source: Source, {from, to}: {from: number; to: number}): Offer {
  const body = source.outline.slice(from, to);
  for (const found of source.outline.matchAll(/ViewDefinitionBuilder<\w+>\.(\w+)\(\)\s*\{/g)) {
    if (!new RegExp(`\\b${found[1]}\\b`).test(body)) continue;
    const start = found.index + found[0].length - 1;
    return read(source, start, blockAfter(source, start, '{'), offer.name);
  }
  return offer;
}

function readMarked(source: Source, name: string): Offer {
  const members = [...source.outline.matchAll(/@JS\b[^{=]*?\b(func?|va[lr]) (\w+)/g)].map(found => {
    const [all, kind = '', member = ''] = found;
    if (!kind.startsWith('fun')) return {kind: 'value', member};
    const end = blockAfter(source, found.index + all.length, '(');
    const isAsync = /\bsuspend\b/.test(all) || /^\)\s*async\b/.test(source.outline.slice(end, end + 50));
    return {kind: isAsync ? 'async' : 'function', member};
  });
  const named = (wanted: string) => members.filter(({kind}) => kind === wanted).map(({member}) => member);
  const rest = {isOpen: false, props: [], events: [], classes: [], views: []};
  return {
    name,
    functions: named('function'),
    asyncFunctions: named('async'),
    values: named('value'),
    ...rest,
  };
}

function offerIn(file: string): Offer | undefined {
  const source = withoutComments(fs.readFileSync(file, 'utf8'));
  const marked = MARKED_MODULE.exec(source.text)?.[1];
  if (marked) return readMarked(source, marked);
  const begin = source.outline.search(/ModuleDefinition \{/);
  if (begin < 0) return undefined;
  const open = source.outline.indexOf('{', begin);
  return read(source, open, blockAfter(source, open, '{'));
}

const known = new Map<Platform, Map<string, Offer>>();

/** By the module's name. */
export function expoOffers(platform: Platform): Map<string, Offer> {
  const earlier = known.get(platform);
  if (earlier) return earlier;
  const packages = fs
    .readdirSync(nodeModules)
    .filter(name => fs.existsSync(path.join(nodeModules, name, 'expo-module.config.json')));
  const offers = packages
    .flatMap(name => moduleFiles(name, platform))
    .flatMap(file => offerIn(file) ?? [])
    .map(offer => [offer.name, offer] as const);
  const fresh = new Map(offers);
  known.set(platform, fresh);
  return fresh;
}
