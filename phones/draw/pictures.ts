// Pictures, wherever a phone finds them: in the app's bundle, in its own files, in the text of an address, or
// at the back end.
import {existsSync, readdirSync, readFileSync} from 'node:fs';
import path from 'node:path';
import {createCanvas, loadImage, type Canvas, type Image, type SKRSContext2D} from '@napi-rs/canvas';
import type {Props, Rect} from '../types';
import {colourOf} from './shapes';

/** Folders of the Android bundle, by how much they hold. */
const DENSITIES = ['mdpi', 'hdpi', 'xhdpi', 'xxhdpi', 'xxxhdpi'];

const drawables = new Map<string, Map<string, string>>();

/** Android names a picture alone; the phone knows in which of its folders the sharpest one lies. */
function drawablesIn(assets: string): Map<string, string> {
  let files = drawables.get(assets);
  if (!files) {
    files = new Map();
    for (const folder of DENSITIES.map(density => path.join(assets, `drawable-${density}`))) {
      for (const file of existsSync(folder) ? readdirSync(folder) : [])
        files.set(path.parse(file).name, path.join(folder, file));
    }
    drawables.set(assets, files);
  }
  return files;
}

export interface PictureSources {
  /** The folder with the bundle's pictures. */
  assets: string;
  files: Record<string, string>;
}

async function read(address: string, {assets, files}: PictureSources): Promise<Buffer | undefined> {
  if (address.startsWith('data:')) return Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
  if (/^https?:/.test(address)) {
    const answer = await fetch(address);
    return answer.ok ? Buffer.from(await answer.arrayBuffer()) : undefined;
  }
  const own = files[address];
  if (own !== undefined) return Buffer.from(own, 'latin1');
  const inBundle = address.indexOf('assets/');
  const file = [
    drawablesIn(assets).get(address),
    address.replace('file://', ''),
    path.join(assets, address.slice(Math.max(0, inBundle))),
  ].find(name => name && path.isAbsolute(name) && existsSync(name));
  return file ? readFileSync(file) : undefined;
}

const kept = new Map<string, Promise<Image | undefined>>();

/** Nothing for one that cannot be had, as on the phone. */
export function pictureOf(props: Props, sources: PictureSources): Promise<Image | undefined> {
  const address: string | undefined = [props.source ?? props.src ?? []].flat()[0]?.uri;
  if (!address) return Promise.resolve(undefined);
  let picture = kept.get(address);
  if (!picture) {
    picture = read(address, sources)
      .then(bytes => bytes && loadImage(bytes))
      .catch(() => undefined);
    // Only the bundle's own stay the same from one look to the next.
    if (!/^(https?|file|data):/.test(address)) kept.set(address, picture);
  }
  return picture;
}

/** Where the picture comes to lie for its view's way of fitting it in. */
function placeOf(mode: string, picture: {width: number; height: number}, view: Rect): Rect {
  if (mode === 'stretch') return view;
  const [across, down] = [view.width / picture.width, view.height / picture.height];
  const scales: Record<string, number> = {
    contain: Math.min(across, down),
    center: Math.min(1, across, down),
  };
  const scale = scales[mode] ?? Math.max(across, down);
  const [width, height] = [picture.width * scale, picture.height * scale];
  return {x: view.x + (view.width - width) / 2, y: view.y + (view.height - height) / 2, width, height};
}

function tinted(picture: Image, colour: string): Canvas {
  const canvas = createCanvas(picture.width, picture.height);
  const context = canvas.getContext('2d');
  context.drawImage(picture, 0, 0);
  context.globalCompositeOperation = 'source-in';
  context.fillStyle = colour;
  context.fillRect(0, 0, picture.width, picture.height);
  return canvas;
}

export function drawPicture(context: SKRSContext2D, picture: Image, view: Rect, props: Props): void {
  const tint = colourOf(props.tintColor);
  const shown = tint ? tinted(picture, tint) : picture;
  context.save();
  context.beginPath();
  context.rect(view.x, view.y, view.width, view.height);
  context.clip();
  if (props.resizeMode === 'repeat') {
    context.translate(view.x, view.y);
    context.fillStyle = context.createPattern(shown, 'repeat')!;
    context.fillRect(0, 0, view.width, view.height);
  } else {
    const {x, y, width, height} = placeOf(props.resizeMode ?? 'cover', picture, view);
    context.drawImage(shown, x, y, width, height);
  }
  context.restore();
}
