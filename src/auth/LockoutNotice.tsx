/*
 * Counts a lockout down and tells the parent when it is over. The end is fixed as a moment in
 * time, and the seconds left are worked out from it anew at each tick, so late ticks don't add up.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCountdown } from '@/core/domain/lockout';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { authColors, authIcon, authRadius, colors, space } from '@/ui/theme';
import { secondsUntil, useClock } from '@/ui/useClock';

interface Props {
  /** How long from now; a later change does not move the end. */
  seconds: number;
  onDone: () => void;
}

export function LockoutNotice({ seconds, onDone }: Props) {
  const { t } = useTranslation();
  // 300 seconds give an end 300000 ms after mounting. The initializer runs only then, so a new
  // lockout needs a new mount.
  const [end] = useState(() => Date.now() + seconds * 1000);
  const left = secondsUntil(end, useClock());
  const over = left === 0;
  // Calls the newest onDone without being a dependency: a parent that passes a new function at
  // each render doesn't set off the effect again.
  const finish = useEffectEvent(onDone);

  useEffect(() => {
    if (over) finish();
  }, [over]);

  return (
    <View style={styles.box}>
      <Icon name="lock-keyhole" size={authIcon.normal} color={authColors.danger} />
      <View style={styles.texts}>
        <Text type="label" role="alert" color={authColors.dangerText}>
          {t('lockedTitle')}
        </Text>
        <Text type="meta" color={authColors.nearBlack} style={styles.figures}>
          {t('lockedBody', { time: formatCountdown(left) })}
        </Text>
        <Text type="meta" color={authColors.textSecondary}>
          {t('lockedHint')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: space.x3,
    padding: space.x4,
    borderRadius: authRadius.md,
    borderWidth: 1,
    borderColor: authColors.danger,
    backgroundColor: colors.dangerSoft,
  },
  texts: { flex: 1, gap: space.x1 },
  figures: { fontVariant: ['tabular-nums'] },
});
