/*
 * Works out where requests to insurers stand and turns a typed offer into the body to submit. On
 * the reading side, the status first decides whether a request is open; an open one is then
 * checked for a recorded breach, for a waiting case and against its due time, and the chip text is
 * built from that result. On the writing side, typed amounts become hundredths, and the offer is
 * checked in a fixed order that ends in a body or in the first error. No state is kept between
 * calls, and the clock can be replaced through `now`.
 */
import { fillIn } from '@/i18n/copyText';
import type { CarrierOfferSubmission, CarrierQuoteRequest, PremiumLine } from '../api/carrierQuoteRequests';
import { instantOf, isValidIsoDate, looksLikeIsoDate } from './isoDate';
import { listOf } from './json';
import { statusCode } from './statuses';
import type { StatusTone } from './tones';

/** Still waiting for the insurer. */
export const CARRIER_REQUEST_OPEN: readonly string[] = ['REQUESTED', 'IN_PROGRESS'];

/** In the order in which they are offered. */
export const CARRIER_DECLINE_REASONS = [
  'OUT_OF_APPETITE',
  'INSUFFICIENT_INFORMATION',
  'RISK_TOO_HIGH',
  'NO_CAPACITY',
  'OTHER',
] as const;

/**
 * The id is left out so that a request without one is accepted too.
 */
type Request = Omit<CarrierQuoteRequest, 'id'>;

export const isOpenCarrierRequest = ({ status }: Request): boolean =>
  CARRIER_REQUEST_OPEN.includes(statusCode(status));

/**
 * Each state has more than one code: `WAITING_CUSTOMER` and `WAITING_FOR_CUSTOMER` both give
 * `WAITING_FOR_CUSTOMER`.
 */
const WAITING_STATES = {
  WAITING_FOR_CUSTOMER: ['WAITING_FOR_CUSTOMER', 'WAITING_CUSTOMER'],
  WAITING_FOR_EXTERNAL_EVIDENCE: ['WAITING_FOR_EXTERNAL_EVIDENCE', 'WAITING_THIRD_PARTY'],
} as const;
type WaitingState = keyof typeof WAITING_STATES;

/** Whom the case waits for, other than the insurer. */
export function caseWaitingState({ case_status }: Request): WaitingState | null {
  // The cast restores the key names that `Object.entries` widens to `string`, and lets `includes`
  // take an arbitrary code.
  const states = Object.entries(WAITING_STATES) as [WaitingState, readonly string[]][];
  return states.find(([, codes]) => codes.includes(statusCode(case_status)))?.[0] ?? null;
}

export function caseKindParts({ case_family, case_subtype }: Request) {
  // An empty code becomes null, so each part can be tested alone.
  const parts = { family: statusCode(case_family) || null, subtype: statusCode(case_subtype) || null };
  return parts.family || parts.subtype ? parts : null;
}

export function slaLabel({ sla }: Request): 'REGULATORY_DEADLINE' | 'PLATFORM_SLA' | null {
  const labels = listOf(sla).map(({ label, deadline_label }) => statusCode(label || deadline_label));
  // One regulatory entry outranks the others wherever it stands in the list; any other label that
  // is not empty counts as the platform's.
  if (labels.includes('REGULATORY_DEADLINE')) return 'REGULATORY_DEADLINE';
  return labels.some(Boolean) ? 'PLATFORM_SLA' : null;
}

export type SlaState = 'on_track' | 'due_soon' | 'breached' | 'met' | 'none' | 'paused';

const HOUR_MS = 3_600_000;
const DUE_SOON_HOURS = 4;

/** Where a request stands against its deadline. A missed one stays missed while the case waits for others. */
export function slaState(
  request: Request,
  now: number = Date.now(),
): { state: SlaState; hoursLeft: number | null } {
  const without = (state: SlaState) => ({ state, hoursLeft: null });
  // A closed request with a response is met, even if a breach was recorded on the way.
  if (!isOpenCarrierRequest(request)) return without(request.responded_at ? 'met' : 'none');
  const breached = { state: 'breached', hoursLeft: 0 } as const;
  // Comes before any date arithmetic, so a recorded breach holds even without a due time.
  if (listOf(request.sla).some(({ breached_at }) => breached_at)) return breached;
  if (caseWaitingState(request)) return without('paused');
  // A missing due time parses to NaN, which passes through the subtraction and ends as `none`.
  const hours = (Date.parse(request.response_due_at ?? '') - now) / HOUR_MS;
  if (Number.isNaN(hours)) return without('none');
  if (hours <= 0) return breached;
  // The state is chosen before rounding: 4.5 hours left is `on_track` with 4, while 3.5 is
  // `due_soon` with 3.
  return { state: hours <= DUE_SOON_HOURS ? 'due_soon' : 'on_track', hoursLeft: Math.floor(hours) };
}

/**
 * `none` and `paused` have no entry and fall back to neutral.
 */
const SLA_TONES: Partial<Record<SlaState, StatusTone>> = {
  breached: 'danger',
  due_soon: 'warning',
  met: 'success',
  on_track: 'info',
};

export const slaTone = (state: SlaState): StatusTone => SLA_TONES[state] ?? 'neutral';

