/*
 * Pairs a closed field that shows the chosen label with a sheet that lists the options. A press on
 * the field opens the sheet; a pick closes it and hands the value to the parent, while closing it
 * without a pick reports nothing. The only state kept here is whether the sheet is open.
 */
import { type ReactNode, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { ChoiceField } from './ChoiceField';
import { OptionSheet, type SelectOption } from './OptionSheet';

interface Props {
  label: string;
  /**
   * The label is looked up among the options, so a value that none of them has gives the field no
   * chosen label.
   */
  value?: string;
  options: readonly SelectOption[];
  onChange: (value: string) => void;
  error?: string;
  hint?: string;
  /**
   * An empty text falls back to the general prompt, too.
   */
  placeholder?: string;
  disabled?: boolean;
  loading?: boolean;
  failing?: boolean;
  compact?: boolean;
  /** The sheet's title, when it is not the label. */
  title?: string;
  /** Stands in the sheet, above the search box. */
  sheetHeader?: ReactNode;
}

/** One choice out of a list of any length. */
export function SelectField({
  label,
  value,
  options,
  onChange,
  error,
  hint,
  placeholder,
  disabled,
  loading = false,
  failing,
  compact,
  title = label,
  sheetHeader,
}: Props) {
  const { t } = useTranslation();
  const [expanded, setExpanded] = useState(false);

  return (
    <>
      <ChoiceField
        label={label}
        chosen={options.find((option) => option.value === value)?.label}
        placeholder={placeholder || t('chooseOption')}
        notChosen={t('notChosen')}
        error={error}
        hint={hint}
        expanded={expanded}
        busy={loading}
        disabled={disabled}
        failing={failing}
        compact={compact}
        onPress={() => !loading && setExpanded(true)}
      />
      <OptionSheet
        visible={expanded}
        title={title}
        options={options}
        value={value}
        header={sheetHeader}
        onPick={(picked) => {
          setExpanded(false);
          onChange(picked);
        }}
        onClose={() => setExpanded(false)}
      />
    </>
  );
}
