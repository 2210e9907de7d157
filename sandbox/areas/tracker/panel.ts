// The trackers on the device panel: their faces, and what can happen to them.
import {TRACKER_ERRORS} from '../../../src/tracker/vocabulary';
import {escapeHtml} from '../../calls/pages';
import {dayOf, shownTime} from '../../state/calendar';
import type {PanelPart, World} from '../../state/types';
import {batteryOf, countedOn, deviceCalled, devicesAround, type Device} from './devices';
import {radioOf} from './manager';
import {trackersOf} from './registry';

const FEW_STEPS = 500;

/**
 * An offset of 0 is a clock that is right; only undefined, as after a firmware update, shows
 * dashes.
 */
const timeOn = ({clockAhead}: Device, now: number) =>
  clockAhead === undefined ? '--:--' : shownTime(now + clockAhead);

/**
 * Each tracker is a form of its own: the hidden field sends its name, and the pressed button says
 * what happens to it. The values of the buttons must match the cases in `act`.
 */
function face(device: Device, now: number): string {
  const {name, firmwareVersion, isNear, wearer} = device;
  const button = (act: string, text: string) => `<button name="act" value="${act}">${text}</button>`;
  return `<form>
    <input type="hidden" name="name" value="${escapeHtml(name)}">
    <b>${escapeHtml(name)}</b> <span class="soft">${escapeHtml(wearer?.person.userName ?? 'nobody’s yet')}</span>
    <output style="display:block;width:132px;margin:8px 0;padding:12px;border-radius:20px;background:#262522;color:#fff;text-align:center">
      <b style="font-size:28px">${timeOn(device, now)}</b><br>
      ${countedOn(device, dayOf(now), now).steps} steps<br>${batteryOf(device, now)} % · ${escapeHtml(firmwareVersion)}
    </output>
    ${button('walk', `Walk ${FEW_STEPS} steps`)}
    ${button('range', isNear ? 'Out of range' : 'Back in range')}
    ${button('empty', 'Battery 8 %')}
    ${button('charge', 'Charge it')}
  </form>`;
}

/** Of those who are logged in, and what they have in hand; without any, Amara's. */
function shownDevices(world: World): Device[] {
  const loggedIn = new Set([...world.sessions.values()].map(({personId}) => personId));
  // A tracker with a wearer shows only while that person is logged in, whether or not it is in
  // hand. One without a wearer shows once it has been taken in hand.
  const worn = devicesAround(world).filter(({wearer, isInHand}) =>
    wearer ? loggedIn.has(wearer.person.id) : isInHand,
  );
  return worn.length ? worn : devicesAround(world).slice(0, 1);
}

function shop(world: World): string {
  // The rest of those without a wearer: taking one moves it from here to `shownDevices`.
  const left = devicesAround(world).filter(({wearer, isInHand}) => !wearer && !isInHand);
  // The other way round from `face`: here the button carries the name and the hidden field the
  // act.
  const buttons = left.map(
    ({name}) => `<button name="name" value="${escapeHtml(name)}">${escapeHtml(name)}</button>`,
  );
  return left.length
    ? `<form><input type="hidden" name="act" value="take"><span class="soft">Take a new one in hand:</span> ${buttons.join(' ')}</form>`
    : '';
}

/**
 * Built once when the module loads, as the codes don't change. Underscores in a name become
 * spaces, and capitals small letters.
 */
const errorOptions = Object.entries(TRACKER_ERRORS)
  .map(
    ([name, code]) => `<option value="${code}">${code} ${name.toLowerCase().replaceAll('_', ' ')}</option>`,
  )
  .join('');

export const trackerPanel: PanelPart = {
  title: 'Trackers',
  show(world) {
    const now = world.now();
    const {isOn, isReadingAllowed, failNextWith} = radioOf(world);
    return `${shownDevices(world)
      .map(device => face(device, now))
      .join('')}
    ${shop(world)}
    <form>
      <button name="act" value="radio">Turn Bluetooth ${isOn ? 'off' : 'on'}</button>
      <button name="act" value="reading">${isReadingAllowed ? 'Refuse' : 'Allow'} to read Actxa and Apple Health</button>
      <button name="act" value="authorisation">End fitness apps’ logins</button>
    </form>
    <form>
      <label for="trackerError">The next call fails with</label>
      <select name="code" id="trackerError">${errorOptions}</select>
      <button name="act" value="fail">Let it fail</button>
      ${failNextWith ? `<span class="soft">Waiting: ${failNextWith}</span>` : ''}
    </form>`;
  },
  act(world, {act, name = '', code}) {
    const now = world.now();
    // Acts on the whole demo send no name, so this may find nothing. That matters only after the
    // first switch.
    const device = deviceCalled(world, name);
    const radio = radioOf(world);
    switch (act) {
      case 'radio':
        radio.isOn = !radio.isOn;
        return;
      case 'reading':
        radio.isReadingAllowed = !radio.isReadingAllowed;
        return;
      case 'fail':
        // Waits in the shared radio until a call other than a teardown takes it. Choosing another
        // code before then replaces it.
        radio.failNextWith = code;
        return;
      case 'authorisation':
        // Marks everybody, whatever they wear. The flag stays until the person registers a source
        // again.
        for (const person of world.people.values()) trackersOf({world, person}).isAuthorisationOver = true;
        return;
    }
    // The acts below change a device, so an unknown name ends here without effect.
    if (!device) return;
    switch (act) {
      case 'take':
        device.isInHand = true;
        return;
      case 'walk': {
        const today = dayOf(now);
        // Adds to the day's earlier walks: two presses on the same day make 1000 extra steps, and
        // a new day starts from 0.
        device.extraSteps.set(today, (device.extraSteps.get(today) ?? 0) + FEW_STEPS);
        return;
      }
      case 'range':
        device.isNear = !device.isNear;
        return;
      case 'empty':
        // Stored with the moment it was set, because `batteryOf` is asked for the level at a given
        // time.
        device.battery = {percent: 8, at: now};
        return;
      case 'charge':
        device.battery = {percent: 100, at: now};
        return;
    }
  },
};
