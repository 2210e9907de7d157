// A screen reader walks through everything that isn't hidden from it, also through what a sheet darkens.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import {startSandbox} from '../sandbox/serve/start';
import {shownDay} from '../sandbox/state/calendar';
import {openPhone, type OpenPhone} from './openPhone';
import {textOf} from './phone';
import type {Platform, TreeNode} from './types';

const within = (node: TreeNode): TreeNode[] => [node, ...node.children.flatMap(within)];

function isRead({paint, device}: OpenPhone, text: string): boolean {
  const isHidden = ({props}: TreeNode) =>
    device.platform === 'ios'
      ? props.accessibilityElementsHidden
      : props.importantForAccessibility === 'no-hide-descendants';
  const hidden = new Set(
    paint.flatMap(({node, props}) => (isHidden({...node, props}) ? within(node).map(({tag}) => tag) : [])),
  );
  return paint.some(
    ({node, runs, opacity}) =>
      opacity > 0 && !hidden.has(node.tag) && runs?.map(run => run.text).join('') === text,
  );
}

for (const platform of ['android', 'ios'] satisfies Platform[])
  test(`a screen reader stays in the open sheet and at its button (${platform})`, async () => {
    const sandbox = await startSandbox({});
    const phone = await openPhone({platform, sandbox, person: 'amara'});
    const read = () => ['Family Swim', "Who's coming with you?", 'Next'].map(text => isRead(phone, text));
    const cursor = () => phone.paint.find(({node}) => node.tag === phone.device.readerAt)!;
    try {
      await phone.go('EventSessionDetail', {eventId: 'family-swim', sessionId: 'family-swim-2'});
      assert.deepEqual(read(), [true, false, false]);
      await phone.press('cta-button');
      await phone.rest();
      assert.deepEqual(read(), [false, true, true]);
      assert.equal(textOf(cursor()), "Who's coming with you?");
      await phone.press(/^Kit Sunbird/);
      await phone.press(/^Checkbox for/);
      await phone.press('cta-button');
      await phone.rest();
      assert.equal(textOf(cursor()), 'Select sessions to book');
      await phone.press('cancelModalButton');
      await phone.rest();
      assert.deepEqual(read(), [true, false, false]);
      assert.equal(cursor().props.testID, 'cta-button');
    } finally {
      phone.end();
      sandbox.close();
    }
  });

for (const platform of ['android', 'ios'] satisfies Platform[])
  test(`what a press changes on a page is heard (${platform})`, async () => {
    const sandbox = await startSandbox({});
    const phone = await openPhone({platform, sandbox, person: 'amara'});
    const {heard} = phone.device;
    const hear = async (control: string | RegExp) => {
      await phone.waitFor(control);
      heard.length = 0;
      await phone.press(control);
      await phone.rest();
      return heard.at(-1);
    };
    try {
      await phone.go('MealLogScreen');
      const yesterday = sandbox.world.now() - 24 * 60 * 60_000;
      assert.equal(await hear('Previous day'), shownDay(yesterday));
      await phone.press('Next day');
      await phone.press(/^Lunch/);
      await phone.rest();
      assert.equal(await hear('Remove Chicken rice'), 'You need to keep at least 1 item on your list');
      await phone.press(/^My Favourites/);
      assert.equal(await hear(/^Kopi O kosong/), 'My Logged Items (2)');
      await phone.press(/^My Logged Items/);
      // The pressed button goes, and the cursor to what stands near by.
      assert.equal(await hear('Remove Kopi O kosong'), 'Add more items');
      await phone.press(/^Lunch/);
      assert.equal(await hear(/^Tea time/), 'Tea time (2pm - 5.59pm)');
      await phone.go('MealLogScreen');
      await phone.press('About logging meals');
      await phone.rest();
      // Not the heading once more.
      await hear('Cancel Icon');
      assert.deepEqual(heard, ['About logging meals']);
    } finally {
      phone.end();
      sandbox.close();
    }
  });

for (const platform of ['android', 'ios'] satisfies Platform[])
  test(`a refusal is heard each time that it comes up, but not with the page (${platform})`, async () => {
    const sandbox = await startSandbox({});
    const phone = await openPhone({platform, sandbox, person: 'amara'});
    const refusal = 'Physical activity events and MVPA Category will not be available';
    const refusalsHeard = () =>
      phone.device.heard.splice(0).filter(words => words.startsWith(refusal)).length;
    const answer = async (control: string | RegExp) => {
      await phone.press(control);
      await phone.rest();
      return refusalsHeard();
    };
    try {
      await phone.go('HealthDeclaration');
      assert.equal(await answer(/^No, I have/), 1);
      assert.equal(await answer(/^Yes, I verify/), 0);
      assert.equal(await answer(/^No, I have/), 1);
      await answer('Confirm');
      await phone.go('HealthDeclaration');
      await phone.waitFor(refusal);
      await phone.rest();
      assert.equal(refusalsHeard(), 0);
    } finally {
      phone.end();
      sandbox.close();
    }
  });

for (const platform of ['android', 'ios'] satisfies Platform[])
  test(`a refused PIN is heard, and not the title behind its sheet (${platform})`, async () => {
    const sandbox = await startSandbox({});
    const phone = await openPhone({platform, sandbox, person: 'amara'});
    try {
      await phone.go('MyWallet');
      for (const control of ['My Rewards', /\$5 Heron Market/, 'Use now', 'Next']) await phone.press(control);
      await phone.type('otp-input-test-id', '111111');
      await phone.rest();
      assert.match(phone.device.heard.at(-1)!, /^Invalid PIN/);
      assert.ok(!phone.device.heard.includes('Voucher details'));
    } finally {
      phone.end();
      sandbox.close();
    }
  });
