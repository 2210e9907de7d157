// The MD5 digest, which browsers lack. For check sums that others have fixed, never for secrets.

const SHIFTS = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
] as const;
const SINES = Array.from({length: 64}, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));
const BLOCK = 64;

/** How each of the four rounds mixes three words, and which word of the block its steps read. */
const rounds = [
  {mix: (b: number, c: number, d: number) => (b & c) | (~b & d), word: (step: number) => step},
  {mix: (b: number, c: number, d: number) => (d & b) | (~d & c), word: (step: number) => 5 * step + 1},
  {mix: (b: number, c: number, d: number) => b ^ c ^ d, word: (step: number) => 3 * step + 5},
  {mix: (b: number, c: number, d: number) => c ^ (b | ~d), word: (step: number) => 7 * step},
] as const;

/** A one bit, zeros, and the length in bits in the last eight bytes. */
function pad(bytes: Uint8Array): DataView {
  const padded = new Uint8Array(Math.ceil((bytes.length + 9) / BLOCK) * BLOCK);
  padded.set(bytes);
  padded[bytes.length] = 0x80;
  const view = new DataView(padded.buffer);
  view.setBigUint64(padded.length - 8, BigInt(bytes.length) * 8n, true);
  return view;
}

export function md5Hex(bytes: Uint8Array): string {
  const input = pad(bytes);
  const state = new Int32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]);
  for (let block = 0; block < input.byteLength; block += BLOCK) {
    let [a, b, c, d] = state as unknown as [number, number, number, number];
    for (let step = 0; step < 64; step++) {
      const round = step >> 4;
      const {mix, word} = rounds[round]!;
      const read = input.getInt32(block + (word(step) % 16) * 4, true);
      const sum = (a + mix(b, c, d) + SINES[step]! + read) | 0;
      const shift = SHIFTS[round]![step % 4]!;
      [a, d, c, b] = [d, c, b, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0];
    }
    [a, b, c, d].forEach((word, index) => (state[index]! += word));
  }
  const digest = new Uint8Array(state.buffer);
  return Array.from(digest, byte => byte.toString(16).padStart(2, '0')).join('');
}
