/*
 * Lists the exclusions of an offer under a heading, then its documents. Without exclusions a
 * sentence takes their place, so the heading does not stand alone. It returns a fragment, so its
 * parts become children of the parent's view and are spaced by the gap set there.
 */
import type { CoverageSummary } from '@/core/domain/coverage';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { OfferDocuments } from './OfferDocuments';

/** What an offer does not cover, and its wording. */
export function OfferSmallPrint({ coverage }: { coverage: CoverageSummary }) {
  const { t } = useTranslation();
  return (
    <>
      <Text type="label">{t('sumKeyExclusions')}</Text>
      {coverage.exclusions.length === 0 && <Text color={colors.neutral700}>{t('offerNoExclusions')}</Text>}
      {coverage.exclusions.map(({ name }, index) => (
        <Text key={index} color={colors.neutral700}>{`• ${name}`}</Text>
      ))}
      <OfferDocuments documents={coverage.documents} />
    </>
  );
}
