import fs from 'node:fs';
import path from 'node:path';

const textsIn = (xml = ''): string[] =>
  [...xml.matchAll(/<string>(.*?)<\/string>/g)].map(([, text]) => text!);
const listUnder = (xml: string, key: string): string[] =>
  textsIn(new RegExp(`<key>${key}</key>\\s*<array>(.*?)</array>`, 's').exec(xml)?.[1]);

/** What an iPhone is told of the app, and what it tells the user when the app wants something. */
export function iphoneInfo(projects: string) {
  const read = (file: string) => fs.readFileSync(path.join(projects, 'ios/Tavrin', file), 'utf8');
  const info = read('Info.plist');
  const sentences = info.matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>(.*?)<\/string>/g);
  const languages = fs
    .readdirSync(path.join(projects, 'ios/Tavrin/Supporting'))
    .flatMap(name => (name.endsWith('.lproj') ? [path.parse(name).name] : []));
  const translated = (language: string) =>
    [
      ...read(`Supporting/${language}.lproj/InfoPlist.strings`).matchAll(/NS(\w+)UsageDescription"? = ".+"/g),
    ].map(([, name]) => name!);
  return {
    sentences: Object.fromEntries([...sentences].map(([, name, sentence]) => [name, sentence])),
    /** Which of the sentences each language has. */
    translated: Object.fromEntries(languages.map(language => [language, translated(language)])),
    hasScenes: info.includes('<key>UIApplicationSceneManifest</key>'),
    opensFor: [
      ...listUnder(info, 'CFBundleURLSchemes'),
      ...listUnder(read('Tavrin.entitlements'), 'com.apple.developer.associated-domains'),
    ],
    asksFor: listUnder(info, 'LSApplicationQueriesSchemes'),
    background: listUnder(info, 'UIBackgroundModes'),
  };
}
