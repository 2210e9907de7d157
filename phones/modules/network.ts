import type {Device} from '../types';
import {appError, later, type Answers} from './answering';
import {formOf, send, type AppAnswer, type AppRequest} from './requests';

interface BlobData {
  blobId: string;
  offset: number;
  size: number;
  type?: string;
}

interface RequestData {
  string?: string;
  base64?: string;
  blob?: BlobData;
  formData?: Parameters<typeof formOf>[1];
}

interface Query {
  method: string;
  url: string;
  data?: RequestData;
  headers: Record<string, string>;
  responseType: string;
  timeout: number;
}

export function networkModules(device: Device): Answers {
  const blobs = new Map<string, Buffer>();
  const running = new Map<number, AbortController>();
  let lastId = 0;

  const bytesOf = ({blobId, offset, size}: BlobData): Buffer => {
    const bytes = blobs.get(blobId);
    if (!bytes) throw appError(device, 'ERR_BLOB', `There is no blob ${blobId}`);
    return bytes.subarray(offset, offset + size);
  };

  const bodyOf = ({string, base64, blob, formData}: RequestData): AppRequest['body'] => {
    if (base64 !== undefined) return Buffer.from(base64, 'base64');
    if (blob) return bytesOf(blob);
    return formData ? formOf(device, formData) : string;
  };

  const dataOf = ({bytes}: AppAnswer, responseType: string, id: number): unknown => {
    if (responseType === 'text') return bytes.toString();
    if (responseType !== 'blob') return bytes.toString('base64');
    const blobId = `answer-${id}`;
    blobs.set(blobId, bytes);
    return {blobId, offset: 0, size: bytes.length};
  };

  async function answer(id: number, query: Query): Promise<void> {
    const {method, url, data = {}, responseType, timeout} = query;
    const abort = new AbortController();
    running.set(id, abort);
    let isLate = false;
    const end = () => {
      isLate = true;
      abort.abort();
    };
    const callOff = timeout ? later(device, end, timeout) : undefined;
    try {
      const headers = Object.entries(query.headers);
      const found = await send(device, {method, url, headers, body: bodyOf(data), signal: abort.signal});
      if (!running.has(id)) return;
      device.emit('didReceiveNetworkResponse', [
        id,
        found.status,
        Object.fromEntries(found.headers),
        found.url,
      ]);
      device.emit('didReceiveNetworkData', [id, dataOf(found, responseType, id)]);
      device.emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      // Whoever has cancelled a request hears nothing more of it.
      if (running.has(id)) device.emit('didCompleteNetworkResponse', [id, (error as Error).message, isLate]);
    } finally {
      callOff?.();
      running.delete(id);
    }
  }

  const common = {
    abortRequest(id: number) {
      const request = running.get(id);
      running.delete(id);
      request?.abort();
    },
    clearCookies: (tell: (wereThereAny: boolean) => void) => void later(device, () => tell(false)),
  };
  const networking = {
    android: {
      ...common,
      sendRequest(
        ...[method, url, id, headers, data, responseType, , timeout]: [
          string,
          string,
          number,
          [string, string][],
          RequestData | undefined,
          string,
          boolean,
          number,
        ]
      ) {
        const query = {method, url, data, responseType, timeout, headers: Object.fromEntries(headers)};
        void answer(id, query);
      },
    },
    ios: {
      ...common,
      sendRequest(query: Query, tellId: (id: number) => void) {
        const id = ++lastId;
        tellId(id);
        void answer(id, query);
      },
    },
  };

  return {
    Networking: networking[device.platform],
    BlobModule: {
      getConstants: () => ({BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null}),
      addNetworkingHandler: () => undefined,
      createFromParts(
        parts: ({type: 'string'; data: string} | {type: 'blob'; data: BlobData})[],
        id: string,
      ) {
        const bytes = parts.map(part =>
          part.type === 'string' ? Buffer.from(part.data) : bytesOf(part.data),
        );
        blobs.set(id, Buffer.concat(bytes));
      },
      release: (id: string) => void blobs.delete(id),
    },
    FileReaderModule: {
      readAsText: async (blob: BlobData) => bytesOf(blob).toString(),
      readAsDataURL: async (blob: BlobData) =>
        `data:${blob.type || 'application/octet-stream'};base64,${bytesOf(blob).toString('base64')}`,
    },
    ImageLoader: {
      getConstants: () => ({}),
      prefetchImage: async () => true,
      queryCache: async () => ({}),
      abortRequest: () => undefined,
    },
  };
}
