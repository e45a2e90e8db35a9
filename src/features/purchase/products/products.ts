import { CATEGORIES } from '@/core/domain/categories';
import type { BrandTint } from '@/core/domain/tones';

/** The product lines that people can choose, in the order in which they are shown. */
const TINTS = {
  motor: 'gold',
  health: 'red',
  travel: 'blue',
  home: 'green',
  life: 'blue',
  business: 'blue',
  accident: 'gold',
} as const satisfies Record<string, BrandTint>;

export type ProductId = keyof typeof TINTS;

export const PRODUCTS = (Object.keys(TINTS) as ProductId[]).map((id) => ({
  id,
  tint: TINTS[id],
  icon: CATEGORIES.find((category) => category.id === id)?.icon,
}));

export const isProduct = (id: string | null | undefined): id is ProductId =>
  PRODUCTS.some((product) => product.id === id);
