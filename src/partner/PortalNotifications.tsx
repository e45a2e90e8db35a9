import { StyleSheet, View } from 'react-native';
import { NotificationsApi } from '@/core/api/notifications';
import { useTranslation } from '@/i18n/useTranslation';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import type { PortalTab } from '@/runtime/portal/portalTabs';
import { AppHeader } from '@/ui/brand/AppHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { ListRows } from '@/ui/list/ListRows';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** What a partner should know about their work. Reading it here marks nothing as read. */
export function PortalNotifications({ tabs }: { tabs: readonly PortalTab[] }) {
  const { t } = useTranslation();
  const notifications = useLoad(NotificationsApi.list);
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
          <ListRows
            apart={false}
            rows={all}
            keyOf={({ id }) => id}
            draw={({ title, body }) => (
              <View style={styles.entry}>
                <Text type="label">{title}</Text>
                {Boolean(body) && (
                  <Text type="meta" color={colors.neutral600}>
                    {body}
                  </Text>
                )}
              </View>
            )}
          />
        )}
      </StatePanel>
    </PortalScreen>
  );
}

const styles = StyleSheet.create({
  entry: {
    gap: space.x1,
    paddingVertical: space.x3,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral100,
  },
});
