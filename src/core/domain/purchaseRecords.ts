/*
 * Describes the data of quotes, offers, proposals, payments and policies, with no code that runs.
 * A quote result holds a quote and its offers; a proposal embeds the offer it came from next to
 * its own snapshot of the terms; a purchase joins a policy and a payment. The same fact often has
 * several possible fields, so readers try them in turn, as the functions in `proposals.ts` do.
 * Lists typed `SentList` go through `listOf` before use, because an empty one may arrive as an
 * object.
 */
import type { SentList } from './json';
import type { LocalizedValue } from './text';

/*
 * What the server sends along the purchase road, as it sends it. Any field may be missing; amounts end in
 * `_minor` (hundredths of a franc) and may come as numeric text, so read them with `num`.
 */

export type MinorAmount = number | string | null;

/**
 * `mandatory` and the two optional flags state the same matter from opposite sides. The first two
 * may be numbers, so a comparison with `true` would miss them.
 */
export interface CoverRecord {
  code?: string | number | null;
  name?: LocalizedValue;
  mandatory?: boolean | number | null;
  optional?: boolean | number | null;
  is_optional?: boolean | null;
  limit_minor?: MinorAmount;
  deductible_minor?: MinorAmount;
  excess_minor?: MinorAmount;
  premium_minor?: MinorAmount;
}

/**
 * Three fields can hold the name and three the address. None is guaranteed, so a reader needs a
 * fallback for both.
 */
export interface WordingRecord {
  label?: LocalizedValue;
  name?: LocalizedValue;
  title?: LocalizedValue;
  url?: string | null;
  download_url?: string | null;
  href?: string | null;
}

/**
 * A discount can come as an amount or as a percentage, each under several names.
 */
export interface DiscountRecord {
  amount_minor?: MinorAmount;
  minor?: MinorAmount;
  value_minor?: MinorAmount;
  percent?: number | string | null;
  percentage?: number | string | null;
  rate_percent?: number | string | null;
  rate?: number | string | null;
  label?: LocalizedValue;
}

/**
 * Shared by `OfferRecord` and `CoverageSnapshot`, so one offer can carry these fields on itself
 * and again in its `coverage_snapshot`.
 */
export interface DiscountFields {
  discount_minor?: MinorAmount;
  loyalty_discount_minor?: MinorAmount;
  no_claim_discount_minor?: MinorAmount;
  discount?: DiscountRecord | null;
  no_claim_bonus?: DiscountRecord | null;
  discount_percent?: number | string | null;
}

export interface CoverageSnapshot extends DiscountFields {
  /**
   * Entries of these lists may themselves be null; skip those before reading a field.
   */
  coverages?: SentList<CoverRecord | null>;
  exclusions?: SentList<{ code?: string | number | null; name?: LocalizedValue } | null>;
  documents?: SentList<WordingRecord | null>;
  wording_documents?: SentList<WordingRecord | null>;
  policy_wording_url?: string | null;
  wording_url?: string | null;
  excess_minor?: MinorAmount;
  deductible_minor?: MinorAmount;
}

/**
 * Logo and licence status have alternative fields, the latter in two spellings, and the logo may
 * also sit on `party`.
 */
export interface CarrierRecord {
  id?: string | null;
  party?: { display_name?: string | null; logo_url?: string | null; logo?: string | null } | null;
  logo_url?: string | null;
  logo?: string | null;
  verified?: boolean | null;
  is_verified?: boolean | null;
  is_licensed?: boolean | null;
  licence_status?: string | null;
  license_status?: string | null;
  financial_rating?: string | number | null;
  rating?: string | number | null;
  claims_settlement_days?: number | null;
  average_claim_settlement_days?: number | null;
}

/**
 * Only `id` is certain. The line of business can stand on `product` or on `quote`;
 * `proposalLineCode` looks at the latter.
 */
export interface OfferRecord extends DiscountFields {
  id: string;
  status?: string | null;
  total_minor?: MinorAmount;
  premium_minor?: MinorAmount;
  tax_minor?: MinorAmount;
  fee_minor?: MinorAmount;
  valid_until?: string | null;
  carrier_id?: string | null;
  carrier?: CarrierRecord | null;
  carrier_logo_url?: string | null;
  product?: { name?: LocalizedValue; line_code?: string | null } | null;
  coverage_snapshot?: CoverageSnapshot | null;
  /**
   * An entry is a bare code, an object with a code, or null, so check its type before reading it.
   */
  payment_options?: SentList<string | { code?: string | null } | null>;
  payment_methods?: SentList<string | { code?: string | null } | null>;
  /** The quote it came from, on an offer inside a proposal or a policy. */
  quote?: { line_code?: string | null; risk_facts?: RiskFacts | null } | null;
}

/** The answers of the risk questions, by question. */
export type RiskFacts = Readonly<Record<string, unknown>>;

export interface QuoteRecord {
  id: string;
  quote_number?: string | null;
  status?: string | null;
  lifecycle_state?: string | null;
  line_code?: string | null;
  party_id?: string | null;
  expires_at?: string | null;
  /**
   * The values are `unknown` and must be narrowed before use.
   */
  risk_facts?: RiskFacts | null;
  risk_asset_id?: string | null;
  decline_reason_code?: string | null;
}

/**
 * Both fields are required, and `offers` is a plain array that needs no `listOf`.
 */
export interface QuoteResult {
  quote: QuoteRecord;
  offers: readonly OfferRecord[];
}

