import {createHash} from 'node:crypto';
import {md5Hex} from './md5';

// Around the lengths at which the padding needs another block, and a file of many blocks.
test.each([0, 1, 55, 56, 64, 100_000])('digest of %i bytes', length => {
  const bytes = Uint8Array.from({length}, (_, index) => index * 7);
  expect(md5Hex(bytes)).toBe(createHash('md5').update(bytes).digest('hex'));
});
