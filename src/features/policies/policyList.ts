/*
 * Turns policies into rows and tells a filter screen how to narrow, sort and search them.
 * policyRow works out the bucket, the line and the provider once, so that filters, sorters and
 * search read a finished row. policyList builds the sections from the rows at hand and returns
 * them beside two fixed tables. The names have to agree across both: 'status' and 'ends' with
 * MATCHERS, the sort values with SORTERS.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import type { PolicyRecord } from '@/core/api/policies';
import { type PolicyBucket, policyStatusInfo } from '@/core/domain/statuses';
import { insurerMark } from '@/features/insurers/insurerMark';
import type { Translator } from '@/i18n/useTranslation';
import { byDate, byText } from '@/ui/filters/comparators';
import type { FilterSection } from '@/ui/filters/filterTypes';
import { periodMatcher } from '@/ui/filters/periods';
import { periodSection, sortSection } from '@/ui/filters/sections';
import { type CoverFacts, coverMatchers, coverSections } from './coverFilters';
import { policyCategory } from './policyCategory';

/** A policy with what it is filtered and searched by. */
export interface PolicyRow extends CoverFacts {
  id: string;
  policy: PolicyRecord;
  bucket: PolicyBucket;
}

/**
 * The order here is the order of the options: rows that are expired and active give 'active', then
 * 'expired'.
 */
const BUCKETS: readonly PolicyBucket[] = ['active', 'pending', 'expired', 'cancelled', 'suspended'];

/**
 * Without a category the line is ''. An empty carrier_id gives way to the provider's name, so such
 * a policy can still be grouped by its insurer.
 */
export function policyRow(policy: PolicyRecord, insurers: readonly InstitutionRecord[]): PolicyRow {
  const provider = insurerMark(insurers, policy);
  return {
    id: policy.id,
    policy,
    bucket: policyStatusInfo(policy.status).bucket,
    line: policyCategory(policy)?.id ?? '',
    provider,
    providerId: policy.carrier_id || provider.name || '',
  };
}

/** How the customer's policies are filtered, sorted and searched. Offers only what the customer has. */
export function policyList(rows: readonly PolicyRow[], { t, td }: Pick<Translator, 't' | 'td'>) {
  const held = (bucket: PolicyBucket) => rows.some((row) => row.bucket === bucket);
  const sections: FilterSection[] = [
    {
      key: 'status',
      single: false,
      title: t('filterStatus'),
      subtitle: t('filterStatusBody'),
      options: BUCKETS.filter(held).map((value) => ({ value, label: td(`policyFilter_${value}`, value) })),
    },
    ...coverSections(rows, t),
    periodSection(t, 'ends', t('fltPolicyEnds')),
    sortSection(t, [
      { value: 'recent', label: t('fltSortRecent') },
      { value: 'expiry', label: t('fltSortExpiry') },
      { value: 'name', label: t('fltSortName') },
    ]),
  ];
  return {
    sections,
    matchers: MATCHERS,
    sorters: SORTERS,
    // The bucket is searched by its translated label, the same words that the status option shows.
    search: ({ policy, provider, bucket }: PolicyRow) => [
      policy.policy_number,
      policy.product_name,
      provider.name,
      td(`policyFilter_${bucket}`, bucket),
    ],
  };
}

/**
 * Read only when policyList is called, by which time the module has run to its end; hence it may
 * stand below.
 */
const MATCHERS = {
  status: (row: PolicyRow, value: string) => row.bucket === value,
  ...coverMatchers,
  ends: periodMatcher((row: PolicyRow) => row.policy.coverage_ends_at),
};

/**
 * With 'asc' the cover that ends soonest comes first. A policy without a product name is sorted by
 * its number.
 */
const SORTERS = {
  recent: byDate((row: PolicyRow) => row.policy.coverage_starts_at),
  expiry: byDate((row: PolicyRow) => row.policy.coverage_ends_at, 'asc'),
  name: byText((row: PolicyRow) => row.policy.product_name || row.policy.policy_number),
};
