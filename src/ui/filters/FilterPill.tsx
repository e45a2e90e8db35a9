/*
 * Draws a rounded label that can be pressed, removed, both or neither. Label and cross are two
 * Press elements side by side, not one inside the other, so a tap on the cross doesn't count as a
 * press on the label.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';

interface Props {
  label: string;
  icon?: IconName;
  highlighted?: boolean;
  onPress?: () => void;
  onRemove?: () => void;
  /**
   * Names the cross for screen readers. Without it the cross takes the pill's own label, and the
   * two can't be told apart by name.
   */
  removeLabel?: string;
}

export function FilterPill({ label, icon, highlighted = false, onPress, onRemove, removeLabel }: Props) {
  const color = highlighted ? colors.blue700 : colors.neutral700;
  // The space at the right end comes from the cross where there is one, otherwise from the alone
  // style; without that, a plain label would touch the border.
  return (
    <View style={[styles.pill, highlighted && styles.highlighted]}>
      <Press
        label={label}
        disabled={!onPress}
        onPress={onPress}
        style={[styles.main, !onRemove && styles.alone]}
      >
        {icon && <Icon name={icon} size={14} color={color} />}
        <Text type="meta" color={color} numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </Press>
      {onRemove && (
        <Press label={removeLabel || label} hitSlop={6} onPress={onRemove} style={styles.remove}>
          <Icon name="x" size={14} color={color} />
        </Press>
      )}
    </View>
  );
}

/**
 * Both main and label may shrink, so a long text is cut to one line.
 */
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
});
