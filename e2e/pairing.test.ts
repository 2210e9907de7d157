import assert from 'node:assert/strict';
import {mkdtempSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import path from 'node:path';
import {test} from 'node:test';
import QRCode from 'qrcode';
import {panel, until, visit, type Visit} from './app';

const open = ({page, sandbox}: Visit, person: string, screen: string) =>
  page.goto(`${sandbox.appUrl}/sandbox/log-in?person=${person}&open=${screen}`);

const tracker = 'RUDIV4_3311';

/** Presses a button below the tracker's face on the device panel, and gives the time that the face shows. */
async function atTheTracker({sandbox}: Visit, act: string): Promise<string> {
  const action = {do: 'part', title: 'Trackers', fields: {act, name: tracker}};
  const {parts} = (await panel(sandbox, action)) as unknown as {parts: {title: string; html: string}[]};
  const {html} = parts.find(({title}) => title === 'Trackers')!;
  return new RegExp(`<b>${tracker}</b>[^]*?(\\d\\d:\\d\\d)`).exec(html)![1]!;
}

test('a new user pairs a tracker and sees the first steps at home', () =>
  visit(async visited => {
    const {page} = visited;
    await open(visited, 'noel', 'ConnectNewTracker');
    await page.getByText('Pair via Bluetooth').click();
    await page.getByText('Rudiv Fit 4').click();
    await page.getByText(tracker).click();
    await atTheTracker(visited, 'take');
    await page.getByRole('button', {name: 'Confirm'}).click();
    await page.getByText('Input passcode').waitFor();
    const passcode = (await atTheTracker(visited, 'walk')).replace(':', '');

    const wrong = passcode === '0101' ? '0202' : '0101';
    await page.keyboard.type(wrong);
    await page.getByText('Incorrect passcode').waitFor();
    // To be compared with the tracker's.
    const shown = await page.getByTestId('OTPInputView').innerText();
    assert.equal(shown.replace(/\s/g, ''), wrong);
    // The boxes still have the focus.
    await page.keyboard.type(passcode);
    await page.getByText('Your tracker is connected.').waitFor();
    await page.getByRole('button', {name: 'Go to Home'}).click();
    // Home asks new users one thing after another.
    for (const name of ['Cancel Icon', 'Skip for now']) {
      const way = page.getByRole('button', {name}).last();
      await page.addLocatorHandler(way, button => button.click());
    }
    const sync = page.getByRole('button', {name: 'do your first sync', disabled: false});
    await sync.click();
    // What was walked a moment ago, and a step or two that the day brought by itself.
    const steps = page.getByText(/^5\d\d$/);
    await until(async () => {
      // A press that met the button resting, while home loaded once more, has done nothing.
      await sync.evaluateAll(buttons => buttons.forEach(button => (button as HTMLElement).click()));
      // Presses that follow at once belong to one burst, and only its end does something.
      await page.waitForTimeout(1000);
      return steps.count();
    });
  }));

test('Garmin is refused where it counts for somebody else, and connected with an account of one’s own', () =>
  visit(async visited => {
    const {page} = visited;
    await open(visited, 'amara', 'FitnessAppsSelection');
    await page.getByText('Garmin Connect').click();
    const garmin = page.frameLocator('iframe >> nth=-1');
    await garmin.getByText('somebody else').click();
    await garmin.getByText('Allow').click();
    await page.getByText('Could not connect to Garmin Connect').waitFor();
    await page.getByText('The account has been used by another user.').waitFor();

    await page.getByRole('button', {name: 'Garmin Connect', exact: true}).click();
    await garmin.getByText('Allow').click();
    await page.getByText('Your fitness app is now connected').waitFor();
    await page.getByText('We will start tracking from your Garmin Connect.').waitFor();
  }));

/** A film of one picture, as Chromium plays it in place of a camera. */
function filmOf(text: string): string {
  const [width, height, scale] = [640, 480, 8];
  const {data, size} = QRCode.create(text).modules;
  const [left, top] = [width, height].map(length => Math.floor((length - size * scale) / 2)) as [
    number,
    number,
  ];
  const picture = Buffer.alloc(width * height, 235);
  for (let y = 0; y < size * scale; y++)
    for (let x = 0; x < size * scale; x++)
      if (data[Math.floor(y / scale) * size + Math.floor(x / scale)])
        picture[(y + top) * width + x + left] = 16;
  const colours = Buffer.alloc((width * height) / 2, 128);
  const file = path.join(mkdtempSync(path.join(tmpdir(), 'tavrin-camera-')), 'code.y4m');
  const header = `YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\n`;
  writeFileSync(file, Buffer.concat([Buffer.from(`${header}FRAME\n`), picture, colours]));
  return file;
}

test('the code on a tracker’s packaging is read by the camera', () =>
  visit(
    async visited => {
      await open(visited, 'noel', 'ScanTrackerQR');
      await visited.page.getByText('Your tracker is now connected').waitFor();
    },
    {
      permissions: ['camera'],
      args: [
        '--use-fake-device-for-media-stream',
        `--use-file-for-fake-video-capture=${filmOf('MOD=1963;BFN=1963-0417;MAC=0417;UID=0417')}`,
      ],
    },
  ));

test('a code is read from a picture', () =>
  visit(async visited => {
    const {page, sandbox} = visited;
    await open(visited, 'noel', 'ScanTavrQR');
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('uploadImageButton').click();
    const buffer = await QRCode.toBuffer('EVENT-7');
    await (await chooser).setFiles({name: 'code.png', mimeType: 'image/png', buffer});
    const {params} = await until(async () =>
      (await panel(sandbox)).reports.find(({name}) => name === 'qr_album_detector'),
    );
    assert.deepEqual(params, {detector: 'apple', success: 'true', handler_screen: 'SendScanData'});
  }));
