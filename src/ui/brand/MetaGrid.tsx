/*
 * Lays out labelled values in one, two or three columns, choosing the largest allowed number in
 * which the words stay whole. The grid's width comes from onLayout, and the system's font scale
 * joins it in the test of each candidate. With three columns the icon stands above the words,
 * otherwise before them. The same column count then sets the text's growth limit, the cell width
 * and the ruled lines, so these must all be drawn from one value.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useFontScale } from '../fontScale';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Text } from '../Text';
import { colors, space, type } from '../theme';
import { wordsFit } from '../wordsFit';

export interface MetaItem {
  icon: IconName;
  label: string;
  value: string;
  tone?: 'danger' | 'warning';
}

interface Props {
  items: readonly MetaItem[];
  /** At most; fewer where a word would break. */
  columns?: number;
}

/**
 * A warning colours just the value; its icon stays as in a plain cell. Danger colours both.
 */
const tones = {
  plain: { value: colors.navy950, icon: colors.navy800 },
  danger: { value: colors.dangerText, icon: colors.danger },
  warning: { value: colors.gold600, icon: colors.navy800 },
};

// A policy number, say. It would break anywhere.
const LONG_WORD = /\S{13}/;

/** What a cell needs beside its words: the ruled edge, and the icon where it stands before them. */
const STACKED_EDGES = space.x3;
/**
 * The padding on both sides, the icon of 20, and the gap between icon and words. It must change
 * together with `cell`, `beside` and the icon's size.
 */
const BESIDE_EDGES = 2 * space.x2 + 20 + space.x2;

// An amount that grows further would break in the middle of its digits.
const scaleOf = (columns: number) => (columns === 3 ? 1.1 : 1.4);

/** Small values with their labels, ruled like a table. */
export function MetaGrid({ items, columns: most = items.length % 3 === 0 ? 3 : 2 }: Props) {
  const window = useWindowDimensions();
  // A first estimate, so that the first render already has a likely column count: the window less
  // `x5` and `x4` on either side. The real width replaces it after layout, also when the window
  // changes later.
  const [width, setWidth] = useState(window.width - 2 * (space.x5 + space.x4));
  const fontScale = useFontScale();
  // Tests whether the words of all items fit into a cell. A font scale of 1.3 is capped at 1.1 in
  // three columns, so a value of 15 is measured at 16.5, but at 19.5 in two. A value with 13
  // characters in one piece is measured at 12 instead of 15, as it is drawn smaller. The label is
  // measured at the value's size too.
  const fits = (count: number) => {
    const room = width / count - (count === 3 ? STACKED_EDGES : BESIDE_EDGES);
    return items.every(({ label, value }) => {
      const size = LONG_WORD.test(value) ? styles.longWord.fontSize : styles.value.fontSize;
      return wordsFit([label, value], size * Math.min(scaleOf(count), fontScale), room);
    });
  };
  // Six items try three columns, then two. Nine items try three and then go straight to one, since
  // two columns would leave the last cell alone in its row.
  const even = most === 3 && items.length % 2 === 0 ? [most, 2] : [most];
  // One column is the last resort and is not tested, so a very long word may still break there.
  const columns = even.find(fits) ?? 1;
  const stacked = columns === 3;
  const scale = scaleOf(columns);
  // The index at which the last row begins. Six items in three columns give floor(5 / 3) * 3 = 3,
  // so cells 3, 4 and 5 lose their bottom padding; five items in two columns give 4.
  const lastRow = Math.floor((items.length - 1) / columns) * columns;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.grid}>
      {items.map((item, index) => {
        const tone = tones[item.tone ?? 'plain'];
        return (
          <View
            key={index}
            style={[
              styles.cell,
              { width: `${100 / columns}%` },
              stacked ? styles.stacked : styles.beside,
              index % columns === 0 ? styles.first : styles.ruledLeft,
              index >= columns && styles.ruledTop,
              index >= lastRow && styles.last,
            ]}
          >
            <Icon name={item.icon} size={stacked ? 18 : 20} color={tone.icon} />
            <View style={stacked ? undefined : styles.texts}>
              <Text
                type="meta"
                color={colors.neutral600}
                numberOfLines={2}
                maxFontSizeMultiplier={scale}
                style={stacked && styles.stackedLabel}
              >
                {item.label}
              </Text>
              <Text
                type="label"
                maxFontSizeMultiplier={scale}
                color={tone.value}
                style={[!stacked && styles.value, LONG_WORD.test(item.value) && styles.longWord]}
              >
                {item.value}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The order in the cell's style array counts: `first` and `last` remove padding that `cell` set,
 * so that the words start at the grid's left edge and no space is left at its end. The line above
 * the first row belongs to the grid, and `ruledTop` adds those of later rows.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', borderTopWidth: 1, borderTopColor: colors.neutral200 },
  cell: { paddingVertical: space.x3, paddingHorizontal: space.x2 },
  stacked: { gap: space.x1, paddingRight: space.x1 },
  beside: { flexDirection: 'row', gap: space.x2 },
  first: { paddingLeft: 0 },
  ruledLeft: { borderLeftWidth: 1, borderLeftColor: colors.neutral200 },
  ruledTop: { borderTopWidth: 1, borderTopColor: colors.neutral200 },
  last: { paddingBottom: 0 },
  texts: { flex: 1 },
  stackedLabel: { fontSize: 12, lineHeight: 16 },
  value: { fontFamily: type.label.fontFamily, fontSize: 15, lineHeight: 20 },
  longWord: { fontSize: 12 },
});
