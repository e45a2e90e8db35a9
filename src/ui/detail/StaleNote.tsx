import { useState } from 'react';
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

interface Props {
  record: Pick<LoadState<unknown>, 'data' | 'loadedAt' | 'loading' | 'error' | 'reload'>;
  /** For partners: also when it is only old, or the phone is offline. */
  partner?: boolean;
}

/** Says that what is on the screen may be out of date: it could not be loaded again. Once on a screen. */
export function StaleNote({ record, partner = false }: Props) {
  const { t, date } = useTranslation();
  const online = useResilience((state) => state.online);
  const now = useClock(60_000);
  const { data, loadedAt, loading, error, reload } = record;
  // While it is loaded once more, nobody knows better yet.
  const [hasFailed, setHasFailed] = useState(false);
  if (!loading && hasFailed !== Boolean(error)) setHasFailed(Boolean(error));

  const isOld = loadedAt !== undefined && now - loadedAt > STALE_AFTER_MS;
  const mayBeStale = partner ? !online || hasFailed || isOld : online && hasFailed;
  // Null is an answer too: there was none then.
  if (data === undefined || !mayBeStale) return null;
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
