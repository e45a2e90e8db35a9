import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';

/** Whether an insurer covers lives or everything else; nothing when the register doesn't say. */
export function BranchChip({ branch }: { branch?: string | null }) {
  const { t } = useTranslation();
  if (!branch) return null;
  return branch === 'LIFE' ? (
    <StatusChip label={t('branchBadgeLIFE')} tone="success" />
  ) : (
    <StatusChip label={t('branchBadgeIARD')} tone="info" />
  );
}
