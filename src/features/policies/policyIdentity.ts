import type { PolicyRecord } from '@/core/api/policies';
import { CATEGORIES } from '@/core/domain/categories';
import { type CoverageSummary, normalizeCoverage } from '@/core/domain/coverage';
import { providerName } from '@/core/domain/policyDisplay';
import { humanize } from '@/core/domain/text';
import { insuredObjectLabel } from '@/features/purchase/insuredObject';
import type { Translator } from '@/i18n/useTranslation';

/** The kind of cover in words, from wherever the policy names it. A category has its name in both languages. */
function namedCover({ terms_snapshot: terms, proposal }: PolicyRecord, t: Translator['t']): string {
  const cover = terms?.coverage_snapshot;
  const names = [
    cover?.cover_type,
    cover?.plan_name,
    cover?.product_class,
    terms?.product_class,
    terms?.plan_name,
    terms?.line_code,
    proposal?.offer?.product?.line_code,
  ];
  const name = names.find((each) => typeof each === 'string' && each !== '');
  const category = CATEGORIES.find(({ id }) => id.toUpperCase() === name);
  return category ? t(category.label) : humanize(name);
}

export function coverageTypeLabel(
  policy: PolicyRecord,
  { coverages }: CoverageSummary,
  t: Translator['t'],
): string {
  return (
    namedCover(policy, t) || (coverages.length ? t('pdCoverageCount', { count: coverages.length }) : '—')
  );
}

/** What a policy's head says of it. */
export function policyIdentity(policy: PolicyRecord, { t, language }: Translator) {
  const terms = policy.terms_snapshot;
  const offer = policy.proposal?.offer;
  const coverage = normalizeCoverage(terms?.coverage_snapshot ?? offer?.coverage_snapshot, language);
  const coverLabel = coverageTypeLabel(policy, coverage, t);
  const isMotor =
    Boolean(policy.risk_asset) ||
    /motor|auto|v[eé]hic|moto/i.test(`${policy.product_name ?? ''} ${coverLabel}`);
  return {
    provider: providerName(policy) ?? t('licensedCarrier'),
    insured: insuredObjectLabel(policy, terms?.risk_facts ?? offer?.quote?.risk_facts) ?? '—',
    icon: isMotor ? ('car-front' as const) : ('shield-check' as const),
    coverage,
    coverLabel,
  };
}
