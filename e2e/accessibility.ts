// What a screen reader or a keyboard would stumble over, and pictures that did not arrive.
import {readFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import type {AxeResults, Result, RunOptions} from 'axe-core';
import type {Page} from 'playwright-core';

/**
 * The minified bundle is kept as text because it has to run inside the page, not in this process.
 */
const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

export async function violations(page: Page, rules: RunOptions['rules']): Promise<Result[]> {
  // A newly loaded page has lost the global, so it is looked for on every call.
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axe);
  const {violations: found} = await page.evaluate(
    given => (globalThis as unknown as {axe: {run(given: RunOptions): Promise<AxeResults>}}).axe.run(given),
    {resultTypes: ['violations'], rules} satisfies RunOptions,
  );
  return found;
}

export const inWords = ({help, nodes}: Result): string[] =>
  nodes.map(({target}) => `${help}: ${target.join(' ')}`);

export const brokenPictures = (page: Page): Promise<string[]> =>
  page.locator('img').evaluateAll(async pictures => {
    // `decode` waits for a picture that is still loading and rejects for a broken one.
    // `allSettled` lets the rejections pass, so that a natural width of 0 can name the picture
    // below.
    await Promise.allSettled(pictures.map(picture => (picture as HTMLImageElement).decode()));
    return pictures
      .map(picture => picture as HTMLImageElement)
      .flatMap(({naturalWidth, src}) => (naturalWidth ? [] : src));
  });
