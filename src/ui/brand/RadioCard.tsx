import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { chosenState } from '../kit/chosenState';
import type { IconName } from '../kit/iconPaths';
import { RadioDot } from '../kit/RadioDot';
import { ripple } from '../kit/ripple';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { TintedIcon } from './TintedIcon';

interface Props {
  selected?: boolean;
  onPress?: () => void;
  icon?: IconName;
  tint?: BrandTint;
  title: string;
  subtitle?: string;
  right?: ReactNode;
  /** A button of its own beside the choice. */
  aside?: ReactNode;
  children?: ReactNode;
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
  right,
  aside,
  children,
  style,
}: Props) {
  const card = (
    <Pressable
      role="radio"
      aria-label={subtitle ? `${title}. ${subtitle}` : title}
      {...chosenState(selected)}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [
        styles.card,
        selected && styles.selected,
        pressed && styles.pressed,
        Boolean(aside) && styles.besideButton,
        style,
      ]}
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
      <RadioDot selected={selected} />
    </Pressable>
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
  pressed: { opacity: 0.85 },
  besideButton: { paddingRight: space.x4 + 36 + space.x2 },
  aside: { position: 'absolute', right: space.x3, top: 0, bottom: 0, justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 17, lineHeight: 22 },
});
