// Checks the signed envelopes in which phones upload activity: the text as it was signed, and its
// digest encrypted with our public key.
import {constants, createHash, generateKeyPairSync, privateDecrypt} from 'node:crypto';
import type {SignedEnvelope} from '../../src/core/signing';
import {textField} from './http';

// Made when first needed: a pair takes a while, and most tests need none.
let keys: ReturnType<typeof makeKeys> | undefined;
const makeKeys = () =>
  generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: {type: 'spki', format: 'pem'},
    privateKeyEncoding: {type: 'pkcs8', format: 'pem'},
  });
const keyPair = () => (keys ??= makeKeys());

/** For a sandbox that starts anew while the app goes on with the old public half. */
export const envelopeKeys = {
  keep: () => keys,
  restore: (kept: typeof keys) => void (keys = kept),
};

/** The public half, for the app's build configuration. */
export const envelopeKey = (): string => keyPair().publicKey;

/** Node refuses to take off the PKCS#1 v1.5 padding: 0, 2, random bytes without a zero, 0, then the text. */
function decrypt(signature: string): string | undefined {
  try {
    const key = {key: keyPair().privateKey, padding: constants.RSA_NO_PADDING};
    const block = privateDecrypt(key, Buffer.from(signature, 'base64'));
    const end = block.indexOf(0, 2);
    return block[0] === 0 && block[1] === 2 && end > 0 ? block.subarray(end + 1).toString() : undefined;
  } catch {
    return undefined;
  }
}

/** Undefined when the signature doesn't fit the data. */
export function openEnvelope<Content>(body: unknown): Content | undefined {
  const {data, signature}: SignedEnvelope = {
    data: textField(body, 'data'),
    signature: textField(body, 'signature'),
  };
  const digest = createHash('sha256').update(data).digest('hex');
  return decrypt(signature) === digest ? (JSON.parse(data) as Content) : undefined;
}
