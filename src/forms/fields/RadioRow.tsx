/*
 * Draws one answer as a pressable row with a radio dot, a label and an optional smaller second
 * line. It keeps no choice of its own: the parent says whether the row is selected and hears of a
 * press through onPress, so the dot changes only when the parent passes a new selected.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { highContrast, useHighContrast } from '@/ui/highContrast';
import { chosenState } from '@/ui/kit/chosenState';
import { FIELD } from '@/ui/kit/field';
import { RadioDot } from '@/ui/kit/RadioDot';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';

interface Props {
  /** The question: a screen reader says it with each answer. */
  question: string;
  label: string;
  /**
   * An empty text counts as none: it is left out of the spoken label and draws no second line.
   */
  subtitle?: string;
  selected: boolean;
  /**
   * Colours the border as a warning, but a selected row shows its blue border instead, because
   * that style comes later in the list.
   */
  failing: boolean;
  onPress: () => void;
  /**
   * Comes last in the list of styles, so it can override the row's own looks.
   */
  style?: StyleProp<ViewStyle>;
}

/** One of a few answers that are all in view. */
export function RadioRow({ question, label, subtitle, selected, failing, onPress, style }: Props) {
  const strongBorder = useHighContrast();
  return (
    <Pressable
      role="radio"
      aria-label={`${question}: ${[label, subtitle].filter(Boolean).join(', ')}`}
      {...chosenState(selected)}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [
        styles.row,
        strongBorder && styles.strongBorder,
        failing && styles.failing,
        selected && styles.selected,
        pressed && styles.pressed,
        style,
      ]}
    >
      <RadioDot selected={selected} />
      <View style={styles.words}>
        <Text style={selected && styles.strong}>{label}</Text>
        {Boolean(subtitle) && (
          <Text type="meta" color={colors.neutral600}>
            {subtitle}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

/**
 * The height is a minimum, so that a row with a second line can grow.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: FIELD.height,
    paddingHorizontal: FIELD.padX,
    paddingVertical: space.x2,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: FIELD.radius,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  strongBorder: { borderColor: highContrast.border, borderWidth: highContrast.borderWidth },
  failing: { borderColor: colors.danger },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  pressed: { opacity: 0.85 },
  words: { flex: 1 },
  strong: { fontFamily: type.label.fontFamily },
});
