// Pictures of what people see, compared with those of the last green run on this machine. `npm test` keeps
// that run's in .cache/pictures, and names what it then finds in dist/changed.
import {mkdir, readFile, writeFile} from 'node:fs/promises';
import path from 'node:path';
import type {BrowserContext, Page, PageScreenshotOptions} from 'playwright-core';
import type {World} from '../sandbox/state/types';
import {slowdown} from '../scripts/lib/slowdown.mjs';
import {firstMoment} from '../src/testing/firstMoment';

const root = path.join(import.meta.dirname, '..');

// Within a frame ten seconds have gone by, so that an animation is at its end with its first one.
const still = `{
  const [read, wait, draw] = [Date.now, setTimeout, requestAnimationFrame];
  const ahead = ${firstMoment} - read();
  let leap = 0;
  Date.now = () => read() + ahead + leap;
  globalThis.requestAnimationFrame = run =>
    draw(time => {
      leap = 10_000;
      try {
        run(10 * time);
      } finally {
        leap = 0;
      }
    });
  // Banners and short waits end soon, and nothing turns or counts down by itself.
  globalThis.setTimeout = (run, delay, ...inputs) => wait(run, delay > 5000 ? delay : delay / 10, ...inputs);
  globalThis.setInterval = () => 0;
}`;

/** For pictures that are the same in every run: each opens the app at the same time, and nothing moves for long. */
export async function holdStill(world: World, context: BrowserContext): Promise<void> {
  world.now = () => firstMoment;
  // What people have done until then is made when somebody asks.
  world.startedAt = firstMoment;
  await context.addInitScript(still);
}

const RESTLESS = [
  'video',
  '[style*=".gif"]',
  // Animations that never end; nothing else carries this style.
  'svg[style*="content-visibility"]',
  // Banners, which may still speak of the page before.
  '[role="status"]',
  // A code that stands for a person is another each time. The gallery's is always the same.
  '[data-testid="qr-code"]:not([data-testid="gallery"] *) path',
];
const style = `${RESTLESS.join()} { visibility: hidden }`;

const SETTLE_MS = 200;
const TRIES = 5;

type Clip = PageScreenshotOptions['clip'];

/** `file` is its place in dist. */
export async function takePicture(page: Page, file: string, clip?: Clip): Promise<void> {
  const take = () => page.screenshot({animations: 'disabled', style, clip});
  // At another moment everything may look different.
  const before = process.env.CLOCK
    ? undefined
    : await readFile(path.join(root, '.cache/pictures', file)).catch(() => undefined);
  let last: Buffer | undefined;
  let picture = await take();
  // What has just opened may still be on its way to where it stays.
  for (let tries = 1; tries < TRIES && !before?.equals(picture) && !last?.equals(picture); tries++) {
    await new Promise(resolve => setTimeout(resolve, SETTLE_MS * slowdown()));
    [last, picture] = [picture, await take()];
  }
  await save(path.join('dist', file), picture);
  if (!before || before.equals(picture)) return;
  const addresses = [before, picture].map(png => `data:image/png;base64,${png.toString('base64')}`);
  const both = await page.evaluate(drawBoth, addresses);
  if (both) await save(path.join('dist/changed', file), Buffer.from(both.split(',')[1]!, 'base64'));
}

async function save(file: string, picture: Buffer): Promise<void> {
  await mkdir(path.dirname(path.join(root, file)), {recursive: true});
  await writeFile(path.join(root, file), picture);
}

/** Side by side, unless they look the same. Runs in the page, so it can't use anything from outside. */
async function drawBoth(addresses: string[]): Promise<string | undefined> {
  // Now and then the browser draws some edges a shade lighter.
  const aFewShades = 3000;
  const gap = 20;
  const [before, after] = (await Promise.all(
    addresses.map(async address => createImageBitmap(await (await fetch(address)).blob())),
  )) as [ImageBitmap, ImageBitmap];
  const {width, height} = before;
  const canvas = document.createElement('canvas');
  canvas.width = width + gap + after.width;
  canvas.height = Math.max(height, after.height);
  const context = canvas.getContext('2d', {willReadFrequently: true})!;
  context.drawImage(before, 0, 0);
  context.drawImage(after, width + gap, 0);
  if (width === after.width && height === after.height) {
    const [one, other] = [0, width + gap].map(left => context.getImageData(left, 0, width, height).data);
    if (one!.reduce((sum, value, i) => sum + Math.abs(value - other![i]!), 0) < aFewShades) return undefined;
  }
  return canvas.toDataURL();
}
