import type {KeyboardEvent} from 'react';

// A browser presses its own links and fields by key; of the controls that are drawn instead, only those
// with the role "button" answer to every key that people try.
const keys: Record<string, string | undefined> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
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
