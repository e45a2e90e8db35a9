/*
 * Shows an option as a card with the role of a radio button, with an optional icon, texts, extra
 * content and a dot. It holds no choice itself: the parent passes `selected` and changes it in
 * `onPress`. Without `aside` the card is returned as it is; with it, the card and the extra button
 * become siblings in a wrapping view, the button lying over the card's right edge.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { chosenState } from '../kit/chosenState';
import type { IconName } from '../kit/iconPaths';
import { Press } from '../kit/Press';
import { RadioDot } from '../kit/RadioDot';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { TintedIcon } from './TintedIcon';

interface Props {
  selected?: boolean;
  /** Without it the card is no choice and only shows what was chosen. */
  onPress?: () => void;
  icon?: IconName;
  tint?: BrandTint;
  title: string;
  /**
   * Joined to the title for the default label: 'Basic' and 'Monthly' are read as 'Basic. Monthly'.
   * An absent subtitle leaves no stray full stop.
   */
  subtitle?: string;
  /** In place of title and subtitle for screen readers. */
  label?: string;
  /**
   * Stands inside the pressable card, before the dot. Something with a press of its own belongs in
   * `aside`.
   */
  right?: ReactNode;
  /** A button of its own beside the choice. */
  aside?: ReactNode;
  children?: ReactNode;
  /**
   * Goes to the card, even when `aside` adds a view around it, so a `flex` given here does not
   * stretch that outer view.
   */
  style?: StyleProp<ViewStyle>;
}

/** One choice out of several. */
export function RadioCard({
  selected = false,
  onPress,
  icon,
  tint = 'blue',
  title,
  subtitle,
  label = [title, subtitle].filter(Boolean).join('. '),
  right,
  aside,
  children,
  style,
}: Props) {
  const card = (
    <Press
      role="radio"
      label={label}
      {...chosenState(selected)}
      onPress={onPress}
      style={[styles.card, selected && styles.selected, Boolean(aside) && styles.besideButton, style]}
    >
      {icon && <TintedIcon icon={icon} tint={tint} size={48} />}
      <View style={styles.texts}>
        <Text type="cardTitle" style={styles.title}>
          {title}
        </Text>
        {Boolean(subtitle) && (
          <Text type="meta" color={colors.neutral600}>
            {subtitle}
          </Text>
        )}
        {children}
      </View>
      {right && <View>{right}</View>}
      {onPress && <RadioDot selected={selected} />}
    </Press>
  );
  // A button inside the choice would be out of a screen reader's reach.
  return aside ? (
    <View>
      {card}
      <View style={styles.aside}>{aside}</View>
    </View>
  ) : (
    card
  );
}

/**
 * The border is 1.5 wide whether selected or not, so choosing a card changes colours without
 * moving its content. `aside` is absolute and takes no room in the layout; `besideButton` keeps
 * the right edge free for it, or the texts and the dot would run under the button. Top and bottom
 * at 0 let it centre itself at any card height.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    backgroundColor: colors.white,
    borderWidth: 1.5,
    borderColor: colors.neutral200,
    borderRadius: radius.feature,
    overflow: 'hidden',
  },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  besideButton: { paddingRight: space.x4 + 36 + space.x2 },
  aside: { position: 'absolute', right: space.x3, top: 0, bottom: 0, justifyContent: 'center' },
  texts: { flex: 1, gap: space.x1 },
  title: { fontSize: 17, lineHeight: 22 },
});
