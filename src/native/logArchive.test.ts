/*
 * Packs 3000 entries, each with a line break and Chinese characters inside, then unpacks the data
 * address and compares.
 */
import {unzipSync} from 'fflate';
import {zipAsDataUrl} from './logArchive';
import {logLine} from './logLine';

test('the archive gives back every line, one for each entry, in any language', () => {
  const lines = Array.from({length: 3000}, (_, index) => logLine('info', 'Brisko', `步数 ${index}\nlangkah`));
  const address = zipAsDataUrl({'tavrin.log': lines.join('')});
  const [type, base64] = address.split(',');
  expect(type).toBe('data:application/zip;base64');
  const text = Buffer.from(unzipSync(Buffer.from(base64!, 'base64'))['tavrin.log']!).toString();
  // Each entry ends in a line break; without trimEnd the last one would give a 3001st, empty line.
  expect(text.trimEnd().split('\n')).toHaveLength(3000);
  expect(text).toContain('[Brisko] 步数 2999\\nlangkah\n');
});
