import type { InstitutionRecord } from '@/core/api/institutions';
import type { PolicyRecord } from '@/core/api/policies';
import { CATEGORIES } from '@/core/domain/categories';
import { type PolicyBucket, policyStatusInfo } from '@/core/domain/statuses';
import type { Translator } from '@/i18n/useTranslation';
import { byDate, byText } from '@/ui/filters/comparators';
import type { FilterOption, FilterSection } from '@/ui/filters/filterTypes';
import { periodMatcher } from '@/ui/filters/periods';
import { periodSection, sortSection } from '@/ui/filters/sections';
import { type CarrierMark, carrierMark } from './carrierMark';
import { policyCategory } from './policyCategory';

/** A policy with what it is filtered and searched by. */
export interface PolicyRow {
  id: string;
  policy: PolicyRecord;
  bucket: PolicyBucket;
  /** The id of its product category, or nothing. */
  line: string;
  provider: CarrierMark;
  providerId: string;
}

const BUCKETS: readonly PolicyBucket[] = ['active', 'pending', 'expired', 'cancelled', 'suspended'];

export function policyRow(policy: PolicyRecord, insurers: readonly InstitutionRecord[]): PolicyRow {
  const provider = carrierMark(insurers, policy.carrier_id, {
    name: policy.carrier_name || policy.carrier?.party?.display_name,
    logoUrl: policy.carrier_logo_url,
  });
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
  const providers = new Map<string, FilterOption>();
  for (const { providerId, provider } of rows) {
    if (!providerId || providers.has(providerId)) continue;
    const { name, logoUrl, initials } = provider;
    providers.set(providerId, { value: providerId, label: name || t('licensedCarrier'), logoUrl, initials });
  }
  const sections: FilterSection[] = [
    {
      key: 'status',
      single: false,
      title: t('filterStatus'),
      subtitle: t('filterStatusBody'),
      options: BUCKETS.filter(held).map((value) => ({ value, label: td(`policyFilter_${value}`, value) })),
    },
    {
      key: 'line',
      single: false,
      title: t('filterCategory'),
      subtitle: t('filterCategoryBody'),
      options: CATEGORIES.filter(({ id }) => rows.some(({ line }) => line === id)).map(
        ({ id, label, icon }) => ({ value: id, label: t(label), icon }),
      ),
    },
    {
      key: 'provider',
      single: false,
      title: t('filterProvider'),
      subtitle: t('filterProviderBody'),
      options: [...providers.values()],
    },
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
    search: ({ policy, provider, bucket }: PolicyRow) => [
      policy.policy_number,
      policy.product_name,
      provider.name,
      td(`policyFilter_${bucket}`, bucket),
    ],
  };
}

const MATCHERS = {
  status: (row: PolicyRow, value: string) => row.bucket === value,
  line: (row: PolicyRow, value: string) => row.line === value,
  provider: (row: PolicyRow, value: string) => row.providerId === value,
  ends: periodMatcher((row: PolicyRow) => row.policy.coverage_ends_at),
};

const SORTERS = {
  recent: byDate((row: PolicyRow) => row.policy.coverage_starts_at),
  expiry: byDate((row: PolicyRow) => row.policy.coverage_ends_at, 'asc'),
  name: byText((row: PolicyRow) => row.policy.product_name || row.policy.policy_number),
};
