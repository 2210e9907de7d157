import React, {useEffect, useSyncExternalStore} from 'react';
import {alertQueue} from './alert.web';
import {AlertDialog} from './AlertDialog.web';
import {pressBack} from './backButton.web';
import {useBrowserBack} from './browserBack.web';
import {connectToPanel} from './simulator.web';

/** What has been typed would go with the page: from a field, Escape only leaves a sheet. */
const staysOnPage = (target: EventTarget | null): boolean =>
  target instanceof HTMLElement && target.matches('input, textarea') && !target.closest('[role="dialog"]');

/** Mounted once at the root: draws alerts, hears Escape and the browser's back button, listens to the device panel. */
export function SystemHost() {
  useBrowserBack();
  const alert = useSyncExternalStore(alertQueue.watch, alertQueue.first);

  useEffect(() => {
    const onKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
      const open = alertQueue.first();
      if (open) alertQueue.escape(open);
      else if (!staysOnPage(event.target)) pressBack();
    };
    // Fields keep their keys to themselves.
    const early = {capture: true};
    window.addEventListener('keydown', onKey, early);
    return () => window.removeEventListener('keydown', onKey, early);
  }, []);

  useEffect(connectToPanel, []);

  return alert ? <AlertDialog key={alert.id} alert={alert} /> : null;
}
