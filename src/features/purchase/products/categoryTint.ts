import type { ProductCategory } from '@/core/domain/categories';
import { colors } from '@/ui/theme';

/** The ground and the icon colour of each product category. */
export const CATEGORY_TINT: Readonly<Record<ProductCategory['id'], { fill: string; icon: string }>> = {
  motor: { fill: colors.gold50, icon: colors.navy900 },
  health: { fill: colors.dangerSoft, icon: colors.danger },
  travel: { fill: colors.blue50, icon: colors.blue600 },
  home: { fill: colors.successSoft, icon: colors.navy900 },
  business: { fill: colors.blue100, icon: colors.navy900 },
  life: { fill: colors.blue50, icon: colors.navy900 },
  accident: { fill: colors.gold50, icon: colors.gold600 },
  more: { fill: colors.neutral100, icon: colors.navy900 },
};
