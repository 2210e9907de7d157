/** Writes all pictures into the app: `node build.mjs [--out folder] [--only part-of-a-key]`. */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { animations, sliderPictures } from './animations.mjs';
import { compose } from './compose.mjs';
import { sparkles } from './sparkles.mjs';
import { pictures } from './table.mjs';

const require = createRequire(import.meta.url);
const fontFiles = [require.resolve('@expo-google-fonts/figtree/800ExtraBold/Figtree_800ExtraBold.ttf')];

const SCALES = [1, 2, 3];

/** The app's folder of pictures, animations and fonts. */
export const ASSETS = fileURLToPath(new URL('../../src/assets', import.meta.url));

/** The groups in the order in which the app lists them. */
const ORDER = ['icons', 'animations', 'gifs', 'activities', 'trackers', 'challenges', 'ntvo', 'event', 'rewards', 'survey', 'series', 'activityChallengeDashboard'];

export const fileName = (group, key) => `${group}-${key}`.replace(/[A-Z]+/g, (caps) => `-${caps.toLowerCase()}`).replace(/--+/g, '-');

export function draw(entry, scale) {
  const { svg, width } = compose(entry);
  return new Resvg(svg, { fitTo: { mode: 'width', value: Math.round(width * scale) }, font: { fontFiles, loadSystemFonts: false } }).render().asPng();
}

async function shrink(png, entry) {
  if (entry.jpeg) return sharp(png).flatten({ background: '#FFFFFF' }).jpeg({ quality: 88, mozjpeg: true }).toBuffer();
  return sharp(png).png({ palette: true, quality: 92, effort: 10, compressionLevel: 9, dither: 0 }).toBuffer();
}

async function writeAnimations(folder) {
  await mkdir(folder, { recursive: true });
  const inside = {};
  for (const [name, { width, height, svg }] of Object.entries(sliderPictures)) {
    const png = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`).render().asPng();
    inside[name] = `data:image/png;base64,${(await shrink(png, {})).toString('base64')}`;
  }
  for (const [name, make] of Object.entries(animations)) {
    const text = JSON.stringify(make(inside));
    await writeFile(join(folder, `${name}.json`), text);
    console.log(`${name}.json ${(text.length / 1024).toFixed(1)} KiB`);
  }
}

/** Animations that play on the first screens; every other loads when it is first played. */
const AT_START = ['threeDotsThreeColours', 'trackerSyncLoader'];

/** A module that hands out every picture and animation by group and key. */
function listing(index) {
  const resource = (group, key, file) => {
    if (group !== 'animations') return `picture(require('./${file}'))`;
    return AT_START.includes(key) ? `require('./${file}')` : `() => import('./${file}')`;
  };
  const groups = ORDER.map((group) => {
    const keys = Object.entries(index[group]).map(([key, file]) => `    ${key}: ${resource(group, key, file)},`);
    return `  ${group}: {\n${keys.join('\n')}\n  },`;
  });
  return `// Written by scripts/pictures; change its table instead.\nimport {picture} from './picture';\n\nexport const images = {\n${groups.join('\n')}\n} as const;\n`;
}

async function main() {
  const { values } = parseArgs({ options: { out: { type: 'string', default: ASSETS }, only: { type: 'string' } } });
  const folder = join(values.out, 'pictures');
  if (!values.only) await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  const index = { animations: Object.fromEntries(Object.keys(animations).map((key) => [key, `animations/${key}.json`])), gifs: { stars: 'pictures/stars.gif' } };
  let bytes = 0;
  let files = 0;
  for (const [group, entries] of Object.entries(pictures)) {
    index[group] = {};
    for (const [key, entry] of Object.entries(entries)) {
      const [owner, name] = entry.same ?? [group, key];
      const source = pictures[owner][name];
      const plain = `${fileName(owner, name)}.${source.jpeg ? 'jpg' : 'png'}`;
      index[group][key] = `pictures/${plain}`;
      if (entry.same || (values.only && !key.includes(values.only))) continue;
      for (const scale of SCALES) {
        const data = await shrink(draw(source, scale), source);
        const file = plain.replace('.', scale === 1 ? '.' : `@${scale}x.`);
        await writeFile(join(folder, file), data);
        bytes += data.length;
        files += 1;
      }
    }
  }
  if (!values.only) {
    await writeAnimations(join(values.out, 'animations'));
    for (const scale of [1, 2]) {
      const data = await sparkles(scale);
      await writeFile(join(folder, scale === 1 ? 'stars.gif' : `stars@${scale}x.gif`), data);
      bytes += data.length;
      files += 1;
    }
  }
  await writeFile(join(values.out, 'images.ts'), listing(index));
  console.log(`${files} files, ${(bytes / 1024).toFixed(0)} KiB in ${folder}`);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await main();
