// The app and its back end agree on the time: in tests the app's clock is that of its sandbox world.
import type {World} from '../../sandbox/state/world';

declare global {
  /** A time zone by its name, Singapore's without one; until the test ends. See `phone.js`. */
  var takePhoneTo: (timeZone?: string) => void;
}

// Under a test's fake timers, `Date` is theirs.
const PhoneDate = Date;
const machineNow = Date.now;

/** Without a world, the one that the test began with. */
export function followClockOf(world?: World): void {
  let told = NaN;
  let toldAt = 0;
  PhoneDate.now = () => {
    const time = world ? world.now() : machineNow();
    if (time !== told) [told, toldAt] = [time, machineNow()];
    // Under a clock that a test holds still, no animation would ever end.
    return time + machineNow() - toldAt;
  };
}
