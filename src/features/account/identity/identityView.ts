import type { KycDocument, KycIdentifier, KycRecord, KycRequirement } from '@/core/api/kyc';
import {
  canSubmitKyc,
  fullDaysUntil,
  type KycDocumentPurpose,
  type KycPhase,
  kycPhase,
  REQUIREMENT_PURPOSES,
  suggestedPurposes,
} from '@/core/domain/identity';
import { listOf } from '@/core/domain/json';
import { statusCode } from '@/core/domain/statuses';
import type { StatusTone } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';

const WARN_DAYS = 30;

const SUBMIT_LABELS: Partial<Record<KycPhase, CopyKey>> = {
  more_info: 'kycResubmit',
  rejected: 'kycRenew',
  expired: 'kycRenew',
};

export interface IdentityView {
  readonly phase: KycPhase;
  readonly editable: boolean;
  readonly tone: StatusTone;
  /** The status as its chip names it. */
  readonly status: string;
  readonly identifiers: readonly KycIdentifier[];
  readonly documents: readonly KycDocument[];
  readonly requirements: readonly KycRequirement[];
  /** Documents that the missing requirements ask for. */
  readonly wanted: readonly KycDocumentPurpose[];
  readonly reviewerNote?: string | null;
  readonly canSubmit: boolean;
  readonly submitLabel: CopyKey;
  /** Only for an approval that ends within a month. */
  readonly daysLeft: number | null;
}

/** What an identity check shows and allows now. A file that was refused or has lapsed hides its documents. */
export function identityView({ submission, identifiers }: KycRecord, now = Date.now()): IdentityView {
  const status = statusCode(submission?.status) || 'NOT_STARTED';
  const { phase, editable, tone } = kycPhase(status, submission?.expires_at, now);
  const current = phase === 'expired' || phase === 'rejected' ? null : submission;
  const documents = listOf(current?.documents);
  const requirements = listOf(current?.requirements);
  const known = listOf(identifiers);
  const daysLeft = fullDaysUntil(submission?.expires_at, now);
  const accepted = documents.filter(({ scan_status }) => scan_status !== 'INFECTED');
  // Of two sides the server goes on naming both until it has the second. A file that came back may want them again.
  const sent = phase === 'more_info' ? [] : accepted.map(({ purpose }) => purpose);
  const explained = phase === 'more_info' || phase === 'rejected';
  return {
    phase,
    editable,
    tone,
    status: phase === 'expired' ? 'EXPIRED' : status,
    identifiers: known,
    documents,
    requirements,
    wanted: suggestedPurposes(listOf(current?.missing_requirements)).filter((each) => !sent.includes(each)),
    reviewerNote: submission?.remediation_reason || (explained ? submission?.notes : null),
    canSubmit: known.length > 0 && canSubmitKyc(editable, accepted.length, requirements),
    submitLabel: SUBMIT_LABELS[phase] ?? 'kycSubmit',
    daysLeft: phase === 'approved' && daysLeft !== null && daysLeft <= WARN_DAYS ? daysLeft : null,
  };
}

const SIDES: Readonly<Record<string, CopyKey>> = { ID_FRONT: 'kycFrontOf', ID_BACK: 'kycBackOf' };

/** What a photo shows. The server knows two sides, whatever document it is whose number the person has given. */
export function purposeName(
  purpose: string | null | undefined,
  identifiers: readonly KycIdentifier[],
  { t, td }: Pick<Translator, 't' | 'td'>,
): string {
  const side = SIDES[purpose ?? ''];
  const type = otherCard(identifiers);
  if (!side || !type) return td(`kycPurpose_${purpose}`, purpose);
  return t(side, { document: td(`idType_${type}`, type) });
}

/** The server asks for a national identity card, and takes the card whose number the person has given. */
export function requirementName(
  code: string,
  identifiers: readonly KycIdentifier[],
  { td }: Pick<Translator, 'td'>,
): string {
  const type = code === 'NATIONAL_ID' && otherCard(identifiers);
  return type ? td(`idType_${type}`, type) : td(`kycReq_${code}`, code);
}

/** What has two sides and is no national identity card. */
function otherCard(identifiers: readonly KycIdentifier[]): string | undefined {
  const type = identifiers.map((each) => each.type).findLast((each) => each !== 'PASSPORT');
  return type && type !== 'NATIONAL_ID' ? type : undefined;
}

/** Names the documents that are still missing; empty when the server names none. */
export function wantedWords(
  { wanted, identifiers }: Pick<IdentityView, 'wanted' | 'identifiers'>,
  translator: Pick<Translator, 't' | 'td'>,
): string {
  if (wanted.length === 0) return '';
  const names = wanted.map((each) => purposeName(each, identifiers, translator));
  return translator.t('kycSuggested', { list: names.join(' · ') });
}

/** The document that a press on a missing requirement chooses. */
export const purposeFor = ({ requirement_code }: KycRequirement): KycDocumentPurpose | undefined =>
  REQUIREMENT_PURPOSES.get(requirement_code)?.[0];
