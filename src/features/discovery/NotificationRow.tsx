/*
 * Draws one notification as a card whose look depends on three things: whether it is unread, how
 * severe it is and whether its kind is known. `kindOf`, `severityLook` and `age` turn the record
 * into an icon, a tint, an action label and a relative time, and the row combines them. The unread
 * state gates the coloured tint, the border, the dot and the action pill, so a read notification
 * falls back to a neutral look whatever its severity.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { NotificationRecord } from '@/core/api/notifications';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, radius, space, type } from '@/ui/theme';
import { age, kindOf, severityLook } from './notifications';

interface Props {
  notification: NotificationRecord;
  /** A screen that shows just what it is about, and is offered by its name. */
  target?: string | null;
  /** Without it there is nothing more to see or to do. */
  onPress?: () => void;
}

/**
 * Window width, not card width, from which the time fits beside the title; below it the time moves
 * under the body.
 */
const WIDE = 400;

export function NotificationRow({ notification, target, onPress }: Props) {
  const { t, date } = useTranslation();
  const isWide = useWindowDimensions().width >= WIDE;
  const { title, body, created_at } = notification;
  const unread = !notification.read;
  const kind = kindOf(notification);
  const severity = severityLook(notification.severity);
  // An urgent severity outranks the kind, so its icon and tint win even where the kind is known.
  // The severity look also serves when `kindOf` finds nothing.
  const look = kind && !severity.urgent ? kind : severity;
  // Takes effect only together with `unread`: the critical border comes after the unread one in
  // the style list and so overrides its colour.
  const isCritical = severity.tone === 'danger';
  // Without a relative age the row shows the full date instead.
  const passed = age(created_at);
  // Built once because it is placed in one of two spots, depending on `isWide`.
  const when = (
    <Text type="caption" color={colors.neutral600}>
      {passed ? t(passed.key, { count: passed.count }) : date(created_at)}
    </Text>
  );

  return (
    <Card
      accessibilityLabel={[unread && t('unreadOne'), title, body].filter(Boolean).join('. ')}
      onPress={onPress}
      style={[styles.row, unread && styles.unread, unread && isCritical && styles.critical]}
    >
      <TintedIcon icon={look.icon} tint={unread ? look.tint : 'neutral'} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text type={unread ? 'label' : 'body'} style={[styles.title, unread && styles.bold]}>
            {title}
          </Text>
          {isWide && when}
          {unread && <View style={[styles.dot, isCritical && styles.criticalDot]} />}
        </View>
        <Text type="meta" numberOfLines={3} color={colors.neutral700}>
          {body}
        </Text>
        {!isWide && when}
        {unread && kind && target && (
          <View aria-hidden style={[styles.action, severity.urgent && styles.filled]}>
            <Text type="caption" color={severity.urgent ? colors.white : colors.blue600}>
              {t(kind.action)}
            </Text>
          </View>
        )}
      </View>
      {onPress && <Icon name="chevron-right" size={20} color={colors.neutral500} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  unread: { borderColor: colors.blue600 },
  critical: { borderColor: colors.danger, backgroundColor: colors.dangerSoft },
  texts: { flex: 1, gap: space.x1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  title: { flex: 1 },
  bold: { fontFamily: type.cardTitle.fontFamily },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.blue600 },
  criticalDot: { backgroundColor: colors.danger },
  action: {
    alignSelf: 'flex-start',
    marginTop: space.x1,
    paddingHorizontal: space.x3,
    paddingVertical: space.x1,
    borderWidth: 1,
    borderColor: colors.blue600,
    borderRadius: radius.pill,
  },
  filled: { backgroundColor: colors.blue600 },
});