/**
 * A flat summary: it gives the count and the lowest total of the offers, not the offers
 * themselves.
 */
export interface SavedQuoteSummary {
  id: string;
  quote_number?: string | null;
  status?: string | null;
  lifecycle_state?: string | null;
  line_code?: string | null;
  product_name?: string | null;
  vehicle_label?: string | null;
  lowest_total_minor?: MinorAmount;
  offer_count?: number | null;
  can_resume?: boolean | null;
  expires_at?: string | null;
  carrier_name?: string | null;
  provider_name?: string | null;
  carrier_logo_url?: string | null;
  created_at?: string | null;
}

/**
 * Used by both the proposal and its checklist. `label` is plain text, while `name` may need a
 * language.
 */
export interface RequiredDocument {
  code?: string | null;
  label?: string | null;
  name?: LocalizedValue;
  /** Only `false` makes a document optional. */
  mandatory?: boolean | null;
  status?: string | null;
}

/**
 * The flat `product_name` and `line_code` win over those inside `offer`, but the id inside `offer`
 * wins over `offer_id` and `quote_offer_id`.
 */
export interface ProposalRecord {
  id: string;
  proposal_number?: string | null;
  status?: string | null;
  terms_snapshot?: {
    total_minor?: MinorAmount;
    premium_minor?: MinorAmount;
    tax_minor?: MinorAmount;
    fee_minor?: MinorAmount;
    coverage_starts_at?: string | null;
    coverage_ends_at?: string | null;
    coverage_snapshot?: CoverageSnapshot | null;
    /**
     * The last place where `proposalOfferId` looks.
     */
    offer_id?: string | null;
  } | null;
  offer?: OfferRecord | null;
  offer_id?: string | null;
  quote_offer_id?: string | null;
  policy_id?: string | null;
  required_documents?: SentList<RequiredDocument>;
  documents?: SentList<{
    requirement_code?: string | null;
    status?: string | null;
    review_notes?: string | null;
  }>;
  counteroffer?: { total_minor?: MinorAmount; notes?: string | null } | null;
  underwriting_case?: { decisions?: SentList<{ notes?: string | null }> } | null;
  allowed_actions?: SentList<string>;
  created_at?: string | null;
  updated_at?: string | null;
  /**
   * `proposalActivityAt` uses this only when `updated_at` is absent, and `created_at` after it.
   */
  submitted_at?: string | null;
  product_name?: string | null;
  line_code?: string | null;
  carrier_name?: string | null;
  carrier_logo_url?: string | null;
  vehicle_label?: string | null;
  risk_summary?: string | null;
}

export interface ProposalChecklist {
  status?: string | null;
  /**
   * For `canWithdrawProposal` and `canResubmitProposal`, an empty list means that the status
   * decides, not that nothing is allowed.
   */
  available_transitions?: SentList<string>;
  /**
   * `lacksDocuments` reacts only to codes that start with `DOCUMENT_`.
   */
  blocking?: SentList<string>;
  information_request?: {
    message?: string | null;
    items?: SentList<{ code?: string | null; description?: string | null }>;
  } | null;
  required_documents?: SentList<RequiredDocument>;
}

/**
 * The proposal and the policy may both be missing, so neither id can be relied on to find what was
 * paid for.
 */
export interface PaymentRecord {
  id: string;
  status?: string | null;
  provider?: string | null;
  payer_phone_e164?: string | null;
  amount_minor?: MinorAmount;
  fee_minor?: MinorAmount;
  proposal_id?: string | null;
  policy_id?: string | null;
  product_name?: string | null;
  carrier_name?: string | null;
  provider_reference?: string | null;
  created_at?: string | null;
  updated_at?: string | null;
  allowed_actions?: SentList<string>;
}

export interface PurchaseRecord {
  status?: string | null;
  /**
   * May be null even when the status is `POLICY_ISSUED`; `purchaseStage` then answers `issuing`,
   * not `issued`.
   */
  policy?: {
    id: string;
    policy_number?: string | null;
    status?: string | null;
    coverage_starts_at?: string | null;
    coverage_ends_at?: string | null;
    certificate_number?: string | null;
  } | null;
  payment?: { id?: string | null } | null;
  product_name?: string | null;
  carrier_name?: string | null;
  coverage_starts_at?: string | null;
  coverage_ends_at?: string | null;
}

/**
 * Unlike `PaymentRecord`, even `id` is optional here.
 */
export interface PaymentReceipt {
  id?: string | null;
  receipt_number?: string | null;
  reference?: string | null;
  issued_at?: string | null;
  confirmed_at?: string | null;
  requested_at?: string | null;
  amount_minor?: MinorAmount;
  provider?: string | null;
  payer_phone_e164?: string | null;
  status?: string | null;
  download_url?: string | null;
  payer_name?: string | null;
  /**
   * Localized here, but plain text on payments and purchases.
   */
  product_name?: LocalizedValue;
  carrier_name?: string | null;
  carrier_id?: string | null;
  carrier_logo_url?: string | null;
  policy_id?: string | null;
  policy_number?: string | null;
  proposal_id?: string | null;
}

/**
 * Every field is required, and the amount must already be a number, so numeric text has to be
 * converted first. An idempotency key helps only if a retry sends the same one again.
 */
export interface RefundRequest {
  reason: string;
  notes: string;
  reason_code: string;
  amount_minor: number;
  idempotency_key: string;
}
