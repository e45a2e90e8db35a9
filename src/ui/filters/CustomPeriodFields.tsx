/*
 * Shows the two date fields of a custom period, which is held as one string. customPeriodSides
 * splits it, and an edit of either field joins the cleaned new date with the present date of the
 * other side and hands the whole to onChange. This happens on every change of the text, so
 * half-typed dates are passed on too; a date that is neither empty nor a calendar date gets the
 * danger border.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useFontScale } from '../fontScale';
import { TextField } from '../kit/TextField';
import { colors, space } from '../theme';
import { customPeriod, customPeriodSides, isCalendarDate } from './periods';

interface Props {
  value: string;
  onChange: (value: string) => void;
}

/**
 * Needs all four digits of the year, so a date still being typed keeps its order: 1-3-202 stays,
 * 1-3-2024 becomes 2024-03-01. A day of 45 or a month of 13 doesn't match and is not turned round
 * either.
 */
const DAY_FIRST = /^(0?[1-9]|[12]\d|3[01])-(0?[1-9]|1[0-2])-(\d{4})$/;

/** "15/03/2026", as people here write it, becomes 2026-03-15. */
const datePart = (text: string) =>
  text
    .trim()
    .replace(/[/.\s]/g, '-')
    .replace(/[^\d-]/g, '')
    .slice(0, 10)
    .replace(DAY_FIRST, (_, day: string, month: string, year: string) =>
      [year, month.padStart(2, '0'), day.padStart(2, '0')].join('-'),
    );

export function CustomPeriodFields({ value, onChange }: Props) {
  const { t } = useTranslation();
  // Side by side only where a whole date fits.
  const flexBasis = 130 * useFontScale();
  const { from, to } = customPeriodSides(value);
  const sides = [
    { label: t('fltFrom'), date: from, change: (date: string) => onChange(customPeriod(date, to)) },
    { label: t('fltTo'), date: to, change: (date: string) => onChange(customPeriod(from, date)) },
  ];
  return (
    <View style={styles.row}>
      {sides.map(({ label, date, change }) => (
        <View key={label} style={[styles.side, { flexBasis }]}>
          <TextField
            label={label}
            value={date}
            onChangeText={(text) => change(datePart(text))}
            placeholder="YYYY-MM-DD"
            keyboardType="numbers-and-punctuation"
            style={date !== '' && !isCalendarDate(date) && styles.unfinished}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
  side: { flexGrow: 1 },
  unfinished: { borderColor: colors.danger },
});
