import type { ClaimEvidenceItem } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { StatePanel } from '@/ui/data/StatePanel';
import type { LoadState } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { EvidenceRow } from './EvidenceRow';

interface Props {
  evidence: LoadState<ClaimEvidenceItem[]>;
  /** Only the first ones, where all have a screen of their own. */
  most?: number;
}

/** The files that a claim has. */
export function EvidenceList({ evidence, most }: Props) {
  const { t } = useTranslation();
  return (
    <StatePanel {...evidence} emptyTitle={t('claimNoEvidence')} emptyMessage={t('claimNoEvidenceBody')}>
      {(items) => (
        <Card>
          {items.slice(0, most).map((item) => (
            <EvidenceRow key={item.id} item={item} />
          ))}
        </Card>
      )}
    </StatePanel>
  );
}
