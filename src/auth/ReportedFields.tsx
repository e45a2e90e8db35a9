import { useTranslation } from '@/i18n/useTranslation';
import { DetailRow } from '@/ui/brand/DetailRow';

export type ReportedField = readonly [label: string, value: string | null | undefined];

/** What the server knows about a device or a sign-in, and what it doesn't. */
export function ReportedFields({ fields }: { fields: readonly ReportedField[] }) {
  const { t } = useTranslation();
  return fields.map(([label, value]) => (
    <DetailRow key={label} compact label={label} value={value || t('devFieldNotReported')} />
  ));
}
