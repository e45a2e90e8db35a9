/*
 * Builds the cards that describe a proposal: product and dates, price, and covers with exclusions.
 * Prices and dates come from the proposal's terms snapshot, while product and insurer come from
 * the offer that proposalOffer settles on. Coverage is taken from the snapshot first and from that
 * offer second. Missing data is replaced by general wording, and the last card is left out when it
 * would be empty.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeCoverage } from '@/core/domain/coverage';
import { num } from '@/core/domain/num';
import type { OfferRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { localized } from '@/core/domain/text';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { isMotor } from '@/features/purchase/isMotor';
import { useTranslation } from '@/i18n/useTranslation';
import { CheckList } from '@/ui/brand/CheckList';
import { DetailRow } from '@/ui/brand/DetailRow';
import { HeroCard } from '@/ui/brand/HeroCard';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { InfoBox } from './InfoBox';
import { PriceRow } from './PriceRow';
import { proposalOffer } from './proposalOffer';
import { TotalBand } from './TotalBand';

interface Props {
  proposal: ProposalRecord;
  /** The offer that the person selected; it may belong to another proposal. */
  offer?: OfferRecord | null;
  /** In place of the proposal's number. */
  chip?: ReactNode;
  /**
   * Replaces the heading of the first card; when empty or absent, the general one is used.
   */
  title?: string;
}

/** What an application insures, from when, at which price. */
export function ProposalSummary({ proposal, offer: selected, chip, title }: Props) {
  // The language is needed beside t because product names and coverage arrive in several languages
  // and are chosen here.
  const { t, language } = useTranslation();
  const { xaf, date } = useFormatters();
  // These can be two different records: the embedded offer supplies the product even when only the
  // selected one names the insurer. An unrelated selected offer has already been dropped at this
  // point.
  const { offer, named } = proposalOffer(proposal, selected);
  // The hook returns a function, which is called at once. The result serves as the name and as the
  // mark on the hero card.
  const insurer = useInsurerMark()(named, proposal);
  const terms = proposal.terms_snapshot;
  // Needed for the label of the total: at the counteroffer stage the snapshot's sum is called the
  // original total, not the one to pay.
  const { stage } = proposalStatusInfo(proposal.status);
  // An empty string stands for no number; the chip then disappears unless the caller passed its
  // own.
  const number = proposal.proposal_number ?? '';
  // With no offer, or with a product that has no name, the general word for a policy is shown. The
  // same text also goes to isMotor, which picks the icon.
  const product = localized(offer?.product?.name, language) || t('insurancePolicy');
  // The snapshot in the terms goes before the offer's. The latter serves only when the terms hold
  // none.
  const coverage = normalizeCoverage(terms?.coverage_snapshot ?? offer?.coverage_snapshot, language);
  // Optional covers are left out of the list. A cover with a limit reads as its name, a dot and
  // the amount; a null limit leaves the name alone. Since only null is tested, a limit of zero is
  // still printed as an amount.
  const covers = coverage.coverages
    .filter((cover) => !cover.optional)
    .map(({ name, limitMinor }) => (limitMinor === null ? name : `${name} · ${xaf(limitMinor)}`));
  // Puts every price of the breakdown through num before formatting, because the terms, and so
  // each of their fields, may be missing.
  const amount = (minor: unknown) => xaf(num(minor));

  return (
    <>
      <Card>
        <SectionHeading
          title={title || t('rrPolicySummary')}
          right={chip ?? (number ? <StatusChip label={number} tone="info" /> : undefined)}
        />
        <HeroCard
          compact
          style={styles.flush}
          icon={isMotor(offer, product) ? 'car-front' : 'shield-check'}
          title={product}
          provider={insurer.name}
          mark={insurer}
          lines={[`${t('sumApplication')} ${number}`]}
          metaColumns={2}
          meta={[
            {
              icon: 'calendar-days',
              label: t('sumCoverStarts'),
              value: terms?.coverage_starts_at ? date(terms.coverage_starts_at) : t('sumWhenPaid'),
            },
            {
              icon: 'calendar-check',
              label: t('sumCoverEnds'),
              value: terms?.coverage_ends_at ? date(terms.coverage_ends_at) : t('sumTwelveMonths'),
            },
          ]}
        />
      </Card>

      <Card>
        <SectionHeading title={t('rrPriceBreakdown')} />
        <InfoBox tint="neutral">
          <PriceRow label={t('sumPremium')} value={amount(terms?.premium_minor)} />
          <PriceRow label={t('sumTaxes')} value={amount(terms?.tax_minor)} />
          <PriceRow label={t('sumFees')} value={amount(terms?.fee_minor)} />
        </InfoBox>
        <TotalBand
          // The insurer wants another total by now.
          label={t(stage === 'counteroffer' ? 'prOriginalTotal' : 'sumTotalToPay')}
          value={amount(terms?.total_minor)}
        />
        <DetailRow
          icon="coins"
          label={t('sumExcess')}
          value={coverage.excessMinor === null ? t('sumNotStated') : xaf(coverage.excessMinor)}
        />
      </Card>

      {(covers.length > 0 || coverage.exclusions.length > 0) && (
        <Card>
          <SectionHeading icon="shield-check" title={t('sumWhatCovered')} />
          {covers.length > 0 && <CheckList items={covers} tint="blue" compact />}
          {coverage.exclusions.length > 0 && (
            <View style={styles.exclusions}>
              <View style={styles.subheading}>
                <Icon name="shield-x" color={colors.danger} />
                <Text type="label">{t('sumKeyExclusions')}</Text>
              </View>
              {coverage.exclusions.map(({ code, name }) => (
                <Text key={code} type="meta" color={colors.neutral700}>{`• ${name}`}</Text>
              ))}
            </View>
          )}
        </Card>
      )}
    </>
  );
}

/**
 * The hero card sits inside another card, so its own padding and border are taken away; otherwise
 * there would be two frames.
 */
const styles = StyleSheet.create({
  flush: { padding: 0, borderWidth: 0 },
  exclusions: { gap: space.x2 },
  subheading: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
});
