/*
 * Shows the records of a module as a list of cards, each with its columns as captions above their
 * values. The shape of the records is declared here and shared with the table for wide windows, so
 * a change to it touches both.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { RecordList } from '@/ui/data/RecordList';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { cellText } from './cellText';

export interface ModuleRecords {
  name: string;
  /**
   * Serve as keys into each row, as captions and as React keys, so they must differ from each
   * other.
   */
  columns: readonly string[];
  rows: readonly Readonly<Record<string, unknown>>[];
  header: ReactElement;
}

/** One card for each record, for narrow windows. */
export function ModuleCards({ name, columns, rows, header }: ModuleRecords) {
  const { language } = useTranslation();
  // Records need have no identifier of their own, so the position serves as one. It holds only as
  // long as the order does.
  const numbered = rows.map((cells, index) => ({ id: String(index), cells }));
  return (
    <Screen scroll={false}>
      <RecordList
        listKey={`workspace.${name}`}
        rows={numbered}
        keyOf={({ id }) => id}
        header={header}
        renderRow={({ item }) => (
          <Card>
            {columns.map((column) => (
              <View key={column}>
                <Text type="caption" color={colors.neutral600}>
                  {column}
                </Text>
                <Text>{cellText(item.cells[column], language)}</Text>
              </View>
            ))}
          </Card>
        )}
      />
    </Screen>
  );
}
