import {createHash} from 'node:crypto';
import type {Device} from '../types';
import {appBytes, appError} from './answering';
import type {ExpoClasses} from './expoClasses';
import {cache, documents, fileBytes, writeFile} from './fileStore';
import {send} from './requests';

interface Place {
  uri: string;
}
interface WriteOptions {
  append?: boolean;
  encoding?: 'utf8' | 'base64';
}

export function fileModule(device: Device, {SharedObject}: ExpoClasses): object {
  const {files} = device;
  const fail = (code: string, message: string) => appError(device, `ERR_${code}`, message);

  class FileSystemFile extends SharedObject {
    private at: string;
    constructor(address: string) {
      super();
      this.at = String(address);
    }
    validatePath() {
      if (!/^(file|content|asset):/.test(this.at))
        throw fail('INVALID_PATH', `Not the path of a file: ${this.at}`);
    }
    get uri() {
      return this.at;
    }
    get exists() {
      return this.at in files;
    }
    get size() {
      return files[this.at]?.length ?? null;
    }
    get md5() {
      return this.exists ? createHash('md5').update(fileBytes(device, this.at)).digest('hex') : null;
    }
    get type() {
      return this.at.endsWith('.png') ? 'image/png' : null;
    }
    create({overwrite}: {overwrite?: boolean} = {}) {
      if (this.exists && !overwrite) throw fail('FILE_ALREADY_EXISTS', `${this.at} exists already`);
      files[this.at] = '';
    }
    writeSync(content: string | Uint8Array, {append, encoding}: WriteOptions = {}) {
      const bytes = typeof content === 'string' ? Buffer.from(content, encoding ?? 'utf8') : content;
      writeFile(device, this.at, bytes, append);
    }
    async write(content: string | Uint8Array, options?: WriteOptions) {
      this.writeSync(content, options);
    }
    delete() {
      if (!this.exists) throw fail('FILE_NOT_FOUND', `There is no file ${this.at}`);
      delete files[this.at];
    }
    textSync() {
      return fileBytes(device, this.at).toString();
    }
    async text() {
      return this.textSync();
    }
    base64Sync() {
      return fileBytes(device, this.at).toString('base64');
    }
    async base64() {
      return this.base64Sync();
    }
    bytesSync() {
      return appBytes(device, fileBytes(device, this.at));
    }
    async bytes() {
      return this.bytesSync();
    }
    copySync({uri}: Place, {overwrite}: {overwrite?: boolean} = {}) {
      if (uri in files && !overwrite) throw fail('DESTINATION_ALREADY_EXISTS', `${uri} exists already`);
      writeFile(device, uri, fileBytes(device, this.at));
    }
    async copy(to: Place, options?: {overwrite?: boolean}) {
      this.copySync(to, options);
    }
    moveSync(to: Place, options?: {overwrite?: boolean}) {
      this.copySync(to, options);
      delete files[this.at];
      this.at = to.uri;
    }
    async move(to: Place, options?: {overwrite?: boolean}) {
      this.moveSync(to, options);
    }
  }

  class FileSystemDirectory extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return true;
    }
    create() {}
    listAsRecords() {
      const own = Object.keys(files).filter(address => address.startsWith(this.uri));
      return own.map(uri => ({isDirectory: false, uri}));
    }
  }

  return {
    FileSystemFile,
    FileSystemDirectory,
    documentDirectory: documents,
    cacheDirectory: cache,
    bundleDirectory: 'asset:///',
    appleSharedContainers: {},
    totalDiskSpace: 1e11,
    availableDiskSpace: 1e10,
    info: (address: string) => ({exists: address in files, isDirectory: address in files ? false : null}),
    async downloadFileAsync(url: string, to: Place) {
      const answer = await send(device, {method: 'GET', url, headers: []});
      if (answer.status >= 300)
        throw fail('UNABLE_TO_DOWNLOAD', `Unable to download a file: response has status ${answer.status}`);
      writeFile(device, to.uri, answer.bytes);
      return {uri: to.uri};
    },
  };
}
