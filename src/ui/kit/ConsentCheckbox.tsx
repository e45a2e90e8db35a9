import { Pressable, StyleSheet, View } from 'react-native';
import { highContrast, useHighContrast } from '../highContrast';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { Icon } from './Icon';

interface Props {
  checked: boolean;
  onChange: (checked: boolean) => void;
  label: string;
}

export function ConsentCheckbox({ checked, onChange, label }: Props) {
  const strongBorder = useHighContrast();
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      onPress={() => onChange(!checked)}
      style={styles.row}
    >
      <View style={[styles.box, strongBorder && styles.strongBorder, checked && styles.checked]}>
        {checked && <Icon name="check" size={16} strokeWidth={3} color={colors.white} />}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 48 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.neutral400,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  strongBorder: { borderColor: highContrast.border },
  checked: { borderColor: colors.blue600, backgroundColor: colors.blue600 },
  label: { flex: 1 },
});
