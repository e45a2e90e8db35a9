/*
 * Draws one filter option as a pressable chip that acts as a radio button or a checkbox, depending
 * on its section. It keeps no selection state: `chosen` comes in, a press goes out through
 * `onPress`, and the parent decides what the press means. The chosen look is given by colours and
 * a check mark together.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { InstitutionMark } from '../art/InstitutionMark';
import { highContrast, useHighContrast } from '../highContrast';
import { chosenState } from '../kit/chosenState';
import { Icon } from '../kit/Icon';
import { ripple } from '../kit/ripple';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import type { FilterOption } from './filterTypes';

interface Props {
  option: FilterOption;
  /**
   * Changes the role and the way the state is announced, not the look of the chip.
   */
  single: boolean;
  chosen: boolean;
  onPress: () => void;
}

export function OptionChip({ option, single, chosen, onPress }: Props) {
  const strongBorder = useHighContrast();
  // A null logo still counts, since only undefined is ruled out, but empty initials do not. So
  // `logoUrl: null` draws the mark, while `initials: ''` without a logo falls back to the icon, if
  // there is one.
  const isInstitution = option.logoUrl !== undefined || Boolean(option.initials);
  return (
    <Pressable
      role={single ? 'radio' : 'checkbox'}
      aria-label={option.label}
      {...(single ? chosenState(chosen) : { 'aria-checked': chosen })}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [
        styles.chip,
        strongBorder && styles.strongBorder,
        chosen && styles.chosen,
        pressed && styles.pressed,
      ]}
    >
      {isInstitution ? (
        <InstitutionMark size={32} logoUrl={option.logoUrl} initials={option.initials} />
      ) : (
        option.icon && <Icon name={option.icon} size={22} color={chosen ? colors.blue600 : colors.navy900} />
      )}
      <Text
        type="label"
        color={chosen ? colors.blue700 : colors.neutral700}
        maxFontSizeMultiplier={1.6}
        style={styles.label}
      >
        {option.label}
      </Text>
      {chosen && (
        <View style={styles.check}>
          <Icon name="check" size={12} strokeWidth={3} color={colors.white} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * The order in which the chip applies these matters: `chosen` comes after `strongBorder`, so a
 * chosen chip in high contrast takes the blue border colour yet keeps the high-contrast width.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    maxWidth: '100%',
    minHeight: 48,
    paddingHorizontal: space.x3,
    paddingVertical: space.x2,
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.control,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  strongBorder: { borderColor: highContrast.border, borderWidth: highContrast.borderWidth },
  chosen: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  pressed: { opacity: 0.85 },
  label: { flexShrink: 1 },
  check: {
    width: 18,
    height: 18,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue600,
  },
});
