// Every control in each of its states: drawn at all, also in a large font, and usable with a screen reader.
// The pictures stay in dist/gallery, to look at a change, and beside them the colours that are hard to read.
import assert from 'node:assert/strict';
import {mkdirSync, readdirSync, writeFileSync} from 'node:fs';
import path from 'node:path';
import {test} from 'node:test';
import type {RunOptions} from 'axe-core';
import type {Page} from 'playwright-core';
import {brokenPictures, inWords, violations} from './accessibility';
import {visit} from './app';
import {holdStill, takePicture} from './pictures';

const root = path.join(import.meta.dirname, '..');
const output = path.join(root, 'dist/gallery');
/**
 * The sections are found by file name: `sections.forms.tsx` would give `forms`. A new file of that
 * pattern is tested without being listed anywhere.
 */
const sections = readdirSync(path.join(root, 'src/ui/gallery'))
  .map(file => /^sections\.(\w+)\.tsx$/.exec(file)?.[1])
  .filter(name => name !== undefined);

const rules: RunOptions['rules'] = {
  // The colours are the brand's.
  'link-in-text-block': {enabled: false},
  // Here headings of many pages stand on one.
  'heading-order': {enabled: false},
};

interface Colours {
  fgColor: string;
  bgColor: string;
  contrastRatio: number;
}
/**
 * Shared by the sections, which run side by side; the same pair of colours found in several of
 * them is kept once.
 */
const hardToRead = new Set<string>();

/** What a screen reader or a keyboard stumbles over. Contrast is only noted: the colours are the brand's. */
async function obstacles(page: Page): Promise<string[]> {
  return (await violations(page, rules)).flatMap(violation => {
    const {id, nodes} = violation;
    if (id !== 'color-contrast') return inWords(violation);
    for (const {any} of nodes) {
      const {fgColor, bgColor, contrastRatio} = any[0]!.data as Colours;
      hardToRead.add(`${contrastRatio.toFixed(1)} to 1: ${fgColor} on ${bgColor}`);
    }
    return [];
  });
}

const emptyItems = (page: Page) =>
  page.locator('[data-testid^="gallery-"]').evaluateAll(items =>
    items
      .filter(item => {
        // The first child is left out. An item counts as empty if it has no other child, or if one
        // of the others has no width or no height.
        const [, ...drawn] = Array.from(item.children, child => child.getBoundingClientRect());
        return !drawn.length || drawn.some(({width, height}) => !width || !height);
      })
      .map(item => item.getAttribute('data-testid')),
  );

const controls = (page: Page) =>
  page.locator('[data-testid^="gallery-"]').evaluateAll(items =>
    items.map(item => {
      const {x, y, width, height} = item.getBoundingClientRect();
      return {title: item.getAttribute('data-testid')!.replace('gallery-', ''), clip: {x, y, width, height}};
    }),
  );

async function look(page: Page, address: string, section: string): Promise<void> {
  // Listens before the page loads, and without a time limit. An error in the page becomes a
  // rejection that the race below meets, so a broken section fails with its own error instead of a
  // timeout.
  const fault = page.waitForEvent('pageerror', {timeout: 0}).then(error => Promise.reject(error));
  await page.goto(`${address}/?gallery=${section}`);
  for (const scale of [1, 1.5]) {
    // The page starts at scale 1, so only the second round presses the button. Its name carries
    // the current scale, which the wait below relies on.
    if (scale > 1) await page.getByRole('button', {name: 'font scale'}).click();
    await Promise.race([page.getByRole('button', {name: `font scale ${scale}`}).waitFor(), fault]);
    // Measured anew for each scale, as larger text makes the gallery longer. The window then grows
    // to that height, so that the pictures take in all of it.
    const height = await page.getByTestId('gallery').evaluate(gallery => gallery.scrollHeight);
    await page.setViewportSize({width: 390, height});
    assert.deepEqual(await emptyItems(page), []);
    assert.deepEqual(await brokenPictures(page), []);
    await page.screenshot({path: path.join(output, `${section}-${scale}.png`)});
    for (const {title, clip} of await controls(page)) {
      const sight = scale === 1 ? 'as it is' : 'in a large font';
      await takePicture(page, `gallery/${sight}/${section}, ${title}.png`, clip);
    }
    if (scale === 1) assert.deepEqual(await obstacles(page), []);
  }
}

test('gallery', {concurrency: 3}, t =>
  visit(async ({page, sandbox}) => {
    // Comes before the sections open their pages, as it is given the context that they share.
    await holdStill(sandbox.world, page.context());
    const looks = sections.map(section =>
      t.test(section, async () => {
        // Each section resizes its window, so they can't share a page.
        const own = await page.context().newPage();
        await look(own, sandbox.appUrl, section);
        await own.close();
      }),
    );
    // Keeps the journey from ending, and `visit` from closing the context, while sections are
    // still running. The colours are complete only after this.
    await Promise.all(looks);
    mkdirSync(output, {recursive: true});
    // Sections finish in varying order; sorting makes equal findings give an equal file.
    writeFileSync(path.join(output, 'contrast.txt'), `${[...hardToRead].sort().join('\n')}\n`);
  }),
);
