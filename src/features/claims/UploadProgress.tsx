import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

/** How much of a file has gone; nothing while none is on its way. */
export function UploadProgress({ progress }: { progress: number | null }) {
  const { t } = useTranslation();
  if (progress === null) return null;
  const percent = Math.round(progress * 100);
  return (
    <View style={styles.part}>
      <Text type="label" aria-live="polite">
        {t('claimEvidenceUploading', { percent })}
      </Text>
      <View
        role="progressbar"
        aria-label={t('claimEvidenceUploading', { percent })}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percent}
        style={styles.track}
      >
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: space.x2 },
  track: { height: 8, borderRadius: radius.pill, backgroundColor: colors.neutral200, overflow: 'hidden' },
  bar: { height: 8, borderRadius: radius.pill, backgroundColor: colors.blue600 },
});
