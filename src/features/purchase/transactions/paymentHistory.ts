/*
 * Prepares the payment history: it joins payments with what they paid for, sums what has arrived
 * and describes the list's filters and search. paymentRows comes first, since the sums and the
 * list both work on its rows. The status filter groups the many payment statuses into four
 * buckets. A payment whose purchase can't be found keeps its row, with nothing named.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { num } from '@/core/domain/num';
import { insurerName } from '@/core/domain/policyDisplay';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { paymentStatusInfo, statusCode } from '@/core/domain/statuses';
import type { Translator } from '@/i18n/useTranslation';
import type { FilterSection } from '@/ui/filters/filterTypes';
import { inPeriod } from '@/ui/filters/periods';
import { totals } from '@/ui/filters/totals';
import type { ListFilterOptions } from '@/ui/list/useFilteredRows';
import { type Insured, insuredBy } from './insuredBy';

/** A payment with what it is for, as far as that is known. */
export interface PaymentRow {
  readonly id: string;
  readonly payment: PaymentRecord;
  /**
   * Undefined when neither policy, application nor the payment itself names a product.
   */
  readonly insured: Insured | undefined;
  readonly application: ProposalRecord | undefined;
}

/**
 * A refund under way counts as pending, not as refunded. A status that is in no bucket matches no
 * filter and is seen only while none is set.
 */
const BUCKETS = {
  succeeded: ['SUCCEEDED'],
  pending: ['CREATED', 'PENDING_CUSTOMER', 'PROCESSING', 'REFUND_PENDING'],
  failed: ['FAILED', 'EXPIRED', 'CANCELLED'],
  refunded: ['REFUNDED'],
} as const;
const BUCKET_NAMES = Object.keys(BUCKETS) as (keyof typeof BUCKETS)[];

/**
 * The bucket arrives as any string, so only own keys are accepted; an inherited name such as
 * toString would otherwise yield a function without includes. statusCode lets a status written as
 * refund_pending match too.
 */
const isIn = (bucket: string, { status }: PaymentRecord) =>
  Object.hasOwn(BUCKETS, bucket) &&
  (BUCKETS[bucket as keyof typeof BUCKETS] as readonly string[]).includes(statusCode(status));

/** Joins payments and what they are for; a new policy may only be known by its application. */
export function paymentRows(
  payments: readonly PaymentRecord[],
  policies: readonly PolicyRecord[],
  applications: readonly ProposalRecord[] = [],
  language = 'en',
): PaymentRow[] {
  const byId = new Map(policies.map((policy) => [policy.id, policy]));
  // Policies without an application are left out. If two share one, the later in the list wins.
  const byProposal = new Map(
    policies.flatMap((policy) => (policy.proposal_id ? [[policy.proposal_id, policy] as const] : [])),
  );
  const applied = new Map(applications.map((application) => [application.id, application]));
  return payments.map((payment) => {
    const { id, policy_id, proposal_id, product_name } = payment;
    // The payment's own policy_id is the direct link, and the application is tried only when that
    // finds nothing.
    const policy = byId.get(policy_id ?? '') ?? byProposal.get(proposal_id ?? '');
    const application = applied.get(proposal_id ?? '');
    // Without a policy the payment can stand in for it, provided that it carries a product name.
    const known = policy ?? (product_name ? payment : undefined);
    // The application has a say even when a policy is known, because the policy may have changed
    // insurer since. insuredBy keeps the known record as long as both name the same one.
    const insured = application ? insuredBy(application, language, known) : known;
    return { id, payment, insured, application };
  });
}

/** What has arrived: the sum, and how many payments it took. */
export const received = (rows: readonly PaymentRow[]) =>
  totals(
    rows,
    ({ payment }) => payment.amount_minor,
    ({ payment }) => payment.status === 'SUCCEEDED',
  );

/**
 * The current time is a parameter so that a caller can fix the year that is counted.
 */
export const receivedThisYear = (rows: readonly PaymentRow[], now = new Date()) =>
  received(rows.filter(({ payment }) => inPeriod(payment.created_at, 'this_year', now)));

/** How the payments are filtered, sorted and searched. */
export function paymentList({ t, language }: Pick<Translator, 't' | 'language'>) {
  // Options follow the order in which the buckets are declared, and each needs a phFilter_ text of
  // its own.
  const status: FilterSection = {
    key: 'status',
    title: t('filterStatus'),
    single: false,
    options: BUCKET_NAMES.map((value) => ({ value, label: t(`phFilter_${value}`) })),
  };
  return {
    list: 'customer.payments',
    sections: [status],
    matchers: { status: ({ payment }, bucket) => isIn(bucket, payment) },
    spec: {
      dims: [
        {
          key: 'network',
          title: t('fltPaymentNetwork'),
          // Filters by the raw provider code and shows the network's name for it.
          get: ({ payment: { provider } }) => ({ value: provider, label: networkName(provider) }),
        },
      ],
      date: ({ payment }) => payment.created_at,
      dateTitle: t('fltPaidOn'),
      amount: ({ payment }) => num(payment.amount_minor),
    },
    // Insurer and product come from the joined row, so a payment is found by words that its own
    // record may lack.
    search: ({ payment, insured }) => [
      insured?.product_name,
      insurerName(insured),
      insured?.policy_number,
      networkName(payment.provider),
      payment.provider_reference,
      payment.payer_phone_e164,
      paymentStatusInfo(payment.status, language).label,
    ],
  } satisfies ListFilterOptions<PaymentRow>;
}
