/*
 * Shows the records of a module as a table that scrolls both ways. The outer view moves sideways
 * and holds the vertical list, so the heading and the rows move sideways together. The heading is
 * the list's own header, which is index 0 and therefore what the sticky index keeps in sight while
 * the rows scroll beneath it. The page itself must not scroll, since the list does.
 */
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { cellText } from './cellText';
import type { ModuleRecords } from './ModuleCards';

/** All records under each other, for wide windows. */
export function ModuleTable({ columns, rows, header }: ModuleRecords) {
  const { t, language } = useTranslation();
  return (
    <Screen scroll={false} style={styles.page}>
      {header}
      <View style={styles.hint}>
        <Icon name="arrow-left-right" size={16} color={colors.neutral600} />
        <Text type="meta" color={colors.neutral600}>
          {t('wsScrollHint')}
        </Text>
      </View>
      <ScrollView horizontal style={styles.fill}>
        <FlatList
          data={rows}
          keyExtractor={(_, index) => String(index)}
          stickyHeaderIndices={[0]}
          ListHeaderComponent={
            <View style={[styles.row, styles.head]}>
              {columns.map((column) => (
                <Text key={column} type="label" style={styles.cell}>
                  {column}
                </Text>
              ))}
            </View>
          }
          renderItem={({ item }) => (
            <View style={styles.row}>
              {columns.map((column) => (
                <Text key={column} style={styles.cell}>
                  {cellText(item[column], language)}
                </Text>
              ))}
            </View>
          )}
        />
      </ScrollView>
    </Screen>
  );
}

/**
 * Heading and rows share the row and cell styles, and the fixed width is what keeps the columns
 * aligned: four columns are 600 wide, whatever they contain. The head's background hides the rows
 * that pass under it.
 */
const styles = StyleSheet.create({
  page: { gap: space.x4 },
  fill: { flex: 1 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.neutral200 },
  head: { backgroundColor: colors.neutral100 },
  cell: { width: 150, padding: space.x3 },
});
