/*
 * Turns category ids into a strip of tiles that share one size. The ids are looked up first,
 * because the number found, not the number given, decides between a fixed row and a horizontal
 * scroll and sets each tile's share of the width.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CATEGORIES, type ProductCategory } from '@/core/domain/categories';
import { useFontScale } from '@/ui/fontScale';
import { CONTENT_MAX_WIDTH, space } from '@/ui/theme';
import { useIsNarrow } from '@/ui/useColumns';
import { CategoryTile, LARGEST_NAME, TILE_SIZE } from './CategoryTile';

interface Props {
  ids: readonly string[];
  onPress: (category: ProductCategory) => void;
}

const MOST_IN_A_ROW = 5;
const SMALLEST = 48;

/** Up to five tiles share the width; more of them scroll, and so do they where their names have no room. */
export function CategoryStrip({ ids, onPress }: Props) {
  const { width } = useWindowDimensions();
  // An id without a category becomes an empty array, which flatMap drops; the order of ids is
  // kept.
  const categories = ids.flatMap((id) => CATEGORIES.find((category) => category.id === id) ?? []);
  const isNarrow = useIsNarrow();
  const scrolls = isNarrow || categories.length > MOST_IN_A_ROW;
  const available = Math.min(width, CONTENT_MAX_WIDTH) - 2 * space.x5;
  const share = Math.floor((available - space.x2 * (categories.length - 1)) / categories.length);
  // The hook runs on both paths, since hooks may not be conditional; a scale of 2 gives 64 * 1.3 =
  // 83.2.
  const scrolledSize = TILE_SIZE * Math.min(useFontScale(), LARGEST_NAME);
  // In a row, a share of 70 gives 64, 55 stays 55 and 40 is raised to 48.
  const size = scrolls ? scrolledSize : Math.max(SMALLEST, Math.min(TILE_SIZE, share));

  const tiles = categories.map((category) => (
    <CategoryTile key={category.id} category={category} size={size} onPress={() => onPress(category)} />
  ));
  if (!scrolls) return <View style={styles.row}>{tiles}</View>;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.scrolled}>
      {tiles}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  scrolled: { gap: space.x3 },
});
