import { useTranslation } from '@/i18n/useTranslation';
import { DetailSection } from '@/ui/detail/DetailSection';

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

/** What is to be insured, in the words of whoever asked. */
export function RequestRisk({ facts }: { facts?: Readonly<Record<string, unknown>> | null }) {
  const { t, td } = useTranslation();
  const rows = Object.entries(facts ?? {}).filter(([, value]) => isPlain(value));
  return (
    <DetailSection
      title={t('cqrRisk')}
      rows={rows.map(([name, value]) => [td(`risk_${name}`, name), String(value)])}
    />
  );
}
