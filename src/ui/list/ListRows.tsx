import { Fragment, type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '../kit/Button';
import { RowsCard } from '../kit/RowsCard';
import { space } from '../theme';

/** A screen that scrolls draws all its rows: a long list shows its others on demand. */
const DRAWN_AT_ONCE = 40;

interface Props<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  draw: (row: Row) => ReactElement;
  /** Each row is a card of its own. */
  apart: boolean;
}

export function ListRows<Row>({ rows, keyOf, draw, apart }: Props<Row>) {
  const { t } = useTranslation();
  const [limit, setLimit] = useState(DRAWN_AT_ONCE);
  const drawn = rows.slice(0, limit).map((row) => <Fragment key={keyOf(row)}>{draw(row)}</Fragment>);
  return (
    <View style={styles.list}>
      {apart ? drawn : <RowsCard>{drawn}</RowsCard>}
      {rows.length > limit && (
        <Button variant="secondary" label={t('loadMore')} onPress={() => setLimit(limit + DRAWN_AT_ONCE)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: space.x3 } });
