/*
 * Draws a pill that can be selected, with an optional count in a bubble. It holds no state: the
 * caller passes `selected` and changes it in `onPress`. Selection shows as a blue ground, a check
 * mark and inverted bubble colours, and `chosen` puts it into the accessibility props that fit the
 * role.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { highContrast, useHighContrast } from '../highContrast';
import { Text } from '../Text';
import { colors, radius, space, type } from '../theme';
import { chosenState, pressedState } from './chosenState';
import { Icon } from './Icon';
import { ripple } from './ripple';

interface Props {
  label: string;
  selected?: boolean;
  onPress?: () => void;
  /** "tab" for the chips of an exclusive row. */
  role?: 'button' | 'tab' | 'radio' | 'checkbox';
  count?: number | string | null;
  /**
   * Ground of the bubble while the chip is not selected. The digits on it are white, so the tone
   * must be dark enough to read them.
   */
  countTone?: string;
}

export function Chip({ label, selected = false, onPress, role = 'button', count, countTone }: Props) {
  const strongBorder = useHighContrast();
  // A selected chip ignores `countTone`: its bubble turns white with blue digits, to stand out
  // from the blue ground.
  const bubble = selected ? colors.white : (countTone ?? colors.neutral500);

  // `selected` follows `strongBorder`, so under high contrast a selected chip keeps its blue
  // border colour but takes the width of 2. A count of 0 is shown; only null or undefined hides
  // the bubble.
  return (
    <Pressable
      role={role}
      {...chosen(role, selected)}
      onPress={onPress}
      hitSlop={4}
      android_ripple={ripple(selected)}
      style={({ pressed }) => [
        styles.chip,
        strongBorder && styles.strongBorder,
        selected && styles.selected,
        pressed && styles.pressed,
      ]}
    >
      {selected && (
        <View style={styles.check}>
          <Icon name="check" size={16} color={colors.white} />
        </View>
      )}
      <Text
        type="label"
        color={selected ? colors.white : colors.neutral700}
        maxFontSizeMultiplier={1.6}
        style={styles.label}
      >
        {label}
      </Text>
      {count != null && (
        <View style={[styles.bubble, { backgroundColor: bubble }]}>
          <Text
            color={selected ? colors.blue700 : colors.white}
            maxFontSizeMultiplier={1.6}
            style={styles.count}
          >
            {count}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

/** The phone announces "selected"; a browser has a word of its own for each role. */
function chosen(role: Props['role'], selected: boolean): object {
  // A tab is selected and a button is pressed; radio and checkbox fall through to `chosenState`.
  // `Chip` fills in `button` when no role is given, so an undefined role does not arrive here.
  if (role === 'tab') return { 'aria-selected': selected };
  if (role === 'button') return pressedState(selected);
  return chosenState(selected);
}

/**
 * The chip grows no wider than its parent: a long label gives way, while the check mark keeps its
 * size.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: 48,
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: radius.pill,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  strongBorder: { borderColor: highContrast.border, borderWidth: highContrast.borderWidth },
  selected: { backgroundColor: colors.blue600, borderColor: colors.blue600 },
  pressed: { opacity: 0.82 },
  check: { flexShrink: 0, marginRight: space.x1 },
  label: { flexShrink: 1 },
  bubble: {
    minWidth: 22,
    minHeight: 22,
    marginLeft: space.x2,
    paddingHorizontal: space.x1,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontFamily: type.caption.fontFamily, fontSize: 12, lineHeight: 16 },
});
