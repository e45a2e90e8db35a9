import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { useTranslation } from '@/i18n/useTranslation';
import type { LoadState } from '../data/useLoad';
import { Button } from '../kit/Button';
import { Icon } from '../kit/Icon';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { useClock } from '../useClock';

const STALE_AFTER_MS = 5 * 60_000;

/** Says when a record may be out of date: it is old, could not be loaded again, or the phone is offline. */
export function StaleNote({
  record,
}: {
  record: Pick<LoadState<unknown>, 'data' | 'loading' | 'error' | 'reload'>;
}) {
  const { t, date } = useTranslation();
  const online = useResilience((state) => state.online);
  const now = useClock(60_000);
  const [loadedAt, setLoadedAt] = useState<number | null>(null);
  const { data, loading, error, reload } = record;

  useEffect(() => {
    if (data !== undefined) setLoadedAt(Date.now());
  }, [data]);

  const isOld = loadedAt !== null && now - loadedAt > STALE_AFTER_MS;
  if (online && !error && !isOld) return null;
  return (
    <View style={styles.note}>
      <Icon name="cloud-off" size={18} color={colors.warningText} />
      <Text type="meta" role="alert" color={colors.warningText} style={styles.text}>
        {loadedAt ? t('dtStale', { time: date(loadedAt, true) }) : t('dtStaleNoTime')}
      </Text>
      <Button
        size="small"
        variant="tertiary"
        label={t('refresh')}
        loading={loading}
        onPress={() => void reload()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    paddingLeft: space.x3,
    borderRadius: radius.card,
    backgroundColor: colors.warningSoft,
  },
  text: { flex: 1, paddingVertical: space.x2 },
});
