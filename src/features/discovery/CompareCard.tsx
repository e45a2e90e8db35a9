/*
 * Draws the whole card as one button: the shield, the texts and the gold pill are plain views
 * inside a single `Press`. Where the press leads is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { NdopSurface } from '@/ui/art/NdopSurface';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

/** The way from the home screen to a quote. */
export function CompareCard({ onPress }: { onPress: () => void }) {
  // The spoken label is put together from three texts with full stops between them. It is written
  // apart from the drawn title and body, which use other keys, so a change of wording may have to
  // be made in both places.
  const { t } = useTranslation();
  return (
    <Press
      label={[t('compareInsurance'), t('compareInsuranceBody'), t('propGetQuote')].join('. ')}
      onPress={onPress}
      dark
      style={styles.card}
    >
      <NdopSurface style={styles.surface}>
        <View style={styles.top}>
          <View style={styles.shield}>
            <Icon name="shield-check" size={26} color={colors.gold500} />
          </View>
          <View style={styles.texts}>
            <Text type="cardTitle" color={colors.white}>
              {t('homeCtaTitle')}
            </Text>
            <Text type="meta" color={colors.blue100}>
              {t('homeCtaBody')}
            </Text>
          </View>
        </View>
        <View style={styles.pill}>
          <Text type="label">{t('propGetQuote')}</Text>
          <Icon name="arrow-right" size={18} color={colors.navy950} />
        </View>
      </NdopSurface>
    </Press>
  );
}

/**
 * `overflow: 'hidden'` cuts the patterned surface to the card's round corners; without it the
 * square corners of the surface would show. The pill only looks like a button, and a handler of
 * its own would compete with the card's.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radius.feature, overflow: 'hidden' },
  surface: { gap: space.x4, padding: space.x5 },
  top: { flexDirection: 'row', gap: space.x4 },
  shield: {
    width: 48,
    height: 48,
    borderRadius: radius.control,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.navy800,
  },
  texts: { flex: 1, gap: space.x1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x2,
    minHeight: 44,
    paddingHorizontal: space.x5,
    borderRadius: radius.pill,
    backgroundColor: colors.gold500,
  },
});
