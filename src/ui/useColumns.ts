import { useWindowDimensions, type ViewStyle } from 'react-native';
import { useFontScale } from './fontScale';
import { CONTENT_MAX_WIDTH, space } from './theme';

interface Options {
  gap?: number;
  /** The side padding around the grid; the default is that of a screen's content column. */
  inset?: number;
  max?: number;
  minItem?: number;
}

interface Columns {
  columns: number;
  width: number;
  isNarrow: boolean;
  gap: number;
  row: ViewStyle;
  item: ViewStyle;
}

const NARROW = 360;

export function columnsFor(width: number): 1 | 2 | 3 {
  if (width < NARROW) return 1;
  return width >= 768 ? 3 : 2;
}

export function layOutColumns(width: number, options: Options = {}): Columns {
  const { gap = space.x3, inset = 2 * space.x5, max, minItem } = options;
  const available = Math.max(0, Math.min(width, CONTENT_MAX_WIDTH) - inset);
  const itemWidth = (count: number) => (available - gap * (count - 1)) / count;

  let columns: number = columnsFor(width);
  if (max) columns = Math.min(columns, max);
  while (minItem && columns > 1 && itemWidth(columns) < minItem) columns--;

  return {
    columns,
    width,
    isNarrow: width < NARROW,
    gap,
    row: { flexDirection: 'row', flexWrap: 'wrap', gap },
    item: { width: Math.floor(itemWidth(columns)) },
  };
}

/** Whether a small phone, or large letters, leave no room for two things side by side. */
export const useIsNarrow = (): boolean => useWindowDimensions().width / useFontScale() < NARROW;

/** Equal columns for tiles and cards, as many as the window and the content column hold. */
export function useColumns(options?: Options): Columns {
  return layOutColumns(useWindowDimensions().width, options);
}
