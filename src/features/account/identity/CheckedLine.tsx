import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** Something that the person has given, and whether it has been checked. */
export function CheckedLine({ done, text }: { done: boolean; text: string }) {
  return (
    <View style={styles.line}>
      <Icon name="circle-check" size={20} color={done ? colors.success : colors.neutral400} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  text: { flex: 1 },
});
