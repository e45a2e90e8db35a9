/*
 * Shows how much work waits in the offline queue and lets the agent send it. Both counts come from
 * the shared resilience store, which is hydrated on mount. An empty queue renders nothing;
 * otherwise refused and waiting operations each get a banner that leads to the sync screen, above
 * a button that syncs at once while online.
 */
import { router } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { queueHealth } from '@/core/domain/queueHealth';
import { MAX_QUEUE_OPERATIONS } from '@/core/offlineQueue';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { Button } from '@/ui/kit/Button';
import { space } from '@/ui/theme';

/** Reminds an agent of what she did without a network, and of what the server refused of it. */
export function OfflineQueueNudge() {
  const { t } = useTranslation();
  const queued = useResilience((state) => state.queue.length);
  // The refused stay in the queue, so this is a part of `queued` and not an addition to it.
  const refused = useResilience((state) => state.queue.filter(({ refusal }) => refusal).length);
  const online = useResilience((state) => state.online);
  const syncing = useResilience((state) => state.syncing);
  const hydrate = useResilience((state) => state.hydrate);
  const syncNow = useResilience((state) => state.syncNow);

  useEffect(() => {
    // A failed hydration is swallowed: the nudge then goes by whatever the store holds.
    hydrate().catch(() => {});
  }, [hydrate]);

  // The level counts refused operations too, as they take up room, while the title leaves them
  // out: 5 queued with 2 refused reads "3 / …".
  const { level } = queueHealth(queued, MAX_QUEUE_OPERATIONS);
  if (level === 'empty') return null;
  // Each level besides 'empty' and 'pending' gets the urgent look, including one added later.
  const isNearFull = level !== 'pending';
  const title = `${queued - refused} / ${MAX_QUEUE_OPERATIONS} ${t('pending')}`;
  const body = t(isNearFull ? 'syncQueueNearCap' : 'syncQueuePendingBody');
  return (
    <View style={styles.nudge}>
      {refused > 0 && (
        <Banner
          icon="triangle-alert"
          tint="red"
          title={t('syncRefused', { count: refused })}
          body={t('syncRefusedBody')}
          onPress={() => router.push('/sync')}
        />
      )}
      {queued > refused && (
        <Banner
          icon={isNearFull ? 'triangle-alert' : 'cloud-upload'}
          tint={isNearFull ? 'gold' : 'blue'}
          title={title}
          body={body}
          label={`${title}, ${body}`}
          onPress={() => router.push('/sync')}
        />
      )}
      <Button
        variant={isNearFull ? 'primary' : 'secondary'}
        label={t(syncing ? 'syncing' : 'syncNow')}
        loading={syncing}
        disabled={!online}
        onPress={() => void syncNow()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ nudge: { gap: space.x3 } });
