/** Writes the pictures of the sandbox's events, challenges, series and partners: `node scenes.mjs`. They never ship in the app. */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { draw } from './build.mjs';
import { pictures } from './table.mjs';

const SCENES = fileURLToPath(new URL('../../sandbox/pictures', import.meta.url));
const SIZE = [390, 260];
const SCALE = 2;
/** The rows of lists. */
const UPRIGHT = [88, 110];
const UPRIGHT_SCALE = 3;
const { icons } = pictures;

const wide = (...items) => ({ size: SIZE, items });
/** The upper third lies under the page's own buttons. */
const park = (...items) => wide(
  ['hills', [0, 0], '#D3E8FC'], ['sun', 84, 10, 12], ['cloud', 16, 10, 12],
  ['hills', [36, 32, 35, 31, 34], '#A9E0CD'], ['deciduous-tree', 9, 33, 17], ['deciduous-tree', 92, 34, 14],
  ['hills', [48, 45, 47, 45, 48], '#7FD2B3'], ...items,
);
const room = (wall, floor, ...items) => wide(['hills', [0, 0], wall], ['hills', [52, 52], floor], ...items);
/** A round picture of the app in another frame: it stands on its own colour, which now reaches the edges. */
const unbound = (entry, size, zoom) => {
  const [width, height] = [entry.size].flat();
  const [from, to] = [(50 * (height ?? width)) / width, (50 * size[1]) / size[0]];
  const items = entry.items.map(([name, x, y, wide, options]) => [name, 50 + (x - 50) * zoom, to + (y - from) * zoom, wide * zoom, options]);
  return { size, back: entry.back.replace(/^\w+/, 'tile'), items };
};
const salad = { tone: 'green', symbol: 'green-salad' };

export const scenes = {
  'calm-park': park(['woman-in-lotus-position', 36, 43, 25], ['man-in-lotus-position', 64, 43, 25]),
  'running-park': park(['woman-running-facing-right', 38, 42, 26], ['man-running-facing-right', 64, 42, 26]),
  'walking-park': park(['woman-walking-facing-right', 34, 42, 25], ['man-walking-facing-right', 52, 42, 25], ['person-walking-facing-right', 70, 42, 25]),
  'tidy-park': park(['seedling', 34, 47, 18], ['broom', 52, 43, 22], ['basket', 70, 47, 18]),
  city: wide(['hills', [0, 0], '#D3E8FC'], ['cloud', 18, 10, 12], ['sun', 84, 10, 12], ['office-building', 22, 35, 30], ['office-building', 80, 37, 26], ['hills', [50, 50], '#E4E2DC'], ['woman-running-facing-right', 42, 45, 24], ['man-running-facing-right', 62, 45, 24]),
  pool: wide(['hills', [0, 0], '#D3E8FC'], ['sun', 84, 10, 12], ['hills', [34, 32, 34, 32, 34], '#8CC8F8'], ['woman-swimming', 34, 40, 26], ['person-swimming', 64, 44, 20], ['hills', [53, 51, 53, 51, 53], '#6FB4F2']),
  dance: room('#FDEBB9', '#F9DB8B', ['musical-notes', 18, 30, 14], ['woman-dancing', 38, 42, 29], ['man-dancing', 62, 42, 29], ['musical-note', 82, 32, 12]),
  'family-yoga': room('#CEEFE4', '#A9E0CD', ['potted-plant', 12, 45, 17], ['woman-in-lotus-position', 40, 42, 28], ['person-in-lotus-position', 64, 46, 19], ['teddy-bear', 84, 48, 14]),
  desk: room('#DFF0FF', '#BBD9F7', ['potted-plant', 16, 45, 16], ['laptop', 46, 43, 32], ['chair', 76, 43, 26]),
  badminton: room('#FDEBB9', '#F9DB8B', ['badminton', 50, 39, 34], ['running-shoe', 18, 48, 16], ['stopwatch', 82, 47, 15]),
  strength: room('#FCE0D6', '#F5BFA9', ['woman-lifting-weights', 36, 41, 29], ['man-lifting-weights', 66, 41, 29]),
  kitchen: room('#CEEFE4', '#A9E0CD', ['avocado', 18, 46, 17], ['pot-of-food', 48, 41, 32], ['carrot', 78, 46, 17]),
  night: wide(['hills', [0, 0], '#3F5C9A'], ['crescent-moon', 82, 14, 13], ['@star', 20, 12, 4], ['@star', 46, 9, 3], ['@star', 62, 17, 3], ['hills', [44, 40, 43, 40, 44], '#2F4880'], ['person-in-bed', 50, 41, 32]),
  steps: { ...icons.welcomeBanner, size: SIZE, view: [11, 0, 78.5] },
  stamps: wide(['hills', [0, 0], '#FDEBB9'], ['hills', [48, 40, 49, 40, 48], '#F9DB8B'], ['@heart', 12, 22, 8], ['@star', 21, 44, 7], ['@star', 80, 19, 7], ['@heart', 89, 42, 8], ['@stamp', 50, 33.3, 56, salad]),
  greens: unbound(icons.eatHealthy, SIZE, 0.68),
  sunrise: wide(
    ['hills', [0, 0], '#FCE0D6'], ['path', 0, 0, 0, { d: 'M50 14A20 20 0 1 1 50 54A20 20 0 1 1 50 14Z', hue: '#FDEBB9' }],
    ['path', 0, 0, 0, { d: 'M50 21A13 13 0 1 1 50 47A13 13 0 1 1 50 21Z', hue: '#FFCE49' }],
    ['hills', [40, 35, 39, 36, 41], '#A9E0CD'], ['hills', [46, 50, 45, 50, 47], '#7FD2B3'], ['hills', [58, 54, 57, 53, 57], '#45BE93'],
  ),
};

const closer = (name, ...view) => ({ ...scenes[name], size: UPRIGHT, view });

/** For rows of lists: one thing of the scene, whole. */
export const uprights = {
  badminton: closer('badminton', 30, 12, 40),
  'calm-park': closer('calm-park', 16, 16, 35.5),
  city: closer('city', 24.4, 0, 53.3),
  desk: closer('desk', 60.5, 16, 34),
  greens: unbound(icons.eatHealthy, UPRIGHT, 0.94),
  kitchen: closer('kitchen', 29, 14, 38),
  night: unbound(icons.sleepBetter, UPRIGHT, 1.1),
  pool: closer('pool', 17, 16, 36),
  'running-park': closer('running-park', 17, 17, 36),
  stamps: { size: UPRIGHT, back: 'tile sun', items: [['@stamp', 50, 62.5, 88, salad]] },
  steps: unbound(icons.pedoraChallenge, UPRIGHT, 1.1),
  strength: closer('strength', 17, 15, 35),
  sunrise: closer('sunrise', 25, 5, 49),
  'tidy-park': closer('tidy-park', 25.3, 0, 53.3),
  'walking-park': closer('walking-park', 25.3, 0, 53.3),
};

async function write(name, scene, scale) {
  const png = await sharp(draw(scene, scale)).png({ palette: true, quality: 90, effort: 10, compressionLevel: 9, dither: 0 }).toBuffer();
  await writeFile(join(SCENES, `${name}.png`), png);
}

await mkdir(SCENES, { recursive: true });
for (const [name, scene] of Object.entries(scenes)) await write(name, scene, SCALE);
for (const [name, scene] of Object.entries(uprights)) await write(`${name}-upright`, scene, UPRIGHT_SCALE);
