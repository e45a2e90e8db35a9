/*
 * Draws one question of a repeater's item and reports an answer as an object with only the changed
 * keys, so the item's other answers are not in it. Choices, dates and yes or no have their own
 * controls; whatever is left falls through to a text field. A parent choice is looked up in the
 * same item, not in the whole form.
 */
import { type ContractFieldSpec, fieldLabel } from '@/forms/contractField';
import type { FieldItem } from '@/forms/formValues';
import { otherKey } from '@/forms/masterValues';
import { numberTyped } from '@/forms/typedNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { TextField } from '@/ui/kit/TextField';
import { DateField } from './DateField';
import { MasterSelectField } from './MasterSelectField';
import { OptionsField } from './OptionsField';
import { optionalLabel } from './optionalLabel';
import { YesNoField } from './YesNoField';
import { itemYearRange } from './yearRange';

interface Props {
  field: ContractFieldSpec;
  item: FieldItem;
  repeaterKey: string;
  onChange: (changes: FieldItem) => void;
  error?: string;
  lineCode?: string;
  screen?: string;
}

/** One question inside an item of a `RepeaterField`. */
export function ItemField({ field, item, repeaterKey, onChange, error, lineCode, screen }: Props) {
  const { t, language } = useTranslation();
  const { key, type, master, required, parentField, parentCode } = field;
  const name = fieldLabel(field, language);
  const common = {
    label: optionalLabel(name, required, t),
    value: item[key] ?? '',
    onChange: (value: string) => onChange({ [key]: value }),
    error,
  };

  // The code and its free text leave in one change. The text's key is left out when there is no
  // text, so undefined does not overwrite a stored one. `fieldKey` is prefixed with the
  // repeater's: 'a' and 'b' give 'a.b'.
  if (type === 'select_master' && master) {
    return (
      <MasterSelectField
        {...common}
        label={name}
        required={required}
        domain={master.domain}
        list={master.list}
        parent={parentField ? item[parentField] : parentCode}
        otherAllowed={field.otherAllowed}
        otherText={item[otherKey(key)]}
        onChange={(value, otherText) =>
          onChange({ [key]: value, ...(otherText !== undefined && { [otherKey(key)]: otherText }) })
        }
        fieldKey={`${repeaterKey}.${key}`}
        lineCode={lineCode}
        screen={screen}
      />
    );
  }
  // A `select` without options goes on to the text field and can still be answered by typing.
  if (type === 'select' && field.options?.length) return <OptionsField {...common} field={field} />;
  if (type === 'date') return <DateField {...common} required={required} {...itemYearRange(field)} />;
  if (type === 'boolean') return <YesNoField {...common} />;

  const numeric = type === 'number' || type === 'money';
  // `TextField` reports through `onChangeText`, so the shared `onChange` is taken out before the
  // rest is spread.
  const { onChange: write, ...shown } = common;
  return (
    <TextField
      {...shown}
      onChangeText={(text) => write(numeric ? numberTyped(text, type) : text)}
      keyboardType={numeric ? 'decimal-pad' : 'default'}
      maxLength={field.maxLength}
      autoCapitalize={field.freeText === 'PERSON_NAME' ? 'words' : 'sentences'}
      hint={type === 'money' ? t('mdAmountFcfa') : undefined}
    />
  );
}
