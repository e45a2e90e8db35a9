/*
 * Builds the description of filters, sorting and search for a list of applications. The sections
 * say what can be chosen, and the matchers and sorters say what a choice does; the two sides are
 * tied together by their keys and values alone. Options and counts are taken from the applications
 * passed in, so the result has to be built again when these or the language change.
 */
import { lineFamily } from '@/core/domain/lines';
import {
  draftBucket,
  type ProposalBucket,
  proposalActivityAt,
  proposalLineCode,
} from '@/core/domain/proposals';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { localized } from '@/core/domain/text';
import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';
import { byDate } from '@/ui/filters/comparators';
import { periodMatcher } from '@/ui/filters/periods';
import { optionsFrom, periodSection, sortSection } from '@/ui/filters/sections';
import type { ListFilterOptions } from '@/ui/list/useFilteredRows';

/**
 * The order here is the order of the options. A bucket that is not listed, such as 'other', gets
 * no option, so its applications show up only while no bucket is chosen.
 */
const BUCKETS: readonly [ProposalBucket, CopyKey][] = [
  ['progress', 'draftsInProgress'],
  ['awaiting', 'draftsAwaiting'],
  ['ready', 'draftsReady'],
];

/**
 * Shared by the options and the matcher of the family section, so that a value offered there is
 * compared with one worked out the same way.
 */
const familyOf = (application: ProposalRecord) => lineFamily(proposalLineCode(application));

/** How the applications are filtered, sorted and searched. */
export function applicationList(
  applications: readonly ProposalRecord[],
  { t, language }: Pick<Translator, 't' | 'language'>,
) {
  // Counts over the full list handed in, not over what other filters leave. A bucket that counts 0
  // is not offered at all.
  const countOf = (bucket: ProposalBucket) =>
    applications.filter(({ status }) => draftBucket(status) === bucket).length;
  // Each section key except that of the sorting needs a matcher of the same name, and 'recent' and
  // 'oldest' need their sorters. Renaming one side alone breaks the link.
  return {
    list: 'customer.proposals',
    sections: [
      {
        key: 'bucket',
        title: t('filterStatus'),
        single: false,
        options: BUCKETS.filter(([value]) => countOf(value) > 0).map(([value, label]) => ({
          value,
          label: t(label, { count: countOf(value) }),
        })),
      },
      {
        key: 'family',
        title: t('filterCategory'),
        single: false,
        options: optionsFrom(applications, (application) => {
          // An application whose line has no family gives an empty value, and the label is then
          // not looked up.
          const value = familyOf(application);
          return { value, label: value && t(`lineFamily_${value}`) };
        }),
      },
      {
        key: 'provider',
        title: t('filterProvider'),
        single: false,
        options: optionsFrom(applications, ({ carrier_name }) => ({ value: carrier_name })),
      },
      periodSection(t, 'period', t('fltCreated')),
      sortSection(t, [
        { value: 'recent', label: t('fltSortRecent') },
        { value: 'oldest', label: t('fltSortOldest') },
      ]),
    ],
    matchers: {
      // Compares buckets and not raw statuses, so one option covers the different statuses that
      // share a bucket.
      bucket: ({ status }, value) => draftBucket(status) === value,
      family: (application, value) => familyOf(application) === value,
      provider: ({ carrier_name }, value) => carrier_name === value,
      period: periodMatcher(({ created_at }) => created_at),
    },
    sorters: { recent: byDate(proposalActivityAt), oldest: byDate(proposalActivityAt, 'asc') },
    // The product is searched by the name on the record and by the offer's name in the current
    // language, and the status by the words a person reads on the card. Entries may be missing.
    search: (application) => [
      application.product_name,
      localized(application.offer?.product?.name, language),
      application.carrier_name,
      application.proposal_number,
      application.vehicle_label,
      application.risk_summary,
      proposalStatusInfo(application.status, language).label,
    ],
  } satisfies ListFilterOptions<ProposalRecord>;
}
