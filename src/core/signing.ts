// The signed envelope of activity uploads and scan-and-win requests, and the digest that hides
// record ids from analytics.
import {sha256} from 'js-sha256';
import {AppConfig} from './appConfig';
import {createRsaEncryptor} from './rsa';

export interface SignedEnvelope {
  /** The JSON text that was signed. Send it as it is: serialising it anew would break the signature. */
  data: string;
  signature: string;
}

/** Lower-case hexadecimal; an empty or missing text comes back unchanged. */
export const sha256Hex = <Text extends string | undefined | null>(text: Text): Text | string =>
  text ? sha256(text) : text;

let encrypt: ((text: string) => string) | undefined;

/** Throws when the build's key can't be used, so that nothing is sent unsigned. */
export function signPayload(payload: object): SignedEnvelope {
  encrypt ??= createRsaEncryptor(AppConfig.apiEncryptionPublicKey);
  const data = JSON.stringify(payload);
  return {data, signature: encrypt(sha256(data))};
}
