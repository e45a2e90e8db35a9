/*
 * Shows the inbox as a list that can be searched and filtered. The inbox hook supplies the
 * records, the unread count and the action that marks one read; the filter sections offer choices,
 * and the matchers decide which records fit them. Opening a row marks it read and then goes to its
 * target in the app, or to the notification's own page when it has none.
 */
import { type Href, router } from 'expo-router';
import type { NotificationRecord } from '@/core/api/notifications';
import { NotificationRow } from '@/features/discovery/NotificationRow';
import { kindOf, NOTIFICATION_KINDS } from '@/features/discovery/notifications';
import { ReadAll } from '@/features/discovery/ReadAll';
import { isUnread, useInbox } from '@/features/discovery/useInbox';
import { useTranslation } from '@/i18n/useTranslation';
import { resolveNotificationTarget } from '@/runtime/notificationTargets';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import type { FilterSection } from '@/ui/filters/filterTypes';
import { periodMatcher } from '@/ui/filters/periods';
import { periodSection } from '@/ui/filters/sections';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * The keys must be the same as those of the sections below: kind, read and period. Kept outside
 * the component because nothing here depends on its state, so the object stays the same between
 * renders.
 */
const MATCHERS = {
  // A notification of no known kind gives undefined, which equals no option's value, so it drops
  // out once a kind is chosen.
  kind: (notification: NotificationRecord, value: string) => kindOf(notification)?.id === value,
  // Compares two booleans. An unread one with the value unread gives true === true, a read one
  // with the value read gives false === false, and both fit; the mixed pairs do not.
  read: (notification: NotificationRecord, value: string) => isUnread(notification) === (value === 'unread'),
  period: periodMatcher(({ created_at }: NotificationRecord) => created_at),
};

export default function Notifications() {
  const { t } = useTranslation();
  const inbox = useInbox();
  const { notifications, unread } = inbox;
  // May still be missing while loading, so later uses guard against it.
  const { data } = notifications;

  const open = (notification: NotificationRecord) => {
    // Comes before the navigation and is not awaited, so the move to the next page does not wait
    // for an answer.
    inbox.read(notification);
    const target = resolveNotificationTarget(notification);
    router.push(
      target ? (target as Href) : { pathname: '/notifications/[id]', params: { id: notification.id } },
    );
  };

  // Tells whether at least one loaded notification has this kind. Without data it is undefined, so
  // the type filter offers no options until the inbox is there, and afterwards it offers none that
  // would come up empty across the full inbox.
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
  // The unread count joins the subtitle once data has come. Until then the second part is a falsy
  // value that the filter removes, so no count is claimed too early.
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
      below={<ReadAll inbox={inbox} />}
      render={(notification) => (
        <NotificationRow
          notification={notification}
          target={resolveNotificationTarget(notification)}
          onPress={() => open(notification)}
        />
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
