import {strToU8, zipSync} from 'fflate';

const CHUNK = 0x8000;

/** Brings the packing code along: only a diagnostic report needs it, so import it then. */
export function zipAsDataUrl(files: Record<string, string>): string {
  const zip = zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])));
  let characters = '';
  // A call takes only so many arguments.
  for (let at = 0; at < zip.length; at += CHUNK)
    characters += String.fromCharCode(...zip.subarray(at, at + CHUNK));
  return `data:application/zip;base64,${btoa(characters)}`;
}
