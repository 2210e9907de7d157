import {prepareZXingModule} from 'barcode-detector';

/** The decoder's program comes with the app; by itself the library fetches it from a public network. */
export function prepareCodeDecoder(): void {
  const program: string = require('zxing-wasm/reader/zxing_reader.wasm');
  void prepareZXingModule({overrides: {locateFile: () => program}});
}
