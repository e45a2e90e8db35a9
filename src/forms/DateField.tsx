/*
 * Splits an ISO date into day, month and year, offers each as its own list, and joins a pick with
 * the two other parts into a new string. Nothing is kept here: the caller must store what onChange
 * reports and pass it back as the value, or the pick is lost.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { fieldStyles } from '@/ui/kit/field';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import { FieldNote } from './FieldNote';
import { isValidIsoDate } from './isoDate';
import { monthNames } from './monthNames';
import type { SelectOption } from './OptionSheet';
import { SelectField } from './SelectField';

interface Props {
  label: string;
  /** YYYY-MM-DD; parts that are not chosen yet are empty. */
  value?: string;
  /**
   * Called at each pick, also with an unfinished date: day 5 picked first gives "--05", then March
   * gives "-03-05". The dashes keep each part in its place.
   */
  onChange: (value: string) => void;
  error?: string;
  /**
   * Limits only the years on offer. Without bounds they run from 100 years back to two years
   * ahead, so 1926 to 2028 in 2026.
   */
  minYear?: number;
  maxYear?: number;
}

/** A date in three choices: nobody scrolls through sixty years of calendar to a birthday. */
export function DateField({ label, value = '', onChange, error, minYear, maxYear }: Props) {
  const { t, language } = useTranslation();
  const thisYear = new Date().getFullYear();
  const [year = '', month = '', day = ''] = value.split('-');
  // True for "--05", false for an empty value and for "2026-02-31", which has all its parts. While
  // it is true, the note on missing parts stands in place of the error.
  const incomplete = value !== '' && !isValidIsoDate(value) && !(year && month && day);

  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{label}</Text>
      <View role="group" aria-label={label} style={styles.parts}>
        <View style={styles.part}>
          <SelectField
            label={t('dateDay')}
            placeholder={t('dateDay')}
            value={day}
            options={DAYS}
            onChange={(picked) => onChange([year, month, picked].join('-'))}
          />
        </View>
        <View style={styles.part}>
          <SelectField
            label={t('dateMonth')}
            placeholder={t('dateMonth')}
            value={month}
            options={monthNames(language).map((name, index) => ({
              value: twoDigits(index + 1),
              label: name,
            }))}
            onChange={(picked) => onChange([year, picked, day].join('-'))}
          />
        </View>
        <View style={styles.part}>
          <SelectField
            label={t('dateYear')}
            placeholder={t('dateYear')}
            value={year}
            options={yearsBetween(minYear ?? thisYear - 100, maxYear ?? thisYear + 2)}
            onChange={(picked) => onChange([picked, month, day].join('-'))}
          />
        </View>
      </View>
      {incomplete ? <FieldNote hint={t('dateIncomplete')} /> : <FieldNote error={error} />}
    </View>
  );
}

/**
 * The padded form must match the parts of the stored date, or the lists would not find their
 * choice again: 5 gives "05".
 */
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Always 31: whether the month has that day is checked with the whole date. */
const DAYS: readonly SelectOption[] = Array.from({ length: 31 }, (_, index) => ({
  value: twoDigits(index + 1),
  label: String(index + 1),
}));

/** The newest first. */
function yearsBetween(first: number, last: number): SelectOption[] {
  // Both ends count, so 2024 to 2026 gives 2026, 2025, 2024. A first year after the last gives an
  // empty list.
  return Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => {
    const year = String(last - index);
    return { value: year, label: year };
  });
}

const styles = StyleSheet.create({
  parts: { flexDirection: 'row', gap: space.x2 },
  part: { flex: 1 },
});
