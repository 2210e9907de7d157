/*
 * Checks that the files named in the picture registry are there and have content.
 */
import {readFileSync, statSync} from 'node:fs';
import path from 'node:path';

// The registry's source is read as text: in tests every picture file stands for the same number.
const registry = readFileSync(path.join(__dirname, 'images.ts'), 'utf8');
/**
 * Finds only entries indented by four spaces whose line ends in a quoted "./" path and a bracket;
 * the count in the test shows when one slips through.
 */
const resources = [...registry.matchAll(/^ {4}(\w+): .*'\.\/([^']+)'\)/gm)].map(([, key, file]) => ({
  key,
  file: file!,
}));

const isFilled = (file: string) =>
  Boolean(statSync(path.join(__dirname, file), {throwIfNoEntry: false})?.size);
const hasPicture = (file: string) =>
  (file.endsWith('.gif') ? ['', '@2x'] : ['', '@2x', '@3x']).every(scale =>
    isFilled(file.replace(/(\.\w+)$/, `${scale}$1`)),
  );
const hasAnimation = (file: string) => {
  const {layers, op} = JSON.parse(readFileSync(path.join(__dirname, file), 'utf8'));
  return layers.length > 0 && op > 0;
};

test('every key of the registry has its picture at all scales, or an animation with something to play', () => {
  expect(resources).toHaveLength(249);
  expect(resources.filter(({file}) => !(file.endsWith('.json') ? hasAnimation : hasPicture)(file))).toEqual(
    [],
  );
});
