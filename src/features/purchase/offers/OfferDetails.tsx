/*
 * Lays out the expanded part of an offer card: costs, included covers, optional covers and small
 * print, in that order. One list of covers is split by the optional flag, so each cover lands in
 * exactly one group. The amounts of a cover are turned into a single line of terms, which is shown
 * under its name. The coverage arrives already normalised, and the validity is passed straight on
 * to the costs.
 */
import { StyleSheet, View } from 'react-native';
import type { Cover, CoverageSummary } from '@/core/domain/coverage';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { Rule } from '@/ui/kit/Rule';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { OfferCosts } from './OfferCosts';
import { OfferSmallPrint } from './OfferSmallPrint';

interface Props {
  offer: OfferRecord;
  coverage: CoverageSummary;
  /** How long the price still holds, in words. */
  validity: string;
}

/** What the expanded offer card says more. */
export function OfferDetails({ offer, coverage, validity }: Props) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  // The heading with the count appears even when this list is empty, while the heading of the
  // riders is left out without riders.
  const included = coverage.coverages.filter((cover) => !cover.optional);
  const riders = coverage.coverages.filter((cover) => cover.optional);

  // A limit of null gets a wording without an amount. A limit of 0 is not null, so it would be
  // printed as an amount.
  const includedTerms = ({ limitMinor, deductibleMinor }: Cover) => {
    const limit =
      limitMinor === null ? t('offerLimitPerPolicy') : t('offerLimit', { amount: xaf(limitMinor) });
    // A deductible of null or 0 adds nothing. The two texts are joined as they are, so a separator
    // between them has to be part of the translation.
    return deductibleMinor ? limit + t('offerExcess', { amount: xaf(deductibleMinor) }) : limit;
  };
  // Starts with the limit, or with the word that the cover is available, and ends with the advice
  // to ask the insurer. The extra premium goes in between when it is neither null nor 0: if xaf
  // gives "500 F", the part reads " · +500 F".
  const riderTerms = ({ limitMinor, premiumMinor }: Cover) => {
    const limit = limitMinor === null ? t('offerAvailable') : t('offerLimit', { amount: xaf(limitMinor) });
    return limit + (premiumMinor ? ` · +${xaf(premiumMinor)}` : '') + t('offerAskInsurer');
  };

  return (
    <View style={styles.details}>
      <Rule />
      <Text type="cardTitle">{t('ofOfferDetails')}</Text>
      <OfferCosts offer={offer} validity={validity} />

      <Text type="label">{t('offerIncludedCover', { count: included.length })}</Text>
      {included.map((cover, index) => (
        <Line
          key={index}
          name={cover.name + (cover.mandatory ? t('offerMandatory') : '')}
          terms={includedTerms(cover)}
        />
      ))}

      {riders.length > 0 && <Text type="label">{t('offerRiders')}</Text>}
      {riders.map((cover, index) => (
        <Line key={index} name={cover.name} terms={riderTerms(cover)} />
      ))}

      <OfferSmallPrint coverage={coverage} />
    </View>
  );
}

function Line({ name, terms }: { name: string; terms: string }) {
  return (
    <View>
      <Text>{name}</Text>
      <Text type="meta" color={colors.neutral600}>
        {terms}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ details: { gap: space.x3 } });
