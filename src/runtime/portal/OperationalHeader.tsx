/*
 * Draws the header of the agents' portal with its name, a bell that counts unread notifications
 * and the agent's avatar. The count is fetched again whenever the screen comes into focus, while
 * the name comes from the session. Bell and avatar lead to their own screens by the router.
 */
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NotificationsApi } from '@/core/api/notifications';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { CountBadge } from '@/ui/kit/CountBadge';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentType, colors, space, type } from '@/ui/theme';
import { AgentAvatar } from './AgentAvatar';

/** Counted each time the person sees the screen; an answer that comes after they left it counts no more. */
function useUnread(): number {
  const [unread, setUnread] = useState(0);
  // The callback must stay the same between renders. A new one each time would run the effect
  // again after every setUnread and so fetch without end.
  useFocusEffect(
    useCallback(() => {
      // Belongs to one visit: each focus gets its own flag, so a late answer from an earlier visit
      // cannot overwrite a newer count.
      let isSeen = true;
      // Three notifications of which one is read give 2. If the call fails, the last count stays,
      // which is 0 before the first answer.
      NotificationsApi.list()
        .then((all) => isSeen && setUnread(all.filter(({ read }) => !read).length))
        .catch(() => {});
      return () => {
        isSeen = false;
      };
    }, []),
  );
  return unread;
}

/** The agents' portal by its name, with the way to the notifications and to the agent's account. */
export function OperationalHeader() {
  const { t } = useTranslation();
  // Undefined as long as the session has no bootstrap; AgentAvatar accepts that.
  const name = useSession((state) => state.bootstrap?.user.full_name);
  const unread = useUnread();
  // With nothing unread the second part is false and is filtered out below, so the bell is then
  // spoken by its title alone.
  const bell = [t('portalNotifTitle'), unread > 0 && t('unreadCount', { count: unread })];

  return (
    <View style={styles.header}>
      <View style={styles.names}>
        <Text role="heading" aria-level={1} color={agentColors.navy} style={styles.wordmark}>
          Vel<Text color={colors.gold600}>mora</Text>
        </Text>
        <Text color={colors.neutral600} style={agentType.caption}>
          {t('agentPortalName')}
        </Text>
      </View>
      <Press
        label={bell.filter(Boolean).join(', ')}
        onPress={() => router.push('/agent/notifications')}
        style={styles.bell}
      >
        <Icon name="bell" size={agentIcon.nav} color={agentIcon.color} strokeWidth={agentIcon.stroke} />
        <CountBadge count={unread} most={99} />
      </Press>
      <Press label={t('agentProfileTitle')} hitSlop={4} onPress={() => router.push('/agent/account')}>
        <AgentAvatar name={name} />
      </Press>
    </View>
  );
}

/**
 * The names take the free width, which keeps the bell and the avatar at the right edge.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 64 },
  names: { flex: 1 },
  wordmark: type.cardTitle,
  bell: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: agentColors.surface,
    borderWidth: 1,
    borderColor: agentColors.border,
  },
});
