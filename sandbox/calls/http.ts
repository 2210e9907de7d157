// Requests and answers as the handlers see them, apart from any server.
import type {IncomingMessage} from 'node:http';

export interface SandboxRequest {
  method: string;
  /** Below the API base; calls of the token endpoint begin with "/auth/ktl". */
  path: string;
  query: Record<string, string>;
  /** Names in lower case. */
  headers: Record<string, string>;
  /**
   * Parsed from JSON or from a simple form; undefined when there is none. Everything else, like a form
   * with files, is a Buffer as it came, and the content type stands in the headers.
   */
  body: unknown;
}

export interface Answer {
  status: number;
  /** A record travels as JSON, a text or a file with its content type as it stands, undefined as an empty body. */
  body?: unknown;
  contentType?: string;
}

export const ok = (body?: unknown): Answer => ({status: 200, body});
export const page = (html: string): Answer => ({
  status: 200,
  body: html,
  contentType: 'text/html; charset=utf-8',
});
/** A refusal for a business reason. */
export const refuse = (body: object, status: 400 | 403 = 400): Answer => ({status, body});

export const loginEnded: Answer = {status: 401, body: {code: 'KTL-AUTH-001', message: 'Please log in again'}};
export const maintenance: Answer = {status: 503, body: {maintenanceMode: true, message: 'Back soon'}};

export const textField = (body: unknown, name: string): string => {
  const value =
    typeof body === 'object' && body !== null ? (body as Record<string, unknown>)[name] : undefined;
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
};

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part as Buffer);
  return Buffer.concat(parts);
}

/** See `SandboxRequest.body`. */
export function parseBody(body: Buffer | string, contentType = ''): unknown {
  if (!body.length) return undefined;
  if (/^(multipart|image|video|application\/octet-stream)/.test(contentType)) return body;
  const text = body.toString();
  if (contentType.includes('form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
