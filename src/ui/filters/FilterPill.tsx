import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { ripple } from '../kit/ripple';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';

interface Props {
  label: string;
  icon?: IconName;
  highlighted?: boolean;
  onPress?: () => void;
  onRemove?: () => void;
  removeLabel?: string;
}

export function FilterPill({ label, icon, highlighted = false, onPress, onRemove, removeLabel }: Props) {
  const color = highlighted ? colors.blue700 : colors.neutral700;
  return (
    <View style={[styles.pill, highlighted && styles.highlighted]}>
      <Pressable
        role="button"
        aria-label={label}
        disabled={!onPress}
        onPress={onPress}
        android_ripple={ripple()}
        style={({ pressed }) => [styles.main, !onRemove && styles.alone, pressed && styles.pressed]}
      >
        {icon && <Icon name={icon} size={14} color={color} />}
        <Text type="meta" color={color} numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </Pressable>
      {onRemove && (
        <Pressable
          role="button"
          aria-label={removeLabel || label}
          hitSlop={6}
          onPress={onRemove}
          style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        >
          <Icon name="x" size={14} color={color} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'stretch',
    maxWidth: '100%',
    minHeight: 36,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.pill,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  highlighted: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  main: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.x1, paddingLeft: space.x3 },
  alone: { paddingRight: space.x3 },
  label: { flexShrink: 1 },
  remove: { justifyContent: 'center', paddingLeft: space.x2, paddingRight: space.x3 },
  pressed: { opacity: 0.82 },
});
