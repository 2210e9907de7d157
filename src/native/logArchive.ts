// What the log of the phone and that of the browser share.

export interface FileLog {
  info(tag: string, text: string): void;
  warning(tag: string, text: string): void;
  error(tag: string, text: string): void;
  /** All lines as a zip file, as a data address. */
  zipLogs(): Promise<string>;
}

/** One entry is one line, whatever the text holds. */
export const logLine = (level: string, tag: string, text: string): string =>
  `${new Date().toISOString()} ${level} [${tag}] ${text.replace(/\r?\n/g, '\\n')}\n`;

const CHUNK = 0x8000;

export async function zipAsDataUrl(files: Record<string, string>): Promise<string> {
  // Only a diagnostic report needs it.
  const {strToU8, zipSync} = await import('fflate');
  const zip = zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])));
  let characters = '';
  for (let at = 0; at < zip.length; at += CHUNK)
    characters += String.fromCharCode(...zip.subarray(at, at + CHUNK));
  return `data:application/zip;base64,${btoa(characters)}`;
}
