import { useState } from 'react';
import { parseList } from '@/forms/formValues';
import { suggestValue } from '@/forms/masterData';
import {
  isOtherValue,
  labelOf,
  type MasterValue,
  narrowByGrandparent,
  narrowByParent,
  OTHER,
} from '@/forms/masterValues';
import { useTranslation } from '@/i18n/useTranslation';
import type { LoadState } from '@/ui/data/useLoad';
import { Sheet } from '@/ui/kit/Sheet';
import { ChoiceField } from './ChoiceField';
import { MasterValueList } from './MasterValueList';
import { MOST_WITHOUT_SEARCH } from './OptionSheet';
import { OtherValueEntry } from './OtherValueEntry';
import { optionalLabel } from './optionalLabel';

/** Reports a choice, with its text when it is not listed. */
export type PickMasterValue = (value: string, otherText?: string) => void;

export interface MasterValues {
  readonly values: readonly MasterValue[];
  /** What the values are grouped by. */
  readonly parents?: readonly MasterValue[];
}

export interface MasterFieldProps {
  label: string;
  domain: string;
  list: string;
  /** A code; with `multiple` the JSON of a list of codes. */
  value?: string;
  multiple?: boolean;
  /** Only values under this one are offered. */
  parent?: string;
  /** What the parent stands under; it counts while there is no parent. */
  grandparent?: string;
  /** Not given, the list itself decides. */
  otherAllowed?: boolean;
  otherText?: string;
  onChange: PickMasterValue;
  error?: string;
  required?: boolean;
  /** Whether a typed value is proposed for the list. */
  suggest?: boolean;
  lineCode?: string;
  fieldKey?: string;
  screen?: string;
  placeholder?: string;
  /** Names a chosen code that the list does not hold. */
  valueLabel?: string;
}

/** A choice from a list that is loaded, found by any spelling, or typed when the list lacks it. */
export function MasterValuesField({
  load,
  label,
  domain,
  list,
  value = '',
  multiple = false,
  parent,
  grandparent,
  otherAllowed,
  otherText,
  onChange,
  error,
  required,
  suggest = true,
  lineCode,
  fieldKey,
  screen,
  placeholder,
  valueLabel,
}: MasterFieldProps & { load: Omit<LoadState<MasterValues>, 'setData'> }) {
  const { t, language } = useTranslation();
  const [open, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const [typing, setTyping] = useState(false);
  /** Outlives the sheet: a press beside it must not cost what was typed. */
  const [entry, setEntry] = useState<string>();

  const values = load.data?.values ?? [];
  const failed = load.error !== undefined;

  const codes = multiple ? parseList(value) : [value].filter(Boolean);
  const nameOf = (code: string) => {
    if (code === OTHER) return [t('mdOther'), otherText].filter(Boolean).join(': ');
    const known = values.find((row) => row.code === code);
    return known ? labelOf(known, language) : valueLabel || code;
  };

  const finish = () => {
    setTyping(false);
    setOpen(false);
    setSearch('');
  };

  const pick = (row: MasterValue) => {
    if (isOtherValue(row)) {
      setTyping(true);
    } else if (multiple) {
      const others = codes.filter((code) => code !== row.code);
      onChange(JSON.stringify(others.length < codes.length ? others : [...codes, row.code]), otherText);
    } else {
      onChange(row.code);
      finish();
    }
  };

  const narrowed = parent
    ? narrowByParent(values, parent)
    : narrowByGrandparent(values, load.data?.parents, grandparent);
  const offered = otherAllowed === false ? narrowed.filter((row) => !row.is_other) : narrowed;
  const listed = codes.filter((code) => code !== OTHER);

  const confirm = (text: string) => {
    onChange(multiple ? JSON.stringify([...listed, OTHER]) : OTHER, text);
    if (suggest) {
      const place = { line_code: lineCode, field_key: fieldKey, screen };
      void suggestValue({ domain, list, text, parent: parent || undefined, ...place });
    }
    setEntry(undefined);
    finish();
  };

  return (
    <>
      <ChoiceField
        label={optionalLabel(label, required, t)}
        chosen={codes.map(nameOf).join(', ')}
        count={codes.length > 1 ? t('mdSelectedCount', { count: codes.length }) : undefined}
        placeholder={placeholder || t(multiple ? 'mdChooseSeveral' : 'mdChoose')}
        notChosen={t('mdNotChosen')}
        problem={failed ? t('mdLoadFailed') : undefined}
        error={error}
        expanded={open}
        busy={load.loading}
        onPress={() => (failed ? void load.reload() : setOpen(true))}
      />
      <Sheet
        visible={open}
        title={label}
        list={!typing}
        onClose={() => setOpen(false)}
        tall={!typing && (!load.data || offered.length > MOST_WITHOUT_SEARCH)}
      >
        {typing ? (
          <OtherValueEntry
            value={entry ?? otherText ?? ''}
            onChange={setEntry}
            onUse={confirm}
            onBack={() => setTyping(false)}
            onRemove={
              multiple && codes.includes(OTHER)
                ? () => {
                    onChange(JSON.stringify(listed), '');
                    setTyping(false);
                  }
                : undefined
            }
          />
        ) : (
          <MasterValueList
            values={offered}
            parents={load.data?.parents}
            grouped={!parent}
            loading={load.loading && !load.data}
            chosen={codes}
            multiple={multiple}
            search={search}
            onSearch={setSearch}
            onPick={pick}
            onDone={() => setOpen(false)}
          />
        )}
      </Sheet>
    </>
  );
}
