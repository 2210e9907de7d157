// What the device panel does to the running app.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import {openAs, panel, visit} from './app';

test('the app follows the clock that the panel moves, and the login lives on', () =>
  visit(async ({page, sandbox}) => {
    await openAs(page, sandbox, 'amara');
    await page.getByText('1,250').waitFor();
    const day = () => page.evaluate(() => new Date().toISOString().slice(0, 10));
    const dayIn = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10);

    sandbox.world.people.get('amara')!.zestCoins = 1300;
    await panel(sandbox, {do: 'clock', hours: 48});
    // The app comes back to the front, with a token that has expired.
    await page.getByText('1,300').waitFor();
    assert.equal(await day(), dayIn(2));

    await page.reload();
    await page.getByText('1,300').waitFor();
    assert.equal(await day(), dayIn(2));
  }));
