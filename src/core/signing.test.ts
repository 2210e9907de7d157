/*
 * Signs payloads with a throwaway RSA key pair, undoes the signature with the private half and
 * compares the outcome with a SHA-256 digest made by Node. signWith sets one public key and loads
 * the signing module anew; decrypt takes the padding off by hand. Keys that can't be used must
 * make signPayload throw.
 */
import {constants, createHash, generateKeyPairSync, privateDecrypt} from 'node:crypto';
import {AppConfig} from './appConfig';
import type * as Signing from './signing';

jest.mock('../native/random', () => ({
  randomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
}));

/** The key is kept from the first use, so each case starts with a fresh module. */
function signWith(publicKey: string) {
  jest.spyOn(AppConfig, 'apiEncryptionPublicKey', 'get').mockReturnValue(publicKey);
  let signing: typeof Signing | undefined;
  jest.isolateModules(() => {
    // The isolated registry would otherwise load its own AppConfig, without the spied getter.
    jest.doMock('./appConfig', () => ({AppConfig}));
    signing = require('./signing') as typeof Signing;
  });
  // isolateModules runs its callback at once, so the module is there by now.
  return signing!.signPayload;
}

const {publicKey, privateKey} = generateKeyPairSync('rsa', {modulusLength: 2048});

/** Node no longer removes this padding itself: 0, 2, random bytes without a zero, 0, text. */
function decrypt(signature: string): string {
  const block = privateDecrypt(
    {key: privateKey, padding: constants.RSA_NO_PADDING},
    Buffer.from(signature, 'base64'),
  );
  // The search starts at index 2 because the block itself begins with a zero.
  const end = block.indexOf(0, 2);
  expect([...block.subarray(0, 2)]).toEqual([0, 2]);
  // The padding has at least eight random bytes, at 2 to 9, so the closing zero can't come before
  // 10.
  expect(end).toBeGreaterThanOrEqual(10);
  return block.subarray(end + 1).toString();
}

test.each(['spki', 'pkcs1'] as const)('the back end can check a signature (%s key)', type => {
  const signPayload = signWith(publicKey.export({type, format: 'pem'}).toString());
  // Letters outside ASCII would reveal a digest taken over anything but the UTF-8 bytes.
  const payload = {steps: 4500, place: '多美歌 – café'};
  const [first, second] = [signPayload(payload), signPayload(payload)];

  expect(JSON.parse(first.data)).toEqual(payload);
  expect(decrypt(first.signature)).toBe(createHash('sha256').update(first.data, 'utf8').digest('hex'));
  expect(second.data).toBe(first.data);
  // The random padding makes two signatures of the same text differ.
  expect(second.signature).not.toBe(first.signature);
});

test.each([
  ['the placeholder', 'REPLACE_ME'],
  ['no key', ''],
  ['a text in base64', btoa('not a key at all')],
  ['a key that is too short', generateKeyPairSync('rsa', {modulusLength: 512}).publicKey],
])('%s signs nothing', (_what, key) => {
  // A 512-bit key gives blocks of 64 bytes, too few for a digest of 64 characters and 11 bytes of
  // padding.
  const pem = typeof key === 'string' ? key : key.export({type: 'spki', format: 'pem'}).toString();
  expect(() => signWith(pem)({steps: 1})).toThrow('signing key');
});
