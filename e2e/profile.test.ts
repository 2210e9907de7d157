import assert from 'node:assert/strict';
import {test} from 'node:test';
import {logIn, personNamed, until, visit} from './app';
import {findSecrets, readLog, secretsOf} from './log';

const readStores = () => ({...localStorage, ...sessionStorage});

test('who logs out leaves nothing behind, and the log holds no secret', () =>
  visit(async ({page, sandbox}) => {
    const amara = personNamed('amara');
    const secrets = new Set(secretsOf('amara'));
    page.on('request', request => {
      const bearer = request.headers().authorization?.split(' ')[1];
      const form = new URLSearchParams(request.postData() ?? '');
      for (const secret of [bearer, form.get('otp_token'), form.get('refresh_token')]) {
        if (secret) secrets.add(secret);
      }
    });
    await logIn(page, amara);

    await page.getByRole('button', {name: /^My progress/}).click();
    await page.getByRole('button', {name: 'View activity history'}).click();
    await page.getByRole('button', {name: 'Calories'}).click();
    await page.getByRole('slider', {name: 'Calories'}).waitFor();
    await page.getByRole('button', {name: 'Back'}).click();
    await page.getByRole('button', {name: 'View activity history'}).waitFor();
    await page.getByRole('button', {name: 'Back'}).click();
    const synced = page.waitForResponse(/sync-activities/);
    await page.getByRole('button', {name: 'Sync now'}).click();
    await synced;
    await page.getByRole('button', {name: 'Sync now', disabled: false}).waitFor();

    await page.getByRole('tab', {name: 'Profile'}).click();
    await page.getByText(amara.userName).waitFor();
    await page.getByRole('button', {name: 'Setting'}).click();
    const calendar = page.getByRole('switch', {name: 'Sync calendar'});
    await calendar.press('Space');
    await calendar.and(page.locator('[aria-checked=true]')).waitFor();
    await page.getByRole('button', {name: 'Change language'}).click();
    await page.getByRole('radio', {name: 'English'}).press('ArrowDown');
    await page.getByRole('radio', {name: '中文', checked: true}).waitFor();
    await page.getByRole('button', {name: 'Confirm'}).click();
    await until(() => sandbox.world.people.get('amara')?.languagePreference === 'zh');
    await page.getByRole('button', {name: '登出'}).click();
    await page.getByTestId('login-nric').waitFor();
    const kept = await page.evaluate(readStores);
    assert.deepEqual(Object.keys(kept).sort(), [
      'APP_LANGUAGE',
      'APP_TOGGLES',
      'CACHED_APP_META_INFO',
      // A digest: it tells whether the next login is the same person's.
      'LAST_PERSON',
      // The phone's own.
      'device-calendar',
      'device-calendar-access',
      // The tracker stays until somebody else logs in.
      'stored:ACTIVE_TRACKER_HARDWARE_INFO',
      'stored:ACTIVE_TRACKER_HARDWARE_INFO_DEVICE_ID',
      'stored:IS_LAST_SLEEP_SYNC_COMPLETE',
      'stored:REGISTERED_ACTIVE_TRACKER',
      'stored:TRACKER_BLUETOOTH_ERROR_TIMES',
      'stored:age',
    ]);

    const log = await readLog(sandbox);
    for (const call of ['get-profile', 'sync-activities', 'calorie-history'])
      assert.ok(log.includes(call), call);
    assert.equal(secrets.size, 10);
    assert.deepEqual(findSecrets(log, secrets), []);
  }));

test('an own code is shared as a picture', () =>
  visit(async ({page, sandbox}) => {
    // Without a simulated phone, the browser saves what is shared.
    sandbox.world.buildConfig.SIMULATOR_URL = '';
    const saved = page.waitForEvent('download');
    await page.goto(`${sandbox.appUrl}/sandbox/log-in?person=amara&open=ShareQRCodeScreen`);
    await page.getByRole('button', {name: 'Share QR code'}).click();
    assert.equal((await saved).suggestedFilename(), 'tavrin-picture.png');
  }));
