import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ProgressBar } from '@/ui/kit/ProgressBar';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

/** How much of a file has gone; nothing while none is on its way. */
export function UploadProgress({ progress }: { progress: number | null }) {
  const { t } = useTranslation();
  if (progress === null) return null;
  const percent = Math.round(progress * 100);
  const label = t('claimEvidenceUploading', { percent });
  return (
    <View style={styles.part}>
      <Text type="label" aria-live="polite">
        {label}
      </Text>
      <ProgressBar label={label} value={percent} />
    </View>
  );
}

const styles = StyleSheet.create({ part: { gap: space.x2 } });
