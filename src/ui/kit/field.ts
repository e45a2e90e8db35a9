import { StyleSheet } from 'react-native';
import { colors, radius, space, type } from '../theme';

/** What the text field and every control that looks like it have in common. */
export const FIELD = {
  height: 52,
  radius: radius.control,
  padX: space.x4,
  labelGap: space.x2,
  ring: (borderColor: string) => ({ borderWidth: 2, borderColor }),
} as const;

/** What a screen reader adds to the name of a field: whoever comes back to a wrong one hears again what is wrong. */
export const spokenHint = (error?: string, hint?: string) =>
  [error, hint].filter(Boolean).join(' ') || undefined;

export const fieldStyles = StyleSheet.create({
  field: { gap: FIELD.labelGap },
  label: { ...type.label, color: colors.neutral800 },
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    minHeight: FIELD.height,
    paddingHorizontal: FIELD.padX,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: FIELD.radius,
    backgroundColor: colors.white,
  },
  controlPressed: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  controlError: FIELD.ring(colors.danger),
  controlDisabled: { backgroundColor: colors.neutral100, borderColor: colors.neutral200 },
  value: { ...type.body, color: colors.navy950, flex: 1 },
  placeholder: { color: colors.neutral500 },
  disabledText: { color: colors.neutral600 },
  error: { ...type.meta, color: colors.dangerText },
  hint: { ...type.meta, color: colors.neutral600 },
});
