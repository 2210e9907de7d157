// Requests of the app and of its pages, as real requests to whoever answers them.
import type {Device} from '../types';
import {fileBytes} from './fileStore';

export interface AppRequest {
  method: string;
  url: string;
  headers: [name: string, value: string][];
  body?: string | Uint8Array | FormData;
  signal?: AbortSignal;
  redirect?: 'follow' | 'error' | 'manual';
}

export interface AppAnswer {
  status: number;
  statusText: string;
  url: string;
  headers: [name: string, value: string][];
  bytes: Buffer;
  isRedirected: boolean;
}

export async function send(device: Device, request: AppRequest): Promise<AppAnswer> {
  const {method, url, body, redirect, signal} = request;
  const entry: Device['requests'][number] = {method, url};
  // Listed before it is sent, so requests that fail or are still under way are there too. The same
  // entry gets its status later.
  device.requests.push(entry);
  try {
    // Thrown within the `try`, so being offline is recorded in the entry like any other failure.
    if (!device.around.isOnline) throw new Error('The phone is offline');
    // A form writes its own type, with the text that parts its fields.
    const isOwn = ([name]: [string, string]) => !(body instanceof FormData && /^content-type$/i.test(name));
    // `fetch` refuses a GET or HEAD request that has a body, so the body is dropped for these.
    const answer = await fetch(url, {
      method,
      headers: request.headers.filter(isOwn),
      body: /^(GET|HEAD)$/i.test(method) ? undefined : (body as BodyInit | undefined),
      redirect,
      signal,
    });
    // The status is noted only after the whole body has arrived; if reading breaks off, the entry
    // gets the error instead.
    const bytes = Buffer.from(await answer.arrayBuffer());
    entry.status = answer.status;
    const {status, statusText, redirected: isRedirected} = answer;
    return {status, statusText, url: answer.url, headers: [...answer.headers], bytes, isRedirected};
  } catch (error) {
    // Node's `fetch` reports network failures with a general message and puts the actual reason in
    // `cause`, which is therefore preferred.
    const {cause, message} = error as Error & {cause?: Error};
    entry.status = signal?.aborted ? 'cancelled' : (cause?.message ?? message);
    throw error;
  }
}

interface FormPart {
  fieldName: string;
  string?: string;
  uri?: string;
  name?: string;
  type?: string;
}

export function formOf(device: Device, parts: FormPart[]): FormData {
  const form = new FormData();
  for (const {fieldName, string, uri, name, type} of parts) {
    // A part with a `uri` is a file, whose bytes are read at once and sent under `name`. Any other
    // part is text, empty when `string` is missing.
    if (uri === undefined) form.append(fieldName, string ?? '');
    else form.append(fieldName, new Blob([new Uint8Array(fileBytes(device, uri))], {type}), name);
  }
  return form;
}
