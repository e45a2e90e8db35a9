import type { NewSupportCase, SupportCase } from '@/core/api/support';
import type { StatusTone } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';

export const SUPPORT_CATEGORIES = [
  'GENERAL_SUPPORT',
  'PAYMENT',
  'POLICY_DOCUMENT',
  'CLAIM',
  'DELIVERY',
  'FORMAL_COMPLAINT',
  'REPORT_FRAUD',
  'PRIVACY_REQUEST',
] as const;

export const MAX_SUBJECT = 200;

const CLOSED_STATUSES = ['RESOLVED', 'CLOSED', 'CANCELLED'];
const WAITING = 'WAITING_CUSTOMER';
/** Those that an escalation keeps; any other goes to the security team. */
const ESCALATION_CATEGORIES = ['PAYMENT', 'CLAIM', 'FRAUD', 'SECURITY'];

type Stated = Pick<SupportCase, 'status'>;

export const isClosedCase = ({ status }: Stated): boolean => CLOSED_STATUSES.includes(status ?? '');

export function caseTone(record: Stated): StatusTone {
  if (isClosedCase(record)) return 'neutral';
  return record.status === WAITING ? 'warning' : 'success';
}

/** What happens next in an open case. */
export const nextUpdate = ({ status }: Stated, { t, td }: Translator): string =>
  status === WAITING ? td(`supportStatus_${status}`, status) : t('supportAwaitingResponse');

/** What the address of the form says about the case to write. */
export interface NewCaseParams {
  readonly category?: string;
  readonly claimId?: string;
  readonly paymentId?: string;
  readonly policyId?: string;
  /** The number that people know the linked record by. */
  readonly reference?: string;
  readonly subject?: string;
  readonly body?: string;
}

const LINKS = [
  ['claimId', 'supportLinkedClaim'],
  ['paymentId', 'supportLinkedPayment'],
  ['policyId', 'supportLinkedPolicy'],
] as const satisfies readonly (readonly [keyof NewCaseParams, CopyKey])[];

/** Names the record that the case is about. */
export function linkedNote(params: NewCaseParams, { t }: Pick<Translator, 't'>): string | null {
  const link = LINKS.find(([id]) => params[id]);
  return link ? t(link[1], { ref: params.reference ?? params[link[0]] ?? '' }) : null;
}

export interface CaseDraft {
  readonly category: string;
  readonly subject: string;
  readonly description: string;
  /** Chosen in the form, where nothing else is linked. */
  readonly policyId?: string;
}

export function draftFrom({
  category,
  claimId,
  paymentId,
  reference,
  subject,
  body,
}: NewCaseParams): CaseDraft {
  const known = SUPPORT_CATEGORIES.find((each) => each === category);
  return {
    category: known ?? (claimId ? 'CLAIM' : paymentId ? 'PAYMENT' : 'GENERAL_SUPPORT'),
    subject: subject ?? (reference ? `${reference} — ` : ''),
    description: body ?? '',
  };
}

export function caseToSend(draft: CaseDraft, params: NewCaseParams, note: string | null): NewSupportCase {
  const description = draft.description.trim();
  return {
    category: draft.category,
    subject: draft.subject.trim(),
    description: note ? `${description}\n\n[${note}]` : description,
    claim_id: params.claimId || undefined,
    payment_id: params.paymentId || undefined,
    policy_id: params.policyId || draft.policyId || undefined,
  };
}

/** A new case of high priority, which a supervisor reads. */
export function escalationOf(
  { id, category, reference, subject }: SupportCase,
  { t }: Pick<Translator, 't'>,
): NewSupportCase {
  const ref = reference ?? '';
  return {
    category: category && ESCALATION_CATEGORIES.includes(category) ? category : 'SECURITY',
    priority: 'HIGH',
    parent_case_id: id,
    subject: t('supportEscalationSubject', { ref }).slice(0, MAX_SUBJECT),
    description: t('supportEscalationBody', { ref, subject: subject ?? '' }),
  };
}
