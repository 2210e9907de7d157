import {useEffect, useRef} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {useNewest} from '../../core/useNewest';
import {DeviceEvents} from '../../native/deviceEvents';
import {inAppBrowser} from '../../native/inAppBrowser';
import {parseSingpassReturn, type SingpassCallbackResult} from './useSingpassAuthEffect';

/**
 * Takes the return link of a Singpass login. Several pages wait for the same link, so each takes one only
 * after `expectReturn`, and only once.
 */
export function useSingpassReturn(onReturn: (result: SingpassCallbackResult) => void) {
  const newest = useNewest(onReturn);
  const isExpecting = useRef(false);
  useEffect(() => {
    const subscription = DeviceEvents.addListener('deep_link', message => {
      const result = isExpecting.current ? parseSingpassReturn(message) : null;
      if (!result) return;
      KTLRNLogger.info('Opening Deep Link', message);
      isExpecting.current = false;
      inAppBrowser.close();
      newest.current(result);
    });
    return () => subscription.remove();
  }, [newest]);

  return {
    expectReturn() {
      isExpecting.current = true;
    },
  };
}
