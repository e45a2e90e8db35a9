/*
 * Lets the agent narrow her commissions in a sheet and see the number of matches before she
 * applies anything. The editor keeps a draft of the filters, and each field replaces one key of
 * it. Every change runs the draft over all rows to renew the count on the button. The draft
 * reaches the caller only when that button is pressed. The choices come mostly from the rows
 * themselves, so that a field with nothing to offer is not drawn.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { DateField } from '@/forms/fields/DateField';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { distinct } from '@/partner/commissions/commissionModel';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { agentStatusKey } from '@/runtime/portal/agentStatus';
import type { FilterOption, FilterValues } from '@/ui/filters/filterTypes';
import { CUSTOM_PERIOD, customPeriod, customPeriodSides, PERIOD_PRESETS } from '@/ui/filters/periods';
import { ConsentCheckbox } from '@/ui/kit/ConsentCheckbox';
import { Sheet } from '@/ui/kit/Sheet';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import {
  COMMISSION_VOCAB,
  commissionWord,
  DEFAULT_PERIOD,
  EARNINGS_KEYS,
  PAYMENT_STATES,
  paymentState,
  runEarnings,
} from './earnings';

/** How many choices narrow the list; order and date are none. */
export const earningsFilterCount = (filters: FilterValues): number =>
  EARNINGS_KEYS.reduce((count, key) => {
    const values = filters[key] ?? [];
    // Each value counts by itself here: two ticked statuses make 2.
    if (key !== 'period') return count + values.length;
    // A period counts once at most; 'any' or no value narrows nothing and adds 0.
    return values[0] && values[0] !== 'any' ? count + 1 : count;
  }, 0);

interface Props {
  visible: boolean;
  onClose: () => void;
  /** All of the agent's commissions: they tell what can be chosen. */
  rows: readonly CommissionRecord[];
  /**
   * The filters in force, from which the draft starts.
   */
  value: FilterValues;
  onApply: (filters: FilterValues) => void;
  /** What the person searches for. */
  text: string;
}

/** Edits a copy of the filters: closing the sheet changes nothing. */
export function EarningsFiltersSheet({ visible, onClose, ...edited }: Props) {
  const { t } = useTranslation();
  return (
    <Sheet list visible={visible} title={t('ernFilters')} onClose={onClose}>
      <Editor onClose={onClose} {...edited} />
    </Sheet>
  );
}

type Change = (key: string, values: readonly string[]) => void;

