/*
 * Lays out offers as a table that scrolls sideways while the column of row names stays in place.
 * The width of a column follows from the window, the number of columns and the font scale. The
 * scroll offset is written into an animated value, which pushes the row names back by the same
 * distance, so scrolling needs no new render. Rows come ready made from the caller, who also
 * supplies the money format, the logos and what stands under each column.
 */
import { type ReactNode, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { useFontScale } from '@/ui/fontScale';
import { Text } from '@/ui/Text';
import { CONTENT_MAX_WIDTH, colors, space, type } from '@/ui/theme';

interface Cell {
  text?: string;
  /**
   * An amount of 0 is shown; only null and undefined mean that there is none.
   */
  minor?: number | null;
  best?: boolean;
}

/**
 * A row with heading set draws only its label across the table, and its cells are ignored.
 */
export interface TableRow {
  key: string;
  label: string;
  heading?: boolean;
  cells: readonly Cell[];
}

interface Props {
  /** The first row names the columns. */
  rows: readonly TableRow[];
  /**
   * Has to equal the number of cells in a row. Rows draw as many cells as they hold, but the width
   * and the footer go by this number, so a mismatch puts the footer out of line.
   */
  columns: number;
  money: (minor: number) => string;
  marks?: readonly { logoUrl?: string | null; name?: string | null }[];
  /** What stands under a column. */
  footer?: (column: number) => ReactNode;
}

/**
 * Together with two of the narrowest columns this makes 112 + 2 × 124 = 360.
 */
const LABEL_WIDTH = 112;
/** Two of them are in sight on a phone of 360. */
const NARROWEST_COLUMN = 124;
const WIDEST_COLUMN = 200;
/** More letters than this fit into the narrowest column only when they are small. */
const LONG_AMOUNT = 13;

/** What the offers have of the same thing, side by side, from edge to edge. The names of the rows stay in sight. */
export function CompareTable({ rows, columns, money, marks, footer }: Props) {
  const { width } = useWindowDimensions();
  // Made once and kept across renders. A new value on each render would lose the offset, and the
  // row names would jump.
  const [scrolled] = useState(() => new Animated.Value(0));
  // What is left for each column after the row names. At a width of 360, two columns get (360 -
  // 112) / 2 = 124 each, and three get about 83. The lower bound of 1 avoids a division by zero.
  const room = (Math.min(width, CONTENT_MAX_WIDTH) - LABEL_WIDTH) / Math.max(1, columns);
  // The widest limit is applied first and the narrowest last, so large fonts can push a column
  // beyond 200. At a font scale of 1 the 83 from three columns becomes 124, and the table scrolls.
  const columnWidth = Math.max(NARROWEST_COLUMN * useFontScale(), Math.min(WIDEST_COLUMN, room));
  // Content that has moved 50 to the left has its row names moved 50 to the right, which leaves
  // them where they were.
  const fixed = { transform: [{ translateX: scrolled }] };

  return (
    <View style={styles.frame}>
      <Animated.ScrollView
        horizontal
        persistentScrollbar
        tabIndex={0}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrolled } } }], {
          useNativeDriver: Platform.OS !== 'web',
        })}
      >
        <View>
          {rows.map(({ key, label, heading, cells }, index) => {
            // The label cell gets this fill as well as the row. It needs a background of its own,
            // or the cells passing beneath would show through.
            const fill = index === 0 ? styles.header : index % 2 === 1 ? styles.zebra : styles.plain;
            // A heading returns early but still counts in the index, so the stripes of the rows
            // after it shift by one.
            if (heading) {
              return (
                <View key={key} style={[styles.row, styles.heading]}>
                  <Animated.View style={fixed}>
                    <Text type="label" role="heading">
                      {label}
                    </Text>
                  </Animated.View>
                </View>
              );
            }
            // Logos are drawn in the first row only, and a column without a mark simply has none.
            return (
              <View key={key} style={[styles.row, fill]}>
                <Animated.View style={[styles.cell, styles.label, fill, fixed]}>
                  <Text type="meta" color={colors.neutral700}>
                    {label}
                  </Text>
                </Animated.View>
                {cells.map((cell, column) => (
                  <View key={column} style={[styles.cell, { width: columnWidth }, cell.best && styles.best]}>
                    {index === 0 && marks?.[column] && <InstitutionMark size={40} {...marks[column]} />}
                    <CellText cell={cell} money={money} />
                  </View>
                ))}
              </View>
            );
          })}
          {footer && (
            <View style={styles.row}>
              <Animated.View style={[styles.cell, styles.label, styles.plain, fixed]} />
              {Array.from({ length: columns }, (_, column) => (
                <View key={column} style={[styles.cell, { width: columnWidth }]}>
                  {footer(column)}
                </View>
              ))}
            </View>
          )}
        </View>
      </Animated.ScrollView>
    </View>
  );
}

/**
 * A cell may hold an amount, a text or both. Beside an amount the text steps back to small and
 * grey; alone it takes the label style. The size of the amount depends on its formatted length,
 * spaces and currency included: 13 characters stay large, 14 turn small.
 */
function CellText({ cell: { text, minor, best }, money }: { cell: Cell; money: Props['money'] }) {
  const hasAmount = minor !== undefined && minor !== null;
  const amount = hasAmount ? money(minor) : '';
  return (
    <>
      {hasAmount && (
        <Text
          type={amount.length > LONG_AMOUNT ? 'caption' : 'label'}
          color={best ? colors.successText : undefined}
          style={best && styles.bold}
        >
          {amount}
        </Text>
      )}
      {Boolean(text) && (
        <Text type={hasAmount ? 'meta' : 'label'} color={hasAmount ? colors.neutral600 : undefined}>
          {text}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: -space.x5,
    borderTopWidth: 1,
    borderTopColor: colors.neutral200,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'stretch',
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral200,
  },
  cell: {
    gap: space.x1,
    paddingVertical: space.x2,
    paddingLeft: space.x2,
    paddingRight: space.x1,
    justifyContent: 'center',
    borderRightWidth: 1,
    borderRightColor: colors.neutral200,
  },
  plain: { backgroundColor: colors.white },
  header: { backgroundColor: colors.blue50 },
  heading: { padding: space.x2, backgroundColor: colors.blue100 },
  zebra: { backgroundColor: colors.neutral50 },
  // The cells go by beneath it.
  label: { zIndex: 1, width: LABEL_WIDTH },
  best: { backgroundColor: colors.successSoft },
  bold: { fontFamily: type.cardTitle.fontFamily },
});
