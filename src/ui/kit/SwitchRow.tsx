/*
 * Draws an icon, texts and a switch mark as one pressable switch. It holds no state: a press hands
 * the opposite of `on` to `onChange`, and the mark moves only once the caller passes the new `on`
 * back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { TintedIcon } from '../brand/TintedIcon';
import { Text } from '../Text';
import { colors, space } from '../theme';
import type { IconName } from './iconPaths';
import { ripple } from './ripple';
import { SwitchMark } from './SwitchMark';

interface Props {
  label: string;
  /**
   * Shown under the label and also given as the accessibility hint; an empty one draws no text.
   */
  body?: string;
  icon?: IconName;
  /**
   * Goes to the icon alone, so it changes nothing without `icon`.
   */
  tint?: BrandTint;
  on: boolean;
  /**
   * Gets the wanted state: `true` when the row is pressed while `on` is false.
   */
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** One thing to switch on or off; the whole row takes the press. */
export function SwitchRow({ label, body, icon, tint, on, onChange, disabled = false }: Props) {
  return (
    <Pressable
      role="switch"
      aria-label={label}
      accessibilityHint={body}
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onChange(!on)}
      android_ripple={ripple()}
      style={styles.row}
    >
      {icon && <TintedIcon icon={icon} tint={tint} size={40} />}
      <View style={styles.texts}>
        <Text type="label" color={disabled ? colors.neutral600 : undefined}>
          {label}
        </Text>
        {Boolean(body) && (
          <Text type="meta" color={colors.neutral600}>
            {body}
          </Text>
        )}
      </View>
      <SwitchMark on={on} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 56 },
  texts: { flex: 1, gap: space.x1 },
});
