/*
 * Both calls only tell the simulator's panel whether push is registered; no push service is
 * contacted.
 */
import type {PushTokens} from './pushToken';
import {reportToPanel} from './simulator.web';

export const TavrBriskoNotificationHandler: PushTokens = {
  registerNotificationToken: async () => reportToPanel({kind: 'push', registered: true}),
  deregisterNotificationToken: async () => reportToPanel({kind: 'push', registered: false}),
};
