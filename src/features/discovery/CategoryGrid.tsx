/*
 * Lays out the product categories as pressable tiles under a heading and hands the chosen category
 * to the caller, which decides where to go. The tiles follow the order of `CATEGORIES`.
 */
import { StyleSheet, View } from 'react-native';
import { CATEGORIES, type ProductCategory } from '@/core/domain/categories';
import { CategoryThumbnail } from '@/features/policies/CategoryThumbnail';
import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';

export function CategoryGrid({ onPress }: { onPress: (category: ProductCategory) => void }) {
  const { t } = useTranslation();
  // `row` belongs on the container and `item` on each tile; both come from one call and have to be
  // used together.
  const { row, item } = useColumns({ max: 4, minItem: 72 });
  return (
    <HeadedSection title={t('protect')}>
      <View style={row}>
        {CATEGORIES.map((category) => (
          <Card
            key={category.id}
            onPress={() => onPress(category)}
            accessibilityLabel={`${t(category.label)}. ${t(category.caption)}`}
            style={[styles.tile, item]}
          >
            <CategoryThumbnail category={category} size={40} />
            <Text type="label" numberOfLines={2} style={styles.label}>
              {t(category.label)}
            </Text>
          </Card>
        ))}
      </View>
    </HeadedSection>
  );
}

/**
 * The label takes the width left beside the 40-point picture, so a long name wraps, up to two
 * lines, instead of pushing the tile wider.
 */
const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', padding: space.x3 },
  label: { flex: 1 },
});
