import { Pressable, StyleSheet, View } from 'react-native';
import type { Cover, CoverageSummary } from '@/core/domain/coverage';
import { num } from '@/core/domain/num';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Icon } from '@/ui/kit/Icon';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Rule } from '@/ui/kit/Rule';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  offer: OfferRecord;
  coverage: CoverageSummary;
  /** How long the price still holds, in words. */
  validity: string;
}

/** What the expanded offer card says more. */
export function OfferDetails({ offer, coverage, validity }: Props) {
  const { t } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  const amount = (minor: unknown) => xaf(num(minor));
  const included = coverage.coverages.filter((cover) => !cover.optional);
  const riders = coverage.coverages.filter((cover) => cover.optional);

  const includedTerms = ({ limitMinor, deductibleMinor }: Cover) => {
    const limit =
      limitMinor === null ? t('offerLimitPerPolicy') : t('offerLimit', { amount: xaf(limitMinor) });
    return deductibleMinor ? limit + t('offerExcess', { amount: xaf(deductibleMinor) }) : limit;
  };
  const riderTerms = ({ limitMinor, premiumMinor }: Cover) => {
    const limit = limitMinor === null ? t('offerAvailable') : t('offerLimit', { amount: xaf(limitMinor) });
    return limit + (premiumMinor ? ` · +${xaf(premiumMinor)}` : '') + t('offerAskInsurer');
  };

  return (
    <View style={styles.details}>
      <Rule />
      <Text type="cardTitle">{t('ofOfferDetails')}</Text>
      <View>
        <InfoRow label={t('sumPremium')} value={amount(offer.premium_minor)} />
        <InfoRow label={t('sumTaxes')} value={amount(offer.tax_minor)} />
        <InfoRow label={t('sumFees')} value={amount(offer.fee_minor)} />
        <InfoRow strong label={t('sumTotalPayable')} value={amount(offer.total_minor)} />
        <InfoRow
          label={t('roValidity')}
          value={t('offerUntil', { validity, date: dateTime(offer.valid_until) })}
        />
      </View>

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

      <Text type="label">{t('sumKeyExclusions')}</Text>
      {coverage.exclusions.length === 0 && <Text color={colors.neutral700}>{t('offerNoExclusions')}</Text>}
      {coverage.exclusions.map(({ name }, index) => (
        <Text key={index} color={colors.neutral700}>{`• ${name}`}</Text>
      ))}

      {coverage.documents.map(({ label, url }) => (
        <Pressable
          key={url}
          role="link"
          aria-label={label}
          onPress={() => openDocumentUrl(url, label)}
          style={styles.document}
        >
          <Icon name="file-text" color={colors.blue600} />
          <Text type="label" color={colors.blue600} style={styles.label}>
            {label}
          </Text>
          <Icon name="external-link" size={18} color={colors.blue600} />
        </Pressable>
      ))}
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

const styles = StyleSheet.create({
  details: { gap: space.x3 },
  document: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 44 },
  label: { flex: 1 },
});
