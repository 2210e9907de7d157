/** Writes the wide pictures of the sandbox's events, challenges and series: `node scenes.mjs`. They never ship in the app. */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { draw } from './build.mjs';

const SCENES = fileURLToPath(new URL('../../sandbox/pictures', import.meta.url));
const SIZE = [390, 260];
const SCALE = 2;

const wide = (...items) => ({ size: SIZE, items });
/** The upper third lies under the page's own buttons. */
const park = (...items) => wide(
  ['hills', [0, 0], '#D3E8FC'], ['sun', 84, 10, 12], ['cloud', 16, 10, 12],
  ['hills', [36, 32, 35, 31, 34], '#A9E0CD'], ['deciduous-tree', 9, 33, 17], ['deciduous-tree', 92, 34, 14],
  ['hills', [48, 45, 47, 45, 48], '#7FD2B3'], ...items,
);
const room = (wall, floor, ...items) => wide(['hills', [0, 0], wall], ['hills', [52, 52], floor], ...items);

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
};

await mkdir(SCENES, { recursive: true });
for (const [name, scene] of Object.entries(scenes)) {
  const png = await sharp(draw(scene, SCALE)).png({ palette: true, quality: 90, effort: 10, compressionLevel: 9, dither: 0 }).toBuffer();
  await writeFile(join(SCENES, `${name}.png`), png);
}
