// What the device panel does to the running app.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import {openAs, panel, visit} from './app';

test('the app follows the clock that the panel moves, and the login lives on', () =>
  visit(async ({page, sandbox}) => {
    // Home loads twice when it opens. A request under way would run out of time with the clock's leap.
    const lastLoad = page.waitForResponse(/\/dashboard\?.*lastAutoEnrollChallengeAttempt/);
    await openAs(page, sandbox, 'amara');
    await page.getByText('1,250').waitFor();
    await (await lastLoad).finished();
    const hoursAhead = async () =>
      Math.round(((await page.evaluate(() => Date.now())) - Date.now()) / 3_600_000);

    sandbox.world.people.get('amara')!.zestCoins = 1300;
    await panel(sandbox, {do: 'clock', hours: 48});
    // The app comes back to the front, with a token that has expired.
    await page.getByText('1,300').waitFor();
    assert.equal(await hoursAhead(), 48);

    await page.reload();
    await page.getByText('1,300').waitFor();
    assert.equal(await hoursAhead(), 48);
  }));
