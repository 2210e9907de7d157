import {useEffect, useEffectEvent} from 'react';

/** Runs when the screen has gone: by its own button, the phone's, or a swipe. */
export function useLeaveEffect(action?: () => void): void {
  const leave = useEffectEvent(() => action?.());
  useEffect(() => () => leave(), []);
}
