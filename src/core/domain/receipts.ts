/*
 * Turns a payment receipt, whose members may be missing or empty, into two flat shapes with null
 * for what is absent, and builds the body of a refund request. Both readers pass plain members
 * through `text`, addresses through `openableUrl`, and neither throws when there is no receipt at
 * all. Network names and refund reasons supply wording for the same payments.
 */
import { num } from './num';
import { openableUrl } from './openableUrl';
import type { PaymentReceipt, RefundRequest } from './purchaseRecords';
import { humanize, localized } from './text';

export interface ReceiptView {
  /**
   * Never null: a dash stands in when the number, the reference and the id all lack a text.
   */
  number: string;
  issuedAt: string | null;
  /**
   * In minor units, a hundredth of a franc each; 0 when the receipt has no readable amount, so 0
   * doesn't prove that nothing was paid.
   */
  amountMinor: number;
  provider: string | null;
  payer: string | null;
  status: string | null;
  downloadUrl: string | null;
}

export interface ReceiptDetails {
  payerName: string | null;
  productName: string | null;
  carrierName: string | null;
  carrierId: string | null;
  carrierLogo: string | null;
  policyId: string | null;
  policyNumber: string | null;
  reference: string | null;
  proposalId: string | null;
}

/** The first of some values that is a text. */
function text(...values: unknown[]): string | null {
  // Empty strings are skipped as well as null, which `??` would not do: '' followed by "R-1" gives
  // "R-1". Numbers don't count as texts, so a numeric id is passed over.
  const found = values.find((value) => typeof value === 'string' && value !== '');
  return typeof found === 'string' ? found : null;
}

export function receiptView(receipt: PaymentReceipt | null | undefined): ReceiptView {
  // An empty object lets every member below fall to its default without a check for null on each.
  const fields = receipt ?? {};
  return {
    number: text(fields.receipt_number, fields.reference, fields.id) ?? '—',
    issuedAt: text(fields.issued_at, fields.confirmed_at, fields.requested_at),
    amountMinor: num(fields.amount_minor) ?? 0,
    provider: text(fields.provider),
    payer: text(fields.payer_phone_e164),
    status: text(fields.status),
    downloadUrl: openableUrl(fields.download_url),
  };
}

export function receiptDetails(
  receipt: PaymentReceipt | null | undefined,
  language: string = 'en',
): ReceiptDetails {
  const fields = receipt ?? {};
  return {
    payerName: text(fields.payer_name),
    productName: text(localized(fields.product_name, language)),
    carrierName: text(fields.carrier_name),
    carrierId: text(fields.carrier_id),
    carrierLogo: openableUrl(fields.carrier_logo_url),
    policyId: text(fields.policy_id),
    policyNumber: text(fields.policy_number),
    reference: text(fields.reference),
    proposalId: text(fields.proposal_id),
  };
}

/** The name of a mobile-money network. */
export function networkName(operator: unknown): string {
  // Upper case makes the search for a network's name independent of how the code is written:
  // "mtn_momo" contains MTN. A code without a known name is put in words, so "wave" reads "Wave",
  // and null gives an empty text.
  const code = String(operator ?? '').toUpperCase();
  if (code.includes('MTN')) return 'MTN MoMo';
  return code.includes('ORANGE') ? 'Orange Money' : humanize(code);
}

/** Shown through the copy text of `refundReason_` and the code; the label is what stands in for it. */
export const REFUND_REASONS = [
  { code: 'COVER_NOT_NEEDED', label: 'I no longer need this cover' },
  { code: 'DUPLICATE_PAYMENT', label: 'I paid twice' },
  { code: 'WRONG_AMOUNT', label: 'Wrong amount charged' },
  { code: 'POLICY_NOT_ISSUED', label: 'Policy was not issued' },
  { code: 'OTHER', label: 'Other reason' },
] as const;

/**
 * The caller supplies the idempotency key, and it's passed on unchanged. The amount is rounded to
 * a whole minor unit first and then raised to at least 1: 0.4 becomes 0, then 1.
 */
export function refundPayload(refund: {
  reason: string;
  reasonCode: string;
  amountMinor: number;
  idempotencyKey: string;
}): RefundRequest {
  const reason = refund.reason.trim();
  return {
    reason,
    notes: reason,
    reason_code: refund.reasonCode,
    amount_minor: Math.max(1, Math.round(refund.amountMinor)),
    idempotency_key: refund.idempotencyKey,
  };
}
