/*
 * Shows certificate number, issue date, excess, limits per cover and exclusions of a policy as
 * rows in one card. The first two come from the policy record, the rest from the coverage summary
 * worked out by the caller. Rows without a value are left out.
 */
import type { PolicyRecord } from '@/core/api/policies';
import type { CoverageSummary } from '@/core/domain/coverage';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

interface Props {
  policy: PolicyRecord;
  coverage: CoverageSummary;
}

/** The figures of the cover; nothing when the policy names none. */
export function CoverDetailsCard({ policy, coverage }: Props) {
  const { t } = useTranslation();
  const { xaf, date } = useFormatters();
  const { certificate_number, issued_at } = policy;
  const { excessMinor, exclusions } = coverage;
  // Compares with null rather than testing for truth, so a limit of 0 still gets its row. Covers
  // without a limit are not listed here.
  const limited = coverage.coverages.filter(({ limitMinor }) => limitMinor !== null);
  // Has to name the same conditions as the rows below. A new row that is missing here would not
  // appear on a policy that has nothing else to show. An excess of 0 counts as a detail.
  const hasDetails =
    certificate_number || issued_at || excessMinor !== null || limited.length > 0 || exclusions.length > 0;
  if (!hasDetails) return null;

  return (
    <Card>
      {certificate_number && <InfoRow label={t('pdCertificate')} value={certificate_number} />}
      {issued_at && <InfoRow label={t('pdIssued')} value={date(issued_at)} />}
      {excessMinor !== null && <InfoRow label={t('pdExcess')} value={xaf(excessMinor)} />}
      {limited.length > 0 && (
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('pdCoverLimits')}
        </Text>
      )}
      {limited.map(({ name, limitMinor }, index) => (
        <InfoRow key={index} label={name} value={xaf(limitMinor)} />
      ))}
      {exclusions.length > 0 && (
        <Text type="meta" color={colors.neutral600}>
          {t('pdExcludes', { list: exclusions.map(({ name }) => name).join(', ') })}
        </Text>
      )}
    </Card>
  );
}
