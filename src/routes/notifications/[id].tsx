/*
 * Shows one notification in full, chosen by the id in the route. Opening the page is also what
 * marks it read: the load sends markRead and uses its answer as the record, asking for the
 * notification separately when that answer is null or undefined. The record then goes through
 * DetailScreen to the message, which adds a banner if the notification leads somewhere in the app.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type NotificationRecord, NotificationsApi } from '@/core/api/notifications';
import { statusCode } from '@/core/domain/statuses';
import { severityLook } from '@/features/discovery/notifications';
import { useTranslation } from '@/i18n/useTranslation';
import { isSecurityNotification, resolveNotificationTarget } from '@/runtime/notificationTargets';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Rule } from '@/ui/kit/Rule';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function NotificationDetail() {
  // Serves both the request and the dependency list of the load, so another id means marking and
  // showing another notification.
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // Whoever opens it has read it, and the answer is the notification as a rule.
  const notification = useLoad(
    async () => (await NotificationsApi.markRead(id)) ?? NotificationsApi.show(id),
    [id],
  );
  // The load awaits markRead before anything else, so if that call throws, show is not tried and
  // the whole load fails. Its record is what the child function receives.
  return (
    <DetailScreen
      title={t('notification')}
      header={<BrandHeader title={t('notification')} right={null} />}
      record={notification}
      loadingLabel={t('loading')}
    >
      {(record) => <Message notification={record} />}
    </DetailScreen>
  );
}

function Message({ notification }: { notification: NotificationRecord }) {
  const { t, td, date } = useTranslation();
  const { title, body, created_at } = notification;
  // Icon, tint and chip tone come from the severity as received, not from the code with its
  // fallback below. For a security notification the shield replaces the icon alone; tint and tone
  // stay those of the severity.
  const { icon, tint, tone } = severityLook(notification.severity);
  // An empty code becomes INFO, so the chip is never built from a key with nothing after the
  // underscore: no code asks for severity_INFO and passes INFO along as the second argument.
  const severity = statusCode(notification.severity) || 'INFO';
  // Without a target the banner is left out and the text is the end of the page. The cast at the
  // push is there because the router's typed routes do not accept this value as it is.
  const target = resolveNotificationTarget(notification);
  return (
    <>
      <Card>
        <TintedIcon
          icon={isSecurityNotification(notification) ? 'shield-alert' : icon}
          tint={tint}
          size={56}
        />
        <StatusChip label={td(`severity_${severity}`, severity)} tone={tone} />
        <Text type="sectionTitle" role="heading" aria-level={2}>
          {title}
        </Text>
        <Rule />
        <View style={styles.date}>
          <Icon name="calendar" size={18} color={colors.neutral600} />
          <Text type="meta" color={colors.neutral600}>
            {date(created_at, true)}
          </Text>
        </View>
      </Card>
      <Card>
        <Text>{body}</Text>
      </Card>
      {target && (
        <Banner
          icon="external-link"
          title={t('openRelated')}
          body={t('notifRelatedBody')}
          onPress={() => router.push(target as Href)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ date: { flexDirection: 'row', alignItems: 'center', gap: space.x2 } });
