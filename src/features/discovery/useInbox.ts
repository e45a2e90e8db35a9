import { type NotificationRecord, NotificationsApi } from '@/core/api/notifications';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { withChanged } from '@/ui/data/withChanged';

export const isUnread = ({ read }: NotificationRecord) => !read;

const asRead = (notification: NotificationRecord): NotificationRecord => ({ ...notification, read: true });

/** A person's notifications, and what becomes of them when they are read. */
export function useInbox() {
  const notifications = useLoad(NotificationsApi.list);
  const reading = useAction();
  useReturn(notifications.reload);
  const { data, setData } = notifications;
  return {
    notifications,
    reading,
    unread: data?.filter(isUnread).length ?? 0,
    read: (notification: NotificationRecord) => {
      if (!isUnread(notification)) return;
      // It counts as read at once; the next load brings the server's word.
      setData(withChanged(asRead(notification)));
      NotificationsApi.markRead(notification.id).catch(() => {});
    },
    readAll: () =>
      reading.run(async () => {
        await NotificationsApi.markAllRead();
        setData((shown = []) => shown.map(asRead));
      }),
  };
}

export type Inbox = ReturnType<typeof useInbox>;
