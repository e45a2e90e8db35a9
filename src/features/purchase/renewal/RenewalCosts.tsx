/*
 * Lists base premium, fees with taxes and, if there is one, the discount as price rows; the total
 * itself is not among them.
 */
import { num } from '@/core/domain/num';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { PriceRow } from '@/features/purchase/application/PriceRow';
import { offerDiscount } from '@/features/purchase/offers/offerDiscount';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { discountLabel } from './discountLabel';

/** What leads to a renewal's total. */
export function RenewalCosts({ offer }: { offer: OfferRecord }) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  const discount = offerDiscount(offer);
  // Tax and fee share one row in which a missing part counts as 0, so 1500 and nothing show 1500;
  // the premium gets no such fallback before it is formatted.
  return (
    <>
      <PriceRow label={t('rqBasePremium')} value={xaf(num(offer.premium_minor))} />
      <PriceRow
        label={t('rqFeesTaxes')}
        value={xaf((num(offer.tax_minor) ?? 0) + (num(offer.fee_minor) ?? 0))}
      />
      {discount && (
        <PriceRow tone="success" label={discountLabel(discount, t)} value={`− ${xaf(discount.minor)}`} />
      )}
    </>
  );
}
