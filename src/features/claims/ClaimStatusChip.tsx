/*
 * Turns a claim status into a chip, with label key and tone both derived from the same value.
 */
import { claimStatusKey, claimTone } from '@/core/domain/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';

export function ClaimStatusChip({ status }: { status?: string | null }) {
  const { td } = useTranslation();
  return <StatusChip label={td(claimStatusKey(status), status)} tone={claimTone(status)} />;
}
