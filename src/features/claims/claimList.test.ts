/*
 * Checks the filter options, order, search and grouping of the claim list on four fixed claims.
 * The rows are built once, with an empty insurer register, and shared by all tests, so an insurer
 * here comes from the claim or its policy alone.
 */
import type { ClaimRecord } from '@/core/api/claims';
import { runList } from '@/ui/filters/runList';
import { claimGroups, claimList, claimRow } from './claimList';

const POLICIES = [
  {
    id: 'car',
    product_name: 'Auto Plus',
    carrier_id: 'noun',
    carrier_name: 'Noun',
    policy_number: 'POL-7',
    insured_object: 'Corolla · LT 482 CE',
  },
];
/**
 * The dates make the sort order telling. `sent` has the latest incident but was created before
 * `paid`, so sorting by creation would swap them; `paid` has only its creation date, and `bare`
 * has no date at all.
 */
const CLAIMS: ClaimRecord[] = [
  {
    id: 'paid',
    status: 'SETTLED',
    created_at: '2026-03-02',
    policy: { product_name: 'Voyage', carrier_name: 'Lobé' },
  },
  {
    id: 'sent',
    status: 'EVIDENCE_PENDING',
    policy_id: 'car',
    incident_at: '2026-05-01',
    created_at: '2026-01-01',
    incident_type: 'COLLISION',
  },
  { id: 'refused', status: 'DECLINED', policy_id: 'car', incident_at: '2026-04-01' },
  { id: 'bare', status: 'DRAFT' },
];
/**
 * Gives the key followed by its values, so a count of 2 reads `claimsInProgress 2` and no real
 * copy is needed.
 */
const t = (key: string, values?: object) => [key, ...Object.values(values ?? {})].join(' ');
const WORDS: Record<string, string> = {
  claimStatus_DECLINED: 'Refusé',
  claimActionNeeded: 'Action requise',
  incidentKind_COLLISION: 'Choc',
};
const td = (key: string) => WORDS[key] ?? key;
const rows = CLAIMS.map((claim) => claimRow(claim, POLICIES, []));
const list = claimList(rows, { t, td, date: String, language: 'fr', timeZone: 'UTC' });
/**
 * `runList` takes the search function as `haystack`, hence the extra name beside the spread list.
 */
const shown = (values: Record<string, string[]>, text = '') =>
  runList(rows, { ...list, haystack: list.search, values, text });

test('only what the customer has can be chosen, with its number', () => {
  // Sections are read by position: the product line and the insurer have to follow the segment
  // directly.
  const [segment, line, provider] = list.sections.map(({ options }) => options.map(({ label }) => label));
  expect(segment).toEqual(['claimsInProgress 2', 'claimsCompleted 2']);
  expect(line).toHaveLength(2);
  expect(provider).toEqual(['Lobé', 'Noun']);
});

test.each([
  [
    'newest incident first, else by the day it was told, without a date last',
    { sort: ['recent'] },
    '',
    'sent refused paid bare',
  ],
  ['oldest first, without a date last', { sort: ['oldest'] }, '', 'paid refused sent bare'],
  ['an insurer known only by name', { provider: ['Lobé'] }, '', 'paid'],
  ['the status in words, accents apart', {}, 'refuse', 'refused'],
  ['the number of its policy', {}, 'pol-7', 'sent refused'],
  ['a plate in one piece', {}, 'lt482ce', 'sent refused'],
  ['the kind of incident', {}, 'choc', 'sent'],
  ['the words on its card', {}, 'action requise', 'sent'],
])('%s', (_, values, text, ids) => {
  expect(
    shown(values as never, text)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
});

test('a refused claim is counted as completed, but stands among those that run', () => {
  const groups = (values: Record<string, string[]>) =>
    claimGroups(shown(values), values, t).map((group) => group.rows.map(({ id }) => id).join(' '));
  // Without a chosen segment both groups come back, with `refused` among the running ones. With
  // one segment there is a single group in plain sort order: `refused` from April, then `paid`
  // from March.
  expect(groups({ sort: ['recent'] })).toEqual(['sent refused bare', 'paid']);
  expect(groups({ segment: ['completed'], sort: ['recent'] })).toEqual(['refused paid']);
});
