import { requiredDocumentInfo } from '@/core/domain/proposals';
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';

/** How far a document is that the insurer asked for. */
export function DocumentStatusChip({ status }: { status: string | null | undefined }) {
  const { td } = useTranslation();
  const { key, tone } = requiredDocumentInfo(status);
  return <StatusChip label={td(key, status)} tone={tone} />;
}
