import type { ContractFieldSpec } from '@/forms/contractField';
import { useTranslation } from '@/i18n/useTranslation';
import { TextField } from '@/ui/kit/TextField';
import type { QuestionProps } from './questionProps';

export function WordsInput({ field, label, value = '', onChange, error }: QuestionProps) {
  const { t } = useTranslation();
  const { multiline, maxLength } = field;
  const isPhone = wantsPhone(field);
  const charactersLeft =
    multiline && maxLength ? t('formCharsLeft', { count: Math.max(0, maxLength - value.length) }) : undefined;
  return (
    <TextField
      label={label}
      value={value}
      onChangeText={(text) => onChange(isPhone ? phoneNumber(text) : text)}
      placeholder={field.placeholder}
      // A number copied from the contacts comes in groups: cut off, it would be another one.
      maxLength={isPhone ? undefined : maxLength}
      multiline={multiline}
      style={multiline && { minHeight: 120 }}
      autoCapitalize={capitals(field.freeText)}
      keyboardType={isPhone ? 'phone-pad' : 'default'}
      error={error}
      hint={field.help ?? charactersLeft}
    />
  );
}

/** A text without a reason to be free is a code, such as a number plate. */
function capitals(reason: string | undefined) {
  if (!reason || reason === 'IDENTIFIER') return 'characters';
  return reason === 'PERSON_NAME' ? 'words' : 'sentences';
}

/** A whole mobile number gets its country, which hardly anybody here writes. One that brings its own needs no other. */
const phoneNumber = (typed: string) =>
  typed
    .replace(/[^+\d]/g, '')
    .replace(/^\+237(?=\+)/, '')
    .replace(/^(237)?(?=6\d{8}$)/, '+237');

/** A pattern that wants a leading plus sign means a phone number. */
const wantsPhone = ({ pattern }: ContractFieldSpec): boolean => pattern?.startsWith('^\\+') ?? false;
