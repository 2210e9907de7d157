// Pictures that answers point to: the app's own, served as the back end serves its pictures.
import {existsSync, readFileSync} from 'node:fs';
import path from 'node:path';
import type {Handlers} from '../calls/calls';
import type {World} from '../state/world';

const fileOf = (name: string) => path.join(process.cwd(), 'src/assets/pictures', `${name}@3x.png`);

export const pictureUrl = ({apiBase}: World, name: string): string => `${apiBase}/pictures/${name}`;

export const pictureHandlers: Handlers = {
  'GET /pictures/:': ({parts: [name = '']}) =>
    // Nothing but a plain name leads to a file.
    /^[\w-]+$/.test(name) && existsSync(fileOf(name))
      ? {status: 200, body: readFileSync(fileOf(name)), contentType: 'image/png'}
      : {status: 404, body: {message: `There is no picture "${name}"`}},
};
