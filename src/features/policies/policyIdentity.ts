/*
 * Gathers what names a policy on screen, from the insurer and insured object to the icon and the
 * kind of cover. Cover details come from the terms snapshot first, then from the offer of the
 * proposal. policyIdentity normalises the coverage before it asks for the label, since the label
 * may have to count its entries.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { type CoverageSummary, normalizeCoverage } from '@/core/domain/coverage';
import { insurerName } from '@/core/domain/policyDisplay';
import { insuredObjectLabel } from '@/features/purchase/insuredObject';
import type { Translator } from '@/i18n/useTranslation';

/** The kind of cover in words, from wherever the policy names it. */
export function coverageTypeLabel(
  { terms_snapshot: terms, proposal }: PolicyRecord,
  { coverages }: CoverageSummary,
  { t, td }: Pick<Translator, 't' | 'td'>,
): string {
  const cover = terms?.coverage_snapshot;
  // A cover type has keys of its own and outranks the names below.
  if (cover?.cover_type) return td(`risk_cover_type_${cover.cover_type}`, cover.cover_type);
  // In order of preference: the first text that is not empty wins, so moving an entry changes
  // labels.
  const names = [
    cover?.plan_name,
    cover?.product_class,
    terms?.product_class,
    terms?.plan_name,
    terms?.line_code,
    proposal?.offer?.product?.line_code,
  ];
  const name = names.find((each) => typeof each === 'string' && each !== '');
  if (name) return td(`line_${name}`, name);
  return coverages.length ? t('pdCoverageCount', { count: coverages.length }) : '—';
}

/**
 * The quote's risk facts serve only when the terms carry none.
 */
const insuredOf = (policy: PolicyRecord) =>
  insuredObjectLabel(policy, policy.terms_snapshot?.risk_facts ?? policy.proposal?.offer?.quote?.risk_facts);

/** Tells a policy from the person's others, such as "Sahel Auto · TOYOTA COROLLA · LT 482 CE". */
export const policyCaption = (policy: PolicyRecord): string =>
  [policy.product_name, insuredOf(policy)].filter(Boolean).join(' · ');

/** What a policy's head says of it. */
export function policyIdentity(policy: PolicyRecord, translator: Translator) {
  const { t, language } = translator;
  const terms = policy.terms_snapshot;
  const offer = policy.proposal?.offer;
  const coverage = normalizeCoverage(terms?.coverage_snapshot ?? offer?.coverage_snapshot, language);
  const coverLabel = coverageTypeLabel(policy, coverage, translator);
  // The label is in the reader's language, so the pattern has French and English words. "Tous
  // risques auto" counts as motor by its name, even without a risk asset.
  const isMotor =
    Boolean(policy.risk_asset) ||
    /motor|auto|v[eé]hic|moto/i.test(`${policy.product_name ?? ''} ${coverLabel}`);
  return {
    provider: insurerName(policy) ?? t('licensedCarrier'),
    insured: insuredOf(policy) ?? '—',
    icon: isMotor ? ('car-front' as const) : ('shield-check' as const),
    coverage,
    coverLabel,
  };
}
