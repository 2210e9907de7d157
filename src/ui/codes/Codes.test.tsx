// What is drawn is read back by a scanner's decoder.
import {readFileSync} from 'node:fs';
import {TextDecoder} from 'node:util';
import {render, screen} from '@testing-library/react-native';
import React from 'react';
import {prepareZXingModule, readBarcodes} from 'zxing-wasm/reader';
import {Path} from 'react-native-svg';
import {Barcode, QrCode} from './Codes';

/**
 * Pixels for each unit of a code.
 */
const SCALE = 3;
/**
 * White units around the code, since a decoder needs free space to find its edges.
 */
const MARGIN = 12;

/** The pixels of the runs in the drawing's path; a barcode's are as high as the picture. */
function pixelsOf(d: string, height?: number) {
  // Takes x, y and length from the start of each run, such as `M10 0h2`. The way back, `h-2` or
  // `H10`, doesn't match and is left out.
  const runs = Array.from(d.matchAll(/M(\d+) (\d+)h(\d+)/g), ([, ...numbers]) => numbers.map(Number));
  const size = SCALE * (Math.max(...runs.map(([x, , length]) => x! + length!)) + 2 * MARGIN);
  // Four bytes a pixel, all 255: opaque white. Dark pixels later overwrite three of them, so the
  // opacity stays.
  const data = new Uint8ClampedArray(4 * size * size).fill(255);
  for (const [x, y, length] of runs) {
    // A run `M0 0h7` fills the rows 36 to 38 and in each the pixels 36 to 56.
    for (let row = (y! + MARGIN) * SCALE; row < (y! + MARGIN + (height ?? 1)) * SCALE; row++) {
      const start = row * size + (x! + MARGIN) * SCALE;
      for (let pixel = start; pixel < start + length! * SCALE; pixel++) data.set([0, 0, 0], 4 * pixel);
    }
  }
  return {data, width: size, height: size, colorSpace: 'srgb'} as ImageData;
}

beforeAll(() => {
  // The one for phones knows UTF-8 only.
  Object.defineProperty(globalThis, 'TextDecoder', {value: TextDecoder});
  // Read from the disk and handed over, so that the module has nothing to fetch.
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')).buffer;
  prepareZXingModule({overrides: {wasmBinary: wasmBinary as ArrayBuffer}});
});

// The barcodes cover both ways of encoding: 16 digits go as pairs, while five, an odd number, go
// character by character like the mixed text.
test.each([
  {Code: QrCode, format: 'QRCode', value: 'https://tavrin.example/m/7?name=Müller&x=1'},
  {Code: Barcode, format: 'Code128', value: 'ZC-40 off~Aa 9'},
  {Code: Barcode, format: 'Code128', value: '2026122300419987'},
  {Code: Barcode, format: 'Code128', value: '20261'},
])('a scanner reads $value', async ({Code, format, value}) => {
  render(<Code value={value} size={140} width={300} />);
  const drawing = screen.getByRole('img');
  // Of names, phones' drawings know this one alone.
  expect(drawing.props.accessibilityLabel).toMatch(/code/i);
  const {d} = drawing.findByType(Path).props;
  const [code] = await readBarcodes(pixelsOf(String(d), Code === Barcode ? 20 : undefined), {
    tryHarder: true,
  });
  expect(code).toMatchObject({format, text: value});
});

// The `ü` lies outside printable ASCII, so there are no widths and nothing is rendered, instead of
// an error.
test('a text that no barcode can hold costs the barcode only', () => {
  render(<Barcode value="50 % für dich" width={300} />);
  expect(screen.queryByRole('img')).toBeNull();
});
