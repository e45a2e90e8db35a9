/*
 * Lists the premium, taxes, fees and total of an offer, then how long its price holds. The total
 * is read from total_minor and not added up here, so it is shown as the record states it. The
 * wording of the validity comes from the caller, while the end date is formatted here.
 */
import { View } from 'react-native';
import { num } from '@/core/domain/num';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { InfoRow } from '@/ui/kit/InfoRow';

/** What a price is made of, and how long it holds. */
export function OfferCosts({ offer, validity }: { offer: OfferRecord; validity: string }) {
  const { t } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  // Reads and formats amounts in the same way as the card does, so the total here matches the one
  // in its head.
  const amount = (minor: unknown) => xaf(num(minor));
  return (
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
  );
}