function Editor({ rows, value, onApply, text, onClose }: Omit<Props, 'visible'>) {
  const { t, td } = useTranslation();
  // `useState` reads `value` on mount alone: a later change of the prop does not reach a draft
  // being edited.
  const [draft, setDraft] = useState(value);
  // Builds on the draft of this render, so call it once per event: a second call would overwrite
  // the first.
  const change: Change = (key, values) => setDraft({ ...draft, [key]: values });
  // Includes the search text, without which the button would promise more rows than the list then
  // shows.
  const count = runEarnings(rows, draft, text).length;
  // Offers just the payment states that occur in some row; the commission statuses, by contrast,
  // are all listed.
  const states = PAYMENT_STATES.filter((state) => rows.some((row) => paymentState(row) === state));

  // A field with a single choice. The empty value stands for "all" and is stored as an empty list,
  // so it neither filters nor counts.
  const choice = (key: string, label: string, options: readonly FilterOption[]) =>
    options.length > 0 && (
      <SelectField
        label={label}
        value={draft[key]?.[0] ?? ''}
        options={[{ value: '', label: t('ernAll') }, ...options]}
        onChange={(picked) => change(key, picked ? [picked] : [])}
      />
    );
  // A field with several choices: ticking 'available' beside 'paid' stores both, and unticking
  // removes that one and keeps the rest.
  const tick = (key: string, option: string, label: string) => {
    const chosen = draft[key] ?? [];
    return (
      <ConsentCheckbox
        key={option}
        label={label}
        checked={chosen.includes(option)}
        onChange={(on) => change(key, on ? [...chosen, option] : chosen.filter((each) => each !== option))}
      />
    );
  };

  // Customers are told apart by id, or by name where a row has none. Reset edits the draft alone:
  // it keeps the sort order, sets the default period and drops every other key, so the wallet
  // stays as it was until the agent applies.
  return (
    <>
      <ScrollView style={styles.shrink} contentContainerStyle={styles.fields}>
        <Period value={draft.period?.[0] ?? 'any'} onChange={(period) => change('period', [period])} />
        {choice(
          'carriers',
          t('ernCompany'),
          distinct(rows, (row) => ({ value: row.carrier_id, label: row.carrier_name })),
        )}
        {choice(
          'products',
          t('ernProduct'),
          distinct(rows, (row) => ({ value: row.product_name })),
        )}
        {choice(
          'lines',
          t('ernPolicyType'),
          distinct(rows, ({ line_code }) => ({
            value: line_code,
            label: td(`line_${line_code}`, line_code),
          })),
        )}
        {choice(
          'customers',
          t('ernCustomer'),
          distinct(rows, (row) => ({
            value: row.customer_id ?? row.customer_name,
            label: row.customer_name,
          })),
        )}
        {choice(
          'producers',
          t('ernSeller'),
          distinct(rows, (row) => ({ value: row.producer_id, label: row.producer_name })),
        )}
        <Group title={t('ernCommissionStatus')}>
          {COMMISSION_VOCAB.map((word) =>
            tick('vocab', word, td(agentStatusKey(commissionWord(word)), commissionWord(word))),
          )}
        </Group>
        {states.length > 0 && (
          <Group title={t('ernPaymentStatus')}>
            {states.map((state) => tick('payment', state, t(`ernPay_${state}`)))}
          </Group>
        )}
        {choice(
          'policy_status',
          t('ernPolicyStatus'),
          distinct(rows, ({ policy_status }) => ({
            value: policy_status,
            label: td(`policyStatus_${policy_status}`, policy_status),
          })),
        )}
        {choice(
          'branches',
          t('ernBranch'),
          distinct(rows, (row) => ({ value: row.branch_id, label: row.branch_name })),
        )}
      </ScrollView>
      <View style={styles.buttons}>
        <AgentButton
          variant="secondary"
          label={t('ernReset')}
          onPress={() => setDraft({ period: [DEFAULT_PERIOD], ...(draft.sort && { sort: draft.sort }) })}
        />
        <AgentButton
          style={styles.apply}
          label={count === 1 ? t('ernShowOne') : t('ernShowN', { n: count })}
          onPress={() => {
            // Hand over before closing, since the draft lives in this component and closing may
            // discard it.
            onApply(draft);
            onClose();
          }}
        />
      </View>
    </>
  );
}

/**
 * Edits the period as a single string, which holds either the name of a preset or a custom range
 * with both its sides.
 */
function Period({ value, onChange }: { value: string; onChange: (period: string) => void }) {
  const { t } = useTranslation();
  const isCustom = value.startsWith(CUSTOM_PERIOD);
  // A preset has no sides of its own, so both are empty and the date fields stay hidden.
  const { from, to } = isCustom ? customPeriodSides(value) : { from: '', to: '' };
  // 'custom' exists only as a choice in this select; what gets stored is the string that
  // `customPeriod` builds.
  const options = [...PERIOD_PRESETS, 'custom' as const].map((preset) => ({
    value: preset,
    label: t(`fltPeriod_${preset}`),
  }));
  // Picking 'custom' stores a range with two empty sides, which is enough to bring up the date
  // fields. Each of them rebuilds the whole string with the other side unchanged, so setting the
  // end does not lose the start.
  return (
    <>
      <SelectField
        label={t('ernDateRange')}
        value={isCustom ? 'custom' : value}
        options={options}
        onChange={(picked) => onChange(picked === 'custom' ? customPeriod('', '') : picked)}
      />
      {isCustom && (
        <>
          <DateField
            label={t('ernFrom')}
            minYear={2020}
            value={from}
            onChange={(day) => onChange(customPeriod(day, to))}
          />
          <DateField
            label={t('ernTo')}
            minYear={2020}
            value={to}
            onChange={(day) => onChange(customPeriod(from, day))}
          />
        </>
      )}
    </>
  );
}

/**
 * Gives a run of checkboxes a heading that screen readers can find, as the boxes name only their
 * own option.
 */
const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Text type="label" role="heading" aria-level={3}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * `shrink` lets the fields give way and scroll when the sheet is short, which keeps the buttons in
 * view; `apply` takes the width that the reset button leaves.
 */
const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  fields: { gap: space.x4, paddingBottom: space.x4 },
  buttons: { flexDirection: 'row', gap: space.x3 },
  apply: { flex: 1 },
});
