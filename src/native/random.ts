/*
 * Random bytes and UUIDs both come from expo-crypto, without waiting.
 */
import {getRandomBytes, randomUUID} from 'expo-crypto';

export {randomUUID};
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
