/*
 * Takes notifications from sandbox events and keeps the newest in last, until it is forgotten.
 */
import type * as phone from './notifications';
import { onSandboxEvent } from './sandboxEvents';

const LAUNCHED_BY = 'sandbox.launch_notification';

let last: phone.NotificationData | null = null;
// Listens from the moment the module loads, so lastTapped also knows a tap that came before
// onTapped was called.
onSandboxEvent<phone.NotificationData>('velmora:notification', (data) => {
  last = data;
});

/** Nothing is pushed to this page: notifications come from the sandbox's controls, and all is permitted. */
export const notifications: typeof phone.notifications = {
  showWhileInFront: () => {},
  permission: async () => ({ granted: true, canAskAgain: true }),
  askPermission: async () => ({ granted: true, canAskAgain: true }),
  createChannel: async () => {},
  projectId: () => 'browser',
  pushToken: async () => null,
  onPushTokenChange: () => () => {},
  onTapped: (listener) => onSandboxEvent('velmora:notification', listener),
  lastTapped: async () => {
    const launchedBy = localStorage.getItem(LAUNCHED_BY);
    // Removed once read, so that a reload does not bring it again.
    localStorage.removeItem(LAUNCHED_BY);
    // A notification that came while the page was running wins over the one that launched it.
    if (launchedBy) last ??= JSON.parse(launchedBy);
    return last;
  },
  forgetLastTapped: async () => {
    last = null;
  },
  dismissAll: async () => {},
};
