import type { IconName } from '../kit/iconPaths';

export interface FilterOption {
  value: string;
  label: string;
  icon?: IconName;
  /** With a logo (even an empty one) or initials the option is drawn with an institution's mark. */
  logoUrl?: string | null;
  initials?: string;
}

/** In a single-choice section the first option is the neutral one: it never counts as a filter. */
export interface FilterSection {
  key: string;
  kind?: 'period' | 'sort';
  single: boolean;
  title: string;
  subtitle?: string;
  options: readonly FilterOption[];
}

/** Section key to the selected values. */
export type FilterValues = Readonly<Record<string, readonly string[]>>;
