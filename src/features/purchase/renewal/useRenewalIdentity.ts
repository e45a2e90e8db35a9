/*
 * Gathers what identifies a renewal on screen: product, insurer, insured object, title, icon and
 * mark. Names are sought in the offer first and then in the policy, so the same hook serves before
 * and after an offer is chosen.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { providerName } from '@/core/domain/offers';
import type { OfferRecord, RiskFacts } from '@/core/domain/purchaseRecords';
import { localized } from '@/core/domain/text';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { insuredObjectLabel } from '@/features/purchase/insuredObject';
import { isMotor } from '@/features/purchase/isMotor';
import { useTranslation } from '@/i18n/useTranslation';

/** What a renewal shows of the policy and, once one is chosen, of the new offer. */
export function useRenewalIdentity(
  policy?: PolicyRecord | null,
  offer?: OfferRecord | null,
  riskFacts?: RiskFacts | null,
) {
  const { t, language } = useTranslation();
  // `||` lets an empty name fall through to the next source. The closing null matters, since the
  // title's `??` would keep an empty string and show no words.
  const productName = localized(offer?.product?.name, language) || policy?.product_name || null;
  const motor = isMotor(offer, productName);
  const provider =
    offer?.carrier?.party?.display_name ||
    policy?.carrier_name ||
    policy?.carrier?.party?.display_name ||
    (offer ? providerName(offer, language) : null);
  return {
    productName,
    provider,
    vehicle: insuredObjectLabel(policy, riskFacts),
    title: productName ?? t('insurancePolicy'),
    isMotor: motor,
    icon: motor ? ('car-front' as const) : ('shield-check' as const),
    mark: useInsurerMark()(offer, policy),
  };
}
