/*
 * Draws a tick box and its words as one pressable checkbox. It holds no state: a press hands the
 * opposite of `checked` to `onChange`, and the tick moves only once the parent passes the new
 * value.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '../Text';
import { space } from '../theme';
import { TickBox } from './TickBox';

interface Props {
  checked: boolean;
  onChange: (checked: boolean) => void;
  label: string;
}

export function ConsentCheckbox({ checked, onChange, label }: Props) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      onPress={() => onChange(!checked)}
      style={styles.row}
    >
      <TickBox checked={checked} />
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

/**
 * The box stays level with the first line when a long label wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.x3, paddingVertical: space.x3 },
  label: { flex: 1 },
});
