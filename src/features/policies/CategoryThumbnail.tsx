/*
 * Draws a square tile with the icon of a product category, coloured from the shared tint table.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductCategory } from '@/core/domain/categories';
import { CATEGORY_TINT } from '@/features/purchase/products/categoryTint';
import { Icon } from '@/ui/kit/Icon';
import { colors, radius } from '@/ui/theme';

interface Props {
  category: ProductCategory | null;
  /**
   * Side of the square in layout units. The icon scales with it: at the default 56, 56 × 0.46 =
   * 25.76 is rounded to 26.
   */
  size?: number;
}

/** The mark of a product category; an empty tile for a product of none. */
export function CategoryThumbnail({ category, size = 56 }: Props) {
  // Stays empty without a category or a table entry. The tile then keeps the blue background of
  // the stylesheet, since the tint comes last in the style array and overrides it only when
  // present.
  const tint = category && CATEGORY_TINT[category.id];
  return (
    <View style={[styles.tile, { width: size, height: size }, tint && { backgroundColor: tint.fill }]}>
      {category && <Icon name={category.icon} size={Math.round(size * 0.46)} color={tint?.icon} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.blue50,
  },
});
