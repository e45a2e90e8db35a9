/*
 * Plays the push service and the notification list from memoryPhone: tests set pushToken and
 * tapped, and the listeners here hear of it.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './notifications';

export const notifications: typeof phone.notifications = {
  showWhileInFront: () => {},
  permission: async () => memoryPhone.permissions.notifications,
  askPermission: () => memoryPhone.askPermission('notifications'),
  createChannel: ({ id }) => memoryPhone.step('notifications.createChannel', id),
  projectId: () => memoryPhone.pushProjectId,
  async pushToken() {
    await memoryPhone.step('notifications.pushToken');
    return memoryPhone.pushToken.now;
  },
  onPushTokenChange: (_projectId, listener) =>
    memoryPhone.pushToken.listen((token) =>
      listener(memoryPhone.step('notifications.pushToken').then(() => token)),
    ),
  // A tap set back to null is not passed on.
  onTapped: (listener) => memoryPhone.tapped.listen((data) => data && listener(data)),
  async lastTapped() {
    await memoryPhone.step('notifications.lastTapped');
    return memoryPhone.tapped.now;
  },
  async forgetLastTapped() {
    await memoryPhone.step('notifications.forgetLastTapped');
    // Written past set, so that forgetting calls no listener.
    memoryPhone.tapped.now = null;
  },
  dismissAll: () => memoryPhone.step('notifications.dismissAll'),
};
