import type {
  DocumentGroup,
  DocumentGroupRecord,
  PolicyDocumentRecord,
  PolicyDocumentSet,
} from '@/core/api/policyDocuments';
import { listOf } from '@/core/domain/json';
import { statusCode } from '@/core/domain/statuses';
import type { StatusTone } from '@/core/domain/tones';
import { rows } from '@/core/page';
import type { CopyKey } from '@/i18n/en';

/** In the order of their tabs. */
export const DOCUMENT_GROUPS = [
  'POLICY_PACK',
  'CERTIFICATES',
  'SERVICING',
  'CLAIMS',
  'FINANCIAL',
] as const satisfies readonly DocumentGroup[];

const GROUP_KEYS = {
  POLICY_PACK: 'docGroupPolicyPack',
  CERTIFICATES: 'docGroupCertificates',
  SERVICING: 'docGroupServicing',
  CLAIMS: 'docGroupClaims',
  FINANCIAL: 'docGroupFinancial',
} as const satisfies Record<DocumentGroup, CopyKey>;

export const groupKey = (group: DocumentGroup) => GROUP_KEYS[group];

const TONES: Readonly<Record<string, StatusTone>> = {
  VALID: 'success',
  ISSUED: 'success',
  GENERATED: 'info',
  PENDING_SIGNATURE: 'info',
  DRAFT: 'info',
  SUPERSEDED: 'warning',
  REPLACED: 'warning',
  EXPIRED: 'warning',
};

/** A status that the app does not know is no reason to rely on the document. */
export const statusTone = (status?: string | null): StatusTone => TONES[statusCode(status)] ?? 'danger';

export const statusKey = (status?: string | null) => `docStatus_${statusCode(status)}`;

export function documentTitle(document: PolicyDocumentRecord, language: string): string {
  const title = (language === 'fr' && document.title_fr) || document.title;
  return [title, document.subject_label].filter(Boolean).join(' · ');
}

export const currentOnly = (documents: readonly PolicyDocumentRecord[]) =>
  documents.filter(({ is_current }) => is_current === true);

const isCertificate = ({ document_type_code }: PolicyDocumentRecord) =>
  /CERT|ATTEST/i.test(document_type_code ?? '');

export const isSticker = ({ document_type_code }: PolicyDocumentRecord) =>
  /STICKER|VIGNETTE/i.test(document_type_code ?? '');

export interface GroupContent {
  readonly current: readonly PolicyDocumentRecord[];
  readonly history: readonly PolicyDocumentRecord[];
  /** The certificate that the others back up. */
  readonly primary: PolicyDocumentRecord | undefined;
}

export function contentOf(set: PolicyDocumentSet | undefined, group: DocumentGroup): GroupContent {
  const found = rows<DocumentGroupRecord>(set?.groups).find((each) => each.group === group);
  const current = currentOnly(rows(found?.documents));
  return { current, history: rows(found?.history), primary: current.find(isCertificate) };
}

/** Whether there is a certificate that proves the cover: also one that ends soon, but none of a cover that has ended. */
export const hasValidCertificate = (set: PolicyDocumentSet | undefined): boolean =>
  DOCUMENT_GROUPS.some((group) =>
    contentOf(set, group).current.some(
      (document) => isCertificate(document) && statusTone(document.status) === 'success',
    ),
  );

/** How many documents the insurer has yet to supply. */
export function awaitingCount({ packs }: PolicyDocumentSet): number {
  const items = listOf(packs).flatMap((pack) => listOf(pack.items));
  return items.filter(({ state }) => state === 'AWAITING_CARRIER_DOCUMENT').length;
}
