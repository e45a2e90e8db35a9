import type { EvidenceRequirement } from '@/core/api/claims';
import type { Translator } from '@/i18n/useTranslation';

/** What a file shows: the insurer's own words where it asked for it. */
export const evidenceName = (
  type: string | null | undefined,
  requirements: readonly EvidenceRequirement[],
  td: Translator['td'],
): string => requirements.find(({ key }) => key === type)?.label || td(`evidence_${type}`, type);
