// Where the installed packages keep what they have for phones.
import fs from 'node:fs';
import path from 'node:path';

const repository = path.resolve(import.meta.dirname, '../..');
export const nodeModules = path.join(repository, 'node_modules');
export const reactNative = path.join(nodeModules, 'react-native');

export const readJson = (file: string) => JSON.parse(fs.readFileSync(file, 'utf8'));
/** `app.json`, from which the phones' builds are made. */
export const appSettings = () => readJson(path.join(repository, 'app.json')).expo;

export const filesIn = (folder: string, ending: RegExp): string[] =>
  fs.existsSync(folder)
    ? fs
        .readdirSync(folder, {recursive: true, encoding: 'utf8'})
        .filter(name => ending.test(name))
        .map(name => path.join(folder, name))
    : [];

/** The specs of React Native's libraries, from which their native code is generated. */
export function librarySpecFiles(): string[] {
  const packages = fs
    .readdirSync(nodeModules)
    .flatMap(name =>
      name.startsWith('@')
        ? fs.readdirSync(path.join(nodeModules, name)).map(inner => `${name}/${inner}`)
        : name,
    )
    .filter(name => /react-native/.test(name) && name !== 'react-native');
  return packages.flatMap(name => {
    const folder = path.join(nodeModules, name);
    const manifest = path.join(folder, 'package.json');
    const sources = fs.existsSync(manifest) && readJson(manifest).codegenConfig?.jsSrcsDir;
    return sources ? filesIn(path.join(folder, sources), /(^|\/)(Native\w+|\w+NativeComponent)\.ts$/) : [];
  });
}
