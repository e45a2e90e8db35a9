import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { colors, radius, space, type } from '../theme';

interface Props {
  count: number;
  /** The highest number that is written out. */
  most?: number;
  color?: string;
}

/** How many wait, on the upper right corner of what leads to them; nothing for none. */
export function CountBadge({ count, most = 9, color = colors.danger }: Props) {
  if (count <= 0) return null;
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Text color={colors.white} maxFontSizeMultiplier={1} style={styles.count}>
        {count > most ? `${most}+` : count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -space.x1,
    right: -space.x1,
    minWidth: 20,
    height: 20,
    paddingHorizontal: space.x1,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { ...type.eyebrow, letterSpacing: 0 },
});
