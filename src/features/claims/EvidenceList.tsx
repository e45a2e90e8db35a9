import type { ClaimEvidenceItem, EvidenceRequirement } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { StatePanel } from '@/ui/data/StatePanel';
import type { LoadState } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { EvidenceRow } from './EvidenceRow';
import { evidenceName } from './evidenceName';

interface Props {
  evidence: LoadState<ClaimEvidenceItem[]>;
  /** What the insurer asked for, which names the files. */
  requirements?: readonly EvidenceRequirement[];
  /** Only the first ones, where all have a screen of their own. */
  most?: number;
}

/** The files that a claim has. */
export function EvidenceList({ evidence, requirements = [], most }: Props) {
  const { t, td } = useTranslation();
  return (
    <StatePanel {...evidence} emptyTitle={t('claimNoEvidence')} emptyMessage={t('claimNoEvidenceBody')}>
      {(items) => (
        <Card>
          {items.slice(0, most).map((item) => (
            <EvidenceRow
              key={item.id}
              item={item}
              name={evidenceName(item.evidence_type, requirements, td)}
            />
          ))}
        </Card>
      )}
    </StatePanel>
  );
}
