import {existsSync, readFileSync} from 'node:fs';
import path from 'node:path';

// The registry's source is read as text: in tests every picture file stands for the same number.
const registry = readFileSync(path.join(__dirname, 'images.ts'), 'utf8');
const resources = [...registry.matchAll(/^ {4}(\w+): .*'\.\/([^']+)'\)/gm)].map(([, key, file]) => ({key, file: file!}));

test('every key of the registry has its file, at all three scales', () => {
  expect(resources).toHaveLength(249);
  const missing = resources.filter(({file}) => {
    const scaled = /\.(png|jpg)$/.test(file) ? ['', '@2x', '@3x'] : [''];
    return !scaled.every(scale => existsSync(path.join(__dirname, file.replace(/(\.\w+)$/, `${scale}$1`))));
  });
  expect(missing).toEqual([]);
});