/** `translate` is the `td` of a screen. */
export function slaChipText(
  request: Request,
  translate: (key: string, code: string) => string,
  now?: number,
): string {
  const { state, hoursLeft } = slaState(request, now);
  const label = slaLabel(request);
  const text = fillIn(translate(`cqrSla_${state}`, state), { hours: hoursLeft ?? 0 });
  return label ? `${translate(`cqrSlaLabel_${label}`, label)} · ${text}` : text;
}

/** How far the insurers are that were asked to price one quote; null when none was. */
export function sentToInsurer(requests?: readonly Request[] | null) {
  // Cancelled requests go first, so a quote with nothing but cancelled ones gives null.
  const sent = (requests ?? []).filter(({ status }) => statusCode(status) !== 'CANCELLED');
  if (sent.length === 0) return null;
  const open = sent.filter(isOpenCarrierRequest);
  const answered = (code: string) => sent.filter(({ status }) => statusCode(status) === code).length;
  // Sorting as text finds the earliest only while the due times share one format and offset.
  const due = open.flatMap(({ response_due_at }) => response_due_at || []).sort();
  // The three counts may add up to less than `total`: a status outside them is counted there
  // alone.
  return {
    waiting: open.length,
    offered: answered('OFFERED'),
    declined: answered('DECLINED'),
    total: sent.length,
    nextDueAt: due[0] ?? null,
  };
}

/**
 * An amount that an insurer typed in francs, in hundredths. Only blanks may group its digits: a price must not
 * hang on what a point was meant to be.
 */
export function toMinor(typed?: string | null): number | null {
  const text = (typed ?? '').replace(/\s/g, '').replace(',', '.');
  // `1 234,5` gives 123450, while `1.234` has three decimals and gives null. Rounding is needed
  // because 0.29 * 100 falls just short of 29.
  return /^\d+(\.\d{1,2})?$/.test(text) ? Math.round(Number(text) * 100) : null;
}

/** An insurer's offer as it was typed. */
export interface CarrierOfferForm {
  premium: string;
  tax: string;
  fee: string;
  /** A day, or a day and a time. */
  validUntil: string;
  lines: readonly { code: string; label: string; amount: string }[];
  conditions: readonly string[];
}

export type CarrierOfferError = 'premium' | 'tax' | 'fee' | 'validity' | 'line' | 'breakdown';

export type BuiltCarrierOffer =
  | { ok: true; total: number; body: CarrierOfferSubmission }
  | { ok: false; error: CarrierOfferError; total: number | null; linesSum?: number };

/**
 * Blank means zero, but text that is no amount stays null so that the caller can refuse it.
 */
const optionalAmount = (typed: string) => (typed.trim() ? toMinor(typed) : 0);

/** A day counts to its end in Cameroon. */
function validityOf(typed: string): number {
  const text = typed.trim();
  if (!looksLikeIsoDate(text)) return instantOf(text);
  // `2026-05-04` lasts until 22:59:59 UTC. An impossible day gives NaN, which `buildCarrierOffer`
  // refuses.
  return isValidIsoDate(text) ? Date.parse(`${text}T23:59:59+01:00`) : Number.NaN;
}

function premiumLine({ code, label, amount }: CarrierOfferForm['lines'][number]): PremiumLine | null {
  const amount_minor = toMinor(amount);
  const name = code.trim() || label.trim();
  if (amount_minor === null || !name) return null;
  // `Theft & fire` becomes `THEFT_FIRE`: each run of other characters, accented letters included,
  // shrinks to one underscore.
  return {
    code: name
      .toUpperCase()
      .replace(/[^A-Z0-9]+/g, '_')
      .slice(0, 64),
    ...(label.trim() && { label: label.trim() }),
    amount_minor,
  };
}

export function buildCarrierOffer(form: CarrierOfferForm, now: number = Date.now()): BuiltCarrierOffer {
  const premium = toMinor(form.premium);
  const tax = optionalAmount(form.tax);
  const fee = optionalAmount(form.fee);
  if (premium === null) return { ok: false, error: 'premium', total: null };
  if (tax === null) return { ok: false, error: 'tax', total: null };
  if (fee === null) return { ok: false, error: 'fee', total: null };
  const total = premium + tax + fee;

  const validUntil = validityOf(form.validUntil);
  // Negated so that NaN is refused as well; it would pass `validUntil <= now` and make
  // `toISOString` throw.
  if (!(validUntil > now)) return { ok: false, error: 'validity', total };

  const typed = form.lines.filter((line) => `${line.code}${line.label}${line.amount}`.trim());
  const lines = typed.flatMap((line) => premiumLine(line) ?? []);
  // Wholly blank rows were dropped before, so a shorter list means that a filled row could not be
  // read.
  if (lines.length < typed.length) return { ok: false, error: 'line', total };
  const linesSum = lines.reduce((sum, line) => sum + line.amount_minor, 0);
  // The breakdown is optional, but must cover tax and fee too: 1000 + 100 + 50 needs lines that
  // sum to 1150.
  if (lines.length > 0 && linesSum !== total) return { ok: false, error: 'breakdown', total, linesSum };

  const conditions = form.conditions.flatMap((text) => (text.trim() ? { text: text.trim() } : []));
  return {
    ok: true,
    total,
    body: {
      premium_minor: premium,
      tax_minor: tax,
      fee_minor: fee,
      total_minor: total,
      valid_until: new Date(validUntil).toISOString(),
      ...(lines.length > 0 && { premium_breakdown: lines }),
      ...(conditions.length > 0 && { conditions }),
    },
  };
}
