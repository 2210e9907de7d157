// Draws the app's own icon and the picture of its start, for phones: node scripts/pictures/icon.mjs
// The heart is the one of the browser's tab (public/index.html).
import {mkdirSync} from 'node:fs';
import path from 'node:path';
import {chromium} from 'playwright-core';

const folder = path.join(import.meta.dirname, '../../src/assets/launcher');
const SIZE = 1024;
const HEART =
  'M11.5 18C6 14 1 10.500 1 6.300 1 3.400 3.300 1.500 6 1.500c2.200 0 4.300 1.300 5.500 3.400C12.700 2.800 14.800 1.500 17 1.500c2.700 0 5 1.900 5 4.800 0 4.200-5 7.700-10.500 11.700Z';

// Android cuts its own shape out of the icon and keeps the middle two thirds.
const pictures = {
  icon: {share: 0.62, ground: '#FFCE49'},
  androidForeground: {share: 0.42, ground: 'none'},
  start: {share: 0.8, ground: 'none'},
};

mkdirSync(folder, {recursive: true});
const browser = await chromium.launch({executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium'});
const page = await browser.newPage({viewport: {width: SIZE, height: SIZE}});
for (const [name, {share, ground}] of Object.entries(pictures)) {
  const width = SIZE * share;
  const edge = (SIZE - width) / 2;
  await page.setContent(`<body style="margin:0"><svg width="${SIZE}" height="${SIZE}" style="display:block">
<rect width="100%" height="100%" fill="${ground}"/>
<svg x="${edge}" y="${edge}" width="${width}" height="${width}" viewBox="0 0 23 19"><path fill="#DB4B1E" d="${HEART}"/></svg>
</svg></body>`);
  await page.screenshot({path: path.join(folder, `${name}.png`), omitBackground: true});
}
await browser.close();
