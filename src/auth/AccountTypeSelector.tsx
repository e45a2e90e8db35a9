/*
 * Draws a row of equally wide pills, one for each option, and fills the one whose key equals the
 * value. It keeps no state: a press hands the key to the parent, and the fill moves when the
 * parent passes that key back as the value. The generic Key ties options, value and callback
 * together, so a parent with a union of keys gets the same union in its callback.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { authColors, authIcon, authRadius, space } from '@/ui/theme';

interface Props<Key extends string> {
  options: readonly { readonly key: Key; readonly label: string; readonly icon: IconName }[];
  value: Key;
  /**
   * Also called when the selected pill is pressed again, with the key it already has.
   */
  onChange: (key: Key) => void;
}

export function AccountTypeSelector<Key extends string>({ options, value, onChange }: Props<Key>) {
  return (
    <View role="tablist" style={styles.row}>
      {options.map(({ key, label, icon }) => {
        // A value that matches no option leaves all the pills unfilled.
        const selected = key === value;
        const color = selected ? authColors.white : authColors.navy900;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-label={label}
            aria-selected={selected}
            onPress={() => onChange(key)}
            android_ripple={ripple(selected)}
            style={[styles.pill, selected && styles.selected]}
          >
            <Icon name={icon} size={authIcon.normal} strokeWidth={authIcon.strokeWidth} color={color} />
            <Text type="caption" color={color} maxFontSizeMultiplier={1.3} style={styles.label}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    padding: space.x1,
    borderRadius: authRadius.lg,
    backgroundColor: authColors.white,
  },
  pill: {
    flex: 1,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x1,
    paddingHorizontal: 2,
    borderRadius: authRadius.md,
    overflow: 'hidden',
  },
  selected: { backgroundColor: authColors.blue500 },
  label: { textAlign: 'center' },
});
