// Draws docs/tavrin.png, the picture of the README, from the exported app (in dist/web, or the folder given):
//   npm test -- "web bundle" && node --import tsx scripts/pictures/readme.mjs
import path from 'node:path';
import {chromium} from 'playwright-core';
import sharp from 'sharp';
import {startSandbox} from '../../sandbox/serve/start.ts';

const root = path.join(import.meta.dirname, '../..');
const WIDTH = 390;
const HEIGHT = 844;
const SCALE = 0.62;

const appDir = process.argv[2] ?? path.join(root, 'dist/web');
const sandbox = await startSandbox({appDir});
const browser = await chromium.launch({executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium'});
const page = await browser.newPage({viewport: {width: WIDTH, height: HEIGHT}, deviceScaleFactor: 2});

/** Each is opened by its address, as Amara. */
const shown = ['', 'ActivityHistory', 'MealLogScreen', 'ExploreEvents'];
const screens = [];
for (const open of shown) {
  await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara${open && `&open=${open}`}`);
  await page.waitForTimeout(4000);
  // Home may greet her with a question.
  const close = page.getByRole('button', {name: 'close'});
  if (!open && (await close.count())) await close.first().click();
  await page.waitForTimeout(1000);
  screens.push(await page.screenshot());
}
await browser.close();
sandbox.close();

const size = {width: Math.round(WIDTH * SCALE * 2), height: Math.round(HEIGHT * SCALE * 2)};
const BEZEL = 12;
const GAP = 44;
const RADIUS = 56;
const phone = {width: size.width + 2 * BEZEL, height: size.height + 2 * BEZEL};
const corners = (width, height, radius, fill) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="${width}" height="${height}" rx="${radius}" fill="${fill}"/></svg>`,
  );

const phones = await Promise.all(
  screens.map(async (screen, index) => {
    const glass = await sharp(screen)
      .resize(size)
      .composite([{input: corners(size.width, size.height, RADIUS - BEZEL, '#fff'), blend: 'dest-in'}])
      .png()
      .toBuffer();
    const input = await sharp(corners(phone.width, phone.height, RADIUS, '#272523'))
      .composite([{input: glass, left: BEZEL, top: BEZEL}])
      .png()
      .toBuffer();
    return {input, left: index * (phone.width + GAP), top: 0};
  }),
);

const width = screens.length * (phone.width + GAP) - GAP;
const strip = await sharp({create: {width, height: phone.height, channels: 4, background: '#0000'}})
  .composite(phones)
  .png()
  .toBuffer();
await sharp(strip)
  .resize({width: Math.round(width / 1.6)})
  .png({palette: true, colours: 160, effort: 10})
  .toFile(path.join(root, 'docs/tavrin.png'));
