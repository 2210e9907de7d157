import type {Device} from '../types';
import {later, type Answers} from './answering';

export function libraryModules(device: Device): Answers {
  const {store, insets, window} = device;
  /** Answers come later, in the order of the questions. */
  const soon = (answer: (...values: unknown[]) => void, ...values: unknown[]) =>
    void later(device, () => answer(null, ...values));
  return {
    RNCAsyncStorage: {
      multiGet: (keys: string[], answer: () => void) =>
        soon(
          answer,
          keys.map(key => [key, store[key] ?? null]),
        ),
      multiSet(pairs: [string, string][], answer: () => void) {
        for (const [key, text] of pairs) store[key] = text;
        soon(answer);
      },
      multiRemove(keys: string[], answer: () => void) {
        for (const key of keys) delete store[key];
        soon(answer);
      },
      getAllKeys: (answer: () => void) => soon(answer, Object.keys(store)),
      clear(answer: () => void) {
        for (const key of Object.keys(store)) delete store[key];
        soon(answer);
      },
    },
    RNCSafeAreaContext: {
      getConstants: () => ({initialWindowMetrics: {insets: {...insets}, frame: {x: 0, y: 0, ...window}}}),
    },
    // A drawing of one white pixel: only that there is a picture counts.
    RNViewShot: {
      captureRef: async () => `data:image/png;base64,${whitePixel}`,
      releaseCapture: () => undefined,
    },
  };
}

export const whitePixel =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8/5+hHgAHggJ/PchI7wAAAABJRU5ErkJggg==';
