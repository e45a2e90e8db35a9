/*
 * Puts the known facts about a risk into words, one row for each.
 */
import { factWords } from '@/forms/factWords';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailSection } from '@/ui/detail/DetailSection';

/** What is to be insured. */
export function RequestRisk({ facts }: { facts?: Readonly<Record<string, unknown>> | null }) {
  const { t, language } = useTranslation();
  // Null, lists and nested objects give no row; false, 0 and an empty string are still passed to
  // factWords.
  const rows = Object.entries(facts ?? {}).flatMap(([name, fact]) =>
    typeof fact === 'string' || typeof fact === 'number' || typeof fact === 'boolean'
      ? [factWords(name, fact, language)]
      : [],
  );
  return <DetailSection title={t('cqrRisk')} rows={rows} />;
}
