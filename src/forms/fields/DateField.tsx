import { StyleSheet, View } from 'react-native';
import { isValidIsoDate } from '@/core/domain/isoDate';
import { useTranslation } from '@/i18n/useTranslation';
import { useFontScale } from '@/ui/fontScale';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles } from '@/ui/kit/field';
import { InSight } from '@/ui/kit/InSight';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import { monthNames } from './monthNames';
import type { SelectOption } from './OptionSheet';
import { SelectField } from './SelectField';

interface Props {
  label: string;
  /** YYYY-MM-DD; parts that are not chosen yet are empty. */
  value?: string;
  onChange: (value: string) => void;
  error?: string;
  required?: boolean;
  minYear?: number;
  maxYear?: number;
}

/** What a part needs for its edges and arrow, and for a word such as "Année" in normal size. */
const [CONTROL, WORD] = [42, 48];

/** A date in three choices: nobody scrolls through sixty years of calendar to a birthday. */
export function DateField({ label, value = '', onChange, error, required, minYear, maxYear }: Props) {
  const { t, language } = useTranslation();
  const thisYear = new Date().getFullYear();
  const [year = '', month = '', day = ''] = value.split('-');
  const parts = [year, month, day];
  const incomplete = value !== '' && !isValidIsoDate(value) && parts.includes('');
  const minWidth = CONTROL + WORD * useFontScale();
  const choose = (place: number, name: string, options: readonly SelectOption[]) => (
    <View style={[styles.part, { minWidth }]}>
      <SelectField
        compact
        failing={Boolean(error)}
        label={name}
        placeholder={name}
        value={parts[place] || undefined}
        options={value && !required ? [{ value: '', label: t('dateNone') }, ...options] : options}
        onChange={(picked) =>
          onChange(picked && parts.map((part, index) => (index === place ? picked : part)).join('-'))
        }
      />
    </View>
  );

  const hint = <FieldNote hint={t('dateIncomplete')} />;
  const missing = error ? <InSight>{hint}</InSight> : hint;

  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{label}</Text>
      <View role="group" aria-label={label} style={styles.parts}>
        {choose(2, t('dateDay'), DAYS)}
        {choose(1, t('dateMonth'), monthOptions(language))}
        {choose(0, t('dateYear'), yearsBetween(minYear ?? thisYear - 100, maxYear ?? thisYear + 2))}
      </View>
      {incomplete ? missing : <FieldNote error={error} />}
    </View>
  );
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

const monthOptions = (language: string): SelectOption[] =>
  monthNames(language).map((label, index) => ({ value: twoDigits(index + 1), label }));

/** Always 31: whether the month has that day is checked with the whole date. */
const DAYS: readonly SelectOption[] = Array.from({ length: 31 }, (_, index) => ({
  value: twoDigits(index + 1),
  label: String(index + 1),
}));

/** The newest first. */
function yearsBetween(first: number, last: number): SelectOption[] {
  return Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => {
    const year = String(last - index);
    return { value: year, label: year };
  });
}

const styles = StyleSheet.create({
  parts: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  // Beside each other while the words fit.
  part: { flexGrow: 1, flexBasis: 0 },
});
