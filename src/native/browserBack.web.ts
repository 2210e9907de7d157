// The browser's back button does what the page's own back arrow does, and where there is none, what a phone's
// back button does. The app has no addresses of its own, so one entry of the history stands for all screens.
import {useEffect} from 'react';
import {alertQueue} from './alert.web';
import {pressBack} from './backButton.web';

const ENTRY = 'tavrin';
const ARROW = '[data-testid$="back-button"]';
const COVER = '[role="dialog"]';

const shown = (selector: string): HTMLElement | undefined =>
  Array.from(document.querySelectorAll<HTMLElement>(selector)).findLast(element => element.checkVisibility());

function goBack(): boolean {
  const alert = alertQueue.first();
  if (alert) alertQueue.escape(alert);
  const arrow = alert || shown(COVER) ? undefined : shown(ARROW);
  arrow?.click();
  return !!alert || !!arrow || pressBack();
}

export function useBrowserBack(): void {
  useEffect(() => {
    const stay = () => {
      if (history.state !== ENTRY) history.pushState(ENTRY, '');
    };
    const onBack = () => {
      if (goBack()) stay();
      else history.back();
    };
    // Browsers skip entries that were added before the first touch or key.
    const touches = ['pointerdown', 'keydown'];
    touches.forEach(touch => addEventListener(touch, stay, true));
    addEventListener('popstate', onBack);
    return () => {
      touches.forEach(touch => removeEventListener(touch, stay, true));
      removeEventListener('popstate', onBack);
    };
  }, []);
}
