import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

/** The total at the foot of a price. */
export function TotalBand({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.band}>
      <Text type="cardTitle" color={colors.navy900} style={styles.label}>
        {label}
      </Text>
      <Text type="sectionTitle" color={colors.navy900} style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.x3,
    padding: space.x4,
    borderRadius: radius.card,
    backgroundColor: colors.blue100,
  },
  label: { flexShrink: 1 },
  // Under a long label it stays at the right edge.
  value: { flexShrink: 0, marginLeft: 'auto', fontVariant: ['tabular-nums'] },
});
