import type { EvidenceRequirement } from '@/core/api/claims';
import type { EvidenceUpload } from '@/core/evidenceUploads';
import { useTranslation } from '@/i18n/useTranslation';
import { evidenceName } from './evidenceName';
import { UploadProgress } from './UploadProgress';

interface Props {
  uploads: readonly EvidenceUpload[];
  /** What the insurer asked for, which names the files. */
  requirements?: readonly EvidenceRequirement[];
  /** Whether the insurer still takes files. */
  isOpen?: boolean;
}

/** Files for a claim that have not arrived yet. */
export function UnsentEvidence({ uploads, requirements = [], isOpen = true }: Props) {
  const { td } = useTranslation();
  return uploads.map((upload) => (
    <UploadProgress
      key={upload.id}
      upload={upload}
      name={evidenceName(upload.evidenceType, requirements, td)}
      isOpen={isOpen}
    />
  ));
}
