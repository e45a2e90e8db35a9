/*
 * Frames content as a white card, and hands any press or link to `Press`. The same component
 * serves plain and pressable cards; `onPress` or `to` makes the difference.
 */
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, radius, space } from '../theme';
import { Press } from './Press';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Marks a card out with a gold top edge, a shadow, rounder corners and wider padding.
   */
  feature?: boolean;
  onPress?: () => unknown;
  /** Where a press leads, in place of `onPress`. */
  to?: Href;
  /** Read for a pressable card only; a plain one is read child by child. */
  accessibilityLabel?: string;
}

export function Card({ children, style, feature = false, onPress, to, accessibilityLabel }: Props) {
  // Decides on the clipping style alone; `Press` receives both props and acts on them itself.
  const canPress = onPress ?? to;
  return (
    <Press
      label={accessibilityLabel}
      to={to}
      onPress={onPress}
      style={[styles.card, feature && styles.feature, canPress && styles.pressable, style]}
      pressedStyle={styles.pressed}
    >
      {children}
    </Press>
  );
}

/**
 * `feature` comes after `card` in the list, so its radius and padding replace the plain ones; the
 * caller's style comes after both.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
    padding: space.x4,
    gap: space.x3,
  },
  feature: {
    borderRadius: radius.feature,
    padding: space.x5,
    borderTopWidth: 3,
    borderTopColor: colors.gold500,
    shadowColor: colors.navy950,
    shadowOpacity: 0.06,
    shadowRadius: 12,
    shadowOffset: { width: 0, height: 4 },
    elevation: 2,
  },
  // Keeps the ripple inside the corners.
  pressable: { overflow: 'hidden' },
  pressed: { borderColor: colors.neutral300 },
});
