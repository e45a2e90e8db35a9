/*
 * Draws a small paper certificate with plain views and puts a title, an explanation and a status
 * chip next to it. It takes no props and loads nothing, so it reads the same for any policy;
 * opening the real certificate is left to the screen around it.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandMark } from '@/ui/art/BrandMark';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

/** Says what the digital certificate is, beside a small drawing of one. */
export function CertificateCard() {
  const { t } = useTranslation();
  // The drawing is hidden from screen readers, as the words beside it say the same. Its label
  // neither grows with the phone's font size nor wraps, because the paper has a fixed size.
  return (
    <Card style={styles.card}>
      <View aria-hidden style={styles.paper}>
        <BrandMark compact size={24} />
        <Text maxFontSizeMultiplier={1} numberOfLines={1} style={styles.label}>
          {t('cfCertLabel').toUpperCase()}
        </Text>
        <View style={styles.line} />
        <View style={[styles.line, styles.short]} />
        <View style={styles.seal}>
          <Icon name="check" size={12} strokeWidth={3} color={colors.white} />
        </View>
      </View>
      <View style={styles.words}>
        <Text type="cardTitle">{t('cfCertTitle')}</Text>
        <Text type="meta" color={colors.neutral600}>
          {t('cfCertBody')}
        </Text>
        <StatusChip label={t('cfCertSigned')} tone="success" />
      </View>
    </Card>
  );
}

/**
 * The seal's radius of 10 is half its side of 20, which makes it a circle. The words take the
 * width that the 88 wide paper leaves.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: space.x4 },
  paper: {
    width: 88,
    height: 116,
    gap: 6,
    padding: space.x2,
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.control,
    backgroundColor: colors.neutral50,
  },
  label: { fontSize: 8, lineHeight: 11, letterSpacing: 0.6 },
  line: { alignSelf: 'stretch', height: 4, borderRadius: 2, backgroundColor: colors.neutral200 },
  short: { marginRight: space.x5 },
  seal: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.gold500,
  },
  words: { flex: 1, gap: space.x2 },
});
