/*
 * Draws one pressable category: a tinted square with its icon above a name of at most two lines.
 * The size sets the tile's width and the square's sides, while the colours come from CATEGORY_TINT
 * by the category's id. The spoken label joins the name and the caption, though only the name is
 * drawn.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductCategory } from '@/core/domain/categories';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { radius, space } from '@/ui/theme';
import { CATEGORY_TINT } from './categoryTint';

interface Props {
  category: ProductCategory;
  onPress: () => void;
  /**
   * Side of the square; the icon takes 44 percent of it, rounded, so 64 gives 28 and 48 gives 21.
   */
  size?: number;
}

export const TILE_SIZE = 64;
/** How far its name grows with the person's letters. */
export const LARGEST_NAME = 1.3;

export function CategoryTile({ category, onPress, size = TILE_SIZE }: Props) {
  const { t } = useTranslation();
  const { fill, icon } = CATEGORY_TINT[category.id];
  return (
    <Press
      label={`${t(category.label)}. ${t(category.caption)}`}
      onPress={onPress}
      style={[styles.tile, { width: size }]}
    >
      <View style={[styles.square, { width: size, height: size, backgroundColor: fill }]}>
        <Icon name={category.icon} size={Math.round(size * 0.44)} color={icon} />
      </View>
      <View style={styles.label}>
        <Text type="caption" numberOfLines={2} maxFontSizeMultiplier={LARGEST_NAME} style={styles.centred}>
          {t(category.label)}
        </Text>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: space.x2 },
  square: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.card },
  // A long word may reach over the tile's sides rather than break.
  label: { alignSelf: 'stretch', marginHorizontal: -space.x2 },
  centred: { textAlign: 'center' },
});
