import { useState } from 'react';
import { KycApi } from '@/core/api/kyc';
import { NotificationsApi } from '@/core/api/notifications';
import type { PolicyRecord } from '@/core/api/policies';
import { QuotesApi } from '@/core/api/quotes';
import { latestChange } from '@/core/changes';
import { isActiveClaim } from '@/core/domain/claims';
import { isRenewalDue } from '@/core/domain/dates';
import type { SavedQuoteSummary } from '@/core/domain/purchaseRecords';
import { isGivenUp, policyStatusInfo, statusCode } from '@/core/domain/statuses';
import { latestPayments } from '@/core/purchase/latestPayments';
import { useClaims } from '@/features/policies/useClaims';
import { usePolicies } from '@/features/policies/usePolicies';
import { purchaseUnderWay } from '@/features/purchase/payment/purchaseUnderWay';
import { paymentOfEachPurchase } from '@/features/purchase/transactions/paymentOfEachPurchase';
import { usePaymentRows } from '@/features/purchase/transactions/usePaymentRows';
import { asOne } from '@/ui/data/asOne';
import { type LoadState, useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { byDate } from '@/ui/filters/comparators';
import { needsPayer } from './usePriorityItems';

const IN_PROGRESS = /^(DRAFT|QUOTING|RATED|OFFERED|REFERRED|PENDING)/;

const isQuoteInProgress = ({ can_resume, status }: SavedQuoteSummary) =>
  can_resume === true || IN_PROGRESS.test(statusCode(status));

/** A list as long as one is held, whatever became of the last load. */
function listOf<Row>({ data, loading, error, reload }: LoadState<Row[]>, keep: (row: Row) => boolean) {
  const known = data !== undefined;
  return { all: data ?? [], rows: (data ?? []).filter(keep), known, loading, error, reload };
}

/** The latest payments, and where the money is that has no policy to show for it yet, or why nobody knows. */
async function loadPayments() {
  const items = await latestPayments();
  const paid = paymentOfEachPurchase(items).find(
    ({ status, policy_id }) => !policy_id && ['PROCESSING', 'SUCCEEDED'].includes(statusCode(status)),
  );
  const search = paid?.proposal_id ? purchaseUnderWay(paid.proposal_id, items) : Promise.resolve(null);
  const purchase = await search.then(
    (underWay) => ({ underWay, failure: undefined }),
    (failure: unknown) => ({ underWay: undefined, failure }),
  );
  return { items, ...purchase };
}

/** Whoever has only one that ends soon, or is being changed, is insured all the same. */
function activeOf(policies: readonly PolicyRecord[]) {
  const active = policies.filter(({ status }) => status === 'ACTIVE');
  if (active.length > 0) return active;
  return policies.filter(({ status }) => policyStatusInfo(status).bucket === 'active');
}

const endingFirst = byDate(({ coverage_ends_at }: PolicyRecord) => coverage_ends_at, 'asc');

const MONEY = ['payments', 'proposals'] as const;

/** What the home screen tells about. Every source loads and fails alone. */
export function useHome() {
  const policies = usePolicies();
  const held = policies.data ?? [];
  const quotes = useLoad(QuotesApi.latest, [], ['quotes', 'proposals']);
  const claims = useClaims();
  const notifications = useLoad(NotificationsApi.list);
  const [change, setChange] = useState(() => latestChange(MONEY));
  // biome-ignore lint/correctness/useExhaustiveDependencies: nobody who has just paid reads how it stood before.
  const payments = useLoad(loadPayments, [change]);
  const open = paymentOfEachPurchase(payments.data?.items ?? []).filter(needsPayer);
  // A prompt may outlast its application, but nobody should approve it.
  const unpaid = usePaymentRows(open, policies.data).filter(
    ({ application }) => !isGivenUp(application?.status),
  );
  const kyc = useLoad(KycApi.profile, [], 'identity');
  const all = asOne(policies, quotes, claims, notifications, payments, kyc);

  useReturn(() => {
    void notifications.reload();
    const latest = latestChange(MONEY);
    if (latest === change) void payments.reload();
    else setChange(latest);
  });

  return {
    policies: {
      ...policies,
      policies: held,
      active: activeOf(held),
      renewals: held.filter((policy) => isRenewalDue(policy)).sort(endingFirst),
    },
    quotes: listOf(quotes, isQuoteInProgress),
    claims: listOf(claims, ({ status }) => isActiveClaim(status)),
    notifications: listOf(notifications, ({ read }) => !read),
    payments,
    unpaid,
    kyc: kyc.data,
    /** Whether nothing is missing that may want the person's attention. */
    isWhole: [policies, claims, payments, kyc].every(({ data }) => data !== undefined),
    all,
  };
}

export type Home = ReturnType<typeof useHome>;
