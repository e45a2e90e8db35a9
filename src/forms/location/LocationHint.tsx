import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import { Spinner } from '@/ui/kit/Spinner';
import { SpokenView } from '@/ui/kit/SpokenView';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import type { AutoLocation } from './useAutoLocation';

interface Props {
  loc: Pick<AutoLocation, 'status' | 'optedOut' | 'supported' | 'useNow' | 'clear'> & {
    /** Not needed where the position is only read when asked for. */
    setOptedOut?: AutoLocation['setOptedOut'];
  };
  /** What was found, in words. */
  summary: string;
  /** Takes back what the position filled in. */
  onClear?: () => void;
}

/** Says what the phone's position was used for, and lets the user take it back or turn it off. */
export function LocationHint({ loc, summary, onClear }: Props) {
  const { t } = useTranslation();
  const { status, optedOut, setOptedOut } = loc;
  if (!loc.supported) return null;

  const loading = status === 'loading';
  const message = loading
    ? t('locDetecting')
    : status === 'unavailable'
      ? t('locUnavailable')
      : summary && t('locDetected', { place: summary });

  return (
    <View style={styles.panel}>
      <SpokenView aria-live="polite" style={styles.message}>
        {Boolean(message) && (
          <>
            {loading ? <Spinner /> : <Icon name="map-pin" size={18} color={colors.blue600} />}
            <Text type="meta" color={colors.neutral700} style={styles.words}>
              {message}
            </Text>
          </>
        )}
        {Boolean(summary) && status === 'ready' && (
          <Button
            variant="tertiary"
            size="small"
            label={t('locClear')}
            onPress={() => {
              onClear?.();
              loc.clear();
            }}
            style={styles.clear}
          />
        )}
      </SpokenView>
      {!optedOut && !loading && (
        <Button
          variant="tertiary"
          size="small"
          icon="locate-fixed"
          label={t('locUseMine')}
          onPress={loc.useNow}
          style={styles.action}
        />
      )}
      {setOptedOut && (
        <Pressable
          role="checkbox"
          aria-checked={optedOut}
          aria-label={t(optedOut ? 'locOptIn' : 'locOptOut')}
          onPress={() => {
            if (!optedOut) onClear?.();
            setOptedOut(!optedOut);
          }}
          style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
        >
          <Icon name={optedOut ? 'locate' : 'ban'} size={20} color={colors.neutral600} />
          <Text type="meta" color={colors.neutral700} style={styles.words}>
            {t(optedOut ? 'locOptIn' : 'locOptOut')}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: space.x1,
    paddingHorizontal: space.x3,
    paddingVertical: space.x2,
    borderRadius: radius.control,
    backgroundColor: colors.blue50,
  },
  message: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  words: { flex: 1 },
  clear: { paddingHorizontal: space.x2 },
  action: { alignSelf: 'flex-start', paddingHorizontal: 0 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 48 },
  pressed: { opacity: 0.7 },
});
