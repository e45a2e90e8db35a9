/*
 * Prepares the result of a document check for display, in two independent parts. verificationLook
 * turns the status into icon, colours and texts, with a fixed look for each status in the table
 * and a red one for the rest. documentFacts lists label keys with their values and drops those
 * that have none.
 */
import type { VerificationResult, VerifiedDocument } from '@/core/api/verification';
import { statusCode } from '@/core/domain/statuses';
import { humanize } from '@/core/domain/text';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';
import type { IconName } from '@/ui/kit/iconPaths';

interface Look {
  icon: IconName;
  tint: BrandTint;
  tone: StatusTone;
}

/**
 * `as const` keeps the keys as literal types, from which the names of the copy texts are built;
 * `satisfies` still checks each entry. A new status here therefore needs its vfStatus_ and
 * vfStatusBody_ texts.
 */
const LOOKS = {
  VALID: { icon: 'shield-check', tint: 'green', tone: 'success' },
  EXPIRED: { icon: 'shield-alert', tint: 'gold', tone: 'warning' },
  NOT_YET_ACTIVE: { icon: 'shield-alert', tint: 'blue', tone: 'info' },
  REPLACED: { icon: 'shield-alert', tint: 'gold', tone: 'warning' },
  REVOKED: { icon: 'shield-x', tint: 'red', tone: 'danger' },
  NOT_FOUND: { icon: 'shield-x', tint: 'red', tone: 'danger' },
} as const satisfies Record<string, Look>;

/**
 * Looks at own keys only, so a name that every object inherits is not taken for a status.
 */
const isKnown = (status: string): status is keyof typeof LOOKS => Object.hasOwn(LOOKS, status);

/** How the register's word on a document is shown. Whatever the app does not know is no good news. */
export function verificationLook(given: string | null | undefined, { t, td }: Translator) {
  const status = statusCode(given) || 'NOT_FOUND';
  // The bare code is passed along as the fallback for a status without a text of its own.
  const chip = td(`vfResult_${status}`, status);
  if (isKnown(status)) {
    return {
      ...LOOKS[status],
      status,
      title: t(`vfStatus_${status}`),
      body: t(`vfStatusBody_${status}`),
      chip,
    };
  }
  // ON_HOLD, for example, gets the title "On hold" and an empty body, as there is no copy to
  // explain it.
  const look: Look = { icon: 'shield-alert', tint: 'red', tone: 'danger' };
  return { ...look, status, title: humanize(status), body: '', chip };
}

/** Who vouches for a document, and what else is known of it: only what the register told. */
export function documentFacts(
  result: VerificationResult,
  { td, date }: Pick<Translator, 'td' | 'date'>,
): readonly (readonly [CopyKey, string])[] {
  // A result without a document still yields the insurer, the product and the dates of cover.
  const document: VerifiedDocument = result.document ?? {};
  const { carrier_name, product_name, product_class } = result;
  const { issuer_name } = document;
  // An empty value is handed back as it is, so it is never formatted and falls out at the end.
  const day = (value: string | null | undefined) => value && date(value);
  // The order here is the order of the list. The insurer has a row of its own only beside a
  // different issuer: 'Sahel' with 'ASAC' gives two rows, 'Sahel' alone only the issuer's. The
  // document's own dates go before those of the cover.
  const facts: (readonly [CopyKey, string | null | undefined])[] = [
    ['vfNumber', document.document_number || document.masked_document_number],
    ['vfPolicy', document.policy_reference],
    ['vfHolder', document.holder],
    ['vfVehicle', document.vehicle],
    ['vfInsurerLabel', issuer_name && carrier_name !== issuer_name ? carrier_name : null],
    ['vfIssuer', issuer_name || carrier_name],
    ['vfProduct', [product_name, td(`line_${product_class}`, product_class)].filter(Boolean).join(' · ')],
    ['vfIssued', day(document.issued_at)],
    ['vfValidFrom', day(document.valid_from || result.coverage_starts_at)],
    ['vfValidUntil', day(document.valid_until || result.coverage_ends_at)],
    ['vfReplacedBy', document.replaced_by],
    ['vfRevokedAt', day(document.revoked_at)],
  ];
  return facts.flatMap(([label, value]) => (value ? [[label, value] as const] : []));
}
