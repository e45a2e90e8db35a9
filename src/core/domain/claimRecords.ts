import { copyText } from '@/i18n/copyText';
import { withDecimals } from '@/i18n/format';
import { filledText, recordOf } from './json';

/** A text that some claims carry beside their usual members. */
export function claimExtra(claim: object | null | undefined, member: string): string | null {
  return filledText(recordOf(claim)[member]) ?? null;
}

/** The policy inside a claim. Some claims hold only its id there, which counts as none. */
export function claimPolicy<P extends object>(
  claim: { policy?: P | string | null } | null | undefined,
): P | null {
  const policy = claim?.policy;
  return typeof policy === 'object' ? policy : null;
}

export interface EvidenceFacts {
  evidence_type?: string | null;
  status?: string | null;
  mime_type?: string | null;
}

/** The name of the line icon of an evidence file. */
export function evidenceIcon({ evidence_type, mime_type }: EvidenceFacts): 'film' | 'image' | 'file-text' {
  const mime = (mime_type ?? '').toLowerCase();
  if (mime.startsWith('video/') || evidence_type === 'VIDEO') return 'film';
  return mime.startsWith('image/') || evidence_type === 'PHOTO' ? 'image' : 'file-text';
}

export function evidenceIsPdf({ mime_type }: EvidenceFacts): boolean {
  return mime_type?.toLowerCase() === 'application/pdf';
}

export function formatBytes(bytes: unknown, language?: string): string | null {
  if (typeof bytes !== 'number' || !Number.isFinite(bytes) || bytes <= 0) return null;
  if (bytes < 1024) return copyText(language, 'sizeBytes', { n: bytes });
  if (bytes < 1024 ** 2) return copyText(language, 'sizeKilobytes', { n: Math.round(bytes / 1024) });
  return copyText(language, 'sizeMegabytes', { n: withDecimals(bytes / 1024 ** 2, 1, language) });
}

/** Whether a requirement is met, by the server's word or by a file that was not refused. Undefined: nobody knows the files. */
export function requirementMet(
  status: string | null | undefined,
  key: string,
  evidence: readonly EvidenceFacts[] | undefined,
): boolean | undefined {
  if (status === 'UPLOADED' || status === 'VERIFIED') return true;
  return evidence?.some((item) => item.evidence_type === key && item.status !== 'REJECTED');
}
