import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';

/** A word that sorts something, without a state or a press. */
export function Tag({ label }: { label: string }) {
  return (
    <View style={styles.tag}>
      <Text type="caption" color={colors.neutral700}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: space.x2,
    paddingVertical: space.x1,
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.pill,
  },
});
