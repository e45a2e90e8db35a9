/*
 * Shows one device as an icon beside its name, platform and the date it was last seen. The current
 * device has a green icon and a chip; another has a neutral icon and no chip. Children go into the
 * text column, so they line up under the name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DeviceRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { platformName } from './deviceWords';

/** A phone of the account, with whatever else is told about it beneath. */
export function DeviceSummary({ device, children }: { device: DeviceRecord; children?: ReactNode }) {
  // If platformName gives nothing, a dash keeps the sentence whole.
  const { t, date } = useTranslation();
  return (
    <View style={styles.row}>
      <TintedIcon icon="smartphone" tint={device.current ? 'green' : 'neutral'} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text type="label" style={styles.name}>
            {device.name}
          </Text>
          {device.current && <StatusChip label={t('devThis')} tone="success" />}
        </View>
        <Text type="meta" color={colors.neutral600}>
          {t('devLastSeen', {
            platform: platformName(device.platform) || '—',
            date: date(device.last_seen_at, true),
          })}
        </Text>
        {children}
      </View>
    </View>
  );
}

/**
 * name takes the free width, so a long one wraps and the chip stays at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  name: { flex: 1 },
});
