/*
 * Presents a product category as a card in its tint: the translated name and the given body beside
 * a white disc with the category's icon, then a row of insurers when there are some. The
 * category's id picks both the card's ground and the icon's colour from CATEGORY_TINT. The card
 * only displays; it does not check that the insurers offer the category.
 */
import { StyleSheet, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import type { ProductCategory } from '@/core/domain/categories';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { CATEGORY_TINT } from './categoryTint';

interface Props {
  category: ProductCategory;
  body: string;
  insurers: readonly InstitutionRecord[];
}

/**
 * Insurers beyond the third are left out without a count, so the caller's order decides which
 * appear.
 */
const SHOWN = 3;

export function ProductHero({ category, body, insurers }: Props) {
  const { t } = useTranslation();
  const tint = CATEGORY_TINT[category.id];
  // An empty list drops the whole insurer row; the test must yield a boolean, since a bare length
  // of 0 would be rendered as text outside a Text. A missing or empty short_name falls back to the
  // full name.
  return (
    <View style={[styles.card, { backgroundColor: tint.fill }]}>
      <View style={styles.top}>
        <View style={styles.words}>
          <Text type="sectionTitle" role="heading" aria-level={2}>
            {t(category.label)}
          </Text>
          <Text color={colors.neutral700}>{body}</Text>
        </View>
        <View style={styles.disc}>
          <Icon name={category.icon} size={72} strokeWidth={1.5} color={tint.icon} />
        </View>
      </View>
      {insurers.length > 0 && (
        <View style={styles.insurers}>
          {insurers.slice(0, SHOWN).map((insurer) => (
            <View key={insurer.id} style={styles.insurer}>
              <InstitutionMark size={30} {...markOf(insurer)} />
              <Text type="caption" numberOfLines={2} style={styles.name}>
                {insurer.short_name || insurer.name}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.x4, padding: space.x4, borderRadius: radius.feature },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  words: { flex: 1, gap: space.x1 },
  disc: {
    width: 104,
    height: 104,
    borderRadius: 52,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  insurers: { flexDirection: 'row', gap: space.x3 },
  insurer: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  name: { flex: 1 },
});
