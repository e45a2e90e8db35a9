import { type Href, router } from 'expo-router';
import { type NotificationRecord, NotificationsApi } from '@/core/api/notifications';
import { NotificationRow } from '@/features/discovery/NotificationRow';
import { kindOf, NOTIFICATION_KINDS } from '@/features/discovery/notifications';
import { useTranslation } from '@/i18n/useTranslation';
import { resolveNotificationTarget } from '@/runtime/notificationTargets';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { withChanged } from '@/ui/data/withChanged';
import type { FilterSection } from '@/ui/filters/filterTypes';
import { periodMatcher } from '@/ui/filters/periods';
import { periodSection } from '@/ui/filters/sections';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

const isUnread = ({ read }: NotificationRecord) => !read;

const asRead = (notification: NotificationRecord): NotificationRecord => ({ ...notification, read: true });

const MATCHERS = {
  kind: (notification: NotificationRecord, value: string) => kindOf(notification)?.id === value,
  read: (notification: NotificationRecord, value: string) => isUnread(notification) === (value === 'unread'),
  period: periodMatcher(({ created_at }: NotificationRecord) => created_at),
};

export default function Notifications() {
  const { t } = useTranslation();
  const notifications = useLoad(NotificationsApi.list);
  const reading = useAction();
  useReturn(notifications.reload);
  const { data, setData } = notifications;
  const unread = data?.filter(isUnread).length ?? 0;

  const open = (notification: NotificationRecord) => {
    const { id } = notification;
    if (isUnread(notification)) {
      // It counts as read at once; the next load brings the server's word.
      setData(withChanged(asRead(notification)));
      NotificationsApi.markRead(id).catch(() => {});
    }
    const target = resolveNotificationTarget(notification);
    router.push(target ? (target as Href) : { pathname: '/notifications/[id]', params: { id } });
  };
  const readAll = () =>
    reading.run(async () => {
      await NotificationsApi.markAllRead();
      setData((shown = []) => shown.map(asRead));
    });

  const held = (id: string) => data?.some((notification) => kindOf(notification)?.id === id);
  const sections: FilterSection[] = [
    {
      key: 'kind',
      single: false,
      title: t('fltType'),
      options: NOTIFICATION_KINDS.filter(({ id }) => held(id)).map(({ id, filter, icon }) => ({
        value: id,
        label: t(filter),
        icon,
      })),
    },
    {
      key: 'read',
      single: false,
      title: t('fltReadState'),
      options: [
        { value: 'unread', label: t('fltUnread') },
        { value: 'read', label: t('fltRead') },
      ],
    },
    periodSection(t, 'period', t('fltReceived')),
  ];

  const title = t('notifications');
  const subtitle = [t('notifSubtitle'), data && t('unreadCount', { count: unread })];

  return (
    <ListScreen
      list="customer.notifications"
      title={title}
      header={<BrandHeader title={title} subtitle={subtitle.filter(Boolean).join(' ')} right={null} />}
      records={notifications}
      loadingLabel={t('notificationsLoading')}
      noneTitle={t('notificationsEmpty')}
      noneMessage={t('notificationsEmptyBody')}
      sections={sections}
      matchers={MATCHERS}
      search={({ title, body }) => [title, body]}
      placeholder={t('notifSearchPlaceholder')}
      below={
        <>
          {unread > 0 && (
            <Button
              variant="tertiary"
              icon="check"
              label={t('markAllRead')}
              loading={reading.running}
              onPress={readAll}
            />
          )}
          <ActionError error={reading.error} />
        </>
      }
      render={(notification) => (
        <NotificationRow notification={notification} onPress={() => open(notification)} />
      )}
      footer={
        <Button
          variant="tertiary"
          icon="bell"
          label={t('notificationSettings')}
          onPress={() => router.push('/account/notifications')}
        />
      }
    />
  );
}
