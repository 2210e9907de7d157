// Every control in each of its states: drawn at all, also in a large font, and usable with a screen reader.
// The pictures stay in dist/gallery, to look at a change.
import assert from 'node:assert/strict';
import {mkdirSync, readdirSync, readFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import path from 'node:path';
import {test} from 'node:test';
import type {AxeResults, RunOptions} from 'axe-core';
import type {Page} from 'playwright-core';
import {visit} from './app';

const root = path.join(import.meta.dirname, '..');
const pictures = path.join(root, 'dist/gallery');
const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const sections = readdirSync(path.join(root, 'src/ui/gallery'))
  .map(file => /^sections\.(\w+)\.tsx$/.exec(file)?.[1])
  .filter(name => name !== undefined);

const off = {enabled: false};
const options: RunOptions = {
  rules: {
    // The colours are the brand's.
    'color-contrast': off,
    'link-in-text-block': off,
    // Here headings of many pages stand on one.
    'heading-order': off,
  },
};

async function violations(page: Page): Promise<string[]> {
  await page.evaluate(axe);
  const results = await page.evaluate(
    given => (globalThis as unknown as {axe: {run(given: RunOptions): Promise<AxeResults>}}).axe.run(given),
    options,
  );
  return results.violations.flatMap(({help, nodes}) =>
    nodes.map(({target}) => `${help}: ${target.join(' ')}`),
  );
}

const emptyItems = (page: Page) =>
  page.locator('[data-testid^="gallery-"]').evaluateAll(items =>
    items
      .filter(item => {
        const drawn = item.lastElementChild?.getBoundingClientRect();
        return item.childElementCount < 2 || !drawn?.width || !drawn.height;
      })
      .map(item => item.getAttribute('data-testid')),
  );

for (const section of sections) {
  test(`gallery: ${section}`, () =>
    visit(async ({page, sandbox}) => {
      mkdirSync(pictures, {recursive: true});
      for (const scale of [1, 1.5]) {
        await page.goto(`${sandbox.appUrl}/?gallery=${section}&scale=${scale}`);
        await page.getByRole('heading', {name: section}).first().waitFor();
        const height = await page.getByRole('main').evaluate(main => main.scrollHeight);
        await page.setViewportSize({width: 390, height});
        assert.deepEqual(await emptyItems(page), []);
        await page.screenshot({path: path.join(pictures, `${section}-${scale}.png`)});
        if (scale === 1) assert.deepEqual(await violations(page), []);
      }
    }));
}
