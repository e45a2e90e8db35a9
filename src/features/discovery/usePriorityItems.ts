/*
 * Turns payments, claims, policies and the identity check into one flat list of things to act on.
 * Claims, policies and the identity check are filtered here, and a builder for each kind makes its
 * items with translated text and a `go` that opens the matching screen. The order of the returned
 * array is the ranking, as nothing sorts it afterwards. Payments are expected to have passed
 * `needsPayer` already.
 */
import { router } from 'expo-router';
import type { ClaimRecord } from '@/core/api/claims';
import type { KycRecord } from '@/core/api/kyc';
import type { PolicyRecord } from '@/core/api/policies';
import { daysUntil, isRenewalDue } from '@/core/domain/dates';
import { kycPhase } from '@/core/domain/identity';
import { insurerName } from '@/core/domain/policyDisplay';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import type { BrandTint } from '@/core/domain/tones';
import type { PaymentRow } from '@/features/purchase/transactions/paymentHistory';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import type { IconName } from '@/ui/kit/iconPaths';

export interface PriorityItem {
  /**
   * Each kind has its own prefix, so a payment and a claim with the same id keep different keys in
   * one list.
   */
  key: string;
  icon: IconName;
  tint: BrandTint;
  title: string;
  body: string;
  go: () => void;
}

interface Sources {
  /**
   * The hook shows each of these rows without a check of its own, so a settled payment left in
   * here would appear as awaiting.
   */
  unpaid: readonly PaymentRow[];
  claims: readonly ClaimRecord[];
  policies: readonly PolicyRecord[];
  kyc: KycRecord | undefined;
}

/**
 * Counted after the filter and in the order the policies come in, not by the nearest end date.
 */
const MOST_RENEWALS = 2;

/** What the customer should act on now, the most pressing first. */
export function usePriorityItems({ unpaid, claims, policies, kyc }: Sources): PriorityItem[] {
  const translator = useTranslation();
  // Null when the identity check asks for nothing; the spread below then adds no item.
  const identity = identityItem(kyc, translator);
  return [
    ...unpaid.map((row) => paymentItem(row, translator)),
    ...claims
      .filter(({ status }) => statusCode(status) === 'EVIDENCE_PENDING')
      .map((claim) => claimItem(claim, translator)),
    ...policies
      .filter((policy) => isRenewalDue(policy))
      .slice(0, MOST_RENEWALS)
      .map((policy) => renewalItem(policy, translator)),
    ...(identity ? [identity] : []),
  ];
}

/**
 * Decides both whether a payment is listed and whether it is red, so the two can't disagree. An
 * expired payment counts as failed.
 */
const hasFailed = ({ status }: PaymentRecord) => ['FAILED', 'EXPIRED'].includes(statusCode(status));

/** Whether whoever pays has something to do about a payment. */
export const needsPayer = (payment: PaymentRecord): boolean =>
  hasFailed(payment) || ['CREATED', 'PENDING_CUSTOMER'].includes(statusCode(payment.status));

/**
 * Knows two cases only: whatever has not failed is worded as awaiting the payer.
 */
function paymentItem({ id, payment, insured }: PaymentRow, { t }: Translator): PriorityItem {
  const failed = hasFailed(payment);
  // Missing parts are dropped before joining, so a payment with an insurer but no product name
  // shows no stray dot. With neither, the body is the task alone.
  const name = [insured?.product_name, insurerName(insured)].filter(Boolean).join(' · ');
  const task = t(failed ? 'prioPaymentFailedBody' : 'prioPaymentAwaitingBody');
  return {
    key: `pay-${id}`,
    icon: 'credit-card',
    tint: failed ? 'red' : 'gold',
    title: t(failed ? 'prioPaymentFailed' : 'prioPaymentAwaiting'),
    body: name ? `${name}\n${task}` : task,
    go: () => router.push({ pathname: '/payments/[id]', params: { id } }),
  };
}

/**
 * The claim number takes the place of the general text; an empty number falls back to that text
 * too.
 */
function claimItem({ id, claim_number }: ClaimRecord, { t }: Translator): PriorityItem {
  return {
    key: `claim-${id}`,
    icon: 'file-warning',
    tint: 'gold',
    title: t('prioClaimEvidence'),
    body: claim_number || t('prioClaimEvidenceBody'),
    go: () => router.push({ pathname: '/claim/[id]', params: { id } }),
  };
}

/**
 * An end date from which no days can be counted shows as 0 days.
 */
function renewalItem(policy: PolicyRecord, { t, date }: Translator): PriorityItem {
  const { id, policy_number, coverage_ends_at: end } = policy;
  return {
    key: `renew-${id}`,
    icon: 'refresh-cw',
    tint: 'gold',
    title: t('prioPolicyExpiring', { number: policy_number ?? '' }),
    body: t('prioPolicyExpiringBody', { days: daysUntil(end) ?? 0, date: date(end) }),
    go: () => router.push({ pathname: '/policy/[id]/renew', params: { id } }),
  };
}

/**
 * Three phases are red because the customer was turned down or the approval ran out, a draft is
 * blue, and the others give null. The expiry date is weighed along with the status: `APPROVED`
 * with yesterday's date gives a red item. The key is constant because there is at most one such
 * item.
 */
function identityItem(kyc: KycRecord | undefined, { t }: Translator): PriorityItem | null {
  const submission = kyc?.submission;
  if (!submission) return null;
  const { phase } = kycPhase(submission.status, submission.expires_at);
  const refused = phase === 'more_info' || phase === 'rejected' || phase === 'expired';
  if (!refused && phase !== 'draft') return null;
  return {
    key: 'kyc',
    icon: 'id-card',
    tint: refused ? 'red' : 'blue',
    title: t('prioKyc'),
    body: submission.remediation_reason || t('prioKycBody'),
    go: () => router.push('/onboarding/kyc'),
  };
}
