/*
 * Shows the partner's notifications within the portal's tabs. One inbox supplies the list, its
 * reload and the marking as read, for single rows and for the button that reads all. Pressing a
 * row marks it as read and then opens the screen it is about, if there is one.
 */
import { type Href, router } from 'expo-router';
import type { NotificationRecord } from '@/core/api/notifications';
import { NotificationRow } from '@/features/discovery/NotificationRow';
import { ReadAll } from '@/features/discovery/ReadAll';
import { isUnread, useInbox } from '@/features/discovery/useInbox';
import { useTranslation } from '@/i18n/useTranslation';
import { resolvePortalTarget } from '@/runtime/notificationTargets';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import type { PortalTab } from '@/runtime/portal/portalTabs';
import { AppHeader } from '@/ui/brand/AppHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { ListRows } from '@/ui/list/ListRows';

/** What a partner should know about their work. */
export function PortalNotifications({ tabs }: { tabs: readonly PortalTab[] }) {
  const { t } = useTranslation();
  const inbox = useInbox();
  const { notifications } = inbox;

  const draw = (notification: NotificationRecord) => {
    // The first tab's address goes along as the second argument; with no tabs it is undefined.
    const target = resolvePortalTarget(notification, tabs[0]?.href);
    const open = () => {
      // Reading is not waited for, so a slow server does not hold up the way to the target.
      inbox.read(notification);
      if (target) router.push(target as Href);
    };
    // An unread notification without a target can still be pressed, just to mark it as read. Once
    // it is read and leads nowhere, the row gets no handler at all.
    const canPress = Boolean(target) || isUnread(notification);
    return <NotificationRow notification={notification} onPress={canPress ? open : undefined} />;
  };

  return (
    <PortalScreen tabs={tabs} onRefresh={notifications.reload}>
      <AppHeader back title={t('portalNotifTitle')} subtitle={t('portalNotifSubtitle')} />
      <StatePanel
        {...notifications}
        loadingLabel={t('notificationsLoading')}
        emptyTitle={t('portalNotifEmpty')}
        emptyMessage={t('portalNotifEmptyBody')}
      >
        {(all) => (
          <>
            <ReadAll inbox={inbox} />
            <ListRows apart rows={all} keyOf={({ id }) => id} draw={draw} />
          </>
        )}
      </StatePanel>
    </PortalScreen>
  );
}
