/*
 * Turns claims into rows and describes how a list of them is filtered, sorted, searched and
 * grouped. `claimRow` comes first: it looks up policy, product line and insurer once for a claim,
 * so that options, matchers and search all work on the same facts. `claimList` then pairs the
 * sections on offer with the functions that carry them out, and `claimGroups` splits the rows that
 * are left after filtering.
 */
import type { ClaimRecord } from '@/core/api/claims';
import type { InstitutionRecord } from '@/core/api/institutions';
import type { PolicyRecord } from '@/core/api/policies';
import { productCategory } from '@/core/domain/categories';
import { claimExtra } from '@/core/domain/claimRecords';
import { claimSegment, claimStatusKey, isActiveClaim } from '@/core/domain/claims';
import { insuredLabel, policyLine, policyTitle } from '@/core/domain/policyDisplay';
import { insurerMark } from '@/features/insurers/insurerMark';
import { type CoverFacts, coverMatchers, coverSections } from '@/features/policies/coverFilters';
import type { Translator } from '@/i18n/useTranslation';
import { byDate } from '@/ui/filters/comparators';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import { periodMatcher } from '@/ui/filters/periods';
import { periodSection, sortSection } from '@/ui/filters/sections';
import { claimCardStatusKey } from './claimNextSteps';
import { policyOf } from './useClaimPolicy';

/** A claim with what it is filtered and searched by. */
export interface ClaimRow extends CoverFacts {
  id: string;
  claim: ClaimRecord;
  policy: Partial<PolicyRecord> | null;
}

export function claimRow(
  claim: ClaimRecord,
  policies: readonly PolicyRecord[],
  insurers: readonly InstitutionRecord[],
): ClaimRow {
  const policy = policyOf(claim, policies);
  const provider = insurerMark(insurers, claim, policy);
  // `providerId` falls back to the insurer's name when the policy gives no id, so a claim that
  // only names `Lobé` can still be filtered by that name. A product without a known category gets
  // an empty `line`.
  return {
    id: claim.id,
    claim,
    policy,
    line: productCategory(policyTitle(policy, ''), policyLine(policy))?.id ?? '',
    provider,
    providerId: policy?.carrier_id || provider.name || '',
  };
}

/** How the customer's claims are filtered, sorted and searched. Offers only what the customer has. */
export function claimList(rows: readonly ClaimRow[], { t, td, language }: Translator) {
  // Counts all rows handed in, whatever is chosen in the filters, so the numbers don't depend on
  // the current choice.
  const inSegment = (segment: string) =>
    rows.filter(({ claim }) => claimSegment(claim.status) === segment).length;
  const sections: FilterSection[] = [
    {
      key: 'segment',
      single: false,
      title: t('filterStatus'),
      options: [
        { value: 'progress', label: t('claimsInProgress', { count: inSegment('progress') }) },
        { value: 'completed', label: t('claimsCompleted', { count: inSegment('completed') }) },
      ],
    },
    ...coverSections(rows, t),
    periodSection(t, 'incident', t('fltIncidentDate')),
    sortSection(t, [
      { value: 'recent', label: t('fltSortRecent') },
      { value: 'oldest', label: t('fltSortOldest') },
    ]),
  ];
  return {
    sections,
    matchers: MATCHERS,
    sorters: SORTERS,
    // Parts may be missing, such as the kind of a claim without an incident type. The status goes
    // in twice, as its own name and as the card words it, so a claim is found by either.
    search: ({ claim, policy, provider }: ClaimRow) => {
      const insured = insuredLabel(policy);
      const kind = claimExtra(claim, 'incident_type');
      return [
        claim.claim_number,
        claim.incident_location,
        claim.description,
        policy?.policy_number,
        policyTitle(policy, '', language),
        insured,
        // People type a plate in one piece.
        insured?.replace(/\s/g, ''),
        provider.name,
        kind && td(`incidentKind_${kind}`, kind),
        td(claimStatusKey(claim.status), claim.status),
        td(claimCardStatusKey(claim.status), claim.status),
      ];
    },
  };
}

/**
 * The creation date steps in only where the incident has none. Period filter and sorting share
 * this function, so a claim is filtered by the same day that decides its place.
 */
const happened = ({ claim }: ClaimRow) => claim.incident_at ?? claim.created_at;

/**
 * The keys `segment` and `incident` are those of the sections above; renaming one means renaming
 * the other.
 */
const MATCHERS = {
  segment: ({ claim }: ClaimRow, value: string) => claimSegment(claim.status) === value,
  ...coverMatchers,
  incident: periodMatcher(happened),
};

/**
 * Newest first is what `byDate` does without a direction. The names equal the option values of the
 * sort section.
 */
const SORTERS = { recent: byDate(happened), oldest: byDate(happened, 'asc') };

/**
 * Running and closed claims apart, unless the person asked for one kind. A declined claim still runs, though it is
 * counted as completed.
 */
export function claimGroups(shown: readonly ClaimRow[], { segment }: FilterValues, t: Translator['t']) {
  // One chosen segment gives a single group without a title; none or both lead to the split below.
  if (segment?.length === 1) return [{ rows: shown }];
  const runs = ({ claim }: ClaimRow) => isActiveClaim(claim.status);
  // The second filter negates the first, so a row lands in exactly one group and keeps its sorted
  // place. A group may be empty.
  return [
    { title: t('claimsOpen'), rows: shown.filter(runs) },
    { title: t('claimsPast'), rows: shown.filter((row) => !runs(row)) },
  ];
}
