/*
 * Draws one pressable line of a list, with a tick when it is chosen. The row does not keep the
 * choice itself: it reports a press through onPress, and the parent decides what chosen becomes,
 * also when a chosen row is pressed again.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { chosenState } from '@/ui/kit/chosenState';
import { Icon } from '@/ui/kit/Icon';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { colors, radius, space, type } from '@/ui/theme';

interface Props {
  label: string;
  subtitle?: string;
  chosen: boolean;
  /** One of several that may be chosen together. */
  multiple?: boolean;
  /** Stands out from the values of the list, such as "Other". */
  special?: boolean;
  onPress: () => void;
}

/** A choice in the list of a sheet. */
export function ChoiceRow({ label, subtitle, chosen, multiple = false, special = false, onPress }: Props) {
  // The spoken label joins title and subtitle because a screen reader says aria-label in place of
  // the texts inside, so "Akwa" with "Douala" is read as "Akwa. Douala". Later styles win, so a
  // pressed row shows the pressed background even when it is chosen.
  return (
    <Pressable
      role={multiple ? 'checkbox' : 'radio'}
      aria-label={subtitle ? `${label}. ${subtitle}` : label}
      {...chosenState(chosen)}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [styles.row, chosen && styles.chosen, pressed && styles.pressed]}
    >
      <View style={styles.words}>
        <Text color={special || chosen ? colors.blue700 : undefined} style={chosen && styles.strong}>
          {label}
        </Text>
        {Boolean(subtitle) && (
          <Text type="meta" color={colors.neutral600}>
            {subtitle}
          </Text>
        )}
      </View>
      {chosen && <Icon name="check" color={colors.blue600} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: 52,
    paddingHorizontal: space.x3,
    paddingVertical: space.x2,
    borderRadius: radius.control,
    overflow: 'hidden',
  },
  chosen: { backgroundColor: colors.blue50 },
  pressed: { backgroundColor: colors.neutral100 },
  words: { flex: 1 },
  strong: { fontFamily: type.label.fontFamily },
});
