import { StyleSheet, View } from 'react-native';
import { CATEGORIES } from '@/core/domain/categories';
import type { LineFamily } from '@/core/domain/lines';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { colors, radius } from '@/ui/theme';
import { CATEGORY_TINT } from './products/categoryTint';

interface Props {
  family: LineFamily | null;
  /** For a line of no family that the app knows. */
  otherwise: IconName;
}

/** The picture of a product line at the head of a card. */
export function FamilyTile({ family, otherwise }: Props) {
  const category = CATEGORIES.find(({ id }) => id === family);
  const { fill, icon } = category
    ? CATEGORY_TINT[category.id]
    : { fill: colors.neutral100, icon: colors.navy900 };
  return (
    <View aria-hidden style={[styles.tile, { backgroundColor: fill }]}>
      <Icon name={category?.icon ?? otherwise} size={28} color={icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: radius.card },
});
