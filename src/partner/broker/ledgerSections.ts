/*
 * Builds the sections of a filter panel from the commission rows it is given. The rows decide
 * which statuses, carriers, lines and producers can be picked, while lifecycle and sorting take
 * their choices from constants of the commission model. Sections are first built whether or not
 * they have options, and a last pass drops the empty ones. No state is kept between calls, so
 * changed rows need a new call.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import type { Translator } from '@/i18n/useTranslation';
import type { FilterSection } from '@/ui/filters/filterTypes';
import { optionsFrom, periodSection, sortSection } from '@/ui/filters/sections';
import {
  availableBases,
  COMMISSION_SORTS,
  COMMISSION_STATES,
  LIFECYCLES,
  quarterValue,
} from '../commissions/commissionModel';

type Words = Pick<Translator, 't' | 'td'>;

/** How the firm's commissions can be narrowed; what leaves no choice is not offered. */
export function ledgerSections(
  rows: readonly CommissionRecord[],
  { t, td }: Words,
  withProducers: boolean,
): FilterSection[] {
  // A Set keeps the first of equal values, so each status appears once, in the order in which the
  // rows bring it.
  const statuses = [...new Set(rows.map(({ status }) => status))];
  const known = (COMMISSION_STATES as readonly string[]).filter((status) => statuses.includes(status));
  // Known statuses follow the order of COMMISSION_STATES and the others come after them. If that
  // constant ran A, B, C and the rows held X, C, A, the result would be A, C, X. A status missing
  // from the constant can thus still be picked.
  const ordered = [...known, ...statuses.filter((status) => !known.includes(status))];
  const period = periodSection(t);
  // The cut is by position: the last option of the period section is held back so that the quarter
  // can go in just before it. Four options become three, the quarter, and the fourth. A new option
  // put last in periodSection would move the quarter.
  const presets = period.options.slice(0, -1);
  const custom = period.options.slice(-1);
  const bases = availableBases(rows);

  const sections: FilterSection[] = [
    {
      key: 'lifecycle',
      single: true,
      title: t('pcLifecycle'),
      options: LIFECYCLES.map((value) => ({ value, label: t(`pcLife_${value}`) })),
    },
    {
      ...period,
      options: [...presets, { value: quarterValue(), label: t('pcPeriod_quarter') }, ...custom],
    },
    {
      key: 'basis',
      single: true,
      title: t('pcDateBasis'),
      options: bases.length > 1 ? bases.map((value) => ({ value, label: t(`pcBasis_${value}`) })) : [],
    },
    {
      key: 'statuses',
      single: false,
      title: t('pcStatus'),
      options: ordered.map((value) => ({ value, label: td(`commissionStatus_${value}`, value) })),
    },
    {
      key: 'carriers',
      single: false,
      title: t('pcInsurer'),
      options: optionsFrom(rows, ({ carrier_id, carrier_name }) => ({
        value: carrier_id,
        label: carrier_name,
      })),
    },
    {
      key: 'lines',
      single: false,
      title: t('pcProduct'),
      options: optionsFrom(rows, ({ line_code }) => ({
        value: line_code,
        label: td(`line_${line_code}`, line_code),
      })),
    },
    {
      key: 'producers',
      single: false,
      title: t('pcProducer'),
      options: withProducers
        ? optionsFrom(rows, ({ producer_id, producer_name }) => ({
            value: producer_id,
            label: producer_name,
          }))
        : [],
    },
    sortSection(
      t,
      COMMISSION_SORTS.map((value) => ({ value, label: t(`pcSort_${value}`) })),
    ),
  ];
  // An empty option list is how a section is switched off above, as with producers when
  // withProducers is false or the date basis when there is only one.
  return sections.filter(({ options }) => options.length > 0);
}
