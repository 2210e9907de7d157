// RSA encryption of a short text with PKCS#1 version 1.5 padding. Written out because the libraries
// for it fall back to predictable random numbers on phones.
import {randomBytes} from '../native/random';

const INTEGER = 0x02;
const BIT_STRING = 0x03;
const SEQUENCE = 0x30;
const SHORTEST_PADDING = 8;
// One zero byte, the block type, and the zero byte that ends the padding.
const FRAME_BYTES = 3;

const bytesOfBase64 = (base64: string) => Uint8Array.from(atob(base64), character => character.charCodeAt(0));
const hexOf = (bytes: Uint8Array) => Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
const numberOf = (bytes: Uint8Array) => BigInt(`0x${hexOf(bytes)}`);

/** Modulus and exponent are the two integers of the key's DER form, in a plain or a wrapped public key. */
function readIntegers(der: Uint8Array): Uint8Array[] {
  const integers: Uint8Array[] = [];
  let at = 0;
  while (at < der.length && integers.length < 2) {
    const tag = der[at++];
    let length = der[at++] ?? 0;
    if (length & 0x80) {
      let lengthBytes = length & 0x7f;
      for (length = 0; lengthBytes > 0; lengthBytes--) length = length * 256 + (der[at++] ?? 0);
    }
    if (tag === INTEGER) integers.push(der.subarray(at, at + length));
    if (tag === SEQUENCE) continue;
    // A bit string starts with its count of unused bits; the key lies inside it.
    at += tag === BIT_STRING ? 1 : length;
  }
  return integers;
}

function modularPower(base: bigint, exponent: bigint, modulus: bigint): bigint {
  let result = 1n;
  let factor = base % modulus;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * factor) % modulus;
    factor = (factor * factor) % modulus;
  }
  return result;
}

function randomNonZeroBytes(count: number): number[] {
  const bytes: number[] = [];
  while (bytes.length < count) bytes.push(...Array.from(randomBytes(count)).filter(byte => byte !== 0));
  return bytes.slice(0, count);
}

/** Takes a PEM public key; gives a function from ASCII text to base64. Throws when the key can't be used. */
export function createRsaEncryptor(pem: string): (text: string) => string {
  let integers: Uint8Array[] = [];
  try {
    integers = readIntegers(bytesOfBase64(pem.replace(/-----[^-]+-----|\s/g, '')));
  } catch {
    // Not base64: reported below like any other unusable key.
  }
  const [modulusBytes, exponentBytes] = integers;
  if (!modulusBytes?.length || !exponentBytes?.length)
    throw new Error('The signing key is not an RSA public key');
  const modulus = numberOf(modulusBytes);
  const exponent = numberOf(exponentBytes);
  // A leading zero byte only says that the number is positive.
  const size = modulusBytes.length - (modulusBytes[0] === 0 ? 1 : 0);

  return text => {
    const padding = size - text.length - FRAME_BYTES;
    if (padding < SHORTEST_PADDING) throw new Error('The signing key is too short');
    const characters = Array.from(text, character => character.charCodeAt(0));
    const block = Uint8Array.from([0, 2, ...randomNonZeroBytes(padding), 0, ...characters]);
    const hex = modularPower(numberOf(block), exponent, modulus)
      .toString(16)
      .padStart(size * 2, '0');
    return btoa(hex.replace(/../g, byte => String.fromCharCode(parseInt(byte, 16))));
  };
}
