/** The decoder's program comes with the app; by itself the library fetches it from a public network. */
export async function prepareCodeDecoder(): Promise<void> {
  const program: string = require('zxing-wasm/reader/zxing_reader.wasm');
  const {prepareZXingModule} = await import('barcode-detector');
  void prepareZXingModule({overrides: {locateFile: () => program}});
}
