import type { CopyKey } from '@/i18n/en';
import { LINE_FAMILIES } from './lines';
import type { BrandTint } from './tones';

/** Names of line icons. */
export type ProductIcon =
  | 'car-front'
  | 'heart-pulse'
  | 'plane'
  | 'house'
  | 'briefcase'
  | 'shield-plus'
  | 'hard-hat'
  | 'layout-grid'
  | 'shield-check';

export interface ProductCategory {
  id: 'motor' | 'health' | 'travel' | 'home' | 'business' | 'life' | 'accident' | 'more';
  /** Copy keys. */
  label: CopyKey;
  caption: CopyKey;
  icon: ProductIcon;
  tint: BrandTint;
  /** Parts of a line code that mark the category. */
  lines: readonly string[];
}

/** In the order in which they are shown. The last one is the tile for everything, and no product's own. */
export const CATEGORIES: readonly ProductCategory[] = [
  {
    id: 'motor',
    label: 'catMotor',
    caption: 'catMotorCaption',
    icon: 'car-front',
    tint: 'blue',
    lines: LINE_FAMILIES.motor,
  },
  {
    id: 'health',
    label: 'catHealth',
    caption: 'catHealthCaption',
    icon: 'heart-pulse',
    tint: 'red',
    lines: LINE_FAMILIES.health,
  },
  {
    id: 'travel',
    label: 'catTravel',
    caption: 'catTravelCaption',
    icon: 'plane',
    tint: 'blue',
    lines: LINE_FAMILIES.travel,
  },
  {
    id: 'home',
    label: 'catHome',
    caption: 'catHomeCaption',
    icon: 'house',
    tint: 'green',
    lines: LINE_FAMILIES.home,
  },
  {
    id: 'business',
    label: 'catBusiness',
    caption: 'catBusinessCaption',
    icon: 'briefcase',
    tint: 'gold',
    lines: LINE_FAMILIES.business,
  },
  {
    id: 'life',
    label: 'catLife',
    caption: 'catLifeCaption',
    icon: 'shield-plus',
    tint: 'gold',
    lines: LINE_FAMILIES.life,
  },
  {
    id: 'accident',
    label: 'catAccident',
    caption: 'catAccidentCaption',
    icon: 'hard-hat',
    tint: 'gold',
    lines: LINE_FAMILIES.accident,
  },
  {
    id: 'more',
    label: 'catMore',
    caption: 'catMoreCaption',
    icon: 'layout-grid',
    tint: 'blue',
    lines: [],
  },
];

/** How a product's title, English or French, tells its category. The first match counts. */
const TITLES: readonly [ProductCategory['id'], RegExp][] = [
  ['motor', /motor|auto|vehic|voiture|moto|car\b/i],
  ['health', /health|sant|medic|hospital/i],
  ['travel', /travel|voyage|trip/i],
  ['home', /home|habitation|house|property|maison|mrh/i],
  ['business', /business|entreprise|sme|commercial|liabil|responsab/i],
  ['life', /life|vie|deces|décès/i],
  ['accident', /accident/i],
];

type Text = string | null | undefined;

/** A line code that matches a category wins over the title. */
export function productCategory(title: Text, lineCode?: Text): ProductCategory | null {
  const code = (lineCode ?? '').toUpperCase();
  const byLine = CATEGORIES.find(({ lines }) => lines.some((line) => code.includes(line)));
  if (byLine) return byLine;
  const id = TITLES.find(([, pattern]) => pattern.test(title ?? ''))?.[0];
  return CATEGORIES.find((category) => category.id === id) ?? null;
}

export function productIcon(title: Text, lineCode?: Text): ProductIcon {
  return productCategory(title, lineCode)?.icon ?? 'shield-check';
}

export function productTint(title: Text, lineCode?: Text): BrandTint {
  return productCategory(title, lineCode)?.tint ?? 'blue';
}
