import type { KeyboardTypeOptions } from 'react-native';
import type { ContractFieldSpec } from '@/forms/contractField';
import { useTranslation } from '@/i18n/useTranslation';
import { TextField } from '@/ui/kit/TextField';

interface Props {
  field: ContractFieldSpec;
  label: string;
  value?: string;
  onChange: (value: string) => void;
  error?: string;
}

export function WordsInput({ field, label, value = '', onChange, error }: Props) {
  const { t } = useTranslation();
  const { multiline, maxLength } = field;
  const charactersLeft =
    multiline && maxLength ? t('formCharsLeft', { count: Math.max(0, maxLength - value.length) }) : undefined;
  return (
    <TextField
      label={label}
      value={value}
      onChangeText={onChange}
      placeholder={field.placeholder}
      maxLength={maxLength}
      multiline={multiline}
      style={multiline && { minHeight: 120 }}
      autoCapitalize={capitals(field.freeText)}
      keyboardType={keyboardFor(field.pattern)}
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

/** A pattern that wants a leading plus sign means a phone number. */
const keyboardFor = (pattern: string | undefined): KeyboardTypeOptions =>
  pattern?.startsWith('^\\+') ? 'phone-pad' : 'default';
