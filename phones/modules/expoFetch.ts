// What Expo's `fetch`, which is the app's own, does on the native side.
import type {Device} from '../types';
import {appBytes, appError} from './answering';
import type {ExpoClasses} from './expoClasses';
import {send, type AppAnswer} from './requests';

interface RequestSettings {
  method: string;
  headers: [string, string][];
  redirect?: 'follow' | 'error' | 'manual';
}

export function fetchModule(device: Device, {SharedObject}: ExpoClasses): object {
  // Links the two classes: `start` of a request enters the answer under its response, whose
  // getters read it here. The entry can go once the response is no longer used.
  const answers = new WeakMap<object, AppAnswer>();

  class NativeResponse extends SharedObject {
    get bodyUsed() {
      return false;
    }
    get _rawHeaders() {
      return answers.get(this)?.headers ?? [];
    }
    get status() {
      // Until `start` has finished there is no answer, and the status is -1.
      return answers.get(this)?.status ?? -1;
    }
    get statusText() {
      return answers.get(this)?.statusText ?? '';
    }
    get url() {
      return answers.get(this)?.url ?? '';
    }
    get redirected() {
      return answers.get(this)?.isRedirected ?? false;
    }
    /** All of it at once: it has arrived before the app asks. */
    async startStreaming() {
      return appBytes(device, answers.get(this)?.bytes ?? Buffer.of());
    }
    cancelStreaming() {}
    async arrayBuffer() {
      // `appBytes` copies into a new array, so its buffer holds just these bytes; the buffer
      // behind a Node `Buffer` may be a larger shared one.
      return appBytes(device, answers.get(this)?.bytes ?? Buffer.of()).buffer;
    }
    async text() {
      return (answers.get(this)?.bytes ?? '').toString();
    }
  }

  class NativeRequest extends SharedObject {
    /**
     * One per request: `start` passes its signal to `send`, and `cancel` sets it off.
     */
    private readonly abort = new AbortController();
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(url: string, settings: RequestSettings, body: Uint8Array | null) {
      try {
        const {signal} = this.abort;
        // `url`, `body` and `signal` come after the spread so that nothing in `settings` can
        // replace them.
        answers.set(this.response, await send(device, {...settings, url, body: body ?? undefined, signal}));
      } catch (error) {
        // Every failure reaches the app under the same code, with the cause only in the text.
        throw appError(device, 'ERR_NETWORK', `fetch failed: ${(error as Error).message}`);
      }
    }
    cancel() {
      this.abort.abort();
    }
  }

  return {NativeResponse, NativeRequest};
}
