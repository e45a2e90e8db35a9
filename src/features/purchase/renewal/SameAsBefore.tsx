/*
 * Builds a checklist of what stays the same in a renewal: the cover, what is insured and, only
 * with the same insurer, the provider.
 */
import type { PolicyRecord } from '@/core/api/policies';
import type { OfferRecord, RiskFacts } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { CheckList } from '@/ui/brand/CheckList';
import { isSameInsurer } from './renewalOffers';
import { useRenewalIdentity } from './useRenewalIdentity';

interface Props {
  policy: PolicyRecord;
  offer: OfferRecord | null;
  riskFacts?: RiskFacts | null;
}

/** What a renewal leaves as it is. Another insurer is not the same trusted one. */
export function SameAsBefore({ policy, offer, riskFacts }: Props) {
  const { t } = useTranslation();
  const { title, isMotor, provider } = useRenewalIdentity(policy, offer, riskFacts);
  // The provider line must stay last, since slice(0, 2) cuts it off for another insurer; without a
  // provider name it uses a general text.
  const items = [
    t('rnSameCover', { product: title }),
    t(isMotor ? 'rnSameVehicle' : 'rnSameInsured'),
    provider ? t('rnSameProvider', { provider }) : t('rnSameProviderGeneric'),
  ];
  return <CheckList compact items={isSameInsurer(policy, offer) ? items : items.slice(0, 2)} />;
}
