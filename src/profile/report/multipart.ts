import {randomBytes} from '../../native/random';

interface FilePart {
  name: string;
  fileName: string;
  type: string;
  /** Its content, as a "data:…;base64," address. */
  dataUrl: string;
}

const bytesOf = (dataUrl: string): Uint8Array =>
  Uint8Array.from(atob(dataUrl.slice(dataUrl.indexOf(',') + 1)), character => character.charCodeAt(0));

const encode = (text: string): Uint8Array => new TextEncoder().encode(text);

function join(parts: Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** A form with one file. Written by hand: phones and browsers disagree on how a form takes a file. */
export function multipartForm(fields: Record<string, string>, file: FilePart) {
  const boundary = `----Tavrin-${[...randomBytes(16)].join('')}`;
  const head = (disposition: string) => `--${boundary}\r\nContent-Disposition: form-data; ${disposition}\r\n`;
  const texts = Object.entries(fields).map(([name, text]) => `${head(`name="${name}"`)}\r\n${text}\r\n`);
  const fileHead = `${head(`name="${file.name}"; filename="${file.fileName}"`)}Content-Type: ${file.type}\r\n\r\n`;
  return {
    contentType: `multipart/form-data; boundary=${boundary}`,
    body: join([encode(texts.join('') + fileHead), bytesOf(file.dataUrl), encode(`\r\n--${boundary}--\r\n`)]),
  };
}
