/*
 * A button with an icon and a label side by side, plain or filled. Both `loading` and `disabled`
 * stop the press, the ripple and the pressed look, but only `disabled` fades the tile and switches
 * off the `Pressable`.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { ripple } from '../kit/ripple';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';

interface Props {
  icon: IconName;
  label: string;
  onPress?: () => void;
  /**
   * Announced as busy; the tile looks the same as before.
   */
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  filled?: boolean;
}

export function ActionTile({
  icon,
  label,
  onPress,
  loading = false,
  disabled = false,
  style,
  filled = false,
}: Props) {
  // The `Pressable` still takes touches while loading, so `onPress` has to ask this itself, or a
  // second tap would start the action again.
  const idle = loading || disabled;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={loading}
      disabled={disabled}
      onPress={() => !idle && onPress?.()}
      android_ripple={idle ? undefined : ripple(filled)}
      style={({ pressed }) => [
        styles.tile,
        filled && styles.filled,
        pressed && !idle && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      <Icon name={icon} size={22} color={filled ? colors.white : colors.blue600} />
      <Text type="label" color={filled ? colors.white : colors.navy950} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * The tile shares its row equally with others like it and grows beyond 64 when a label wraps. The
 * hidden overflow keeps the ripple within the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x2,
    minHeight: 64,
    paddingHorizontal: space.x3,
    paddingVertical: space.x2,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  filled: { backgroundColor: colors.blue600, borderColor: colors.blue600 },
  pressed: { opacity: 0.85 },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, textAlign: 'center' },
});
