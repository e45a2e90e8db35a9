/*
 * Sets the brand picture beside a column of wordmark and tagline. The outer view is one accessible
 * image with its own label, so a screen reader does not stop at the parts. The tagline stays on
 * one line, shrinking to fit, and LOCKUP_SCALE limits how far it grows with the system's font
 * size.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { LOCKUP_SCALE } from '../art/brandWords';
import { Wordmark } from '../art/Wordmark';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { colors, space, type } from '../theme';

interface Props {
  /** The side of the mark. */
  size?: number;
  /**
   * Chooses the smaller type for name and tagline. It does not touch the mark, whose side comes
   * from `size`, so a caller sets both together, as BrandHeader does with 32 and 40.
   */
  compact?: boolean;
}

/** Mark, name and tagline, read as one picture. */
export function BrandLockup({ size = 40, compact = false }: Props) {
  const { t } = useTranslation();
  return (
    <View accessible role="img" aria-label="Velmora" style={styles.row}>
      <Picture source={require('../../../assets/brand/mark.webp')} style={{ width: size, height: size }} />
      <View style={styles.words}>
        <Wordmark style={compact ? styles.smallName : styles.name} />
        <Text
          color={colors.navy900}
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={LOCKUP_SCALE}
          style={compact ? styles.smallTagline : styles.tagline}
        >
          {t('splashTagline')}
        </Text>
      </View>
    </View>
  );
}

const bold = type.eyebrow.fontFamily;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2, flexShrink: 1 },
  words: { flexShrink: 1 },
  name: { fontSize: 24, lineHeight: 28, letterSpacing: -0.4 },
  smallName: { fontSize: 20, lineHeight: 24, letterSpacing: -0.4 },
  tagline: { fontFamily: bold, fontSize: 7.5, lineHeight: 10, letterSpacing: 0.6 },
  smallTagline: { fontFamily: bold, fontSize: 6, lineHeight: 8, letterSpacing: 0.3 },
});
