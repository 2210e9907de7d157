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

const ways: Record<string, number | undefined> = {ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1};

/** Arrows choose among radio buttons, as among a browser's own. */
function chooseNext(radio: HTMLElement, way: number): void {
  const group = radio.closest('[role="radiogroup"]');
  const radios = Array.from(
    group?.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"])') ?? [],
  );
  const next = radios.at((radios.indexOf(radio) + way) % radios.length);
  next?.focus();
  next?.click();
}

/** Properties that let a control of this role be pressed by the keyboard. */
export function pressByKey(role?: string): object | undefined {
  const pressingKey = role && keys[role];
  if (!pressingKey) return undefined;
  return {
    onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
      const way = role === 'radio' ? ways[event.key] : undefined;
      if ((event.key !== pressingKey && !way) || event.target !== event.currentTarget) return;
      event.preventDefault();
      if (way) chooseNext(event.currentTarget, way);
      else event.currentTarget.click();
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

document.addEventListener(
  'keydown',
  ({key}) => {
    if (key !== 'Tab') return;
    document.querySelectorAll<HTMLElement>('[role="region"][tabindex]').forEach(part => {
      part.tabIndex = part.scrollHeight > part.clientHeight ? 0 : -1;
    });
  },
  {capture: true},
);

/**
 * Properties that let the keyboard scroll what may hold nothing but text: Tab stops there if something does scroll.
 * Some pages have no title.
 */
export const scrollByKey = (name: string): object => ({
  tabIndex: 0,
  role: 'region',
  'aria-label': name || 'Page',
});

/** Had the focus as another window or browser tab was taken up, and gets it back with this one. */
let leftBehind: EventTarget | null = null;
document.addEventListener('focusout', ({target}) => {
  leftBehind = target === document.activeElement ? target : null;
});

export function isReachedByKey(focus: object): boolean {
  const {currentTarget} = focus as {currentTarget: HTMLElement};
  return currentTarget !== leftBehind && currentTarget.matches(':focus-visible');
}
