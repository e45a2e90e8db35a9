import Constants from 'expo-constants';
import * as expo from 'expo-notifications';
import type { Permission } from './permission';

export interface Channel {
  id: string;
  name: string;
  importance: 'default' | 'high';
}

/** What the sender put into a notification for the app. */
export type NotificationData = Record<string, unknown>;

const dataOf = (response: expo.NotificationResponse): NotificationData =>
  response.notification.request.content.data ?? {};

async function pushTokenOf(projectId: string, devicePushToken?: expo.DevicePushToken): Promise<string> {
  return (await expo.getExpoPushTokenAsync({ projectId, devicePushToken })).data;
}

export const notifications = {
  /** While the app is in front: a banner and a place in the list, no sound, the badge set. */
  showWhileInFront: (): void =>
    expo.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: false,
        shouldSetBadge: true,
      }),
    }),

  permission: (): Promise<Permission> => expo.getPermissionsAsync(),
  askPermission: (): Promise<Permission> => expo.requestPermissionsAsync(),

  createChannel: async ({ id, name, importance }: Channel): Promise<void> => {
    const { DEFAULT, HIGH } = expo.AndroidImportance;
    await expo.setNotificationChannelAsync(id, { name, importance: importance === 'high' ? HIGH : DEFAULT });
  },

  /** The project under which the push service knows this app; the build brings it. */
  projectId: (): string | null =>
    Constants.expoConfig?.extra?.eas?.projectId ?? Constants.easConfig?.projectId ?? null,

  /** Null where nothing can be pushed. */
  pushToken: (projectId: string): Promise<string | null> => pushTokenOf(projectId),

  /** The changed token is passed on as it came: asking for it anew would call the listener for ever. */
  onPushTokenChange(projectId: string, listener: (token: Promise<string>) => void): () => void {
    const subscription = expo.addPushTokenListener((changed) => listener(pushTokenOf(projectId, changed)));
    return () => subscription.remove();
  },

  onTapped(listener: (data: NotificationData) => void): () => void {
    const subscription = expo.addNotificationResponseReceivedListener((tapped) => listener(dataOf(tapped)));
    return () => subscription.remove();
  },

  /** The notification tapped last, also the one that started the app, until it is forgotten. */
  lastTapped: async (): Promise<NotificationData | null> => {
    const last = expo.getLastNotificationResponse();
    return last && dataOf(last);
  },
  forgetLastTapped: async (): Promise<void> => expo.clearLastNotificationResponse(),

  /** Takes away what the phone still shows of them. */
  dismissAll: (): Promise<void> => expo.dismissAllNotificationsAsync(),
};
