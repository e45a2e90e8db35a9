/*
 * Draws a text field for a number, passes what is typed through `numberTyped` before reporting it,
 * and joins the field's help and limits into one hint.
 */
import type { ContractFieldSpec } from '@/forms/contractField';
import { numberTyped } from '@/forms/typedNumber';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { TextField } from '@/ui/kit/TextField';
import type { QuestionProps } from './questionProps';

/** A number, or an amount in francs. */
export function NumberInput({ field, label, value = '', onChange, error }: QuestionProps) {
  const { t } = useTranslation();
  const money = field.type === 'money';
  // A missing bound counts as 0, so a number without bounds gets the pad for whole numbers; a
  // `min` of 0.5 brings the decimal one.
  const whole = money || [field.min, field.max].every((bound) => Number.isInteger(bound ?? 0));
  const hint = [field.help || (money && t('mdAmountFcfa')), rangeHint(field, t)].filter(Boolean).join(' · ');
  return (
    <TextField
      label={label}
      value={value}
      onChangeText={(text) => onChange(numberTyped(text, field.type))}
      placeholder={field.placeholder}
      keyboardType={whole ? 'number-pad' : 'decimal-pad'}
      error={error}
      hint={hint || undefined}
    />
  );
}

function rangeHint({ min, max }: ContractFieldSpec, t: Translator['t']): string | undefined {
  if (min !== undefined && max !== undefined) return t('formBetween', { min, max });
  // A lone `min` of 0 or less gives no hint, but with a `max` of 10 both are named.
  if (min !== undefined && min > 0) return t('formAtLeast', { min });
  return max === undefined ? undefined : t('formAtMost', { max });
}
