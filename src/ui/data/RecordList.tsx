import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { END_ROOM, space } from '../theme';
import { useListState } from './useListState';

interface Props<Row> {
  /** The list comes back to where it was left under this name. */
  listKey: string;
  rows: readonly Row[];
  /** Like `renderRow`, best a function outside the component. */
  keyOf: (row: Row) => string;
  renderRow: ListRenderItem<Row>;
  /** These scroll with the rows. */
  header?: ReactElement;
  footer?: ReactElement;
  /** Stands in place of the rows when there is none. */
  empty?: ReactElement;
  refreshing?: boolean;
  onRefresh?: () => unknown;
  /** On every return to the screen. */
  onReturn?: () => void;
}

/** A screen's long list, in a `<Screen scroll={false}>`. */
export function RecordList<Row>({
  listKey,
  rows,
  keyOf,
  renderRow,
  header,
  footer,
  empty,
  refreshing = false,
  onRefresh,
  onReturn,
}: Props<Row>) {
  return (
    <FlashList
      {...useListState(listKey, onReturn)}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={header && <View style={styles.header}>{header}</View>}
      ListEmptyComponent={empty}
      ListFooterComponent={<View style={styles.footer}>{footer}</View>}
      refreshing={refreshing}
      onRefresh={onRefresh && (() => void onRefresh())}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={styles.list}
      contentContainerStyle={styles.content}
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
  footer: { paddingTop: space.x6, paddingBottom: END_ROOM },
});
