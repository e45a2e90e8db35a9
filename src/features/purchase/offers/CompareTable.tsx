import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { Text } from '@/ui/Text';
import { colors, radius, space, type } from '@/ui/theme';

interface Cell {
  text?: string;
  minor?: number | null;
  best?: boolean;
}

export interface TableRow {
  key: string;
  label: string;
  heading?: boolean;
  cells: readonly Cell[];
}

interface Props {
  /** The first row names the columns. */
  rows: readonly TableRow[];
  columns: number;
  money: (minor: number) => string;
  marks?: readonly { logoUrl?: string | null; name?: string | null }[];
  /** Draws a last row. */
  footer?: (columnWidth: number, labelWidth: number) => ReactNode;
}

const LABEL_WIDTH = 120;

/** What the offers have of the same thing, side by side. */
export function CompareTable({ rows, columns, money, marks, footer }: Props) {
  const { width } = useWindowDimensions();
  const room = (width - 40 - LABEL_WIDTH) / Math.max(1, columns);
  const columnWidth = Math.min(200, Math.max(140, room));

  return (
    <View style={styles.frame}>
      <ScrollView horizontal persistentScrollbar tabIndex={0}>
        <View>
          {rows.map(({ key, label, heading, cells }, index) =>
            heading ? (
              <View
                key={key}
                style={[
                  compareTableStyles.row,
                  styles.heading,
                  { width: LABEL_WIDTH + columns * columnWidth },
                ]}
              >
                <Text type="label" role="heading">
                  {label}
                </Text>
              </View>
            ) : (
              <View
                key={key}
                style={[
                  compareTableStyles.row,
                  index % 2 === 1 && styles.zebra,
                  index === 0 && styles.header,
                ]}
              >
                <View style={[styles.label, { width: LABEL_WIDTH }]}>
                  <Text type="meta" color={colors.neutral700}>
                    {label}
                  </Text>
                </View>
                {cells.map((cell, column) => (
                  <View
                    key={column}
                    style={[compareTableStyles.cell, { width: columnWidth }, cell.best && styles.best]}
                  >
                    {index === 0 && marks?.[column] && <InstitutionMark size={40} {...marks[column]} />}
                    <CellText cell={cell} money={money} />
                  </View>
                ))}
              </View>
            ),
          )}
          {footer?.(columnWidth, LABEL_WIDTH)}
        </View>
      </ScrollView>
    </View>
  );
}

function CellText({ cell: { text, minor, best }, money }: { cell: Cell; money: Props['money'] }) {
  const hasAmount = minor !== undefined && minor !== null;
  return (
    <>
      {hasAmount && (
        <Text type="label" color={best ? colors.successText : undefined} style={best && styles.bold}>
          {money(minor)}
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

/** For rows that a caller adds. */
export const compareTableStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'stretch',
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral200,
  },
  cell: {
    gap: space.x1,
    padding: space.x2,
    justifyContent: 'center',
    borderLeftWidth: 1,
    borderLeftColor: colors.neutral200,
  },
});

const styles = StyleSheet.create({
  frame: {
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.control,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  header: { backgroundColor: colors.blue50 },
  heading: { padding: space.x2, backgroundColor: colors.blue100 },
  zebra: { backgroundColor: colors.neutral50 },
  label: { padding: space.x2, justifyContent: 'center' },
  best: { backgroundColor: colors.successSoft },
  bold: { fontFamily: type.cardTitle.fontFamily },
});
