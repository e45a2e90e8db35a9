import { requiredDocumentInfo } from '@/core/domain/proposals';
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';
import { isUnsent } from './requirementsOf';

interface Props {
  status: string | null | undefined;
  mandatory: boolean;
}

/** How far a document is that the insurer asked for. Nobody misses one that is optional. */
export function DocumentStatusChip({ status, mandatory }: Props) {
  const { td } = useTranslation();
  if (!mandatory && isUnsent(status)) return null;
  const { key, tone } = requiredDocumentInfo(status);
  return <StatusChip label={td(key, status)} tone={tone} />;
}
