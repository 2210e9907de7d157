// The phone's files. Each stands in `device.files` with one letter for a byte, so that plain texts stay readable.
import type {Device} from '../types';
import {appError} from './answering';

export const documents = 'file:///data/documents/';
export const cache = 'file:///data/cache/';

export function fileBytes(device: Device, uri: string): Buffer {
  const text = device.files[uri];
  if (text === undefined) throw appError(device, 'ERR_FILE_NOT_FOUND', `There is no file ${uri}`);
  return Buffer.from(text, 'latin1');
}

export function writeFile(device: Device, uri: string, bytes: Uint8Array, isAppended = false): void {
  const fresh = Buffer.from(bytes).toString('latin1');
  device.files[uri] = (isAppended ? (device.files[uri] ?? '') : '') + fresh;
}
