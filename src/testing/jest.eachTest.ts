import {configure, render, waitFor} from '@testing-library/react-native';
import {createElement} from 'react';
import type * as Overlays from '../ui/overlays/blockingOverlay';
import {followClockOf} from './clock';
import {USUAL_WAIT_MS} from './waits';

configure({asyncUtilTimeout: USUAL_WAIT_MS});

// `expect` prints an element that should be gone. With the whole app behind it that takes seconds at each look,
// and no time is left for what the test waits for.
const sample = render(createElement('Text'));
Object.assign(Object.getPrototypeOf(sample.root), {toJSON: () => 'an element on the screen'});
sample.unmount();

// Each test begins on a new phone, so that the tests of a file pass in any order.
beforeEach(async () => {
  takePhoneTo();
  followClockOf(undefined);
  await require('@react-native-async-storage/async-storage').clear();
});

// An overlay that nobody ends freezes the app for its user.
afterEach(async () => {
  // Loaded only now, when the test has put its mocks in place.
  const {shownOverlays} = require('../ui/overlays/blockingOverlay') as typeof Overlays;
  if (!shownOverlays.size) return;
  try {
    // A request that the test didn't wait for may still end it.
    await waitFor(() => {
      if (shownOverlays.size)
        throw new Error('The test left the app covered: something shown is never hidden');
    });
  } finally {
    shownOverlays.forEach(overlay => overlay.hide());
  }
});
