import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rows } from '../kit/Rows';
import { colors, END_ROOM, radius, space } from '../theme';
import { KEYBOARD_WHEN_DRAGGED } from '../whenDragged';
import { useHeldHeight } from './useHeldHeight';
import { useListState } from './useListState';

interface Props<Row> {
  /** The list comes back to where it was left under this name. Without one it opens at its top. */
  listKey?: string;
  rows: readonly Row[];
  /** What is searched and chosen: the answer to another question does not move to a row of the former one. */
  question?: unknown;
  /** Like `renderRow`, best a function outside the component. */
  keyOf: (row: Row) => string;
  renderRow: ListRenderItem<Row>;
  /** The rows look like one card; otherwise each stands apart. */
  joined?: boolean;
  /** These scroll with the rows. */
  header?: ReactElement;
  footer?: ReactElement;
  /** Stands in place of the rows when there is none. */
  empty?: ReactElement;
  refreshing?: boolean;
  onRefresh?: () => unknown;
  /** On every return to the screen. */
  onReturn?: () => void;
  /** Shortly before the last row comes in sight. */
  onEndReached?: () => unknown;
}

/** A screen's long list, in a `<Screen scroll={false}>`. */
export function RecordList<Row>({
  listKey,
  rows,
  question,
  keyOf,
  renderRow,
  joined = false,
  header,
  footer,
  empty,
  refreshing = false,
  onRefresh,
  onReturn,
  onEndReached,
}: Props<Row>) {
  const asked = JSON.stringify(question) ?? '';
  const { onContentSizeChange, ...place } = useListState(listKey, onReturn);
  const { minHeight, measure } = useHeldHeight();
  return (
    <FlashList
      {...place}
      onContentSizeChange={(width, height) => {
        measure?.(height);
        onContentSizeChange(width, height);
      }}
      data={rows}
      keyExtractor={(row) => asked + keyOf(row)}
      renderItem={
        joined
          ? (info) => (
              <View
                style={[
                  styles.joined,
                  info.index === 0 && styles.first,
                  info.index === rows.length - 1 && styles.last,
                ]}
              >
                {info.index === rows.length - 1 ? <Rows>{renderRow(info)}</Rows> : renderRow(info)}
              </View>
            )
          : renderRow
      }
      ItemSeparatorComponent={joined ? undefined : Gap}
      ListHeaderComponent={header && <View style={styles.header}>{header}</View>}
      ListEmptyComponent={empty}
      ListFooterComponent={<View style={styles.footer}>{footer}</View>}
      refreshing={refreshing}
      onRefresh={onRefresh && (() => void onRefresh())}
      onEndReached={onEndReached && (() => void onEndReached())}
      onEndReachedThreshold={0.4}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={KEYBOARD_WHEN_DRAGGED}
      style={styles.list}
      contentContainerStyle={[styles.content, { minHeight }]}
    />
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  // To the edges of the screen: what stands out of the content column is not cut off.
  list: { marginHorizontal: -space.x5 },
  content: { paddingHorizontal: space.x5 },
  header: { gap: space.x4, paddingBottom: space.x4 },
  gap: { height: space.x3 },
  joined: {
    paddingHorizontal: space.x4,
    backgroundColor: colors.white,
    borderColor: colors.neutral200,
    borderLeftWidth: 1,
    borderRightWidth: 1,
  },
  first: { borderTopWidth: 1, borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  last: { borderBottomWidth: 1, borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  footer: { gap: space.x4, paddingTop: space.x6, paddingBottom: END_ROOM },
});
