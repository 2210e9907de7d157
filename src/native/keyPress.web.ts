import type {KeyboardEvent} from 'react';

// A browser presses its own links and fields by key; of the controls that are drawn instead, only those
// with the role "button" answer to every key that people try.
const keys: Record<string, string | undefined> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

/** Properties that let a control of this role be pressed by the keyboard. */
export function pressByKey(role?: string): object | undefined {
  const pressingKey = role && keys[role];
  if (!pressingKey) return undefined;
  return {
    onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
      if (event.key !== pressingKey || event.target !== event.currentTarget) return;
      event.preventDefault();
      event.currentTarget.click();
    },
  };
}

const steps: Record<string, number | undefined> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageUp: 10,
  PageDown: -10,
  Home: -Infinity,
  End: Infinity,
};

/** Properties that let the keyboard move a slider, as far as its ends. */
export const slideByKey = (nudge: (steps: number) => void): object => ({
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    nudge(step);
  },
});

/** Properties that let the keyboard scroll what may hold nothing but text. */
export const scrollByKey = (name: string): object => ({tabIndex: 0, role: 'region', 'aria-label': name});
