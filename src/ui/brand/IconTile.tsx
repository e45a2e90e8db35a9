/*
 * Draws a pressable tile with an icon above a centred label, coloured by its tint. The normal and
 * the small form differ in type size, side padding and least width.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { radius, space } from '../theme';
import { tints } from './tints';

interface Props {
  icon: IconName;
  label: string;
  /**
   * One tint gives three colours: the background, the icon and the label, which has a `text`
   * colour of its own.
   */
  tint?: BrandTint;
  onPress?: () => void;
  disabled?: boolean;
  /** For four in a row on a phone. */
  small?: boolean;
  /**
   * Applied last, so it overrides the tile's own styles, the tint's background and the faded look
   * of a disabled tile among them.
   */
  style?: StyleProp<ViewStyle>;
}

/** A tinted tile of a grid of actions. */
export function IconTile({
  icon,
  label,
  tint = 'blue',
  onPress,
  disabled = false,
  small = false,
  style,
}: Props) {
  const { bg, fg, text } = tints[tint];
  // A small tile has little width to spare, so its label grows to 1.1 times at most. For a normal
  // tile the limit is left undefined, and Text decides.
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.tile,
        small ? styles.small : styles.whole,
        { backgroundColor: bg },
        disabled && styles.disabled,
        style,
      ]}
    >
      <Icon name={icon} size={28} color={fg} />
      <Text
        type={small ? 'caption' : 'label'}
        maxFontSizeMultiplier={small ? 1.1 : undefined}
        color={text}
        style={styles.label}
      >
        {label}
      </Text>
    </Press>
  );
}

/**
 * `flex: 1` shares the row's width among the tiles. `small` sets no least width and cuts the side
 * padding to 2, which wins over the general `padding`, so that four can stand side by side.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minHeight: 104,
    padding: space.x2,
    gap: space.x2,
    borderRadius: radius.feature,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  small: { paddingHorizontal: 2 },
  // For a long word in one piece; a row that wraps then holds fewer.
  whole: { minWidth: 100 },
  disabled: { opacity: 0.5 },
  label: { textAlign: 'center' },
});
