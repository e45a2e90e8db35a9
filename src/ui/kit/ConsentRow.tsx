import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { FieldNote } from './FieldNote';
import { Icon } from './Icon';

interface Props {
  checked: boolean;
  onPress: () => void;
  label: string;
  /** Goes on after the label, such as links to the terms, which take their presses themselves. */
  trailing?: ReactNode;
  disabled?: boolean;
  error?: string;
}

export function ConsentRow({ checked, onPress, label, trailing, disabled = false, error }: Props) {
  return (
    // The words can be tapped too; a screen reader finds the box and the links, each by itself.
    <Pressable accessible={false} tabIndex={-1} disabled={disabled} onPress={onPress} style={styles.row}>
      <Pressable
        role="checkbox"
        aria-label={label}
        aria-checked={checked}
        disabled={disabled}
        onPress={onPress}
        hitSlop={8}
        style={[styles.box, disabled && styles.disabled]}
      >
        <Icon
          name={checked ? 'square-check-big' : 'square'}
          size={24}
          color={checked ? colors.blue600 : colors.neutral500}
        />
      </Pressable>
      <View style={styles.words}>
        <Text>
          {label}
          {trailing}
        </Text>
        <FieldNote error={error} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.x2 },
  box: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.48 },
  words: { flex: 1, paddingTop: space.x1 },
});
